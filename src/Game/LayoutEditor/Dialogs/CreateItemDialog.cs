/*
 * Lets the user describe a new item, starting from preset values, and hands the finished layout to
 * the editor. OnCreate opens the panels without an entity and subscribes to the shared OK and
 * Cancel events; OK, Cancel and Close each end that subscription.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Game;

/// <summary>Describes an item that OK adds to the room.</summary>
[method: SetsRequiredMembers]
public sealed class CreateItemDialog(LayoutPanels panels) : LayoutDialog(panels)
{
    public Vector3 initialPosition { get; init; }
    public Vector3 initialScale { get; init; } = new(0.1f, 0.1f, 1);
    public int initialLayer { get; init; } = 10;

    protected override void Created()
    {
        base.Created();
        Events<ItemDialogEvents>().Create += OnCreate;
        Events<ItemDialogEvents>().Edit += _ => Close(); // that dialog opens in the same place
    }

    protected override void Close()
    {
        CancelButtonEvents();
        base.Close();
    }

    void OnCreate()
    {
        // Handlers left from an earlier opening would make a single OK create several items.
        CancelButtonEvents();
        OnOpen(new() { LocalPosition = initialPosition, LocalScale = initialScale, Layer = initialLayer });
        Events<DialogEvents>().OkPressed += OnOkPressed;
        Events<DialogEvents>().CancelPressed += CancelButtonEvents;
    }

    void CancelButtonEvents()
    {
        Events<DialogEvents>().OkPressed -= OnOkPressed;
        Events<DialogEvents>().CancelPressed -= CancelButtonEvents;
    }

    void OnOkPressed()
    {
        // Released before the item is created, so a further OK adds no second one until Create is
        // raised again.
        CancelButtonEvents();
        var cell = editedLayout;
        Debug.Log(this, $"Layout: class={cell.Class}, position={cell.LocalPosition}, scale={cell.LocalScale}, layer={cell.Layer}, "
            + $"view class={cell.ViewClass}");
        Events<EditorEvents>().CreateSubentity?.Invoke(cell);
    }
}
