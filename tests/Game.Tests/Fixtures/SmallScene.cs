namespace Tests;

/// <summary>A scene with the game's events and pool, and a canvas for the test's objects. An unexpected logged error fails the test.</summary>
sealed class SmallScene : IDisposable
{
    readonly List<string> errors = [];

    public SmallScene(params ReadOnlySpan<IPart> parts)
    {
        Log.Written += Listen;
        Language.Use("en");
        Scene = new Scene(new Display()).Load(
            Kit.Box("Game")
            [
                Kit.Box("Global")[new EVGlobal(), new UniversalEventManagerComponent(), new UniversalObjectPoolComponent()],
                Kit.Box("Camera")[new Camera()],
                Kit.Canvas(Layer.Windows)[parts]
            ]);
        Wait(0.01);
    }

    public Scene Scene { get; }

    public T The<T>() where T : Component => Scene.Root.All<T>().First();

    public void Press<T>() where T : Component => Scene.Press(The<T>().Owner);

    public void Wait(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.01) Scene.Frame(0.01);
    }

    /// <summary>Returns the errors logged so far and marks them as expected.</summary>
    public string[] TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    public void Dispose()
    {
        Scene.Dispose();
        Log.Written -= Listen;
        Assert.Empty(errors);
    }

    void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.Error) errors.Add(line);
    }
}
