namespace Server;

/// <summary>A real <see cref="Player"/> or an invented <see cref="Neighbour"/>. Saved state that both need is a property here.</summary>
public abstract class Account
{
    /// <summary>Includes private fields. Other players' clients get only <see cref="PublicData"/>.</summary>
    public abstract AccountData Data { get; set; }

    /// <summary>The parent in the player tree: 0 for a root, null until the account is placed.</summary>
    public long? TreeParentId { get; set; }

    /// <summary>Empty without a school; <see cref="AccountData.SchoolId"/> tells which one it is.</summary>
    public Membership Membership { get; set; } = new();

    /// <summary>The fields that other players may see. A field that is not listed here stays private.</summary>
    public AccountData PublicData() => new()
    {
        Id = Data.Id,
        Name = Data.Name,
        Level = Data.Level,
        FullPower = Data.FullPower,
        IntrinsicPower = Data.IntrinsicPower,
        LoungeItems = Data.LoungeItems,
        DecorationItems = Data.DecorationItems,
        SchoolId = Data.SchoolId,
        ActivityValue = Data.ActivityValue,
    };
}
