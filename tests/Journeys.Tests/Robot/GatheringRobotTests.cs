/*
 * Runs the GatheringRobot through the minigames at different frame rates, since the frame time
 * must not decide what can be gathered. One test gathers each material at each place up to level
 * 10; the other fills the cotton bush and checks that the claw touches each cell. The constructor
 * raises the guest to the highest level first, because both need places that a new player lacks.
 */
namespace Tests;

/// <summary>Gathers everything that can be gathered, at slow and at fast frame rates.</summary>
public sealed class GatheringRobotTests : IDisposable
{
    const byte HighestLevel = 10;

    /// <summary>
    /// Indexed by game type minus one: a place with game type 2 gives materials 1, 2 and 3.
    /// </summary>
    static readonly int[][] MaterialsOfGame = [[4, 5, 6], [1, 2, 3], [7, 8, 9]];

    readonly Playtester player = new();

    public GatheringRobotTests()
    {
        player.EnterAsGuest();
        player.Do($"level me {HighestLevel}");
        player.WaitUntil(() => player.The<LevelCongratulationWindow>().Owner.IsShown);
        player.Wait(1);
        player.CloseLevelUpWindows();
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void Three_tries_at_each_place_bring_its_three_materials(double frameRate)
    {
        var robot = new GatheringRobot(player, 1 / frameRate);
        for (byte level = 1; level <= HighestLevel; level++)
        {
            robot.GoTo(level);
            foreach (var material in MaterialsOfGame[GameAt(level) - 1])
            {
                var before = AmountOf(material);
                robot.Gather(material);
                Assert.True(AmountOf(material) > before, $"Place {level} gave no material {material}");
            }
            // The three gathers must have used up the tries here, so a 0 has to be on the screen.
            Assert.True(player.Sees("0"));
        }
    }

    [Theory]
    [InlineData(30, 1920, 1080)]
    [InlineData(144, 1440, 1080)]
    [InlineData(60, 3440, 1440)]
    public void The_claw_comes_past_every_cell_of_the_bush(double frameRate, int width, int height)
    {
        var settings = EVGlobal.Instance.Get<UniversalSOProvider>().Get<CollectCottonSettings>();
        var (columns, cells) = (settings.gridXCells, settings.gridXCells * settings.gridYCells);
        // One sprout per cell, set before the place is entered; the final count relies on it.
        typeof(CollectCottonSettings).GetProperty(nameof(settings.sproutCount))!.SetValue(settings, cells);
        player.The<Display>().Resize(width, height);
        var robot = new GatheringRobot(player, 1 / frameRate);
        robot.GoTo(3);

        // A quarter at a time, without neighbours: of two sprouts, the claw feels only the one that it touched last.
        var (claw, touched) = (player.The<HookController>(), new HashSet<CottonSprout>());
        // Sorting by height, cutting into rows and sorting each row by X makes the indices match
        // the grid, which the parity pattern below needs.
        var rows = player.All<CottonSprout>().OrderBy(sprout => sprout.Transform.LocalPosition.Y).Chunk(columns)
            .Select(row => row.OrderBy(sprout => sprout.Transform.LocalPosition.X).ToList()).ToList();
        for (var quarter = 0; quarter < 4; quarter++)
        {
            // Even x and even y make quarter 0, odd x and odd y quarter 3 (1 + 2), so active
            // sprouts are two cells apart.
            for (var y = 0; y < rows.Count; y++)
                for (var x = 0; x < columns; x++) rows[y][x].Owner.Active = x % 2 + y % 2 * 2 == quarter;
            robot.Press<CollectCottonStartButton>();
            // The condition also serves as a probe: it notes the caught sprout before it looks for
            // the start button, whose return ends the run.
            robot.RunUntil(() =>
            {
                if (claw.Caught is { } sprout) touched.Add(sprout);
                return robot.Sees<CollectCottonStartButton>();
            });
        }
        Assert.Equal(cells, touched.Count);
    }

    /// <summary>
    /// Change is used only to read the server's world: the callback fills a local variable, which
    /// must be set when Change returns. AmountOf works the same way.
    /// </summary>
    int GameAt(byte level)
    {
        var game = 0;
        player.Change(world => game = world.Players[0].Attempts.Find(attempts => attempts.GameLevel == level)!.GameType);
        return game;
    }

    /// <summary>
    /// A material without a stock entry counts as 0, so the first piece already shows as a gain.
    /// </summary>
    ulong AmountOf(int material)
    {
        var amount = 0ul;
        player.Change(world => amount = world.Players[0].Materials.Find(stock => stock.Kind == material)?.Amount ?? 0);
        return amount;
    }
}
