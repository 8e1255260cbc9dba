namespace Game;

sealed class WithdrawalFeature : Feature
{
    public override SceneObject[] Windows() => [VadazareWithdrawWindowView.Build(), VadazarePurchaseWindowView.Build(), WithdrawDialogView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<WithdrawPremiumButton>(WithdrawPremiumButtonView.Build);
}
