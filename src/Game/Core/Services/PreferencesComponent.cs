namespace Game;

/// <summary>Registers the <see cref="Preferences"/> that this device stores between sessions.</summary>
public sealed class PreferencesComponent(string folder) : ServiceProvider<Preferences>
{
    Preferences? preferences;

    protected override Preferences CreateService(IServiceLocator locator) => preferences = new(folder);

    protected override void Destroyed() => preferences?.Dispose();
}
