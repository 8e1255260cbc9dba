namespace Game;

/// <summary>Makes an object semi-transparent while it is dragged.</summary>
public static class DragFading
{
    public static void FadeWhileDragged(this SceneObject dragged, DragPhase phase)
    {
        if (phase is DragPhase.Begin) dragged.Opacity = EVGlobal.Instance.Get<UniversalSOProvider>().Get<WorldEffectsSettings>().minDraggingAlpha;
        if (phase is DragPhase.End) dragged.Opacity = 1;
    }
}
