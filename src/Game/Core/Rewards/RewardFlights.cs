using System.Numerics;

namespace Game;

/// <summary>
/// Lets what a press has brought fly from there to its counter or its place. What comes without a press only lets its counter pop.
/// </summary>
public sealed class RewardFlights : GameComponent, ILateStep
{
    const int MostCoins = 7;

    /// <summary>Seconds for which a reward may follow the answer to the call that earned it.</summary>
    const double Delay = 0.5;

    /// <summary>Where a thing rests on its way, in the canvas.</summary>
    static readonly Vector2 Stage = new(0, 300);

    readonly List<(Image Icon, double Amount)> gains = [];

    /// <summary>The money that came with a level. Its window names the sum, so it flies on its own when that closes.</summary>
    readonly List<(Image Icon, double Amount)> levelGifts = [];

    /// <summary>The balance when a level was reached; null once the money of that level has arrived.</summary>
    MultiCurrency? beforeLevelGift;

    Vector2 pressed;
    long pressedInFrame = -1;

    /// <summary>The place of the last press that has sent calls, and how many of them are pending.</summary>
    (Vector2 Place, int Calls) earning;
    double originEnds;

    /// <summary>Where the press was whose call is pending or has just been answered.</summary>
    Vector2? Origin => earning.Calls > 0 || Scene.Clock.RealTime < originEnds ? earning.Place : null;

    protected override void Created()
    {
        Scene.Display.Pointer.Clicking += OnClicking;
        Events<BusyScreenEvents>().Busy += (on, _, _, _) => OnCall(on);
        Events<RewardEvents>().CounterRose += (icon, amount) => (beforeLevelGift is null ? gains : levelGifts).Add((icon, amount));
        Events<SystemEvents>().LevelChanged += _ => beforeLevelGift = Account?.Balance;
        Events<LevelCongratulationEvents>().CloseLevelCongratulationWindow += TakeLevelGifts;
        Events<RewardEvents>().ThingGained += OnThingGained;
        Events<SystemEvents>().AccountDataUnavailable += Clear;
    }

    /// <summary>
    /// One flight for each currency, however many pushes brought it. Of several counters for it the last one is in front, because windows come
    /// after their screens.
    /// </summary>
    void ILateStep.LateStep()
    {
        if (beforeLevelGift is not null && beforeLevelGift != Account?.Balance) beforeLevelGift = null;
        if (gains.Count == 0) return;
        foreach (var currency in gains.GroupBy(gain => gain.Icon.Picture))
        {
            var icon = currency.Last().Icon;
            Raise(icon, currency.Where(gain => gain.Icon == icon).Sum(gain => gain.Amount));
        }
        gains.Clear();
    }

    void Raise(Image icon, double amount)
    {
        var gain = "+" + Numbers.Write(amount, "#,0.##");
        if (Origin is not { } origin)
        {
            Take<RewardPop>().Show(icon, gain);
            return;
        }
        var coins = (int)Math.Clamp(amount, 1, MostCoins);
        for (var coin = 0; coin < coins; coin++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (coin + 0.25f) / coins);
            Take<FlyingReward>().Fly(icon.Picture!, origin, new()
            {
                Stop = coins == 1 ? origin : origin + new Vector2(cos, sin) * 80,
                Size = 62,
                Rest = 0.05f * coin,
                Goal = icon.Owner,
                Arrived = coin > 0 ? null : () => Take<RewardPop>().Show(icon, gain)
            });
        }
    }

    void TakeLevelGifts()
    {
        gains.AddRange(levelGifts);
        levelGifts.Clear();
        beforeLevelGift = null;
        if (pressedInFrame == Scene.Clock.Frame) (earning.Place, originEnds) = (pressed, Scene.Clock.RealTime + Delay);
    }

    /// <summary>Several at a time stand side by side.</summary>
    void OnThingGained(Picture picture, int amount, RewardPlace place)
    {
        var number = Owner.All<FlyingReward>().Count(flying => flying.IsThing);
        var stop = Stage + new Vector2((number + 1) / 2 * (number % 2 == 0 ? -250 : 250), 0);
        var goal = Scene.Root.All<RewardGoal>().FirstOrDefault(goal => goal.Place == place && goal.Owner.IsShown)?.Icon;
        Take<FlyingReward>().Fly(picture, Origin ?? stop, new()
        {
            Stop = stop,
            Size = 260,
            Rest = 0.8f,
            Amount = amount > 0 ? $"+{amount}" : null,
            IsThing = true,
            Goal = goal?.Owner,
            Arrived = goal is null ? null : () => Take<RewardPop>().Show(goal, "")
        });
    }

    T Take<T>() where T : PoolObjectTemplate
    {
        var item = Service<UniversalObjectPool>().GetObject<T>();
        item.Owner.SetParent(Owner, keepPlace: false);
        return item;
    }

    void OnClicking(SceneObject clicked)
    {
        if (clicked.Canvas is not null) (pressed, pressedInFrame) = (clicked.Middle, Scene.Clock.Frame);
    }

    /// <summary>Counts the calls that the last press has sent: what they earn arrives before their answers.</summary>
    void OnCall(bool begins)
    {
        if (begins && pressedInFrame == Scene.Clock.Frame) earning = (pressed, earning.Calls + 1);
        else if (!begins && earning.Calls > 0 && --earning.Calls == 0) originEnds = Scene.Clock.RealTime + Delay;
    }

    void Clear()
    {
        gains.Clear();
        levelGifts.Clear();
        beforeLevelGift = null;
        (earning, originEnds) = (default, 0);
        foreach (var item in Owner.Children.ToList())
        {
            item.Find<FlyingReward>()?.End();
            item.Find<RewardPop>()?.End();
        }
    }
}
