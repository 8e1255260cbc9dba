/*
 * Fills the shared receipt card for an item: the quiet note line carries the item's class name,
 * and the entry receives the card's parts through out variables.
 */
namespace Game;

static class UserItemReceiptEntryView
{
    public static SceneObject Build() =>
        ReceiptEntryView.Build(new EntityPresentationItemUI().As(out var item), out var name, out var className, out var ingredients)
        [
            new UserItemReceiptEntry
            {
                entityPresentationItemUI = item, itemName = name, itemClassName = className, ingredientsScrollView = ingredients
            }
        ];
}
