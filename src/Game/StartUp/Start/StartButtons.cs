/*
 * Turns presses of the start screen's buttons into AuthorizationEvents, so the views need no
 * reference to the components that react. A press does nothing if its event has no subscriber.
 */
namespace Game;

public sealed class StartAsGuestButton() : EventButton<AuthorizationEvents>(auth => auth.StartAsGuest?.Invoke());
public sealed class SwitchToAuthorizationButton() : EventButton<AuthorizationEvents>(auth => auth.SwitchToAuthorization?.Invoke());
public sealed class SwitchToRegistrationButton() : EventButton<AuthorizationEvents>(auth => auth.SwitchToRegistration?.Invoke());
public sealed class BackToStartMenuButton() : EventButton<AuthorizationEvents>(auth => auth.SwitchToStartMenu?.Invoke());
public sealed class ResetPasswordButton() : EventButton<AuthorizationEvents>(auth => auth.ResetPasswordButtonClicked?.Invoke());
public sealed class PrivacyPolicyButton() : EventButton<AuthorizationEvents>(auth => auth.RedirectToPrivacyPolicy?.Invoke());
/// <summary>
/// Does not hide the form itself: StartupLogin answers the event with a key login or the start
/// menu.
/// </summary>
public sealed class PrivacyPolicyFormCloseButton() : EventButton<AuthorizationEvents>(auth => auth.PrivacyPolicyFormClose?.Invoke());

/// <summary>Locks the start menu's buttons during a guest login, so that a second press cannot create a second guest.</summary>
public sealed class StartMenuActivator : ButtonActivationController;
