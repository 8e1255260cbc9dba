using System.Numerics;

namespace Game;

/// <summary>Converts between an entity's place on its parent and the cell of a layout file, and reads layout files.</summary>
public static class EntityUtility
{
    /// <summary>The digits after the decimal point that a saved cell keeps: a hundredth of a pixel on the largest picture.</summary>
    const int Digits = 5;

    /// <summary>The cell that describes where an object lies on its parent's sprite. Without both sprites, the cell keeps its defaults.</summary>
    /// <param name="parent">By default the object's own parent.</param>
    public static EntityLayout TransformToLayout(SceneObject current, SceneObject? parent = null)
    {
        parent ??= current.Parent;
        var cell = new EntityLayout();
        if (SizeOf(parent) is not { X: > 0, Y: > 0 } parentSize || SizeOf(current) is not { } size) return cell;
        var (onto, covered) = (parentSize * parent!.Transform.LocalScale.AsVector2(), size * current.Transform.LocalScale.AsVector2());
        cell.LocalPosition = new(current.Transform.LocalPosition.AsVector2() / onto, 0);
        cell.LocalScale = new(covered / onto.X, 1);
        return cell;
    }

    /// <summary>The local position and scale that place an object as a cell says.</summary>
    /// <inheritdoc cref="TransformToLayout"/>
    public static (Vector3 Position, Vector3 Scale) LayoutToTransform(SceneObject current, EntityLayout layout, SceneObject? parent = null)
    {
        if (SizeOf(parent ?? current.Parent) is not { } onto || SizeOf(current) is not { X: > 0, Y: > 0 } size)
            return (layout.LocalPosition with { Z = 0 }, layout.LocalScale with { Z = 1 });
        return (new(layout.LocalPosition.AsVector2() * onto, -layout.Layer / 1000f), new(layout.LocalScale.AsVector2() * onto.X / size, 1));
    }

    /// <summary>The cell that a layout file holds for a child entity as it stands now. Its layer is relative to the parent's.</summary>
    public static EntityLayout CellOf(EntityInstance child)
    {
        var place = TransformToLayout(child.Owner);
        return child.Layout with
        {
            LocalPosition = Rounded(place.LocalPosition),
            LocalScale = Rounded(place.LocalScale),
            Layer = child.Layout.Layer - LayerOf(child.Owner.Parent!)
        };
    }

    /// <summary>Moves and scales a child entity to where a cell says.</summary>
    public static void Place(EntityInstance child, EntityLayout cell)
    {
        child.Layout = cell with { Layer = cell.Layer + LayerOf(child.Owner.Parent!) };
        (child.Transform.LocalPosition, child.Transform.LocalScale) = LayoutToTransform(child.Owner, child.Layout);
    }

    /// <summary>Shows a child entity anew, with all that hangs on it, after its record or the cell's layer has changed.</summary>
    public static void Show<T>(EntityInstance child, T record, EntityLayout cell)
    {
        var (parent, index) = (child.Owner.Parent!, child.Owner.SiblingIndex);
        child.Decease();
        child.Revive();
        child.Place(record, parent, cell with { Layer = cell.Layer + LayerOf(parent) });
        child.Present();
        child.Owner.SiblingIndex = index;
        SetEditable(child);
    }

    /// <summary>Lets the pointer click and drag an entity.</summary>
    public static void SetEditable(EntityInstance entity) =>
        entity.ForEachGenericDo<InteractableControlComponent>(control => control.SetInteractivityComponents(true, true, false));

    /// <summary>The working file at this path. Whatever cannot be read is logged and shown as an empty layout.</summary>
    public static EntityLayoutContainer EditorLayoutContainer(string path) =>
        Read(NormalizePath(path), NormalizePath(path), typeof(EntityUtility), nameof(EditorLayoutContainer));

    /// <summary>The shipped layout at this asset path; otherwise like <see cref="EditorLayoutContainer"/>.</summary>
    public static EntityLayoutContainer StandardLayoutContainer(string path) => Read(
        EntityLayoutContainer.FileOf(NormalizePath(path)), NormalizePath(path), typeof(AccountDataTestDataProvider), nameof(StandardLayoutContainer));

    public static string NormalizePath(string path) => path.Replace(Path.AltDirectorySeparatorChar, Path.DirectorySeparatorChar);

    static EntityLayoutContainer Read(string file, string path, Type origin, string method)
    {
        try { return EntityLayoutContainer.Read(File.ReadAllText(file)); }
        catch (Exception fault) when (EntityLayoutContainer.IsUnreadable(fault))
        {
            Debug.LogError(origin, $"Could not get {nameof(EntityLayoutContainer)} at {path}: {fault.Message}", method);
            return new();
        }
    }

    static Vector2? SizeOf(SceneObject? shown) => shown?.Find<Sprite>() is { Picture: not null } sprite ? sprite.Size : null;

    /// <summary>What a layout file's layers are counted from.</summary>
    static int LayerOf(SceneObject parent) => parent.Get<EntityInstance>().Layout.Layer + 1;

    static Vector3 Rounded(Vector3 value) => new(Rounded(value.X), Rounded(value.Y), Rounded(value.Z));

    /// <summary>A number that a file can hold. Adding 0 makes 0 of -0.</summary>
    static float Rounded(float value) => float.IsFinite(value) ? MathF.Round(value, Digits) + 0 : 0;
}
