namespace Game;

/// <summary>Shows a badge to a level 1 player until the level info window has been opened once. That is stored per user on this device.</summary>
public sealed class NotifierConditionsChecker : GameComponent
{
    const string Key = "LevelInfoDisplayed";

    static LevelInfoWindowEvents LevelInfo => Events<LevelInfoWindowEvents>();

    protected override void Created()
    {
        Events<SystemEvents>().AccountDataAvailable += Check;
        LevelInfo.OpenWindow += _ =>
        {
            if (Account is not { } account || WasDisplayed(account)) return;
            UserValues.Set(Key, account.Id, true);
            Check(account);
        };
    }

    static void Check(AccountData account) =>
        LevelInfo.TurnOnNotifier?.Invoke(account is { Level: 1, TutorialFinished: true } && !WasDisplayed(account));

    static bool WasDisplayed(AccountData account) => UserValues.Get(Key, account.Id, false);
}
