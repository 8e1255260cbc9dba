namespace Game;

sealed class CoreFeature : Feature
{
    public override IPart[] Services() =>
        [new StoredLanguage(), new UniversalObjectPoolComponent(), new MasterCanvasResizer(), new ArrowTargets(), new DebugLogComponent()];

    public override SceneObject[] Windows() => [Box("Controls")[new ControlNameCheck()][Registry.WindowClosers()]];

    public override SceneObject[] Dialogs() => [GeneralYesNoDialogView.Build(), GeneralMessageDialogView.Build()];

    public override SceneObject[] Covers() => [RewardFlightsView.Build(), InterscreenView.Build(), DebugLogScreenView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<UIGenericData>(UIGenericDataView.Build);
        pool.AddTemplate<FlyingReward>(FlyingRewardView.Build);
        pool.AddTemplate<RewardPop>(RewardPopView.Build);
    }
}
