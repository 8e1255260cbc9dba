using System.Text.Json;

namespace Game;

/// <summary>One value for each user who has played on this device, as JSON under a preferences key. Unreadable text counts as empty.</summary>
static class UserValues
{
    static Preferences Store => EVGlobal.Instance.Get<Preferences>();

    public static T Get<T>(string key, long userId, T otherwise) => Load<T>(key).GetValueOrDefault(userId, otherwise);

    public static void Set<T>(string key, long userId, T value)
    {
        var values = Load<T>(key);
        values[userId] = value;
        Store.SetString(key, JsonSerializer.Serialize(values));
        Store.Save();
    }

    static Dictionary<long, T> Load<T>(string key)
    {
        try { return JsonSerializer.Deserialize<Dictionary<long, T>>(Store.GetString(key, "{}")) ?? []; }
        catch (JsonException) { return []; }
    }
}
