namespace Game;

/// <summary>
/// What one feature adds to the game. The build finds each subclass, wherever it lies. All of it is built at the start; what
/// is shown later waits hidden, and hears its events from then on.
/// </summary>
public abstract class Feature
{
    /// <summary>For the global object: service providers. Each may use the services of the parts before its own.</summary>
    public virtual IPart[] Services() => [];

    /// <summary>Full screens with their contexts.</summary>
    public virtual SceneObject[] Screens() => [];

    /// <summary>Over the screens, from back to front.</summary>
    public virtual SceneObject[] Windows() => [];

    /// <summary>Over all windows.</summary>
    public virtual SceneObject[] Dialogs() => [];

    /// <summary>Over everything else.</summary>
    public virtual SceneObject[] Covers() => [];

    /// <summary>Tells the pool how to build what comes in numbers: entries of lists, effects.</summary>
    public virtual void AddTemplates(UniversalObjectPool pool) { }

    /// <summary>Its own pieces of a screen that belongs to another feature.</summary>
    public virtual SceneObject[] AddedTo(Spot spot) => [];
}

/// <summary>Where a screen keeps room for pieces of other features.</summary>
public enum Spot { HomeRoomLowerLeft, HomeRoomRight }
