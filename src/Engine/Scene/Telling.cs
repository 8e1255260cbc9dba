namespace Engine;

static class Telling
{
    /// <summary>Every component of this kind on the object hears the news; a fault of one is logged, and the others still hear.</summary>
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
