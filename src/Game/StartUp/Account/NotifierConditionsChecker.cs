using System.Text.Json;

namespace Game;

/// <summary>
/// Draws a new player's attention to what the next level brings, until it was read once. The device remembers who has read it.
/// </summary>
public sealed class NotifierConditionsChecker : GameComponent
{
    const string Key = "LevelInfoDisplayed";

    Dictionary<long, bool> levelInfoDisplayed = [];

    static LevelInfoWindowEvents Levels => Events<LevelInfoWindowEvents>();

    protected override void Created()
    {
        levelInfoDisplayed = Load();
        Events<SystemEvents>().AccountDataAvailable += Check;
        Levels.OpenWindow += _ =>
        {
            if (Service<HomeAccountDataProvider>().Data is { } account && levelInfoDisplayed.TryAdd(account.Id, true)) Keep(account);
        };
    }

    void Keep(AccountData account)
    {
        var store = Service<Preferences>();
        store.SetString(Key, JsonSerializer.Serialize(levelInfoDisplayed));
        store.Save();
        Check(account);
    }

    void Check(AccountData account) =>
        Levels.TurnOnNotifier?.Invoke(account is { Level: 1, TutorialFinished: true } && !levelInfoDisplayed.ContainsKey(account.Id));

    static Dictionary<long, bool> Load()
    {
        try { return JsonSerializer.Deserialize<Dictionary<long, bool>>(Service<Preferences>().GetString(Key, "{}")) ?? []; }
        catch (JsonException) { return []; }
    }
}
