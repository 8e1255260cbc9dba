/*
 * Builds the scene objects of one battle card and hands them out twice: as the returned root, and
 * as the BattleCard record through which BattleEntry.Refresh later switches them. An "Attack"
 * layer and a "Blocked" layer fill the same card, and Refresh shows one of the two.
 */
namespace Game;

/// <summary>The card of an attack or a spell in a battle.</summary>
static class BattleCardView
{
    public const float Width = 146, Height = 196;

    /// <param name="details">What only an unlocked attack or spell shows.</param>
    public static SceneObject Build(string name, Rarity rarity, out BattleCard card, params ReadOnlySpan<IPart> details)
    {
        var entry = Box(name)
        [
            Sheet(Skin.Card(rarity)).Fill(),
            Box("Attack").Fill().As(out SceneObject attack)
            [
                Picture()[new EntityPresentationInactiveUserAttackUI().As(out var inactive)],
                Picture()[new EntityPresentationActiveUserAttackUI().As(out var active)],
                Label("", Skin.SmallPrice).At(Bottom, 0, 56).As(out Text attackPower)
            ],
            Box("Blocked").Fill().As(out SceneObject blocked)
            [
                Picture().PaleIf(true)[new EntityPresentationInactiveUserAttackUI().As(out var locked)],
                Image(Art.Ui.Icons.Lock, 68).At(Top, 0, 30),
                LevelStar("", 76).At(Bottom, 0, 16).Saying(out var accessLevel)
            ],
            SelectedBorder()[Flag(Terms.Screens.MonsterHunt_ThrowLabel).Size(118, 38).At(Top, 0, 2).As(out SceneObject throwHint)],
            new Button(),
            new BattleEntryActivator()
        ];
        // Details go into the attack layer, not the root, so they vanish with it while the attack
        // is locked.
        _ = attack[details];
        // The arguments are positional, and inactive and locked share a type, so swapping those
        // two would still compile.
        card = new(attack, inactive, active, attackPower.Owner, attackPower, blocked, locked, accessLevel, throwHint);
        return entry;
    }

    static SceneObject Picture() => Box("Picture").Size(98, 98).At(Top, 0, 10);
}
