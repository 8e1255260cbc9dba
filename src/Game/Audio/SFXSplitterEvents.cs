namespace Game;

/// <summary>
/// Moments that deserve a sound. Most are told by <see cref="SpecialEventsSplitter"/>; what each sounds like stands in
/// assets/settings/AudioBindings.json.
/// </summary>
public sealed class SFXSplitterEvents : IEventProvider
{
    /// <summary>The wooden hook has caught a tuft: one of the two grabs follows.</summary>
    public EVEvent? CottonSoundCombiner;

    /// <summary>A dialog or a window has been closed by its own button.</summary>
    public EVEvent? UIElementClosed;

    /// <summary>Any control that answers a press.</summary>
    public EVEvent? ControlPressed;

    // The same thing does not always sound the same.
    public EVEvent? ChopHit1, ChopHit2, ChopHit3;
    public EVEvent? CottonGrab1, CottonGrab2;

    public EVEvent? IngameBalanceDecreased, IngameBalanceIncreased;
    public EVEvent? PremiumBalanceDecreased, PremiumBalanceIncreased;

    // A screen stands.
    public EVEvent? HomeRoomGameContextActivated, WorldTreeGameContextActivated, WorldmapGameContextActivated, RatingScreenGameContextActivated;
    public EVEvent? CollectWoodGameContextActivated, CollectCottonGameContextActivated, CollectMetalGameContextActivated;
    public EVEvent? GatherWeedGameContextActivated, MonsterHuntGameContextActivated, CraftItemGameContextActivated;
    public EVEvent? ShaftEventGameContextActivated, AuthorizationScreenGameContextActivated, LogoutScreenGameContextActivated;
    public EVEvent? SchoolGameContextActivated;

    // Something has been thrown at a guest.
    public EVEvent? PanAttackUsed, KnifeAttackUsed, PotionAttackUsed, Potion2AttackUsed, AxeAttackUsed, ForkAttackUsed, SpearAttackUsed;
    public EVEvent? HammerAttackUsed, SwordAttackUsed, ArrowAttackUsed, ExplosionAttackUsed, IceAttackUsed, StoneFistAttackUsed;
    public EVEvent? FireballAttackUsed, PoisonAttackUsed, ThunderAttackUsed, BouldersAttackUsed, IceStormAttackUsed, ThunderCascadeAttackUsed;

    // The server has told of it.
    public EVEvent? OnItemAddedToStoreroom, OnMoneyBalanceChanged, OnItemLevelChanged, OnLevelChanged, OnNewTreeCreated, OnUserMoved;
    public EVEvent? OnMissionRewarded;

    /// <summary>A potion that was brewing.</summary>
    public EVEvent? PotionReady;
}
