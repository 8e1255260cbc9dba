namespace Game;

/// <summary>Explains the prize party.</summary>
public sealed class DragonRewardContextHelp() : HelpWindow<DragonRewardEvents>(
    (dragon, open) => dragon.OpenContextHelp += open, (dragon, close) => dragon.CloseContextHelp += close,
    (dragon, flip) => dragon.ContextHelpFlipPage += flip);

public sealed class DragonRewardOpenContextHelpButton() : EventButton<DragonRewardEvents>(dragon => dragon.OpenContextHelp?.Invoke());

public sealed class DragonRewardCloseContextHelpButton() : EventButton<DragonRewardEvents>(dragon => dragon.CloseContextHelp?.Invoke());

public sealed class DragonRewardContextHelpFlipPageButton : UIButtonActor
{
    /// <summary>Counts from 1.</summary>
    public required int pageIndex { get; init; }

    protected override void OnClick() => Events<DragonRewardEvents>().ContextHelpFlipPage?.Invoke(pageIndex);
}
