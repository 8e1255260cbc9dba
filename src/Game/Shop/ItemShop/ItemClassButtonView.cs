/*
 * Builds the card of one filter entry, with the check mark inside the selection border so that it
 * shows with it, and hands picture and name to ItemClassButton to fill.
 */
namespace Game;

static class ItemClassButtonView
{
    public static SceneObject Build() =>
        Card()
        [
            Box("Class").Size(120, 120).At(Top, 0, 22)[new EntityPresentationItemClassUI().As(out var picture)],
            FittedLabel("", Skin.Body, margin: 14).At(Bottom, 0, 20).As(out Text name),
            SelectedBorder()[Image(Art.Ui.Icons.Check, 60).At(TopRight, -8, -8)],
            new Button(),
            new ItemClassButton { uiItemClassPresentation = picture, itemClassName = name }
        ];
}
