namespace Engine;

/// <summary>
/// Who hears a pointer: the nearest object upwards that has a component for it, and there all such components. A press on
/// a card reaches its button, a drag on the same card the list around it.
/// </summary>
static class Listeners
{
    public static SceneObject? Nearest<T>(this SceneObject? hit) where T : class, IPointerTarget
    {
        for (; hit is not null; hit = hit.Parent)
            if (hit.Find<T>() is not null) return hit;
        return null;
    }

    public static void Tell<T>(this SceneObject? listener, PointerEvent pointer, Action<T, PointerEvent> tell) where T : class, IPointerTarget
    {
        if (listener.IsAlive()) listener.TellAll((pointer, tell), static (T target, (PointerEvent Pointer, Action<T, PointerEvent> Tell) news) =>
        {
            if (news.Pointer.Id >= PointerId.Left || target.TakesAllButtons) news.Tell(target, news.Pointer);
        });
    }
}
