namespace Engine;

static class Notifying
{
    /// <summary>Calls every component of this type on the object. An exception in one is logged, and the others are still called.</summary>
    public static void NotifyAll<T, TArgument>(this SceneObject item, TArgument argument, Action<T, TArgument> notify) where T : class
    {
        for (var i = 0; i < item.ComponentList.Count; i++)
        {
            var component = item.ComponentList[i];
            if (component is not T listener) continue;
            try { notify(listener, argument); }
            catch (Exception fault) { component.Report(fault); }
        }
    }
}
