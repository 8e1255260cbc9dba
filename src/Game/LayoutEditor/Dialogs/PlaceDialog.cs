using System.Numerics;

namespace Game;

/// <summary>
/// A dialog beside the picture that edits where an entity lies on its parent. Every change is shown at once, and the numbers follow a drag.
/// Any entry of the menu closes it.
/// </summary>
public abstract class PlaceDialog : GameComponent
{
    /// <summary>The distance from the edge of the window.</summary>
    const float Margin = 24;

    /// <summary>The share of the window that the dialog covers, with some room for the entity.</summary>
    const float CoveredShare = 0.42f;

    public required WindowElement uiElement { get; init; }
    public required Vector2Panel positionPanel { get; init; }
    public required Vector2Panel sizePanel { get; init; }

    /// <summary>The edited cell, as the layout file will hold it.</summary>
    protected EntityLayout editedLayout { get; private set; } = new();

    /// <summary>The entity that stands in the cell; null for a cell that is still to be created.</summary>
    protected EntityInstance? editedEntity { get; private set; }

    protected override void Created()
    {
        Events<MenubarEvents>().MenuSelected += Close;
        Events<EditorEvents>().EntityMoved += entity =>
        {
            if (entity == editedEntity && uiElement.IsVisible) ShowPlace(EntityUtility.CellOf(entity));
        };
    }

    protected internal virtual void Open(EntityLayout layout, EntityInstance? entity = null)
    {
        (editedLayout, editedEntity) = (layout, entity);
        Owner.At(entity is not null && IsInTheWay(entity) ? Right : Left, Margin);
        uiElement.Show();
        ShowPlace(layout);
    }

    protected virtual void Close() => uiElement.Hide();

    /// <summary>Whether the dialog would cover the entity if it stood at the left edge.</summary>
    protected virtual bool IsInTheWay(EntityInstance entity) =>
        Scene.Display.World.Camera!.WorldToViewport(entity.Transform.WorldPosition).X < CoveredShare;

    void ShowPlace(EntityLayout place)
    {
        (editedLayout.LocalPosition, editedLayout.LocalScale) = (place.LocalPosition, place.LocalScale);
        positionPanel.Setup(place.LocalPosition, OnPositionChange);
        sizePanel.Setup(place.LocalScale, OnSizeChange);
    }

    void OnPositionChange(Vector3 value)
    {
        editedLayout.LocalPosition = value;
        UpdateEntityTransform();
    }

    void OnSizeChange(Vector3 value)
    {
        editedLayout.LocalScale = value;
        UpdateEntityTransform();
    }

    void UpdateEntityTransform()
    {
        if (editedEntity is not null) EntityUtility.Place(editedEntity, editedLayout);
    }
}
