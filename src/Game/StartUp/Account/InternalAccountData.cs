/*
 * Keeps the tutorial account as JSON in the device's preferences, under a single key.
 * HomeAccountDataProvider loads it when the tutorial begins; if that gives null, it deletes the
 * entry and takes a new account from Create. That account exists only in memory until the next
 * Save, which follows each phase switch and each account change while the tutorial runs offline.
 */
using System.Text.Json;

namespace Game;

/// <summary>The account used in the tutorial. It is stored only on this device.</summary>
static class InternalAccountData
{
    /// <summary>
    /// The key does not contain the user, so saving for one user replaces what another had stored.
    /// Load therefore compares the id.
    /// </summary>
    const string internalAccountDataKey = "InternalAccountData";

    static Preferences Store => EVGlobal.Instance.Get<Preferences>();

    /// <summary>Null if no account is stored, or the stored one is unreadable or belongs to another user.</summary>
    public static AccountData? Load(long userId)
    {
        if (!Store.Has(internalAccountDataKey)) return null;
        try
        {
            var account = JsonSerializer.Deserialize<AccountData>(Store.GetString(internalAccountDataKey), WireFormat.Options);
            // A stored "null" also ends here: it has no id, so it matches no user.
            return account?.Id == userId ? account : null;
        }
        catch (JsonException fault)
        {
            // Unreadable JSON is only logged, so that the tutorial starts over with a new account
            // instead of failing.
            Debug.Log(typeof(HomeAccountDataProvider), $"Could not restore internal account data: {fault.Message}", "RestoreInternalAccountData");
            return null;
        }
    }

    public static void Save(AccountData? account)
    {
        // Must use the same options as Load. A null account is written as the JSON text "null",
        // which Load reads as no account.
        Store.SetString(internalAccountDataKey, JsonSerializer.Serialize(account, WireFormat.Options));
        Store.Save();
    }

    public static void Delete()
    {
        Store.Delete(internalAccountDataKey);
        Store.Save();
    }

    /// <summary>A level 1 account with a cauldron in the lounge and one item in the storeroom.</summary>
    public static AccountData Create(long userId, string name, string email) => new()
    {
        Id = userId,
        Name = name,
        Email = email,
        Guest = true,
        Level = 1,
        NextLevelExperience = 100,
        FullPower = 1,
        IntrinsicPower = 1,
        MaxLoungeStorage = 10,
        MaxDecorationsStorage = 10,
        MaxStoreroomStorage = 10,
        MaxModifierStorage = 1,
        MaxPotionStorage = 1,
        MaxLevelModifierStorage = 10,
        MaxLevelPotionStorage = 10,
        LoungeItems = [CreateItem(id: 1, ItemClass.Cauldron, maxViewLevel: 1)],
        StoreroomItems = [CreateItem(id: 3, itemClass: 4, maxViewLevel: 0)],
    };

    /// <summary>
    /// Makes an item already at its highest level, 1, with the same power in all three places.
    /// Callers choose only the id, the class and the highest view level.
    /// </summary>
    static Item CreateItem(long id, byte itemClass, byte maxViewLevel)
    {
        var power = new RangedPower(1, new(chanceUp: 1, valueUp: 0, chanceDown: 0, valueDown: 0));
        return new()
        {
            Id = id,
            Class = itemClass,
            Kind = 1,
            Level = 1,
            MaxLevel = 1,
            ViewLevel = 1,
            MaxViewLevel = maxViewLevel,
            MaxEnchantmentLevel = 1,
            Power = new(power, power, power),
        };
    }
}
