namespace Engine;

public static class Unawaited
{
    /// <summary>For work that nobody waits for: what goes wrong in it is logged like any other fault.</summary>
    public static async void Forget(this Task work, string what)
    {
        try { await work; }
        catch (Exception fault) { Log.Error(what, fault); }
    }
}
