namespace Tests;

/// <summary>A scene with the game's events and pool, and a canvas for the test's objects. An unexpected logged error fails the test.</summary>
sealed class SmallScene : IDisposable
{
    readonly LoggedErrors errors = new();

    public SmallScene(params ReadOnlySpan<IPart> parts)
    {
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

    /// <inheritdoc cref="LoggedErrors.Take"/>
    public string[] TakeErrors() => errors.Take();

    public void Dispose()
    {
        Scene.Dispose();
        errors.Dispose();
    }
}
