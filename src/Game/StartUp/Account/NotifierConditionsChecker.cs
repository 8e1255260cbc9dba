using System.Text.Json;

namespace Game;

/// <summary>Shows a badge to a level 1 player until the level info window has been opened once. That is stored per user on this device.</summary>
public sealed class NotifierConditionsChecker : GameComponent
{
    const string Key = "LevelInfoDisplayed";

    Dictionary<long, bool> _levelInfoDisplayed = [];

    static LevelInfoWindowEvents LevelInfo => Events<LevelInfoWindowEvents>();

    protected override void Created()
    {
        _levelInfoDisplayed = Load();
        Events<SystemEvents>().AccountDataAvailable += Check;
        LevelInfo.OpenWindow += _ =>
        {
            if (Service<HomeAccountDataProvider>().Data is { } account && _levelInfoDisplayed.TryAdd(account.Id, true)) Save(account);
        };
    }

    void Save(AccountData account)
    {
        var store = Service<Preferences>();
        store.SetString(Key, JsonSerializer.Serialize(_levelInfoDisplayed));
        store.Save();
        Check(account);
    }

    void Check(AccountData account) =>
        LevelInfo.TurnOnNotifier?.Invoke(account is { Level: 1, TutorialFinished: true } && !_levelInfoDisplayed.ContainsKey(account.Id));

    static Dictionary<long, bool> Load()
    {
        try { return JsonSerializer.Deserialize<Dictionary<long, bool>>(Service<Preferences>().GetString(Key, "{}")) ?? []; }
        catch (JsonException) { return []; }
    }
}
