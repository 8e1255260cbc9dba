namespace Game;

/// <summary>For windows and messages that open by themselves. They come one after the other, also if one login brings several.</summary>
static class News
{
    const float Delay = 0.3f;

    /// <summary>A routine that waits until no other window or dialog is open.</summary>
    /// <param name="window">The window to open, which itself does not count.</param>
    /// <param name="show">Has to check whether there still are any news: much can have changed while they waited.</param>
    public static IEnumerator<Wait> ShowWhenAlone(SceneObject window, Action show)
    {
        yield return Wait.Seconds(Delay);
        var layers = LayersOf(window.Scene!);
        yield return Wait.Until(() => !IsAnyOpen(layers, except: window));
        show();
    }

    /// <summary>Whether no other window or dialog is open.</summary>
    public static bool IsAlone(SceneObject window) => !IsAnyOpen(LayersOf(window.Scene!), except: window);

    /// <summary>
    /// A routine that leaves every window and dialog as the player would, with Escape. A window may open another as it closes, or wait for an
    /// answer of the server before it can be left.
    /// </summary>
    public static IEnumerator<Wait> CloseAll(Scene scene)
    {
        for (var layers = LayersOf(scene); IsAnyOpen(layers);)
        {
            scene.Display.Keyboard.Press(EditKey.Escape);
            yield return Wait.Seconds(Delay);
        }
    }

    static List<UiCanvas> LayersOf(Scene scene) =>
        scene.Root.All<UiCanvas>().FindAll(canvas => canvas.Order is Layer.Windows or Layer.Guide or Layer.Dialogs);

    /// <summary>Runs in every frame while news wait, and so allocates nothing.</summary>
    static bool IsAnyOpen(List<UiCanvas> layers, SceneObject? except = null)
    {
        foreach (var layer in layers)
            for (var i = 0; i < layer.Owner.Children.Count; i++)
                if (layer.Owner.Children[i] is var window && window != except && window.Find<WindowElement>() is { IsVisible: true }) return true;
        return false;
    }
}
