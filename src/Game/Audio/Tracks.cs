/*
 * Names the tracks and ties each one to a clip and its playback settings. Load reads a JSON table
 * into two dictionaries keyed by the enums, then flattens them into descriptor arrays that carry
 * their own key. The table's keys are parsed as enum members, so renaming a member here requires
 * the same change in the table.
 */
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
public record AudioClipDescriptor(string file)
{
    /// <summary>
    /// Looked up once, when the descriptor is constructed. A with expression copies the clip
    /// without a new lookup, so changing file that way would keep the old clip.
    /// </summary>
    [JsonIgnore]
    public AudioClip clip { get; } = AudioClip.Find(file);

    /// <summary>Volume multiplier that makes all tracks equally loud.</summary>
    [JsonPropertyName("volume")]
    public float volumeNormalizingFactor { get; init; } = 1;

    /// <summary>Whether a sound effect repeats. Music always loops.</summary>
    public bool loop { get; init; }
}

public sealed record MusicTrackDescriptor(string file, MusicTrackEnum musicType) : AudioClipDescriptor(file);

public sealed record SFXTrackDescriptor(string file, SFXTrackEnum sfxType) : AudioClipDescriptor(file);

/// <summary>Reads all tracks from Assets/Sound/tracks.json, which the sound tools generate.</summary>
static class AudioTracks
{
    static readonly string TablePath = Path.Combine(AppContext.BaseDirectory, "Assets", "Sound", "tracks.json");

    public static (MusicTrackDescriptor[] Music, SFXTrackDescriptor[] Sfx) Load()
    {
        try
        {
            var (music, sfx) = JsonSerializer.Deserialize<Table>(File.ReadAllBytes(TablePath))!;
            // The dictionary key decides the track: an entry under BattleTheme gets musicType
            // BattleTheme, whatever its own body says.
            return ([.. music.Select(entry => entry.Value with { musicType = entry.Key })],
                [.. sfx.Select(entry => entry.Value with { sfxType = entry.Key })]);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            // A missing file, denied access or malformed JSON, including an unknown track name,
            // empties both arrays, so one bad entry silences music and effects alike while the
            // game goes on.
            Log.Error("The game stays silent", fault);
            return ([], []);
        }
    }

    /// <summary>
    /// The parameter names must match the table's top-level property names, including case, because
    /// the default serializer options are used.
    /// </summary>
    sealed record Table(Dictionary<MusicTrackEnum, MusicTrackDescriptor> music, Dictionary<SFXTrackEnum, SFXTrackDescriptor> sfx);
}
