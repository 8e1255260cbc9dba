/*
 * Adapts the start screen to events raised elsewhere. Two components listen for the greeting: one
 * swaps the background picture, the other switches the subtitles. A third waits for the start or
 * logout context to be activated and asks the interface to centre the camera on that background.
 * They subscribe in Created and keep no record of past events, so a greeting raised earlier has no
 * effect.
 */
using static Game.AuthorizationEvents;

namespace Game;

/// <summary>Sets the start screen's background to match the greeting.</summary>
public sealed class AuthorizationBackgroundSet : GameComponent
{
    public required Image backgroundRenderer { get; init; }
    public required Picture normalBackground { get; init; }
    public required Picture shaftBackground { get; init; }

    protected override void Created() => Events<AuthorizationEvents>().SetGreeting += greeting =>
    {
        // A greeting other than these two leaves the picture as it was.
        if (greeting == GreetingType.Normal) backgroundRenderer.Picture = normalBackground;
        if (greeting == GreetingType.Shaft) backgroundRenderer.Picture = shaftBackground;
    };
}

/// <summary>Shows the subtitle that matches the greeting.</summary>
public sealed class AuthorizationTitleSet : GameComponent
{
    public required SceneObject normalTile { get; init; }
    public required SceneObject shaftTitle { get; init; }

    protected override void Created() => Events<AuthorizationEvents>().SetGreeting += greeting =>
    {
        // Both are set from one greeting, so at most one subtitle shows.
        normalTile.Active = greeting == GreetingType.Normal;
        shaftTitle.Active = greeting == GreetingType.Shaft;
    };
}

/// <summary>Centres the camera on the background whenever the start screen opens.</summary>
public sealed class AuthorizationCameraCenter : GameComponent
{
    public required Image spriteRenderer { get; init; }
    public float viewportFactor { get; init; } = 1;

    protected override void Created() => Events<GameContextEvents>().GameContextActivated += (name, _) =>
    {
        if (name is nameof(AuthorizationScreenGameContext) or nameof(LogoutScreenGameContext)) CenterCamera();
    };

    void CenterCamera()
    {
        if (spriteRenderer.Picture is null)
        {
            Debug.Log(this, "Either SpriteRenderer or its Sprite is null");
            return;
        }
        var picture = spriteRenderer.Owner.Transform;
        // The X scale multiplies the whole size: at scale 2, a picture of 100 by 50 is passed as
        // 200 by 100.
        Events<GlobalUIEvents>().PositionCamera?.Invoke(
            new(picture.WorldPosition, picture.Size * picture.LocalScale.X), GlobalUIEvents.CameraPositionAnchor.Center, viewportFactor);
    }
}
