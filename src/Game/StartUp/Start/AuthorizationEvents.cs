namespace Game;

/// <summary>On the way from the first screen into an account. The screens of this way know each other only by these.</summary>
public sealed class AuthorizationEvents : IEventProvider
{
    /// <summary>How the village welcomes the player.</summary>
    public enum GreetingType { None, Normal, Shaft }

    /// <summary>Asks for a greeting; the action follows when it is set.</summary>
    public EVEvent<Action?>? CheckGreeting;
    public EVEvent<GreetingType>? SetGreeting;

    /// <summary>Asks whether the player agrees to the present privacy policy; the answer is <see cref="PrivacyPolicyAccepted"/>.</summary>
    public EVEvent? CheckPrivacyPolicyAcception;
    public EVEvent<bool>? PrivacyPolicyAccepted;

    /// <summary>The player has ticked the box, or taken the tick away.</summary>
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

    /// <summary>Somebody has invited the player with this code.</summary>
    public EVEvent<string>? ExternalReferralCodeAvailable;
}
