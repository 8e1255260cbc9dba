namespace Game;

/// <summary>Reads all settings at the first login, so that no screen or window waits for its own when it first opens.</summary>
public sealed class SettingsPreloader : GameComponent
{
    protected override void Created() => Events<SystemEvents>().AccountDataAvailable += ReadOnce;

    void ReadOnce(AccountData account)
    {
        if (!Scene.Display.IsDrawn) return;
        Events<SystemEvents>().AccountDataAvailable -= ReadOnce;
        Service<UniversalSOProvider>().LoadAll().Forget("Reading all settings");
    }
}
