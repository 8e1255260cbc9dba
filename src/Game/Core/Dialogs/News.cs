namespace Game;

/// <summary>For windows and messages that open by themselves. They come one after the other, also if one login brings several.</summary>
static class News
{
    const float Delay = 0.3f;

    /// <summary>
    /// From now on shows news whenever they are due, with the player logged in, past the tutorial and at home, and no window or dialog open. If
    /// that changes during the delay, they wait for the next such moment.
    /// </summary>
    /// <param name="isDue">Is asked in every frame. Has to be false once the news have been shown.</param>
    /// <param name="after">The delay in seconds.</param>
    /// <param name="alsoAt">Another screen where the player waits for these news.</param>
    public static void ShowAtHome(Func<bool> isDue, Action show, float after = Delay, TutorialContextCheck? alsoAt = null)
    {
        var (home, screens) = (new RoomInteriorContextCheck(), new GameContextActivationCheck());
        EVGlobal.Instance.StartRoutine(Watch(LayersOf(EVGlobal.Instance.Owner.Scene!)));

        IEnumerator<Wait> Watch(List<UiCanvas> layers)
        {
            while (true)
            {
                yield return Wait.Until(IsTime);
                yield return Wait.Seconds(after);
                if (IsTime()) show();
            }

            bool IsTime() => isDue() && !screens.ActivationInProgress && EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is { } account
                && (home.ContextActive && account.TutorialFinished || alsoAt is { ContextActive: true }) && !IsAnyOpen(layers);
        }
    }

    /// <summary>Whether no window or dialog is open.</summary>
    public static bool IsAlone(Scene scene) => !IsAnyOpen(LayersOf(scene));

    static List<UiCanvas> LayersOf(Scene scene) =>
        scene.Root.All<UiCanvas>().FindAll(canvas => canvas.Order is Layer.Windows or Layer.Guide or Layer.Dialogs);

    /// <summary>Runs in every frame while news wait, and so allocates nothing.</summary>
    static bool IsAnyOpen(List<UiCanvas> layers)
    {
        foreach (var layer in layers)
            for (var i = 0; i < layer.Owner.Children.Count; i++)
                if (layer.Owner.Children[i].Find<WindowElement>() is { IsVisible: true }) return true;
        return false;
    }
}
