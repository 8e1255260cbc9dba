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
    public EVEvent? UIElementClosed;

    /// <summary>An enabled button, a toggle or a dropdown was clicked.</summary>
    public EVEvent? ControlPressed;

    // Variants of one sound, picked at random.
    public EVEvent? ChopHit1, ChopHit2, ChopHit3;
    public EVEvent? CottonGrab1, CottonGrab2;

    public EVEvent? IngameBalanceDecreased, IngameBalanceIncreased;
    public EVEvent? PremiumBalanceDecreased, PremiumBalanceIncreased;

    // A screen has become active.
    public EVEvent? HomeRoomGameContextActivated, WorldTreeGameContextActivated, WorldmapGameContextActivated, RatingScreenGameContextActivated;
    public EVEvent? CollectWoodGameContextActivated, CollectCottonGameContextActivated, CollectMetalGameContextActivated;
    public EVEvent? GatherWeedGameContextActivated, MonsterHuntGameContextActivated, CraftItemGameContextActivated;
    public EVEvent? ShaftEventGameContextActivated, AuthorizationScreenGameContextActivated, LogoutScreenGameContextActivated;
    public EVEvent? SchoolGameContextActivated;

    // An attack was used on a monster.
    public EVEvent? PanAttackUsed, KnifeAttackUsed, PotionAttackUsed, Potion2AttackUsed, AxeAttackUsed, ForkAttackUsed, SpearAttackUsed;
    public EVEvent? HammerAttackUsed, SwordAttackUsed, ArrowAttackUsed, ExplosionAttackUsed, IceAttackUsed, StoneFistAttackUsed;
    public EVEvent? FireballAttackUsed, PoisonAttackUsed, ThunderAttackUsed, BouldersAttackUsed, IceStormAttackUsed, ThunderCascadeAttackUsed;

    // The server has sent the push of the same name.
    public EVEvent? OnItemAddedToStoreroom, OnMoneyBalanceChanged, OnItemLevelChanged, OnLevelChanged, OnNewTreeCreated, OnUserMoved;
    public EVEvent? OnMissionRewarded, OnPrizeShareAvailable, OnEdificationAccepted;

    /// <summary>A potion has finished brewing.</summary>
    public EVEvent? PotionReady;
}
