namespace RPC;

/// <summary>A recipe for crafting an item.</summary>
public sealed class UserItemReceipt
{
    public long Id { get; set; }
    public byte AccessLevel { get; set; }
    public Item Result { get; set; } = new();
    public List<UserMaterial> Ingredients { get; set; } = [];
}

/// <summary>A recipe for crafting charges of a spell.</summary>
public sealed class UserSpellReceipt
{
    public long Id { get; set; }
    public byte AccessLevel { get; set; }
    public UserAttack Result { get; set; } = new();
    public List<UserMaterial> Ingredients { get; set; } = [];
}

public enum MaterialReceiptOperations : byte { None, Merge, Unmerge }

/// <summary>A recipe for converting one material into another.</summary>
public sealed class UserMaterialReceipt
{
    public long Id { get; set; }
    public byte SrcMaterialKind { get; set; }
    public ulong SrcMaterialAmount { get; set; }
    public byte DstMaterialKind { get; set; }
    public ulong DstMaterialAmount { get; set; }
    public MaterialReceiptOperations OperationType { get; set; }
    public bool Impossible { get; set; }
}
