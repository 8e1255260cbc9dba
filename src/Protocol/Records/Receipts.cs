namespace RPC;

/// <summary>How to make an item.</summary>
public sealed class UserItemReceipt
{
    public long Id { get; set; }
    public byte AccessLevel { get; set; }
    public Item Result { get; set; } = new();
    public List<UserMaterial> Ingredients { get; set; } = [];
}

/// <summary>How to make charges of a spell.</summary>
public sealed class UserSpellReceipt
{
    public long Id { get; set; }
    public byte AccessLevel { get; set; }
    public UserAttack Result { get; set; } = new();
    public List<UserMaterial> Ingredients { get; set; } = [];
}

public enum MaterialReceiptOperations : byte { None, Merge, Unmerge }

/// <summary>How one material becomes another.</summary>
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
