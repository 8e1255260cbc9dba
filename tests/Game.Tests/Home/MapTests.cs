using System.Numerics;

namespace Tests;

/// <summary>The world map, and the game levels that a new account level opens.</summary>
public sealed class MapTests : IDisposable
{
    readonly Playtester player = new();

    public MapTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static Camera Camera => EVGlobal.Instance.Owner.Scene!.Display.World.Camera!;

    List<WorldmapSectorEntityInstance> Pointers => player.The<WorldmapEntityPresentation>().Owner.All<WorldmapSectorEntityInstance>();

    WorldmapSector[] Sectors => [.. Pointers.Select(pointer => pointer.GetPresenterElement<WorldmapSector>()!)];

    IEnumerable<bool> Beckoning => Pointers.Select(pointer => pointer.Owner.All<ClipPlayer>().Exists(mark => mark.Owner.IsShown));

    [Fact]
    public void The_road_leads_to_a_field_and_back_and_a_new_level_opens_the_next_place()
    {
        player.Press<WorldMapButton>();
        Assert.True(player.Sees(Terms.Screens.Worldmap_CloudsText.With(2)));
        Assert.Equal(3, Sectors.Length);

        PressSector(WorldmapGameType.GatherWeeds, 1);
        Assert.Equal(1, player.The<GameField>().gameLevel);
        player.Press<MinigameCloseButton>();

        Assert.Equal("given", player.Do($"give {Account.Id} 0 0 100"));
        player.WaitUntil(() => player.The<LevelCongratulationWindow>().Owner.IsShown);
        player.Wait(1);
        player.Press<LevelCongratulationOKButton>();
        Assert.True(player.Sees(Terms.UI.LevelInfoWindow_Title.With(2)));
        Assert.Equal(4, player.The<CapabilityScrollView>().entityButtonList.Count);
        Assert.True(player.Sees(new Term("Levels/CapabilityLK_01_03").With(3)));

        player.Press<CloseLevelInfoWindowButton>();
        player.WaitUntil(() => Sectors.Count(sector => sector.status == WorldmapSectorStatus.PersonalMonsterInactiveReady) == 2);
        PressSector(WorldmapGameType.GatherWeeds, 2);
        Assert.Equal(2, player.The<GameField>().gameLevel);
    }

    /// <summary>Stops a map that would never be complete.</summary>
    [Fact]
    public void The_highest_level_that_a_server_can_send_has_a_map()
    {
        var sectors = 0;
        var map = Worldmap.Of(255, new(), (game, level) => ++sectors > 1000 ? throw new InvalidOperationException("No end") : new(game, level));
        Assert.Equal(255, map.gameSectors.Max(sector => sector.level));
        Assert.Empty(map.gameClouds);
    }

    [Fact]
    public void A_press_on_the_mark_above_a_sector_enters_it()
    {
        player.Press<WorldMapButton>();
        var wood = Pointers.First(pointer => pointer.GetPresenterElement<WorldmapSector>()!.gameType == WorldmapGameType.Crafting);
        player.Press(wood.Owner.All<ClipPlayer>().Single(mark => mark.Owner.IsShown).Owner);
        Assert.False(player.The<WorldMapCloseButton>().Owner.IsShown);
    }

    [Fact]
    public void The_land_of_a_field_can_load_while_the_former_screen_fades()
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(GatherWeedsGameContext), 2);
        Assert.True(player.IsAtHome);
        var land = player.The<GatherWeedsGameLevelBackground>().Owner.All<Sprite>().First();
        Assert.Equal("Visuals/Backgrounds/Sprites/2", land.Picture!.Path);
    }

    [Theory]
    [InlineData("HARVEST", false)]
    [InlineData("WINTER", true)]
    public void It_snows_on_the_map_and_at_home_only_in_winter(string eventCode, bool snows)
    {
        Hub.OnSeasonedEventPhase(eventCode, SeasonedEventPhase.Active, 1000);
        player.Press<WorldMapButton>();
        Assert.Equal(snows, Camera.Owner.AllActive<ParticleSystem>().Count > 0);
        player.Press<WorldMapCloseButton>();
        Assert.Equal(snows, Camera.Owner.AllActive<ParticleSystem>().Count > 0);
        player.Press<GatherWeedsButton>();
        Assert.Empty(Camera.Owner.AllActive<ParticleSystem>());
    }

    [Fact]
    public void The_garden_is_that_of_the_newest_place()
    {
        EVGlobal.Instance.Get<HomeAccountDataProvider>().Change(account => account.Level = 4);
        player.Press<GatherWeedsButton>();
        Assert.True(player.Sees(PlaceName.Of(4)));
    }

    [Fact]
    public void The_close_button_comes_with_the_map_and_can_lead_home_from_a_field()
    {
        var (map, close) = (EVGlobal.Events<WorldMapEvents>(), player.The<WorldMapCloseButton>().Owner);
        Assert.False(close.IsShown);
        player.Press<WorldMapButton>();
        Assert.True(close.IsShown);
        PressSector(WorldmapGameType.GatherWeeds, 1);
        Assert.False(close.IsShown);

        map.SetMinigameCloseButtonInterfaceActive!(false);
        map.ShowWorldMapCloseButton!(true);
        player.Wait(0.5);
        player.Press(close);
        map.ShowWorldMapCloseButton(false);
        player.Wait(0.5);
        Assert.True(player.IsAtHome && !close.IsShown);
    }

    [Fact]
    public void What_can_be_done_beckons_and_changes_while_the_map_is_open()
    {
        player.Press<WorldMapButton>();
        Assert.Equal([false, true, true], Beckoning);
        Hub.OnPotionBrewed(new() { GameLevel = 1 });
        Assert.Equal(WorldmapSectorStatus.PotionReady, Sectors.Single(sector => sector.gameType == WorldmapGameType.GatherWeeds).status);
        Assert.Equal([true, true, true], Beckoning);
        player.Press<WorldMapCloseButton>();
        Assert.True(player.IsAtHome);
    }

    [Fact]
    public void Marks_tell_what_waits_and_the_server_gathers_the_same_in_each_place()
    {
        player.Change(world => world.Players[0].Data.Level = 10);
        player.AfterRestart(() =>
        {
            player.ComeHome();
            player.Press<WorldMapButton>();
            WorldmapSectorStatus[] byGame =
            [
                WorldmapSectorStatus.None, WorldmapSectorStatus.CollectWoodFreeAttemptReady,
                WorldmapSectorStatus.CollectMetalFreeAttemptReady, WorldmapSectorStatus.CollectCottonFreeAttemptReady
            ];
            var games = new List<byte>();
            player.Change(world => games = world.Players[0].Attempts.ConvertAll(attempts => attempts.GameType));
            var marks = Sectors.Where(sector => sector.gameType == WorldmapGameType.Crafting).Select(sector => sector.status);
            Assert.Equal(games.Select(game => byGame[game]), marks);

            var monster = EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters[0].Clone();
            foreach (var (status, mark) in new[]
            {
                (MonsterStatus.ActivePersonal, WorldmapSectorStatus.PersonalMonsterActiveBattle),
                (MonsterStatus.Defeated, WorldmapSectorStatus.None),
                (MonsterStatus.InactiveTeam, WorldmapSectorStatus.PersonalMonsterInactiveReady)
            })
            {
                monster.Status = status;
                Hub.OnMonsterStatusChanged(monster.Clone());
                Assert.Equal(mark, Sectors.First(sector => sector is { gameType: WorldmapGameType.MonsterHunt, level: 1 }).status);
            }
        });
    }

    [Fact]
    public void The_map_comes_nearer_by_button_and_wheel_and_the_device_remembers_it()
    {
        player.Press<WorldMapButton>();
        var far = Camera.OrthographicSize;
        player.Press<WorldMapZoomButton>();
        Assert.Equal(0.6f * far, Camera.OrthographicSize, 3);

        var place = Camera.Transform.WorldPosition;
        player.Drag(Pointers[^1].Owner, new(-300, 0));
        Assert.True(Camera.Transform.WorldPosition.X > place.X + 1);

        Camera.Owner.Scene!.Display.Pointer.Wheel(new(960, 540), notches: -1);
        player.Wait(0.5);
        Assert.Equal(far, Camera.OrthographicSize, 3);

        EVGlobal.Instance.Get<Preferences>().SetFloat("WorldmapZoomFactor", 0.7f);
        player.AfterRestart(() =>
        {
            player.ComeHome();
            player.Press<WorldMapButton>();
            Assert.Equal(0.6f * far, Camera.OrthographicSize, 3);
            player.Press<WorldMapZoomButton>();
            Assert.Equal(far, Camera.OrthographicSize, 3);
        });
    }

    [Fact]
    public void The_map_opens_at_the_newest_place_and_later_where_it_was_left()
    {
        EVGlobal.Instance.Get<Preferences>().SetFloat("WorldmapZoomFactor", 0.6f);
        player.Change(world => world.Players[0].Data.Level = 10);
        player.AfterRestart(() =>
        {
            player.ComeHome();
            player.Press<WorldMapButton>();
            var (newest, view) = (Pointers[^1].Transform.WorldPosition, Camera.View);
            Assert.True(Vector2.Abs(newest - view.Center) is var distance && distance.X < view.Size.X / 2 && distance.Y < view.Size.Y / 2);

            player.Drag(Pointers[^1].Owner, new(300, 0));
            var place = Camera.Transform.WorldPosition;
            Assert.NotEqual(view.Center, place);
            player.Press<WorldMapCloseButton>();
            player.Press<WorldMapButton>();
            Assert.Equal(place, Camera.Transform.WorldPosition);
        });
    }

    [Fact]
    public void A_zoom_that_starts_while_the_map_is_left_does_not_reach_the_room()
    {
        var room = (Camera.OrthographicSize, Camera.Transform.WorldPosition);
        player.Press<WorldMapButton>();
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(HomeRoomGameContext), 0);
        player.WaitUntil(() =>
        {
            if (!player.IsAtHome) EVGlobal.Events<WorldMapEvents>().WorldMapZoomButtonPressed!();
            return player.IsAtHome;
        });
        player.Wait(1);
        Assert.Equal(room, (Camera.OrthographicSize, Camera.Transform.WorldPosition));
    }

    [Theory]
    [InlineData(3, 9, "*ooooxx")]
    [InlineData(8, 24, "TT")]
    [InlineData(9, 27, "*")]
    [InlineData(10, 30, "")]
    public void Clouds_hide_what_is_not_open_yet(byte level, int sectors, string clouds)
    {
        var map = Worldmap.Of(level, new() { maxGameLevel = 10, maxAvailableGameLevel = 8 }, (game, place) => new(game, place));
        Assert.Equal(sectors, map.gameSectors.Count);
        Assert.Equal($"{clouds}{clouds}{clouds}", string.Concat(map.gameClouds.Select(cloud => "xo*T"[(int)cloud.levelPresentation])));
        Assert.Equal(2 * level, Worldmap.Of(level, new() { MonsterFeature = false }, (game, place) => new(game, place)).gameSectors.Count);
    }

    [Fact]
    public void The_window_of_a_level_tells_nothing_that_is_not_so()
    {
        var (levels, congratulation) = (EVGlobal.Events<LevelInfoWindowEvents>(), EVGlobal.Events<LevelCongratulationEvents>());
        var (window, list) = (player.The<LevelInfoWindow>(), player.The<CapabilityScrollView>());
        congratulation.CloseLevelCongratulationWindow!();
        levels.OpenWindow!(0);
        Assert.False(window.Owner.IsShown);

        levels.OpenWindow(9);
        Assert.Equal(4, list.entityButtonList.Count);
        window.OpenGeneralPanel(77);
        Assert.Empty(list.entityButtonList);
        levels.OpenWindow(10);
        player.Wait(0.5);
        Assert.True(player.Sees(Terms.Screens.LevelInfoWindow_MaxLevelText));
    }

    [Fact]
    public void Two_levels_at_once_are_congratulated_once()
    {
        Hub.OnLevelChanged(4);
        Hub.OnLevelChanged(5);
        player.Wait(1);
        Assert.Equal("5", player.The<LevelCongratulationWindow>().levelText.Content);
        player.Press<LevelCongratulationOKButton>();
        Assert.True(player.Sees(Terms.UI.LevelInfoWindow_Title.With(5)));
    }

    void PressSector(WorldmapGameType game, byte level) =>
        player.Press(Pointers[Array.FindIndex(Sectors, sector => (sector.gameType, sector.level) == (game, level))].Owner);
}
