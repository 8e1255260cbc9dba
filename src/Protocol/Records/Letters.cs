namespace RPC;

public sealed class UserLetterHeader
{
    public long Id { get; set; }
    public bool IsRead { get; set; }
}

public sealed class UserLetterRead
{
    public long Id { get; set; }
    public DateTime ReadTimestamp { get; set; }
}

/// <summary>The kind of extra data attached to a letter. The data is fetched with <see cref="IServer.GetUserLetterPayload"/>.</summary>
public enum UserLetterPayloadType : uint { None, TeamMonsterReward }

public sealed class UserLetterBody
{
    public DateTime CreationTimestamp { get; set; }
    public DateTime ReadTimestamp { get; set; }
    public bool IsRead { get; set; }

    /// <summary>The letter has unclaimed prizes.</summary>
    public bool NeedsAction { get; set; }

    /// <summary>The letter's text or, with <see cref="UseLocalizationKey"/>, a text key in the category "Messages".</summary>
    public string Text { get; set; } = "";

    public bool UseLocalizationKey { get; set; }
    public List<UserLetterPrize> Prizes { get; set; } = [];
    public UserLetterPayloadType PayloadType { get; set; }
}

/// <summary>A prize in a letter or in a store product. Unused members are null or 0.</summary>
public sealed class UserLetterPrize
{
    public MultiCurrency? BalanceGain { get; set; }
    public Item? Item { get; set; }
    public ItemModifier? Modifier { get; set; }
    public int ModifierAmount { get; set; }
    public UserMaterial? Material { get; set; }
    public UserAttack? Attack { get; set; }
    public ulong ExperienceGain { get; set; }
}

/// <summary>The reward for linking a messenger, or the cashback of a finished shaft event.</summary>
public sealed class BotReward
{
    public List<Item> Items { get; set; } = [];
    public List<UserMaterial> Materials { get; set; } = [];
    public MultiCurrency BotCrystals { get; set; } = new();
    public MultiCurrency Coins { get; set; } = new();
}
