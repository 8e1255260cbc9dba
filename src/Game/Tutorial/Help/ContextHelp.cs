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
        Events<GameContextEvents>().ActivateGameContext += (_, _) => End(); // a notice can lead away from what is explained
        Events<SystemEvents>().AccountDataUnavailable += End;

        void End()
        {
            if (!Activated) return;
            foreach (var group in groups) group.BreakOff();
            Events<TutorialEvents>().HideMessage?.Invoke();
        }
    }
}
