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

/// <summary>A track and how it is played.</summary>
/// <param name="file">Below Assets/Sound.</param>
/// <param name="volumeNormalizingFactor">Makes all tracks equally loud.</param>
/// <param name="loop">For effects; music always goes on.</param>
public sealed record AudioClipDescriptor(string file, [property: JsonPropertyName("volume")] float volumeNormalizingFactor = 1, bool loop = false)
{
    [JsonIgnore]
    public AudioClip clip { get; } = AudioClip.Find(file);
}

/// <summary>What there is to hear, as the tools that make the sounds have written it down.</summary>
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
