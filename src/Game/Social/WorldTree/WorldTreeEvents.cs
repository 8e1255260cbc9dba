using System.Numerics;

namespace Game;

/// <summary>Events of the player tree. A long argument is a user id.</summary>
public sealed class WorldTreeEvents : IEventProvider
{
    public EVEvent? StartTrees;
    public EVEvent? StopTrees;

    /// <summary>The node, where it is on the screen, whether it is the root of its tree, and whether it is the player's own.</summary>
    public EVEvent<long, Vector3, bool, bool>? NodeClicked;

    public EVEvent? MoveToRoot;
    [AudioBinding] public EVEvent? MoveHome;
    public EVEvent<long>? MoveToNode;
    public EVEvent<long>? NodeAnimationStarted;

    /// <summary>A frame is shown: its central node, whether that is the root of its tree, and whether it is the player's own.</summary>
    public EVEvent<long, bool, bool>? NodeAnimationFinished;

    public EVEvent<long>? SelectSuitableNodeButton;

    /// <summary>The frame shown is out of date.</summary>
    public EVEvent? RefreshNodes;

    [AudioBinding] public EVEvent? BecomeRoot;

    /// <summary>Asks the player whether to move below this user.</summary>
    [AudioBinding] public EVEvent<long>? MakeParent;

    [AudioBinding] public EVEvent<long>? ViewNode;
}
