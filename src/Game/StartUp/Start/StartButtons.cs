namespace Game;

public sealed class StartAsGuestButton() : EventButton<AuthorizationEvents>(road => road.StartAsGuest?.Invoke());
public sealed class SwitchToAuthorizationButton() : EventButton<AuthorizationEvents>(road => road.SwitchToAuthorization?.Invoke());
public sealed class SwitchToRegistrationButton() : EventButton<AuthorizationEvents>(road => road.SwitchToRegistration?.Invoke());
public sealed class BackToStartMenuButton() : EventButton<AuthorizationEvents>(road => road.SwitchToStartMenu?.Invoke());
public sealed class ResetPasswordButton() : EventButton<AuthorizationEvents>(road => road.ResetPasswordButtonClicked?.Invoke());
public sealed class PrivacyPolicyButton() : EventButton<AuthorizationEvents>(road => road.RedirectToPrivacyPolicy?.Invoke());
public sealed class PrivacyPolicyFormCloseButton() : EventButton<AuthorizationEvents>(road => road.PrivacyPolicyFormClose?.Invoke());

/// <summary>On all ways out of the start menu, so that nobody becomes two guests.</summary>
public sealed class StartMenuActivator : ButtonActivationController;
