namespace Game;

/// <summary>The way of a thing out of the game.</summary>
public sealed class WithdrawDialogEvents : IEventProvider
{
    public EVEvent<Item>? OpenWithdrawItemDialog;
    public EVEvent? CloseWithdrawDialog;
}
