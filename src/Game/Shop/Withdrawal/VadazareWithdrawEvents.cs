namespace Game;

public sealed class VadazareWithdrawEvents : IEventProvider
{
    public EVEvent? PremiumInputValueChanged;
    public EVEvent? AddressInputValueChanged;
    [AudioBinding] public EVEvent? AcceptButtonClicked;
    [AudioBinding] public EVEvent? VadazareWithdrawWindowOpen;
    [AudioBinding] public EVEvent? VadazareWithdrawWindowClose;
}

public sealed class VadazareWithdrawWindowAcceptButton() : EventButton<VadazareWithdrawEvents>(withdraw => withdraw.AcceptButtonClicked?.Invoke());

public sealed class VadazareWithdrawWindowAcceptButtonActivator : ButtonActivationController;

public sealed class VadazareWithdrawWindowCloseButton()
    : EventButton<VadazareWithdrawEvents>(withdraw => withdraw.VadazareWithdrawWindowClose?.Invoke());

public sealed class VadazareWithdrawWindowPremiumInput()
    : InputReporter<VadazareWithdrawEvents>(withdraw => withdraw.PremiumInputValueChanged?.Invoke());

public sealed class VadazareWithdrawWindowAddressInput()
    : InputReporter<VadazareWithdrawEvents>(withdraw => withdraw.AddressInputValueChanged?.Invoke());
