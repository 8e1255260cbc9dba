namespace Game;

/// <summary>Events between the panels and components of the start screen, up to the login.</summary>
public sealed class AuthorizationEvents : IEventProvider
{
    /// <summary>The look of the start screen: normal, or decorated for the shaft event.</summary>
    public enum GreetingType { None, Normal, Shaft }

    /// <summary>Asks the server which greeting to show. The action runs once the greeting is set.</summary>
    public EVEvent<Action?>? CheckGreeting;
    public EVEvent<GreetingType>? SetGreeting;

    /// <summary>
    /// Checks whether the current privacy policy has been accepted, and raises <see cref="PrivacyPolicyAccepted"/> with the result.
    /// </summary>
    public EVEvent? CheckPrivacyPolicyAcception;
    public EVEvent<bool>? PrivacyPolicyAccepted;

    /// <summary>The player has ticked or cleared the privacy policy checkbox.</summary>
    public EVEvent<bool>? PrivacyPolicyCheckboxSet;
    public EVEvent? PrivacyPolicyFormClose;
    public EVEvent? RedirectToPrivacyPolicy;

    /// <summary>Whether a form's button leads back to the start menu instead of doing its usual work.</summary>
    public EVEvent<bool>? NavigateToStartMenu;

    // One of these panels is open at a time.
    public EVEvent? SwitchToStartMenu;
    public EVEvent? SwitchToAuthorization;
    public EVEvent? SwitchToRegistration;
    public EVEvent? SwitchToPrivacyPolicyAcception;

    public EVEvent? StartAsGuest;
    public EVEvent? SignUpButtonClicked;
    public EVEvent? ResetPasswordButtonClicked;

    /// <summary>Logs the same player in again with the key of this device.</summary>
    public EVEvent? Reauthorize;

    /// <summary>A referral code has arrived from outside the game.</summary>
    public EVEvent<string>? ExternalReferralCodeAvailable;
}
