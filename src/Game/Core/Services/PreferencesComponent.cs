namespace Game;

/// <summary>Registers what this device remembers between two games.</summary>
public sealed class PreferencesComponent(string folder) : ServiceProvider<Preferences>
{
    Preferences? preferences;

    protected override Preferences CreateService(IServiceLocator locator) => preferences = new(folder);

    protected override void Destroyed() => preferences?.Dispose();
}
