namespace Game;

/// <summary>Answers in place of the server during the first steps. Until these can be played, no server sends anybody there.</summary>
public sealed class TutorialNetworkModule : HubModuleBase;
