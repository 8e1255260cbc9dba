namespace Game;

/// <summary>A selectable list row for a player: cauldron, name and columns of values.</summary>
static class MemberRow
{
    public static SceneObject Build(out EntityPresentationItemUI cauldron, out Text name, params SceneObject[] columns) =>
        EntryRow(Image(Art.Ui.Kit.Plaque, 84)[RatingEntryView.Cauldron(57, out cauldron).At(Middle)], "", isSelected: false, columns)
            .Saying(out name);
}
