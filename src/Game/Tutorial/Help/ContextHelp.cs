namespace Game;

/// <summary>Owns the help topics on its object and below, and shows only one of them at a time.</summary>
public sealed class ContextHelp : GameComponent
{
    /// <summary>Whether a topic is showing its messages.</summary>
    public bool Activated { get; set; }

    protected override void Created()
    {
        var groups = Owner.All<ContextHelpGroup>();
        foreach (var group in groups) group.Register(this);
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            if (!Activated) return;
            foreach (var group in groups) group.Stop();
            Events<TutorialEvents>().HideMessage?.Invoke();
        };
    }
}
