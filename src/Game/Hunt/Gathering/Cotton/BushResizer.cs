using System.Numerics;

namespace Game;

/// <summary>Makes the bush smaller in windows that are wider or narrower than usual, as they show less of the land.</summary>
public sealed class BushResizer : GameComponent
{
    /// <summary>The middle of the land, where the bush and the claw are. Narrow windows show little more, so that the bush is large there.</summary>
    static readonly Bounds Middle = new(Vector2.Zero, new(9, LandSize.Y));

    Vector3 defaultPosition, defaultScale;

    protected override void Created()
    {
        (defaultPosition, defaultScale) = (Transform.LocalPosition, Transform.LocalScale);
        CalculateSize();
        Scene.Display.Resized += CalculateSize;
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name != nameof(CollectCottonGameContext)) return;
            CalculateSize();
            Events<GlobalUIEvents>().PositionCamera?.Invoke(Middle, GlobalUIEvents.CameraPositionAnchor.Center, 1);
        };
    }

    protected override void Destroyed() => Scene.Display.Resized -= CalculateSize;

    public void CalculateSize()
    {
        var canvas = Service<MasterCanvasResizer>();
        var (usual, current) = (AspectOf(canvas.FallBackMasterCanvasSize), AspectOf(canvas.MasterCanvasSize));
        var factor = Math.Min(usual / current, current / usual);
        (Transform.LocalPosition, Transform.LocalScale) = (defaultPosition * factor, defaultScale * factor);
    }

    static float AspectOf(Vector2 size) => size.X / size.Y;
}
