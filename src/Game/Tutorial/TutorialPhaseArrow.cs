using System.Numerics;

namespace Game;

/// <summary>Points at the subject of a message while that is shown, and follows it wherever the window's size or the game moves it.</summary>
public sealed class TutorialPhaseArrow : GameComponent, IFrameStep
{
    /// <summary>Seconds between two looks at what can be pressed.</summary>
    const float LookInterval = 0.1f;

    // How far the arrow's tip reaches into its target, as a share of the way from the edge to the middle, and how the arrow bobs.
    const float Overlap = 0.3f, BobHeight = 16, BobSpeed = 6;

    UiCanvas canvas = null!;
    SceneObject? target;
    double nextLook;

    public Image arrowImage { get; set; } = null!;

    /// <summary>The id of the message that the arrow belongs to; with 0 it never shows.</summary>
    public int phaseId { get; init; }
    public TutorialArrows.Direction direction { get; init; } = TutorialArrows.Direction.Down;

    /// <summary>Hides the arrow at the first tap in the world.</summary>
    public bool hideOnTap { get; init; }

    /// <summary>Keeps the arrow when the markers are hidden, for a step that goes on in a window, which the player may close again.</summary>
    public bool outlastsMarkers { get; init; }

    /// <summary>The arrow points at the first of these that can be pressed. So what leads back to a closed window comes last.</summary>
    public Landmark[] landmarks { get; init; } = [];

    /// <summary>What the arrow points at now, or null.</summary>
    public SceneObject? Target => canvas.Owner.Active && target is { IsShown: true } ? target : null;

    protected override void Created()
    {
        canvas = Owner.Get<UiCanvas>();
        var tutorial = Events<TutorialEvents>();
        tutorial.ShowMessage += (id, _, _, _) => Setup(id);
        tutorial.HideMessage += OnHideMessage;
        tutorial.HideMarkers += () =>
        {
            if (!outlastsMarkers) OnHideMessage();
        };
        tutorial.MessageForth += _ => OnHideMessage();
        tutorial.MessageStop += _ => OnHideMessage();
        Events<NavigationEvents>().Select += _ =>
        {
            if (hideOnTap) OnHideMessage();
        };
        Setup(0);
    }

    /// <param name="id">The id of the message that is shown, or 0.</param>
    public void Setup(int id)
    {
        var sprite = phaseId != 0 && id == phaseId ? Service<UniversalSOProvider>().Get<TutorialArrows>().Image(direction) : null;
        if (sprite is not null) arrowImage.Picture = sprite;
        canvas.Owner.Active = sprite is not null;
        (arrowImage.Owner.Hidden, target, nextLook) = (true, null, 0);
    }

    void OnHideMessage() => Setup(0);

    void IFrameStep.FrameStep()
    {
        if (Scene.Clock.RealTime >= nextLook)
        {
            nextLook = Scene.Clock.RealTime + LookInterval;
            target = FindTarget();
        }
        arrowImage.Owner.Hidden = Target is null;
        if (Target is { } thing) Follow(thing);
    }

    SceneObject? FindTarget()
    {
        foreach (var landmark in landmarks)
            if (Service<ArrowTargets>().Find(landmark) is { } thing) return thing;
        return null;
    }

    void Follow(SceneObject thing)
    {
        var (middle, half) = thing.ScreenPlace;
        var way = WayOf(direction);
        var tip = canvas.FromScreen(middle - way * half * (1 - Overlap));
        var bob = BobHeight * (0.5f + 0.5f * MathF.Sin(BobSpeed * (float)Scene.Clock.RealTime));
        arrowImage.Transform.LocalPosition = new(tip - way * (arrowImage.Transform.Size / 2 + new Vector2(bob)), 0);
    }

    static Vector2 WayOf(TutorialArrows.Direction direction) => direction switch
    {
        TutorialArrows.Direction.Up => new(0, 1),
        TutorialArrows.Direction.UpLeft => new(-1, 1),
        TutorialArrows.Direction.Left => new(-1, 0),
        TutorialArrows.Direction.DownLeft => new(-1, -1),
        TutorialArrows.Direction.Down => new(0, -1),
        TutorialArrows.Direction.DownRight => new(1, -1),
        TutorialArrows.Direction.Right => new(1, 0),
        TutorialArrows.Direction.UpRight => new(1, 1),
        _ => default
    };
}
