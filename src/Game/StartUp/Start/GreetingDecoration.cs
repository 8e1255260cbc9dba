using static Game.AuthorizationEvents;

namespace Game;

/// <summary>The picture behind the start screen.</summary>
public sealed class AuthorizationBackgroundSet : GameComponent
{
    public required Image backgroundRenderer { get; init; }
    public required Picture normalBackground { get; init; }
    public required Picture shaftBackground { get; init; }

    protected override void Created() => Events<AuthorizationEvents>().SetGreeting += greeting =>
    {
        if (greeting == GreetingType.Normal) backgroundRenderer.Picture = normalBackground;
        if (greeting == GreetingType.Shaft) backgroundRenderer.Picture = shaftBackground;
    };
}

/// <summary>What stands below the name of the game.</summary>
public sealed class AuthorizationTitleSet : GameComponent
{
    public required SceneObject normalTile { get; init; }
    public required SceneObject shaftTitle { get; init; }

    protected override void Created() => Events<AuthorizationEvents>().SetGreeting += greeting =>
    {
        normalTile.Active = greeting == GreetingType.Normal;
        shaftTitle.Active = greeting == GreetingType.Shaft;
    };
}

/// <summary>The camera may have been elsewhere.</summary>
public sealed class AuthorizationCameraCenter : GameComponent
{
    public required SceneObject background { get; init; }
    public float viewportFactor { get; init; } = 1;

    protected override void Created() => Events<GameContextEvents>().GameContextActivated += (name, _) =>
    {
        if (name is nameof(AuthorizationScreenGameContext) or nameof(LogoutScreenGameContext)) CenterCamera();
    };

    void CenterCamera()
    {
        var picture = background.Transform;
        Events<GlobalUIEvents>().PositionCamera?.Invoke(
            new(picture.WorldPosition, picture.Size * picture.LocalScale.X), GlobalUIEvents.CameraPositionAnchor.Center, viewportFactor);
    }
}
