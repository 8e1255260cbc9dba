namespace Balance;

/// <summary>A new player right after the tutorial. Everything it does takes the time that a person needs with a mouse.</summary>
sealed class Robot
{
    /// <summary>Seconds for opening another screen, and for a look around when there is nothing to do.</summary>
    const double Walk = 3, Look = 5;

    readonly Village village;
    readonly Session session;
    readonly DateTimeOffset bornAt;
    string screen = "";

    public Robot(Village village)
    {
        (this.village, bornAt) = (village, village.Now);
        session = new(Guid.NewGuid().ToString());
        village.Rules<Registration>().RegisterGuestAccount(session, "");
        Player = session.Player!;
        village.Rules<Newcomers>().FinishTutorial(Player);
        village.Rules<Welcome>().Send(session);
        Levels.Add((0, Data.FullPower));
    }

    public Player Player { get; }

    public AccountData Data => Player.Data;

    /// <summary>Seconds since the tutorial.</summary>
    public double Age => (village.Now - bornAt).TotalSeconds;

    /// <summary>Its skill in the gathering games.</summary>
    public Random Luck { get; } = new(7);

    /// <summary>What each activity has earned, by the skill's name.</summary>
    public Dictionary<string, Earnings> Ledger { get; } = [];

    /// <summary>Everything new that has happened, with the robot's age.</summary>
    public List<(double Age, string Text)> News { get; } = [];

    /// <summary>The age and the power at which the robot has reached each level, starting with level 1.</summary>
    public List<(double Age, double Power)> Levels { get; } = [];

    /// <summary>Seconds of the longest time without anything to do.</summary>
    public double LongestWait { get; private set; }

    /// <summary>Seconds until the robot has reached the level; endless if it has not.</summary>
    public double AgeAt(int level) => Levels.Count < level ? double.PositiveInfinity : Levels[level - 1].Age;

    public DateTimeOffset Now => village.Now;

    public T Rules<T>() where T : notnull => village.Rules<T>();

    public void Spend(double seconds) => village.LetPass(Player, seconds);

    public void GoTo(string screen)
    {
        if (this.screen == screen) return;
        this.screen = screen;
        Spend(Walk);
    }

    public void Tell(string news) => News.Add((Age, news));

    /// <summary>Plays for some minutes, each of the skills in turn.</summary>
    public void Play(double minutes, params Skill[] skills)
    {
        var (end, wait) = (Age + minutes * 60, 0.0);
        while (Age < end)
        {
            var busy = skills.Count(Practise);
            if (busy > 0 || Array.Exists(skills, skill => skill.Prepare())) wait = 0;
            else
            {
                Spend(Look);
                LongestWait = Math.Max(LongestWait, wait += Look);
            }
        }
    }

    /// <summary>Logs out, and in again later.</summary>
    public void BeAway(double seconds)
    {
        village.Rules<Push>().LogOut(session);
        Spend(seconds);
        village.Rules<Push>().LogIn(session, Player);
        village.Rules<Welcome>().Send(session);
    }

    bool Practise(Skill skill)
    {
        var (level, coins, age) = (Data.Level, Data.Balance.Ingame, Age);
        var hasDone = skill.Try();
        var gifts = Rules<LevelTable>().Where(row => row.Level > level && row.Level <= Data.Level).Sum(row => row.GiftCoins);
        Note("Levels", new(gifts, 0));
        Note(skill.Name, new(Data.Balance.Ingame - coins - gifts, Age - age));
        for (; level < Data.Level; level++)
        {
            Levels.Add((Age, Data.FullPower));
            Tell($"level {level + 1}");
        }
        return hasDone;
    }

    void Note(string activity, Earnings earnings) => Ledger[activity] = Ledger.GetValueOrDefault(activity, new()) + earnings;
}

/// <param name="Seconds">The attention that the activity took.</param>
readonly record struct Earnings(double Coins, double Seconds)
{
    public double CoinsPerMinute => Coins / Math.Max(1, Seconds) * 60;

    public static Earnings operator +(Earnings a, Earnings b) => new(a.Coins + b.Coins, a.Seconds + b.Seconds);
}

/// <summary>One thing that a robot can do in the game.</summary>
abstract class Skill(Robot robot, string name)
{
    /// <summary>Seconds for pressing a button that the player has to find first, and for dragging something to its place.</summary>
    protected const double Press = 0.7, Drag = 0.8;

    public string Name => name;

    protected Robot Robot => robot;
    protected Player Player => robot.Player;

    /// <summary>Does the next thing, or returns false if there is none.</summary>
    public abstract bool Try();

    /// <summary>Uses a time in which nothing is due, or returns false.</summary>
    public virtual bool Prepare() => false;

    protected T Rules<T>() where T : notnull => robot.Rules<T>();
}
