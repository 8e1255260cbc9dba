using System.Numerics;

namespace Game;

/// <summary>
/// Converts between screen pixels and the canvas that holds the windows. Canvas coordinates start at the centre; x is right, y is up.
/// </summary>
public sealed class MasterCanvasResizer : ServiceProvider<MasterCanvasResizer>
{
    public string masterCanvasName { get; init; } = "MasterCanvas";
    public Vector2 fallBackMasterCanvasSize { get; init; } = UiCanvas.DesignSize;

    public Vector2 FallBackMasterCanvasSize => fallBackMasterCanvasSize;
    public UiCanvas? MasterCanvas { get; private set; }

    /// <summary>The canvas's current size, which changes with the application window.</summary>
    public Vector2 MasterCanvasSize => MasterCanvas?.Transform.Size ?? FallBackMasterCanvasSize;

    Vector2 ScreenSize => new(Scene.Display.Size.Width, Scene.Display.Size.Height);

    public Vector2 TranslateFromScreen(Vector2 screenPointer) => (screenPointer / ScreenSize - new Vector2(0.5f)) * MasterCanvasSize;

    public Vector3 TranslateToScreen(Vector2 canvasPointer) => new((canvasPointer / MasterCanvasSize + new Vector2(0.5f)) * ScreenSize, 0);

    protected override MasterCanvasResizer CreateService(IServiceLocator locator)
    {
        MasterCanvas = Scene.Root.All<UiCanvas>().FirstOrDefault(canvas => canvas.Owner.Name == masterCanvasName && canvas.Owner.ActiveInHierarchy);
        return this;
    }
}
