namespace Game;

/// <summary>
/// Events that exist only to trigger sounds. <see cref="SpecialEventsSplitter"/> raises most of them; assets/settings/AudioBindings.json binds
/// them to tracks.
/// </summary>
public sealed class SFXSplitterEvents : IEventProvider
{
    /// <summary>The claw has caught cotton. Raises <see cref="CottonGrab1"/> or <see cref="CottonGrab2"/> at random.</summary>
    public EVEvent? CottonSoundCombiner;

    /// <summary>A dialog or window was closed with one of its buttons.</summary>
    [AudioBinding] public EVEvent? UIElementClosed;

    /// <summary>An enabled button, a toggle or a dropdown was clicked.</summary>
    [AudioBinding] public EVEvent? ControlPressed;

    // Variants of one sound, picked at random.
    [AudioBinding]
    public EVEvent?
        ChopHit1, ChopHit2, ChopHit3,
        CottonGrab1, CottonGrab2;

    [AudioBinding]
    public EVEvent?
        IngameBalanceDecreased, IngameBalanceIncreased,
        PremiumBalanceDecreased, PremiumBalanceIncreased;

    // A screen has become active.
    [AudioBinding]
    public EVEvent?
        HomeRoomGameContextActivated, WorldTreeGameContextActivated, WorldmapGameContextActivated, RatingScreenGameContextActivated,
        CollectWoodGameContextActivated, CollectCottonGameContextActivated, CollectMetalGameContextActivated,
        GatherWeedGameContextActivated, MonsterHuntGameContextActivated, CraftItemGameContextActivated,
        ShaftEventGameContextActivated, AuthorizationScreenGameContextActivated, LogoutScreenGameContextActivated,
        SchoolGameContextActivated;

    // An attack was used on a monster.
    [AudioBinding]
    public EVEvent?
        PanAttackUsed, KnifeAttackUsed, PotionAttackUsed, Potion2AttackUsed, AxeAttackUsed, ForkAttackUsed, SpearAttackUsed,
        HammerAttackUsed, SwordAttackUsed, ArrowAttackUsed, ExplosionAttackUsed, IceAttackUsed, StoneFistAttackUsed,
        FireballAttackUsed, PoisonAttackUsed, ThunderAttackUsed, BouldersAttackUsed, IceStormAttackUsed, ThunderCascadeAttackUsed;

    // The server has sent the push of the same name.
    [AudioBinding]
    public EVEvent?
        OnItemAddedToStoreroom, OnMoneyBalanceChanged, OnItemLevelChanged, OnLevelChanged, OnNewTreeCreated, OnUserMoved,
        OnMissionRewarded, OnPrizeShareAvailable, OnEdificationAccepted;

    /// <summary>A potion has finished brewing.</summary>
    [AudioBinding] public EVEvent? PotionReady;
}
