/*
 * Plays the game through a Playtester and checks which music loops, which effects are asked for
 * and how loud they are. Sound is observed in two ways: heard collects the effects requested
 * through AudioEvents, while Playing and Music look at the audio sources that are running at that
 * moment. Listen ties heard to the AudioEvents in use when it is called, so tests that check heard
 * after a restart call it again inside AfterRestart. The second class does without the whole game
 * and checks, in a small scene with its own bindings, how event names from settings turn into
 * effects.
 */
namespace Tests;

/// <summary>Music, sound effects and volumes.</summary>
public sealed class SoundTests : IDisposable
{
    readonly Playtester player = new(hasProxy: true);
    readonly List<SFXTrackEnum> heard = [];

    /// <summary>
    /// Looked up at each access, so that after a restart the tests talk to the player registered
    /// then and not to one from the earlier game.
    /// </summary>
    static UniversalAudioPlayer Audio => EVGlobal.Instance.Get<UniversalAudioPlayer>();
    static UniversalSOProvider Settings => EVGlobal.Instance.Get<UniversalSOProvider>();

    /// <summary>
    /// Keeps the order of the owner's components, which the test of ten effects compares as well.
    /// </summary>
    AudioSource[] Playing => [.. Audio.Owner.Components.OfType<AudioSource>().Where(source => source.IsPlaying)];
    /// <summary>
    /// Looping is what tells music from effects here. A clip named music/TreeTheme.ogg gives
    /// "TreeTheme", and two names appear while one piece gives way to another.
    /// </summary>
    string[] Music => [.. Playing.Where(source => source.Loop).Select(source => Path.GetFileNameWithoutExtension(source.Clip!.Name))];

    /// <summary>
    /// Field initializers run before this body, so the player already exists when Listen looks up
    /// the events.
    /// </summary>
    public SoundTests() => Listen();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Each_screen_has_its_music_and_what_happens_there_its_sound()
    {
        Assert.Equal(["Universal"], Music);
        player.EnterAsGuest();
        Assert.Contains(SFXTrackEnum.MenuItemClickShort, heard);
        Assert.Equal(["RoomTheme"], Music);

        heard.Clear();
        player.Press<GatherWeedsButton>();
        player.Wait(11);
        // Equality with a single name also demands that the previous theme has stopped by now,
        // hence the long wait.
        Assert.Equal(["GatherWeedsTheme"], Music);
        Assert.Equal([SFXTrackEnum.MenuItemClickShort], heard);

        heard.Clear();
        player.Press<UnlockWeedPadButton>();
        player.Press<PurchaseWeedPadButton>();
        // Contains lets other effects accompany the purchase; only the other coin jingle is ruled
        // out.
        Assert.Contains(SFXTrackEnum.CoinJingleFade2, heard);
        Assert.DoesNotContain(SFXTrackEnum.CoinJingleFade1, heard);
    }

    [Fact]
    public void A_battle_has_its_music_and_what_is_thrown_its_sound()
    {
        player.EnterAsGuest();
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(MonsterHuntGameContext), 1);
        player.Wait(1);
        player.Press<StartBattleButton>();
        player.Wait(11);
        Assert.Equal(["BattleTheme"], Music);
        player.Press<AttackEntry>();
        Assert.Contains(SFXTrackEnum.PanAttack, heard);

        player.Press<MonsterHuntCloseButton>();
        player.Wait(11);
        Assert.Equal(["RoomTheme"], Music);
    }

    [Fact]
    public void A_potion_sounds_when_it_gets_ready_and_not_at_each_login()
    {
        player.EnterAsGuest();
        var brewing = EVGlobal.Instance.Get<ILocalHub>().BrewPotion(1, [1]);
        player.WaitUntil(() => brewing.IsCompleted);
        // The finished call is not yet the finished potion: the jingle is looked for only after
        // this further wait, which runs in coarse frames to keep their number low.
        player.Wait(80, frameTime: 1);
        Assert.Single(heard, SFXTrackEnum.GenericJingle2);

        // The list outlives the restart, so the jingle noted above would otherwise fail the check
        // below.
        heard.Clear();
        player.AfterRestart(() =>
        {
            // Has to come before the login, or sounds made during it would go unnoticed.
            Listen();
            player.EnterAsGuest();
            Assert.DoesNotContain(SFXTrackEnum.GenericJingle2, heard);
        });
    }

    [Fact]
    public void Volumes_are_kept_and_silence_stays_silent()
    {
        player.Wait(1);
        Assert.Equal(0.5f, Playing.Single().Volume);
        // A volume above the range is cut to its end: 1.7 arrives at the source as 1.
        Audio.SetMusicVolume(1.7f);
        Assert.Equal(1, Playing.Single().Volume);

        Audio.PlayMusic(new("music/TreeTheme.ogg"));
        player.Wait(0.1);
        // The volume drops to zero only 0.1 after a new piece was requested, so the change of
        // music is still going on and has to fall silent too.
        Audio.SetMusicVolume(0);
        Audio.SetSFXVolume(-1);
        Audio.PlaySFX(new("sfx/Aim.ogg"));
        player.Wait(1);
        Assert.Empty(Playing);

        Audio.PlayMusic(new("music/RoomTheme.ogg"));
        // At volume zero a request starts no source, but it is remembered: raising the volume to
        // 0.3 makes RoomTheme play without a second PlayMusic.
        Assert.Empty(Playing);
        Audio.SetMusicVolume(0.3f);
        Assert.Equal(["RoomTheme"], Music);
        // The effects volume was set to -1 and comes back as 0, so the limited value is the one
        // that is kept.
        player.AfterRestart(() => Assert.Equal((0.3f, 0), (Audio.GetMusicVolume(), Audio.GetSFXVolume())));
    }

    [Fact]
    public void Music_that_comes_back_before_it_has_gone_plays_on()
    {
        player.Wait(1);
        foreach (var track in (string[])["TreeTheme", "BattleTheme", "RoomTheme"])
        {
            Audio.PlayMusic(new($"music/{track}.ogg"));
            player.Wait(0.2);
        }
        // With the opening music, four pieces were due in quick succession, yet no more than two
        // sources may overlap.
        Assert.Equal(2, Playing.Length);
        player.Wait(1);
        Assert.Equal(["RoomTheme"], Music);
        // The remaining piece must have reached the full volume, not stay at a level from the
        // middle of the change.
        Assert.Equal(0.5f, Playing.Single().Volume);

        Audio.StopMusic();
        player.Wait(1);
        Assert.Empty(Playing);
    }

    [Fact]
    public void Ten_effects_at_a_time_and_each_once_a_frame()
    {
        // Music has to be gone first, since Playing counts it along with the effects.
        Audio.StopMusic();
        player.Wait(1);
        AudioClipDescriptor[] effects = [.. AudioTracks.Load().Sfx.Where(effect => effect.clip.Length > 0.7f).Take(11)];
        foreach (var effect in effects) Audio.PlaySFX(effect);
        foreach (var effect in effects[..9]) Audio.PlaySFX(effect);
        // Eleven effects are requested, one more than fit. The eleventh takes the place of the
        // tenth, so indexes 0 to 8 and 10 remain, in this order. Asking again for 0 to 8 within
        // the same frame adds nothing.
        Assert.Equal(effects.Where(effect => effect != effects[9]).Select(effect => effect.clip), Playing.Select(source => source.Clip));
        player.Wait(3);
        Assert.Empty(Playing);
    }

    [Fact]
    public void An_effect_that_was_just_stopped_can_start_again_in_the_same_frame()
    {
        var requests = EVGlobal.Events<AudioEvents>();
        requests.StopMusic!();
        player.Wait(1);
        // None silences Aim and ClawHit, which were started before it. The second Aim must then
        // sound although Aim was already requested in this frame, so a stop has to lift the rule
        // of once a frame.
        foreach (var track in (SFXTrackEnum[])[SFXTrackEnum.Aim, SFXTrackEnum.ClawHit, SFXTrackEnum.None, SFXTrackEnum.Aim]) requests.PlaySFX!(track);
        Assert.Equal("sfx/Aim.ogg", Assert.Single(Playing).Clip!.Name);
    }

    [Fact]
    public void Every_track_has_a_file_and_is_heard_somewhere()
    {
        var (manager, bindings) = (player.The<AudioManager>(), Settings.Get<AudioBindings>());
        var (music, sfx) = (manager.musicTracks.Select(track => track.musicType), manager.sfxTracks.Select(track => track.sfxType));
        // The lowest value of each enum is skipped and needs no file. Sorting makes the order of
        // the list irrelevant, while a missing or doubled track still fails.
        Assert.Equal(Enum.GetValues<MusicTrackEnum>()[1..], music.Order());
        Assert.Equal(Enum.GetValues<SFXTrackEnum>()[1..], sfx.Order());
        Assert.All(manager.musicTracks.Concat<AudioClipDescriptor>(manager.sfxTracks), track => Assert.True(track.clip.Length > 0));
        Assert.Equal(music.Order(), bindings.music.Keys.Order());
        Assert.Equal([SFXTrackEnum.Universal], sfx.Except(bindings.sfx.Keys)); // the fallback for effects without a file
    }

    [Fact]
    public void What_exists_to_be_heard_has_a_track()
    {
        var bindings = Settings.Get<AudioBindings>();
        var bound = bindings.sfx.Values.Concat(bindings.music.Values).SelectMany(names => names).ToHashSet();
        // GetFields without flags gives public fields only. The name is built from the declaring
        // type, so a field seen again through a derived class yields the same "Type.Field" entry.
        var marked = typeof(AudioBindingAttribute).Assembly.GetTypes().SelectMany(type => type.GetFields())
            .Where(field => field.IsDefined(typeof(AudioBindingAttribute), false)).Select(field => $"{field.DeclaringType!.Name}.{field.Name}");
        Assert.Empty(marked.Except(bound));
    }

    [Fact]
    public void A_press_clicks_once_whatever_it_opens()
    {
        player.EnterAsGuest();
        player.ReachLevel(8);
        player.Wait(3);
        List<string> clicksTwice = [];
        // Copied to a list first, because the presses below change what is shown and interactable.
        foreach (var button in player.All<Button>().Where(button => button.Owner.IsShown && button.Interactable).ToList())
        {
            // Holds frames, not sounds: two click effects in one frame count once, clicks in
            // frames 120 and 125 count as two. A button without any click is reported as well,
            // with 0.
            HashSet<long> clicks = [];
            void Note(SFXTrackEnum track)
            {
                if (track is SFXTrackEnum.MenuItemClickShort or SFXTrackEnum.WorldmapClick) clicks.Add(button.Owner.Scene!.Clock.Frame);
            }
            EVGlobal.Events<AudioEvents>().PlaySFX += Note;
            player.Press(button.Owner);
            player.Wait(0.5);
            // Unsubscribed before the windows are closed, so that sounds of the way back are not
            // charged to this button.
            EVGlobal.Events<AudioEvents>().PlaySFX -= Note;
            if (clicks.Count != 1) clicksTwice.Add($"{button.Owner}: {clicks.Count}");
            // Closes up to three windows and then returns to the home room, so that the next
            // button starts from the same screen.
            for (var window = 0; window < 3; window++) player.Press(EditKey.Escape);
            EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(HomeRoomGameContext), 0);
            player.Wait(0.5);
        }
        Assert.Empty(clicksTwice);
    }

    [Fact]
    public void The_map_and_each_place_on_it_open_with_one_sound()
    {
        player.EnterAsGuest();
        player.PopUps = [];
        Assert.Equal([SFXTrackEnum.WorldmapClick], SoundsOf(player.Press<WorldMapButton>));
        foreach (var game in WorldmapEntityInstance.Games)
        {
            var place = player.All<WorldmapSectorEntityInstance>().First(place => place.GetPresenterElement<WorldmapSector>()!.gameType == game);
            Assert.Equal([SFXTrackEnum.MenuItemClickShort], SoundsOf(() => player.Press(place.Owner)));
            Assert.Equal([SFXTrackEnum.WorldmapClick], SoundsOf(() => player.Press(EditKey.Escape)));
        }

        // Returns the shared list itself, not a copy, so each result must be checked before the
        // next call clears it.
        List<SFXTrackEnum> SoundsOf(Action press)
        {
            heard.Clear();
            press();
            player.Wait(1);
            return heard;
        }
    }

    [Fact]
    public void A_login_brings_back_everything_without_a_sound()
    {
        player.EnterAsGuest();
        player.Do("level me 8");
        player.Do("give me 5000 100 0");
        player.Wait(1);
        player.CloseLevelUpWindows();
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Wait(1);
        // Cleared only after the line has been cut, so that the list holds nothing but what the
        // reconnection causes.
        heard.Clear();
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => EVGlobal.Instance.Get<ILocalHub>().Connected);
        player.Wait(15);
        Assert.Empty(heard);
        player.AfterRestart(() =>
        {
            Listen();
            player.WaitUntil(() => player.IsAtHome);
            player.Wait(1);
            Assert.Empty(heard);
        });
    }

    /// <summary>
    /// Calling this twice for the same AudioEvents would note each effect twice.
    /// </summary>
    void Listen() => EVGlobal.Events<AudioEvents>().PlaySFX += heard.Add;
}

/// <summary>Events get their sounds from a settings file.</summary>
public sealed class AudioBindingTests
{
    [Fact]
    public void A_wrong_name_silences_only_itself_and_a_window_that_is_not_open_closes_without_a_sound()
    {
        using var scene = new SmallScene();
        var settings = new UniversalSOProvider();
        // Aim gets an unknown class, an unknown event, an empty name and one good name. The first
        // three give one error each, and the fourth must still work.
        settings.Add(new AudioBindings
        {
            sfx = new()
            {
                [SFXTrackEnum.Aim] = ["NoEvents.Nothing", "LevelInfoWindowEvents.Nothing", "", "LevelInfoWindowEvents.CloseWindow"],
                [SFXTrackEnum.ClawHit] = ["LevelInfoWindowEvents.OpenWindow"]
            }
        });
        EVGlobal.Instance.Add(settings);
        // The settings are registered before the subscriber enters the scene, so that it finds
        // these bindings.
        _ = scene.Scene.Root[Kit.Box("Sound")[new AudioEventsSubscriber()]];
        Assert.Equal(3, scene.TakeErrors().Length);
        List<SFXTrackEnum> heard = [];
        EVGlobal.Events<AudioEvents>().PlaySFX += heard.Add;

        var window = EVGlobal.Events<LevelInfoWindowEvents>();
        // Closing with nothing open is silent, opening gives ClawHit, the first close gives Aim
        // and the second close is silent again: two sounds from four events.
        window.CloseWindow!();
        window.OpenWindow!(3);
        window.CloseWindow!();
        window.CloseWindow!();
        Assert.Equal([SFXTrackEnum.ClawHit, SFXTrackEnum.Aim], heard);
    }
}
