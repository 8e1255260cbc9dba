namespace Game;

/// <summary>
/// Lists what one feature adds to the game. The build discovers every subclass. All objects are created at startup; those shown later start
/// hidden but already receive events.
/// </summary>
public abstract class Feature
{
    /// <summary>
    /// Service providers for the global object. Each may use the services of the areas before its own. Services hear every push and event
    /// before the screens and windows of all features do.
    /// </summary>
    public virtual IPart[] Services() => [];

    /// <summary>Full screens with their contexts.</summary>
    public virtual SceneObject[] Screens() => [];

    /// <summary>Windows, drawn over the screens, from back to front.</summary>
    public virtual SceneObject[] Windows() => [];

    /// <summary>Dialogs, drawn over all windows.</summary>
    public virtual SceneObject[] Dialogs() => [];

    /// <summary>Overlays, drawn over everything else.</summary>
    public virtual SceneObject[] Covers() => [];

    /// <summary>Registers the templates of pooled objects, such as list entries and effects.</summary>
    public virtual void AddTemplates(UniversalObjectPool pool) { }

    /// <summary>Objects that this feature adds to another feature's screen at the given spot.</summary>
    public virtual SceneObject[] AddedTo(Spot spot) => [];
}

/// <summary>Places on a screen where other features can add objects.</summary>
public enum Spot { HomeRoomPanels, HomeRoomUpperRight, HomeRoomRight }
