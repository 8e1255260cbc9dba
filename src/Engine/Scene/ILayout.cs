namespace Engine;

/// <summary>
/// Finds out how large its object is, or places the object's children. It is asked when somebody wants to know one of them
/// and something has changed since the last time: sizes are right at once, also of what is hidden, and a resting scene
/// costs nothing.
/// </summary>
interface ILayout
{
    void LayOut();

    /// <summary>For what also depends on objects that tell nobody, such as the size of a parent.</summary>
    bool IsOutdated => false;

    /// <summary>Off for what only measures itself.</summary>
    bool PlacesChildren => true;
}
