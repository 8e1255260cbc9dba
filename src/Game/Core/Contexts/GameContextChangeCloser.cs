namespace Game;

/// <summary>
/// Marks a window's close event, to be raised whenever a screen other than the named one is requested. The build generates a
/// <see cref="GameContextChangeCloser"/> for each marked event.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CloseWindowOnDeactivateContextAttribute(string contextName) : Attribute
{
    public string ContextName => contextName;
}

/// <summary>
/// Runs <see cref="CloseCommand"/> when a screen other than <see cref="HomeGameContext"/> is requested, even if the switch then fails.
/// </summary>
public abstract class GameContextChangeCloser : GameComponent
{
    protected abstract string HomeGameContext { get; }

    protected abstract void CloseCommand(string name, long arg);

    protected override void Created() => Events<GameContextEvents>().ActivateGameContext += (name, arg) =>
    {
        if (name != HomeGameContext) CloseCommand(name, arg);
    };
}
