namespace Engine;

static class Telling
{
    /// <summary>Calls every component of this type on the object. An exception in one is logged, and the others are still called.</summary>
    public static void TellAll<T, TNews>(this SceneObject item, TNews news, Action<T, TNews> tell) where T : class
    {
        for (var i = 0; i < item.ComponentList.Count; i++)
        {
            var component = item.ComponentList[i];
            if (component is not T listener) continue;
            try { tell(listener, news); }
            catch (Exception fault) { component.Report(fault); }
        }
    }
}
