namespace Game;

// Placeholders until there is a duel to choose an opponent for.

public sealed class OpponentsListWindow : GameComponent;

public sealed class OpponentsListScrollView
    : GeneralEntityScrollView<ElementalBattlePlayerInfo[], ElementalBattlePlayerInfo, ElementalBattleUserEntry>;

public sealed class ElementalBattleUserEntry : GeneralEntityButton<ElementalBattlePlayerInfo, ElementalBattleUserEntry>
{
    public override void Setup(ElementalBattlePlayerInfo item) { }

    protected override void SelectedTrackableItemAction() { }
}
