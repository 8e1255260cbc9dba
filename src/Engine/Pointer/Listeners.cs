namespace Engine;

/// <summary>
/// Delivers a pointer event to all matching components of the nearest object that has one, searching from the hit object upwards. So a
/// press on a card reaches its button, and a drag on the same card reaches the list around it.
/// </summary>
static class Listeners
{
    public static SceneObject? Nearest<T>(this SceneObject? hit) where T : class, IPointerTarget
    {
        for (; hit is not null; hit = hit.Parent)
            if (hit.Find<T>() is not null) return hit;
        return null;
    }

    public static void Notify<T>(this SceneObject? listener, PointerEvent pointer, Action<T, PointerEvent> notify) where T : class, IPointerTarget
    {
        if (!listener.IsAlive()) return;
        listener.NotifyAll((pointer, notify), static (T target, (PointerEvent Pointer, Action<T, PointerEvent> Notify) call) =>
        {
            if (call.Pointer.Id >= PointerId.Left || target.TakesAllButtons) call.Notify(target, call.Pointer);
        });
    }
}
