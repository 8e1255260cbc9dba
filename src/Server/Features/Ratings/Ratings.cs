namespace Server;

/// <summary>Compares all accounts: by their power, and by the rare items that they own.</summary>
public sealed class Ratings(Accounts accounts) : IRules
{
    const int TopCount = 10, TopOfAKind = 5;

    /// <summary>The strongest accounts, best first. Accounts of equal power share a rank.</summary>
    public RatingInfo[] GetGlobalTopUsersRating(Player player) =>
        [.. accounts.All.OrderByDescending(account => account.Data.FullPower).Take(TopCount).Select(Rate)];

    public RatingInfo GetCurrentRating(Player player, long userId) =>
        Rate(accounts.Find(userId) ?? throw new Refusal(ServerError.P_InvalidUserLK));

    /// <summary>The strongest items of each kind that no shop sells, with their owners, and all such items of the player.</summary>
    public RareItem[] GetUncommonItems(Player player) =>
    [
        .. from owner in accounts.All
           from item in owner.RoomItems()
           where item.Type != ItemType.Common
           orderby item.Power.Full.Value descending
           group (item, owner) by (item.Class, item.Type, item.Kind) into kind
           from legend in kind.Where((legend, place) => place < TopOfAKind || legend.owner == player)
           select Legend(legend.item, legend.owner.Data)
    ];

    RatingInfo Rate(Account account) => new()
    {
        UserId = account.Data.Id,
        Name = account.Data.Name,
        FullPower = account.Data.FullPower,
        Rating = 1 + accounts.All.Count(other => other.Data.FullPower > account.Data.FullPower),
        Class1Item = account.Cauldron(),
        ActivityValue = account.Data.ActivityValue,
    };

    static RareItem Legend(Item item, AccountData owner) => new()
    {
        Id = item.Id,
        Class = item.Class,
        Type = item.Type,
        Kind = item.Kind,
        Power = item.Power,
        Level = item.Level,
        MaxLevel = item.MaxLevel,
        ViewLevel = item.ViewLevel,
        MaxViewLevel = item.MaxViewLevel,
        Decoration = item.Decoration,
        Extensions = item.Extensions,
        OwnerId = owner.Id,
        OwnerName = owner.Name,
    };
}
