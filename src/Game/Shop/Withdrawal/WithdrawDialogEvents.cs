namespace Game;

/// <summary>Opens and closes the dialog for withdrawing an item from the game.</summary>
public sealed class WithdrawDialogEvents : IEventProvider
{
    public EVEvent<Item>? OpenWithdrawItemDialog;
    public EVEvent? CloseWithdrawDialog;
}
