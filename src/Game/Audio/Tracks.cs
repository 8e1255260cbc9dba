using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

public enum MusicTrackEnum { None, Universal, RoomTheme, TreeTheme, GatherWeedsTheme, BattleTheme, SchoolTheme }

public enum SFXTrackEnum
{
    None, Universal,
    MenuItemClickLong, MenuItemClickShort, PanelSlideOut, PanelSlideIn, WorldmapClick, EnterStoreroom, ExitStoreroom,
    ItemToStoreroomDropDark, ItemToStoreroomDropBright, ItemSelection,
    CoinJingleFade1, CoinJingleFade2, CoinJingleFade3, VictoryWithCoins, VictoryWithCrystals, SoftMagicLight, BrightCrystalJingle, MutedCrystalJingle,
    HerbMerge, CauldronGurgle, WindBlow, WindRush, GenericJingle1, GenericJingle2, GenericJingle3,
    PanAttack, KnifeAttack, PotionAttack, AxeAttack, ForkAttack, SpearAttack, HammerAttack, SwordAttack, ArrowAttack, ExplosionAttack,
    IceAttack, StoneFistAttack, Potion2Attack, FireballAttack, PoisonAttack, ThunderAttack, BouldersAttack, IceStormAttack, ThunderCascadeAttack,
    PickaxeHit, AxeHit1, AxeHit2, AxeHit3, ClawHit, Aim, CollectCotton1, CollectCotton2, PickaxeHitting,
    WallTappedBeforePickaxe, WallTappedAfterPickaxe, WallCracking, WallCrashed,
    CauldronGulp,
}

/// <summary>A track's sound file and playback settings.</summary>
/// <param name="file">Path relative to Assets/Sound.</param>
/// <param name="volumeNormalizingFactor">Volume multiplier that makes all tracks equally loud.</param>
/// <param name="loop">Whether a sound effect repeats. Music always loops.</param>
public sealed record AudioClipDescriptor(string file, [property: JsonPropertyName("volume")] float volumeNormalizingFactor = 1, bool loop = false)
{
    [JsonIgnore]
    public AudioClip clip { get; } = AudioClip.Find(file);
}

/// <summary>All tracks, read from Assets/Sound/tracks.json, which the sound tools generate.</summary>
public sealed record AudioTracks(Dictionary<MusicTrackEnum, AudioClipDescriptor> music, Dictionary<SFXTrackEnum, AudioClipDescriptor> sfx)
{
    static readonly string Table = Path.Combine(AppContext.BaseDirectory, "Assets", "Sound", "tracks.json");

    public static AudioTracks Load()
    {
        try { return JsonSerializer.Deserialize<AudioTracks>(File.ReadAllBytes(Table))!; }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error("The game stays silent", fault);
            return new([], []);
        }
    }
}
