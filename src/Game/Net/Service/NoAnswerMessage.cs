namespace Game;

public sealed class NoAnswerEvents : IEventProvider
{
    /// <summary>Something that the player wanted has not reached the server, or its answer has been lost.</summary>
    public EVEvent? NoAnswer;
}

/// <summary>Tells the player that the server does not answer: once until that is confirmed, however many calls have failed.</summary>
public sealed class NoAnswerMessage : GameComponent
{
    bool isShown;

    protected override void Created() => Events<NoAnswerEvents>().NoAnswer += () =>
    {
        if (isShown) return;
        isShown = true;
        Events<GlobalUIEvents>().OpenGeneralMessageDialog?.Invoke(Terms.Screens.General_NoAnswerText, null, () => isShown = false);
    };
}
