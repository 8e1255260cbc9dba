/*
 * Checks how pushes from the hub become events, manager state and pictures. The constructor logs
 * in and then subscribes recorders that write a line to heard for each event, so order and number
 * can be compared as a list. The first test reads that list, the second the manager after a
 * restart, and the third raises the season events itself and watches two images.
 */
namespace Tests;

/// <summary>What the game makes of the server's pushes about seasons and special events.</summary>
public sealed class SeasonedManagerTests : IDisposable
{
    readonly Playtester player = new();
    readonly List<string> heard = [];

    public SeasonedManagerTests()
    {
        // The login comes first, so that its own events stay out of heard.
        player.EnterAsGuest();
        var (system, season) = (EVGlobal.Events<SystemEvents>(), EVGlobal.Events<SeasonedManagerEvents>());
        system.RebuildPresentation += () => heard.Add("rebuild");
        system.SpecialSeasonedEventPhase += (code, phase, seconds) => heard.Add($"special {code} {phase} {seconds}");
        system.SpecialSeasonedEventFinished += code => heard.Add($"special {code} finished");
        season.SeasonedEventPhaseStarted += (code, phase, _, seconds) => heard.Add($"{code} {phase} {seconds}");
        season.SeasonedEventActive += (on, code) => heard.Add($"active {on} {code}");
    }

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    /// <summary>
    /// Looked up at each use, because a restart replaces the game instance.
    /// </summary>
    static SeasonedManager Manager => EVGlobal.Instance.Get<SeasonedManager>();

    [Fact]
    public void Changes_of_the_season_rebuild_the_room_once_and_special_events_never()
    {
        // The four pushes come without a frame between them. Each phase is reported at once, while
        // the two changes of WINTER share one rebuild later.
        Hub.OnSeasonedEventPhase("WINTER", SeasonedEventPhase.Announce, 9);
        Hub.OnSeasonedEventPhase("WINTER", SeasonedEventPhase.Active, 8);
        Hub.OnSeasonedEventPhase("LIXI", SeasonedEventPhase.Active, 7);
        Hub.OnSeasonedEventPhase("LIXI", SeasonedEventPhase.None, 0);
        // LIXI takes the path of the special events and leaves the current season alone. This
        // holds even before the wait.
        Assert.Equal(("WINTER", SeasonedEventPhase.Active), (Manager.CurrentSeasonedEventCode, Manager.CurrentSeasonedEventPhase));
        player.Wait(0.5);
        Assert.Equal(["WINTER Announce 9", "WINTER Active 8", "special LIXI Active 7", "special LIXI None 0", "rebuild"], heard);

        heard.Clear();
        Hub.OnSeasonedEventPhase("WINTER", SeasonedEventPhase.None, 0);
        player.Wait(0.5);
        // The end is told as inactive with an empty code, hence the space after False, and not as
        // a phase "WINTER None 0".
        Assert.Equal(["active False ", "rebuild"], heard);
        Assert.Equal(("", SeasonedEventPhase.None), (Manager.CurrentSeasonedEventCode, Manager.CurrentSeasonedEventPhase));
    }

    [Fact]
    public void A_login_tells_the_season_again()
    {
        player.Do("phase me WINTER Active");
        player.Wait(0.5);
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            Assert.Equal(("WINTER", SeasonedEventPhase.Active), (Manager.CurrentSeasonedEventCode, Manager.CurrentSeasonedEventPhase));
            Assert.True(player.The<SeasonedEventButton>().Owner.IsShown && player.All<FestiveBalanceButton>().Any(balance => balance.Owner.IsShown));
        });
    }

    [Fact]
    public void A_forced_look_reaches_everything_and_an_unknown_one_is_plain()
    {
        var season = EVGlobal.Events<SeasonedManagerEvents>();
        // The images differ only in useForcedEventCodeOnly, so any difference in their pictures
        // comes from that flag.
        var row = Kit.Row()[Image(isForced: false), Image(isForced: true)];
        // Hangs the row under the game's owner object; the result of the indexer is not needed.
        _ = EVGlobal.Instance.Owner[row];
        var images = row.All<Image>().ToArray();
        season.SeasonedEventPhaseStarted!("WINTER", SeasonedEventPhase.Active, default, 1);
        Assert.Equal([true, false], images.Select(image => image.Picture is not null));
        // A forced code reaches both images, where the ordinary phase start reached the first
        // alone.
        season.ForcePresentation!("WINTER");
        Assert.Equal([true, true], images.Select(image => image.Picture is not null));
        // A code without pictures clears both images and does not keep the WINTER ones.
        season.ForcePresentation("HARVEST");
        Assert.Equal([false, false], images.Select(image => image.Picture is not null));
        // While HARVEST is forced, even a direct SetSprite with a known code leaves the image
        // empty.
        images[0].Owner.Get<SeasonedEventImage>().SetSprite("WINTER");
        Assert.Null(images[0].Picture);
        // Lifts the forced look: the plain image returns to the running season, and the other one
        // goes empty again.
        season.UpdatePresentation!();
        Assert.Equal([true, false], images.Select(image => image.Picture is not null));

        static SceneObject Image(bool isForced) => Kit.Box("Image")
        [
            new Image(),
            new SeasonedEventImage { spriteCode = SeasonedEventSettings.SpriteCode.SeasonedButtonImage, useForcedEventCodeOnly = isForced }
        ];
    }

    public void Dispose() => player.Dispose();
}
