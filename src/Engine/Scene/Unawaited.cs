namespace Engine;

public static class Unawaited
{
    /// <summary>Lets a task run without awaiting it, and logs its exception if it fails.</summary>
    public static async void Forget(this Task work, string what)
    {
        try { await work; }
        catch (Exception fault) { Log.Error(what, fault); }
    }
}
