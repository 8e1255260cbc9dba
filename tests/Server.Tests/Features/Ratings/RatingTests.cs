/*
 * Compares the lists of the strongest players and items with single queries, for one guest in a
 * world of neighbours. The guest itself is too weak to be listed among the best, so the second
 * test puts an item straight into its room.
 */
namespace Tests;

public sealed class RatingTests : ServerTest
{
    public RatingTests() => game.RegisterGuest(hub);

    [Fact]
    public void The_ten_best_are_listed_in_order_and_agree_with_single_ratings()
    {
        var best = game.Wait(hub.GetGlobalTopUsersRating());
        Assert.Equal(Enumerable.Range(1, 10), best.Select(rated => (int)rated.Rating));
        // The sort is stable, so players of equal power may stand in whatever order the server
        // gave them.
        Assert.Equal(best.OrderByDescending(rated => rated.FullPower), best);
        Assert.All(best, rated => Assert.Equal(1, rated.Class1Item!.Class));
        Assert.Equal(best[4].Rating, game.Wait(hub.GetCurrentRating(best[4].UserId)).Rating);
        Refuses(ServerError.P_InvalidUserLK, hub.GetCurrentRating(-7));
    }

    [Fact]
    public void Legends_are_the_strongest_uncommon_items_of_each_kind_and_all_of_the_own()
    {
        var me = game.Wait(hub.WhoAmI());
        // Type and kind are chosen so that neighbours own such items too, for the count at the
        // end.
        server.Change(world => world.Player(me)!.Data.LoungeItems.Add(new() { Id = 5, Class = 1, Type = ItemType.Rare, Kind = 1 }));
        var legends = game.Wait(hub.GetUncommonItems());
        // `Assert.Single` fails unless exactly one legend is the guest's; `own` names it for the
        // comparison of both fields.
        Assert.Equal((5, $"Guest {me}"), Assert.Single(legends, item => item.OwnerId == me) is var own ? (own.Id, own.OwnerName) : default);
        Assert.All(legends, item => Assert.NotEqual(ItemType.Common, item.Type));
        // Five belong to others and the sixth is the guest's own, which is listed beside them
        // however weak it is.
        Assert.Equal(6, legends.Count(item => (item.Class, item.Type, item.Kind) == (1, ItemType.Rare, 1)));
    }
}
