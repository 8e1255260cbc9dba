/*
 * Drives the game with seeded random presses through a day on its own clock, over a proxy that can
 * cut the line and a server filter that can refuse calls. A round presses a dozen times, perhaps
 * loses the line, goes home, rests, and goes home again with the filter quiet. Only then does it
 * compare the game's belongings with the server's, as two sorted texts. The presses, the way home
 * and the choice of cuts share one random source, and a common log feeds the message of a failure.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.SignalR;
using Server;

namespace Tests;

/// <summary>
/// Presses whatever is in reach for a day, while the line is cut now and then and the server refuses some calls. The variable ROBOT_SEEDS
/// chooses other days: <c>ROBOT_SEEDS=4,5,6 dotnet test tests/Journeys.Tests --filter RandomRobot</c>.
/// </summary>
public sealed class RandomRobotTests : IDisposable
{
    const double Day = 24 * 3600, LongestRest = 3600;
    const int PressesAtATime = 12, MostStepsHome = 60;

    /// <summary>Seconds per frame while the robot plays, waits for the line, and rests.</summary>
    const double PlayFrame = 0.1, WaitFrame = 0.5, RestFrame = 300;

    /// <summary>How windows report an answer that the cut line has lost.</summary>
    static readonly string[] LostAnswers = ["Could not set up DecreasePanel", "status: null", "participants: null", "shaftEfficiencyLevels: null"];

    /// <summary>These only tell the game which screen follows the login.</summary>
    static readonly string[] LoginHints = [nameof(AccountData.ShaftEventActive), nameof(AccountData.ShaftProfitNotClaimed)];

    /// <summary>
    /// Browser.Show is static and would outlast this test, so its value is kept here and put back
    /// by Dispose.
    /// </summary>
    readonly Func<Uri, bool> show = Browser.Show;
    /// <summary>
    /// Holds notes about the cut line and the way home between the presses, so that the tail
    /// printed on failure tells the course of events.
    /// </summary>
    readonly List<string> pressed = [];
    readonly Dictionary<SceneObject, int> presses = [];
    Random random = new(0);
    Playtester player = null!;

    public RandomRobotTests() => Browser.Show = _ => true;

    /// <summary>
    /// Must be whole numbers with commas between them. Anything else makes int.Parse throw before a
    /// day begins.
    /// </summary>
    public static TheoryData<int> Seeds => [.. (Environment.GetEnvironmentVariable("ROBOT_SEEDS") ?? "1,2,3").Split(',').Select(int.Parse)];

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    static Scene Scene => EVGlobal.Instance.Owner.Scene!;

    static bool IsConnected => EVGlobal.Instance.Get<ILocalHub>().Connected;

    /// <summary>
    /// Evaluated anew at each use, so a loop that asks again sees windows that have opened or
    /// closed since.
    /// </summary>
    IEnumerable<SceneObject> OpenWindows => Sights.WindowsOf(player).Where(window => window.IsShown);

    [Theory, MemberData(nameof(Seeds))]
    public void Whoever_presses_at_random_for_a_day_comes_home_and_owns_what_the_server_says(int seed)
    {
        // The filter gets a generator of its own with the same seed, so its draws for server calls
        // take none from the robot's sequence.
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
                    // Refusals stay possible during the presses, the first way home and the rest.
                    // They end before the second way home, so nothing is refused while the two
                    // sides are compared.
                    mood.IsBad = true;
                    for (var count = 0; count < PressesAtATime; count++) PressAnything();
                    if (random.Next(3) == 0) LoseTheLine();
                    ComeHome();
                    // Rests for less than an hour. Frames of 300 seconds need about twelve steps
                    // for that, where PlayFrame would need some 36,000.
                    player.Wait(random.NextDouble() * LongestRest, RestFrame);
                    mood.IsBad = false;
                    ComeHome();
                    AssertSameBelongings();
                }
            }
            catch (Exception fault)
            {
                // Wraps whatever went wrong, failed assertions included, because the seed and the
                // last 20 entries are needed to follow the run. The cause stays attached as inner
                // exception.
                throw new InvalidOperationException(
                    $"Seed {seed}, {pressed.Count} presses, at last\n{string.Join('\n', pressed.TakeLast(20))}", fault);
            }
        }
    }

    public void Dispose() => Browser.Show = show;

    /// <summary>Prefers what it has pressed least often, and so gets everywhere.</summary>
    void PressAnything()
    {
        SceneObject[] all =
        [
            .. player.All<Button>().Where(button => button.Interactable).Select(button => button.Owner),
            .. Owners<WorldItemEntityInstance>(), .. Owners<WorldmapSectorEntityInstance>(), .. Owners<WorldWallTapperEntityPresentation>()
        ];
        // OrderBy is stable, so the shuffle decides between items pressed equally often. With
        // counts 2, 0 and 0, the two zeros come first in random order, and the item with 2 has its
        // turn only if neither is in reach.
        random.Shuffle(all);
        if (all.OrderBy(item => presses.GetValueOrDefault(item)).FirstOrDefault(IsInReach) is { } chosen)
        {
            presses[chosen] = presses.GetValueOrDefault(chosen) + 1;
            pressed.Add($"{chosen}");
            Scene.Press(chosen);
        }
        // Time passes even if nothing was in reach, so the game can move on before the next
        // attempt.
        player.Wait(0.5, PlayFrame);
    }

    static bool IsInReach(SceneObject item) => item.IsShown && Scene.Reaches(item, out _);

    IEnumerable<SceneObject> Owners<T>() where T : Component => player.All<T>().Select(component => component.Owner);

    /// <summary>Presses once more while nothing gets through.</summary>
    void LoseTheLine()
    {
        pressed.Add("(the line is cut)");
        // The cut comes before the press, so the calls it causes meet a dead line. The line stays
        // down for 0 to 29 further seconds.
        player.Proxy.SetState(FaultyProxy.State.Cut);
        PressAnything();
        player.Wait(random.Next(30), WaitFrame);
        player.Proxy.SetState(FaultyProxy.State.Good);
    }

    /// <summary>
    /// Waits for the line, then leaves by Escape, and by any button where that leads nowhere. Whoever has logged out plays on as the same guest.
    /// </summary>
    void ComeHome()
    {
        // Home means connected, in the home context and without an open window, all at once. A
        // pass takes a second, so the assertion gives up after 60 seconds of game time, and its
        // message names the context and windows that hold the robot.
        for (var steps = 0; !IsConnected || !player.IsAtHome || OpenWindows.Any(); steps++)
        {
            Assert.True(steps < MostStepsHome,
                $"Stuck on {player.The<GameContextSelector>().CurrentContextName} in {string.Join(", ", OpenWindows)}");
            pressed.Add("(home)");
            // Steps 3, 7, 11 and so on press at random, after three tries with Escape. Without a
            // connection the pass only waits.
            if (IsConnected) GoBack(isLost: steps % 4 == 3);
            player.Wait(1, PlayFrame);
        }
    }

    void GoBack(bool isLost)
    {
        // The start button goes first because it appears to a player who is logged out, and
        // neither Escape nor a random press would surely lead back in.
        if (Owners<StartAsGuestButton>().FirstOrDefault(IsInReach) is { } start) Scene.Press(start);
        else if (isLost) PressAnything();
        else Scene.Display.Keyboard.Press(EditKey.Escape);
    }

    void AssertSameBelongings()
    {
        player.Wait(1);
        var (materials, spells) = (EVGlobal.Instance.Get<HomeMaterialsInventoryProvider>(), EVGlobal.Instance.Get<HomeAttacksInventoryProvider>());
        // Turned into text before the server's world is opened, so the comparison inside Change
        // needs nothing more from the game.
        var shown = Describe(Account, materials.Materials, spells.Attacks, player.The<CauldronDropField>().BrewedPotions.Values,
            player.The<MissionPanelScrollView>().entityButtonList.Select(entry => entry.trackableItem),
            EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters.Where(monster => monster.OwnerId == Account.Id));
        player.Change(world =>
        {
            var owner = world.Players[0];
            // The server keeps attacks taken into a fight apart from the other spells. Both are
            // joined, because the game's list is compared as one.
            var spellsInUse = owner.Fight.Attacks.Select(reloading => reloading.Attack);
            Assert.Equal(Describe(owner.Data, owner.Materials, owner.Spells.Concat(spellsInUse), owner.Brews.Select(brew => brew.Potion),
                owner.Missions.Slots.Select(slot => slot.Mission), owner.Monsters.Select(owned => owned.Monster)), shown);
        });
    }

    /// <summary>A sorted line for each thing, because game and server keep some lists in different orders.</summary>
    static string Describe(AccountData account, IEnumerable<UserMaterial> materials, IEnumerable<UserAttack> spells,
        IEnumerable<TemporaryPotion> brews, IEnumerable<UserMission?> missions, IEnumerable<Monster> monsters) => string.Join('\n',
    [
        .. JsonSerializer.SerializeToNode(account)!.AsObject().Where(part => !LoginHints.Contains(part.Key))
            .SelectMany(part => Describe(part.Key, part.Value)),
        .. materials.Where(material => material.Amount > 0).Select(material => $"material {material.Kind}: {material.Amount}").Order(),
        .. spells.Where(spell => spell.Amount > 0).Select(spell => $"spell {spell.AttackKind}: {spell.Amount}").Order(),
        .. brews.Select(potion => $"brewed {potion.Id} in place {potion.GameLevel}").Order(),
        .. missions.OfType<UserMission>().Select(mission => $"mission {mission.Id} {mission.Status}").Order(),
        .. monsters.Select(monster => $"monster {monster.Id} {monster.Status} {monster.CurrentHP}").Order()
    ]);

    /// <summary>
    /// Arrays are taken apart and sorted, so their order doesn't count: a list "Tools" of [2,1]
    /// gives "Tools 1" and "Tools 2". An empty array gives no line, while null gives the name
    /// alone.
    /// </summary>
    static IEnumerable<string> Describe(string name, JsonNode? value) =>
        value is JsonArray list ? list.SelectMany(item => Describe(name, item)).Order() : [$"{name} {value?.ToJsonString()}"];

    /// <summary>Lets the server refuse one in ten of the calls that would change something. It always answers questions.</summary>
    sealed class Mood(int seed) : IHubFilter
    {
        /// <summary>
        /// Compared as beginnings of the method name, so "Get" covers all calls that start with it.
        /// </summary>
        static readonly string[] Questions = [nameof(IServer.WhoAmI), "Get", "Is", "Check"];

        readonly Random random = new(seed);

        /// <summary>
        /// Volatile because the test sets it while hub calls may read it on other threads.
        /// </summary>
        public volatile bool IsBad;

        /// <summary>
        /// Throws before next runs, so a refused call never reaches the hub method and changes
        /// nothing. The draw comes last in the condition, so questions and quiet times use up no
        /// random numbers.
        /// </summary>
        public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next) =>
            IsBad && !Array.Exists(Questions, call.HubMethodName.StartsWith) && IsUnlucky()
                ? throw new Refusal(ServerError.P_ErrorTimeoutLK)
                : next(call);

        bool IsUnlucky()
        {
            // Random isn't thread-safe, and hub calls can overlap.
            lock (random) return random.Next(10) == 0;
        }
    }
}
