/*
 * Fills the shared receipt card for a spell: the quiet note line carries its power, and the entry
 * receives the card's parts through out variables.
 */
namespace Game;

static class UserSpellReceiptEntryView
{
    public static SceneObject Build() =>
        ReceiptEntryView.Build(new EntityPresentationActiveUserAttackUI().As(out var spell), out var name, out var power, out var ingredients)
        [
            new UserSpellReceiptEntry { entityPresentationSpellUI = spell, spellName = name, power = power, ingredientsScrollView = ingredients }
        ];
}
