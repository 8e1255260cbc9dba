namespace Game;

/// <summary>The messengers that the game knows. One that is missing here gets a blank row.</summary>
public sealed class MessengerPanelSettings : SettingsTemplate
{
    public MessengerCell[] messengers { get; init; } = [];

    /// <summary>Finds a messenger by the server's name for it, in whatever letter case.</summary>
    public MessengerCell? Find(string name) =>
        Array.Find(messengers, cell => cell.systemName.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <param name="printableName">The key of the name that players read.</param>
    /// <param name="activeSprite">For a messenger that is linked, or will be when the player agrees.</param>
    /// <param name="nonapprovedIconAlpha">The picture's opacity until the player agrees.</param>
    public sealed record MessengerCell(
        string systemName, string printableName, Picture activeSprite, Picture inactiveSprite, float nonapprovedIconAlpha);
}
