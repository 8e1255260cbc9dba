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

/// <summary>What else a letter carries. A team monster's reward is read by a call of its own.</summary>
public enum UserLetterPayloadType : uint { None, TeamMonsterReward }

public sealed class UserLetterBody
{
    public DateTime CreationTimestamp { get; set; }
    public DateTime ReadTimestamp { get; set; }
    public bool IsRead { get; set; }

    /// <summary>Its prizes wait to be claimed.</summary>
    public bool NeedsAction { get; set; }

    /// <summary>The words, or with <see cref="UseLocalizationKey"/> the name of a text in the category "Messages".</summary>
    public string Text { get; set; } = "";

    public bool UseLocalizationKey { get; set; }
    public List<UserLetterPrize> Prizes { get; set; } = [];
    public UserLetterPayloadType PayloadType { get; set; }
}

/// <summary>A present; what it does not hold is null or 0.</summary>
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

/// <summary>Thanks for linking a messenger, and what a closed shaft gives back.</summary>
public sealed class BotReward
{
    public List<Item> Items { get; set; } = [];
    public List<UserMaterial> Materials { get; set; } = [];
    public MultiCurrency BotCrystals { get; set; } = new();
    public MultiCurrency Coins { get; set; } = new();
}
