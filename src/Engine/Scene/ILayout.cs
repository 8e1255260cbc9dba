namespace Engine;

/// <summary>
/// Computes an object's size or positions its children. Runs lazily, when a size or position is read after a change: values are always
/// current, even on hidden objects, and an unchanged scene costs nothing.
/// </summary>
interface ILayout
{
    void LayOut();

    /// <summary>Detects changes that don't invalidate the layout by themselves, such as a new size of the parent.</summary>
    bool IsOutdated => false;

    /// <summary>False for a layout that only measures its own object.</summary>
    bool PlacesChildren => true;
}
