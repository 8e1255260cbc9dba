namespace Game;

// The fourteen topics of the help button.

public sealed class ContextHelpGroup_Herbs() : ContextHelpGroup(() => [new GatherWeedsContextCheck()]);

public sealed class ContextHelpGroup_Craft() : ContextHelpGroup(() => [new CraftItemGameContextCheck()]);

public sealed class ContextHelpGroup_Woodcut() : ContextHelpGroup(() => [new CollectWoodGameContextCheck()]);

public sealed class ContextHelpGroup_Cotton() : ContextHelpGroup(() => [new CollectCottonGameContextCheck()]);

public sealed class ContextHelpGroup_Metal() : ContextHelpGroup(() => [new CollectMetalGameContextCheck()]);

public sealed class ContextHelpGroup_Monster() : ContextHelpGroup(() => [new MonsterHuntGameContextCheck()]);

public sealed class ContextHelpGroup_NoMonster() : ContextHelpGroup(() => [new NoMonsterHuntGameContextCheck()]);

public sealed class ContextHelpGroup_Pickaxe() : ContextHelpGroup(() => [new SpecialItemManipulationWindowContextCheck()]);

public sealed class ContextHelpGroup_Item()
    : ContextHelpGroup(() => [new RoomInteriorContextCheck(), new ItemManipulationWindowContextCheck()]);

public sealed class ContextHelpGroup_Mission() : ContextHelpGroup(() => [new RoomInteriorContextCheck(), new MissionWindowContextCheck()]);

public sealed class ContextHelpGroup_Referral() : ContextHelpGroup(() => [new RoomInteriorContextCheck(), new ReferralsWindowContextCheck()]);

public sealed class ContextHelpGroup_Reward() : ContextHelpGroup(() => [new RoomInteriorContextCheck(), new PrizeFundWindowContextCheck()]);

public sealed class ContextHelpGroup_Potion() : InventoryHelpGroup(() => [new PotionPanelContextCheck(), new ModifierPanelContextCheck()]);

public sealed class ContextHelpGroup_Modifier() : InventoryHelpGroup(() => [new ModifierPanelContextCheck(), new PotionPanelContextCheck()]);

/// <summary>Explains a panel of the home room, as long as no other panel and no window is open.</summary>
/// <param name="panels">The check of the explained panel, then that of the other one.</param>
public abstract class InventoryHelpGroup(Func<TutorialContextCheck[]> panels) : ContextHelpGroup(() =>
[
    new RoomInteriorContextCheck(), .. panels(), new ItemManipulationWindowContextCheck(), new MissionWindowContextCheck(),
    new ReferralsWindowContextCheck(), new PrizeFundWindowContextCheck()
])
{
    protected override bool CheckContexts() => tutorialContextChecks.Index().All(static check => check.Item.ContextActive == check.Index < 2);
}
