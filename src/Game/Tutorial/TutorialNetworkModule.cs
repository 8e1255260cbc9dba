namespace Game;

/// <summary>Stands in for the server during the tutorial. Empty until the tutorial is built.</summary>
public sealed class TutorialNetworkModule : HubModuleBase;
