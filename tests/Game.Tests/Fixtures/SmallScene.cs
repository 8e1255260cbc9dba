namespace Tests;

/// <summary>Nothing of the game but its events, and what a test puts on the one sheet of interface. An error that nobody asks for fails the test.</summary>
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
                Kit.Box("Global")[new EVGlobal(), new UniversalEventManagerComponent()],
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

    /// <summary>The errors logged so far; asked for, they count as expected.</summary>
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
