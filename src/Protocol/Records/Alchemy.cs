namespace RPC;

// Records of the alchemy card game, which has no screen yet. The lower-case member names are spelled that way on the wire.

public enum CardType { None, Elemental, Item, Compound }

/// <summary>The cells of a card's 3 x 3 grid.</summary>
[Flags]
public enum CardPart
{
    None = 0,
    TopLeft = 1,
    Top = 2,
    TopRight = 4,
    CenterLeft = 8,
    Center = 16,
    CenterRight = 32,
    BottomLeft = 64,
    Bottom = 128,
    BottomRight = 256,
    Wildcard = 511,
}

public enum CardElement
{
    None = -1,
    Fire, Water, Air, Earth, Vapor, Lightning, Rain, Lava, Swamp, Sand,
    Ocean, Rock, Desert, Glass, Storm, Metal, Fish, Bird, Wood, Mechanic,
    Ashes, Forest, Poison, Powder, Death, Life, Hellfire, Heavenfire, Void,
}

public enum AlchemyItemElement { None, Potion, Sword, Scroll, Armor, Other = 100 }

/// <summary>An alchemy card.</summary>
public sealed class AlchemyComponent
{
    public CardType type { get; set; }
    public CardPart activeParts { get; set; }
    public CardElement activeElement { get; set; }
    public int power { get; set; }
    public AlchemyItemElement itemElement { get; set; }
    public bool fresh { get; set; }

    public AlchemyComponent Clone() => (AlchemyComponent)MemberwiseClone();
}

/// <summary>The product of combined cards, or the product that an order asks for.</summary>
public sealed class AlchemyResult
{
    public AlchemyItemElement itemElement { get; set; }
    public CardElement primaryElement { get; set; }
    public CardElement secondaryElement { get; set; }
    public int totalPower { get; set; }

    /// <summary>True if this result has the elements of <paramref name="wanted"/> and at least its power.</summary>
    public bool Success(AlchemyResult wanted) =>
        (itemElement, primaryElement, secondaryElement) == (wanted.itemElement, wanted.primaryElement, wanted.secondaryElement)
        && totalPower >= wanted.totalPower;
}

public sealed class AlchemyItem
{
    public long Id { get; set; }
    public AlchemyResult Contents { get; set; } = new();
}

public sealed class AlchemyOrder
{
    public enum OrderStatus { Inactive, Active, Complete, Stored, Sold }

    public long Id { get; set; }
    public long CustomerId { get; set; }
    public AlchemyResult Contents { get; set; } = new();
    public OrderStatus Status { get; set; }
}

public sealed class AlchemyCustomer
{
    public enum CustomerGender : byte { Male, Female }

    public record struct CustomerName(int TitleId, int NameId, int SuffixId);

    public long Id { get; set; }
    public CustomerGender Gender { get; set; }
    public int View { get; set; }
    public CustomerName Name { get; set; }
}
