namespace Game;

sealed class NetFeature : Feature
{
    public override IPart[] Services() =>
    [
        new LocalHubComponent { hubTypes = [new(nameof(SignalRCoreNetworkClient)), new(nameof(TutorialNetworkModule))] },
        new AuthorizationKeyProvider()
    ];

    public override SceneObject[] Dialogs() =>
    [
        Box("Connection")[new Reconnector(), new ServerLogout(), new NoAnswerMessage(), new LiveUpdates()],
        ServerCompatibilityIssueView.Build(),
        TechnicalMaintenanceWindowView.Build(),
        GeneralServerErrorView.Build()
    ];

    public override SceneObject[] Covers() => [BusyScreenView.Build()];
}
