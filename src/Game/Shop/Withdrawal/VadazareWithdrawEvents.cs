namespace Game;

public sealed class VadazareWithdrawEvents : IEventProvider
{
    public EVEvent? PremiumInputValueChanged;
    public EVEvent? AddressInputValueChanged;
    public EVEvent? AcceptButtonClicked;
    public EVEvent? VadazareWithdrawWindowOpen;
    public EVEvent? VadazareWithdrawWindowClose;
}

public sealed class VadazareWithdrawWindowAcceptButton() : EventButton<VadazareWithdrawEvents>(withdraw => withdraw.AcceptButtonClicked?.Invoke());

public sealed class VadazareWithdrawWindowAcceptButtonActivator : ButtonActivationController;

public sealed class VadazareWithdrawWindowCloseButton()
    : EventButton<VadazareWithdrawEvents>(withdraw => withdraw.VadazareWithdrawWindowClose?.Invoke());

public sealed class VadazareWithdrawWindowPremiumInput() : WithdrawInput(withdraw => withdraw.PremiumInputValueChanged?.Invoke());

public sealed class VadazareWithdrawWindowAddressInput() : WithdrawInput(withdraw => withdraw.AddressInputValueChanged?.Invoke());

/// <summary>Reports each change of the input field on its object.</summary>
public abstract class WithdrawInput(Action<VadazareWithdrawEvents> changed) : GameComponent
{
    protected override void Created()
    {
        var input = Owner.Get<InputField>();
        input.Changed.RemoveAllListeners();
        input.Changed.AddListener(_ => changed(Events<VadazareWithdrawEvents>()));
    }
}
