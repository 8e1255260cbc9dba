namespace DisconnectFight;

/// <summary>The accounts that the harness logs in with, one for each driver. They need not exist: a failed login does not stop the test.</summary>
sealed class DisconnectTesterSettings : SettingsTemplate
{
    public string Email { get; set; } = "";
    public string Password { get; set; } = "";
    public string OverlappingEmail { get; set; } = "";
    public string OverlappingPassword { get; set; } = "";

    /// <summary>Selects the driver that sends three calls at once.</summary>
    public bool OverlapsCalls { get; set; }
}
