namespace Game;

/// <summary>Reads all settings at login, so that no screen or window waits for its own when it first opens.</summary>
public sealed class SettingsPreloader : GameComponent
{
    protected override void Created() => Events<SystemEvents>().AccountDataAvailable += _ =>
    {
        if (Scene.Display.IsDrawn) Service<UniversalSOProvider>().LoadAll().Forget("Reading all settings");
    };
}
