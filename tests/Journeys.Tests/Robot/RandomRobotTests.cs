using System.Text.Json;
using Microsoft.AspNetCore.SignalR;
using Server;

namespace Tests;

/// <summary>
/// Presses whatever is in reach for a day, while the line is cut now and then and the server refuses some calls. Runs on request, because by
/// chance it may choose to stay at the mine shaft's entrance too often: <c>ROBOT_SEEDS=1,2,3 dotnet test tests/Journeys.Tests</c>.
/// </summary>
public sealed class RandomRobotTests : IDisposable
{
    const double Day = 24 * 3600, LongestRest = 2400;
    const int PressesAtATime = 12, MostStepsHome = 60;

    /// <summary>Seconds per frame while the robot plays, waits for the line, and rests.</summary>
    const double PlayFrame = 0.1, WaitFrame = 0.5, RestFrame = 300;

    /// <summary>How windows report an answer that the cut line has lost.</summary>
    static readonly string[] LostAnswers = ["Could not set up DecreasePanel", "status: null", "participants: null", "shaftEfficiencyLevels: null"];

    readonly Func<Uri, bool> show = Browser.Show;
    readonly List<string> pressed = [];
    Random random = new(0);
    Playtester player = null!;

    public RandomRobotTests() => Browser.Show = _ => true;

    public static TheoryData<int> Seeds => [.. (RequestedTheoryAttribute.Seeds ?? "1").Split(',').Select(int.Parse)];

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    static Scene Scene => EVGlobal.Instance.Owner.Scene!;

    IEnumerable<SceneObject> OpenWindows => Sights.WindowsOf(player).Where(window => window.IsShown);

    [RequestedTheory, MemberData(nameof(Seeds))]
    public void Whoever_presses_at_random_for_a_day_comes_home_and_owns_what_the_server_says(int seed)
    {
        var mood = new Mood(seed);
        random = new(seed);
        using (player = new(hasProxy: true, mood) { ExpectedErrors = LostAnswers })
        {
            player.EnterAsGuest();
            player.Do("level me 8");
            player.Do("give me 5000 500 0");
            player.Wait(1);
            try
            {
                for (var end = Scene.Clock.RealTime + Day; Scene.Clock.RealTime < end;)
                {
                    mood.IsBad = true;
                    for (var presses = 0; presses < PressesAtATime; presses++) PressAnything();
                    if (random.Next(3) == 0) LoseTheLine();
                    ComeHome();
                    player.Wait(random.NextDouble() * LongestRest, RestFrame);
                }
                mood.IsBad = false;
                ComeHome();
                AssertSameBelongings();
            }
            catch (Exception fault)
            {
                throw new InvalidOperationException($"Seed {seed}, {pressed.Count} presses, at last\n{string.Join('\n', pressed.TakeLast(20))}", fault);
            }
        }
    }

    public void Dispose() => Browser.Show = show;

    void PressAnything()
    {
        var buttons = player.All<Button>().Where(button => button.Interactable).Select(button => button.Owner).ToArray();
        SceneObject[] things = [.. Owners<WorldItemEntityInstance>(), .. Owners<WorldmapSectorEntityInstance>(), .. Owners<WorldWallTapperEntityPresentation>()];
        random.Shuffle(buttons);
        random.Shuffle(things);
        SceneObject[] all = random.Next(4) == 0 ? [.. things, .. buttons] : [.. buttons, .. things];
        if (Array.Find(all, item => item.IsShown && Scene.Reaches(item, out _)) is { } chosen)
        {
            pressed.Add($"{chosen}");
            Scene.Press(chosen);
        }
        player.Wait(0.5, PlayFrame);
    }

    IEnumerable<SceneObject> Owners<T>() where T : Component => player.All<T>().Select(component => component.Owner);

    /// <summary>Presses once more while nothing gets through.</summary>
    void LoseTheLine()
    {
        pressed.Add("(the line is cut)");
        player.Proxy.SetState(FaultyProxy.State.Cut);
        PressAnything();
        player.Wait(random.Next(30), WaitFrame);
        player.Proxy.SetState(FaultyProxy.State.Good);
    }

    /// <summary>By Escape, and by any button where that leads nowhere. Whoever has logged out plays on as the same guest.</summary>
    void ComeHome()
    {
        for (var steps = 0; !player.IsAtHome || OpenWindows.Any(); steps++)
        {
            Assert.True(steps < MostStepsHome, $"Stuck on {player.The<GameContextSelector>().CurrentContextName} in {string.Join(", ", OpenWindows)}");
            pressed.Add("(home)");
            if (player.All<StartAsGuestButton>().Select(start => start.Owner).FirstOrDefault(start => start.IsShown && Scene.Reaches(start, out _)) is { } start)
                Scene.Press(start);
            else if (steps % 4 == 3) PressAnything();
            else Scene.Display.Keyboard.Press(EditKey.Escape);
            player.Wait(1, PlayFrame);
        }
    }

    void AssertSameBelongings()
    {
        player.Wait(1);
        var truth = "";
        player.Change(world =>
        {
            var owner = world.Players[0];
            truth = Belongings(owner.Data, owner.Materials, owner.Spells.Concat(owner.Fight.Attacks.Select(reloading => reloading.Attack)));
        });
        player.Wait(0.1); // restores the game's synchronization context
        var (materials, spells) = (EVGlobal.Instance.Get<HomeMaterialsInventoryProvider>(), EVGlobal.Instance.Get<HomeAttacksInventoryProvider>());
        Assert.Equal(truth, Belongings(Account, materials.Materials, spells.Attacks));
    }

    static string Belongings(AccountData data, List<UserMaterial> materials, IEnumerable<UserAttack> spells) => string.Join('\n',
    [
        Json(data.Balance),
        $"level {data.Level}, {data.Experience} of {data.NextLevelExperience}, power {data.FullPower:0.###}",
        $"places {data.MaxStoreroomStorage} {data.MaxPotionStorage} {data.MaxModifierStorage}, pads {string.Join(' ', data.GatherWeedsPads)}",
        .. new[] { data.LoungeItems, data.DecorationItems, data.StoreroomItems, data.VirtualItems }.SelectMany(items => items.OrderBy(item => item.Id).Select(Json).Prepend("items")),
        $"potions {string.Join(' ', data.Potions.Select(potion => $"{potion.Id}:{potion.Level}:{potion.AppliedToCauldron}").Order())}",
        $"modifiers {string.Join(' ', data.Modifiers.Select(modifier => modifier.Id).Order())}",
        $"materials {string.Join(' ', materials.Where(material => material.Amount > 0).Select(material => $"{material.Kind}:{material.Amount}").Order())}",
        $"spells {string.Join(' ', spells.Where(spell => spell.Amount > 0).Select(spell => $"{spell.AttackKind}:{spell.Amount}").Order())}"
    ]);

    static string Json<T>(T record) => JsonSerializer.Serialize(record);

    /// <summary>Lets the server refuse one in ten of the calls that would change something. It always answers questions.</summary>
    sealed class Mood(int seed) : IHubFilter
    {
        static readonly string[] Questions = [nameof(IServer.WhoAmI), "Get", "Is", "Check"];

        readonly Random random = new(seed);

        public volatile bool IsBad;

        public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next) =>
            IsBad && !Array.Exists(Questions, call.HubMethodName.StartsWith) && IsUnlucky() ? throw new Refusal(ServerError.P_ErrorTimeoutLK) : next(call);

        bool IsUnlucky()
        {
            lock (random) return random.Next(10) == 0;
        }
    }
}

sealed class RequestedTheoryAttribute : TheoryAttribute
{
    public RequestedTheoryAttribute() => Skip = Seeds is null ? "ROBOT_SEEDS is not set" : null;

    public static string? Seeds => Environment.GetEnvironmentVariable("ROBOT_SEEDS");
}
