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
        var layers = LayersAround(window);
        yield return Wait.Until(() => !layers.Exists(layer => IsAnyOpen(layer.Owner, window)));
        show();
    }

    /// <summary>Whether no other window or dialog is open.</summary>
    public static bool IsAlone(SceneObject window) => !LayersAround(window).Exists(layer => IsAnyOpen(layer.Owner, window));

    static List<UiCanvas> LayersAround(SceneObject window) =>
        window.Scene!.Root.All<UiCanvas>().FindAll(canvas => canvas.Order is Layer.Windows or Layer.Guide or Layer.Dialogs);

    static bool IsAnyOpen(SceneObject layer, SceneObject except)
    {
        foreach (var window in layer.Children)
            if (window != except && window.Find<WindowElement>() is { IsVisible: true }) return true;
        return false;
    }
}
