using System.Numerics;

namespace Game;

/// <summary>
/// Translates between the screen and the canvas on which windows stand. Its points are counted from the middle, right and up.
/// </summary>
public sealed class MasterCanvasResizer : ServiceProvider<MasterCanvasResizer>
{
    public string masterCanvasName { get; init; } = "MasterCanvas";
    public Vector2 fallBackMasterCanvasSize { get; init; } = UiCanvas.DesignSize;

    public UiCanvas? MasterCanvas { get; private set; }

    /// <summary>Follows the window.</summary>
    public Vector2 MasterCanvasSize => MasterCanvas?.Transform.Size ?? fallBackMasterCanvasSize;

    Vector2 ScreenSize => new(Scene.Display.Size.Width, Scene.Display.Size.Height);

    public Vector2 TranslateFromScreen(Vector2 screenPointer) => (screenPointer / ScreenSize - new Vector2(0.5f)) * MasterCanvasSize;

    public Vector3 TranslateToScreen(Vector2 canvasPointer) => new((canvasPointer / MasterCanvasSize + new Vector2(0.5f)) * ScreenSize, 0);

    protected override MasterCanvasResizer CreateService(IServiceLocator locator)
    {
        MasterCanvas = Scene.Root.All<UiCanvas>().FirstOrDefault(canvas => canvas.Owner.Name == masterCanvasName && canvas.Owner.ActiveInHierarchy);
        return this;
    }
}
