namespace Game;

/// <summary>
/// Marks the event that closes a window: it is raised whenever the player asks for another screen than this one. The build
/// writes a closer for each such event.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CloseWindowOnDeactivateContextAttribute(string contextName) : Attribute
{
    public string ContextName => contextName;
}

/// <summary>Closes something when the player asks for another screen, also when that request comes to nothing.</summary>
public abstract class GameContextChangeCloser : GameComponent
{
    protected abstract string HomeGameContext { get; }

    protected abstract void CloseCommand(string name, long arg);

    protected override void Created() => Events<GameContextEvents>().ActivateGameContext += (name, arg) =>
    {
        if (name != HomeGameContext) CloseCommand(name, arg);
    };
}
