namespace Balance;

/// <summary>Brews, finishes for free what is nearly ready, and sells.</summary>
/// <param name="weeds">How many weeds go into each pot.</param>
/// <param name="merges">How often each of them is merged before.</param>
sealed class PotionMaker(Robot robot, int weeds, Func<PotionMaker, int> merges) : Skill(robot, "Potions")
{
    /// <summary>Seconds between two waterings.</summary>
    const double Tap = 0.25;

    /// <summary>Seconds after which the player looks whether something else is due.</summary>
    const double PreparingTime = 5;

    readonly Dictionary<byte, WeedField> fields = [];
    readonly HashSet<byte> known = [];

    /// <summary>The places without a potion, the best first.</summary>
    public IEnumerable<byte> FreePlaces => Places.Where(place => !Player.Brews.Exists(brew => brew.Potion.GameLevel == place));

    IEnumerable<byte> Places => Enumerable.Range(1, (int)Player.Data.Level).Select(place => (byte)place).Reverse();

    public override bool Try()
    {
        if (Player.Brews.Find(brew => brew.IsReady || FeeFor(brew).IsEmpty()) is { } brew) Sell(brew);
        if (FreePlaces.FirstOrDefault() is not (> 0 and var place)) return false;
        Brew(place);
        return true;
    }

    /// <summary>Merges weeds for the next pot in the best place.</summary>
    public override bool Prepare()
    {
        var place = Places.First();
        Robot.GoTo($"field {place}");
        var (begin, end) = (Robot.Age, Robot.Age + PreparingTime);
        while (Robot.Age < end && Tend(place, WeedLevel(place))) { }
        return Robot.Age > begin;
    }

    int WeedLevel(byte place) => place + merges(this);

    MultiCurrency FeeFor(Brew brew) => Rules<Server.Brewing>().GetPotionBrewingAccelerationFee(Player, brew.Potion.Id);

    void Sell(Brew brew)
    {
        var potion = brew.Potion;
        Robot.GoTo($"field {potion.GameLevel}");
        if (!brew.IsReady)
        {
            Robot.Spend(2 * Press);
            Rules<Server.Brewing>().AcceleratePotionBrewing(Player, potion.Id);
        }
        Robot.Spend(2 * Press);
        Rules<Potions>().SellBrewedPotion(Player, potion.Id);
        if (known.Add(potion.Level)) Robot.Tell($"first potion of level {potion.Level}");
    }

    void Brew(byte place)
    {
        Robot.GoTo($"field {place}");
        var level = WeedLevel(place);
        for (var count = 0; count < weeds;)
        {
            if (Field(place).Take(level))
            {
                Robot.Spend(Drag);
                count++;
            }
            else Tend(place, level);
        }
        Robot.Spend(Press);
        Rules<Server.Brewing>().BrewPotion(Player, place, [.. new int[level - 1], weeds]);
    }

    bool Tend(byte place, int level)
    {
        if (Field(place).Merge(below: level)) Robot.Spend(Drag);
        else if (Field(place).Water()) Robot.Spend(Tap);
        else return false;
        return true;
    }

    WeedField Field(byte place)
    {
        if (!fields.TryGetValue(place, out var field)) fields.Add(place, field = new(place));
        field.Grow(Robot.Now, Player.Data.GatherWeedsPads.ElementAtOrDefault(place - 1));
        return field;
    }
}
