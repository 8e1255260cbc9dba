/*
 * Checks the sixty neighbours, accounts 201 to 260, against their rows in `NeighbourTable`.
 * `VisitAll` sees them through the hub as a guest does, while `Neighbour` fetches the account
 * object from inside the server. Results are paired with table rows by position, so the order of
 * ids and the order of rows must agree. Time passes either by the `age` command or by moving the
 * clock while the server is off.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class NeighbourTests : ServerTest
{
    const int Day = 24 * 60 * 60;
    /// <summary>
    /// Index i holds id 201 + i, so `first[9]` in the growth test is neighbour 210.
    /// </summary>
    static readonly long[] Ids = [.. Enumerable.Range(201, 60).Select(id => (long)id)];

    public NeighbourTests() => game.RegisterGuest(hub);

    NeighbourTable Table => server.Service<NeighbourTable>();

    [Fact]
    public void On_the_first_day_they_are_as_in_the_table_and_their_rooms_differ()
    {
        var all = VisitAll();
        Assert.Equal(Table.Players.Select(row => (row.Name, row.Level, row.School)), all.Select(data => (data.Name, data.Level, data.SchoolId)));
        // `[1..]` drops the class from the look, which leaves type, kind and view level to compare
        // with the table.
        Assert.All(all.Zip(Table.Players), pair => Assert.Equal(pair.Second.Cauldron, Look(pair.First.LoungeItems[0])[1..]));
        // Up to five rooms may look like another one by chance.
        Assert.InRange(all.DistinctBy(data => string.Join(' ', Room(data).SelectMany(Look))).Count(), 55, 60);

        // `strong` keeps whole rooms, since one rare and one extended item somewhere in each is
        // enough; `weak` is flattened, since the rule there holds for each single item.
        var (strong, weak) = (all.Where(data => data.Level >= 8).Select(Room), all.Where(data => data.Level <= 4).SelectMany(Room));
        Assert.All(strong, room => Assert.Contains(room, item => item.Type == ItemType.Rare));
        Assert.All(strong, room => Assert.Contains(room, item => item.Extensions.Count > 0));
        Assert.All(weak, item => Assert.Equal((ItemType.Common, 0), (item.Type, item.Extensions.Count)));
    }

    [Fact]
    public void At_every_age_the_rooms_are_valid_and_hold_nearly_the_planned_power()
    {
        var (power, items) = (server.Service<ItemPower>(), server.Service<ItemTable>());
        // The step moves `days` and the server's age together, from 0 to 400 in steps of 20; if
        // they drifted apart, `PowerAfter` would be asked about the wrong day.
        for (var days = 0; days <= 400; days += 20, server.Do("age 20"))
        {
            var all = VisitAll();
            foreach (var (data, row) in all.Zip(Table.Players))
            {
                var planned = Table.PowerAfter(row, days);
                // A room is built from whole items, so it may fall up to a tenth short of the
                // plan, but it may exceed it by no more than a rounding error.
                Assert.InRange(data.FullPower, planned * 0.9, planned + 0.001);
                // The stored power must equal the sum worked out afresh from the items, or ratings
                // and visits would disagree.
                Assert.Equal(Room(data).Sum(item => power.Of(item).Full.Value), data.FullPower, precision: 6);
                Assert.Distinct(Room(data).Select(item => item.Class));
                Assert.All(Room(data), item => Assert.InRange(item.ViewLevel, 1, items.Row(item).Views));
                // A neighbour of level 3, for example, may hold items up to level 6.
                Assert.All(Room(data), item => Assert.InRange(item.Level, 1, 2 * (int)data.Level));
            }
            // Extensions have ids of their own, which must differ from those of items as well as
            // from each other.
            var ids = all.SelectMany(Room).SelectMany(item => item.Extensions.Select(extension => extension.Id).Append(item.Id)).ToList();
            Assert.Distinct(ids);
            // Ids above the 32-bit range cannot collide with any id that fits into 32 bits.
            Assert.True(ids.Min() > uint.MaxValue);
        }
    }

    [Fact]
    public void They_grow_while_the_server_is_off_up_to_a_limit_and_some_stay_beginners()
    {
        var first = VisitAll();
        // The clock moves between stop and start, so the growth has to be caught up from the time
        // passed, not from beats of a running server.
        server.Restart(meanwhile: () => server.LetPass(10 * Day));
        Assert.InRange(Neighbour(210).Data.FullPower / first[9].FullPower, 1.09, 1.12);

        server.Restart(meanwhile: () => server.LetPass(365 * Day));
        var late = Ids.Select(id => Neighbour(id).Data).ToList();
        // After 375 days in all the strongest has come to between 2450 and 2500.
        Assert.InRange(late.Max(data => data.FullPower), 2450, 2500);
        Assert.Contains(late, data => data.Level == 1);
        Assert.True(late.DistinctBy(data => data.Level).Count() >= 8);
        // The first item keeps its id however much the room has grown, so clients can go on
        // referring to it.
        Assert.Equal(first.Select(data => data.LoungeItems[0].Id), late.Select(data => data.LoungeItems[0].Id));
    }

    [Fact]
    public void A_restart_keeps_their_rooms_and_what_rules_changed_without_saving_the_rooms()
    {
        // `before` is the account object from before the restart; it is changed in place and later
        // compared with the one that the restarted server holds.
        var before = Neighbour(205);
        server.Change(_ => (before.TreeParentId, before.Data.SchoolId) = (0, 0));
        server.Restart();

        Assert.Equal(0, Neighbour(205).TreeParentId);
        Assert.Equal(JsonSerializer.Serialize(before.Data), JsonSerializer.Serialize(Neighbour(205).Data));
        // The bound on the saved text of all neighbours shows that rooms are worked out again
        // after a restart and not stored.
        Assert.InRange(JsonNode.Parse(File.ReadAllText(server.SavedWorld))!["Value"]!["Neighbourhood"]!.ToJsonString().Length, 1, 20_000);
    }

    [Fact]
    public void The_rating_counts_them_and_agrees_with_the_visit()
    {
        var byPower = VisitAll().OrderByDescending(data => data.FullPower).ToList();
        var second = game.Wait(hub.GetCurrentRating(byPower[1].Id));
        // The guest is too weak to push the runner-up down, so the second in the visit is also
        // second in the rating.
        Assert.Equal((2, byPower[1].FullPower, byPower[1].LoungeItems[0].Id), (second.Rating, second.FullPower, second.Class1Item!.Id));
        // Last place would be 61, behind all sixty neighbours; 55 leaves room for six who are no
        // stronger than the guest.
        Assert.InRange(game.Wait(hub.GetCurrentRating(game.Wait(hub.WhoAmI()))).Rating, 55, 61);
    }

    [Theory, InlineData(""), InlineData("Old Burdock"), InlineData("guest-201@.")]
    public void No_login_or_email_finds_them(string login)
    {
        Assert.Equal(ReasonCode.InvalidEmail, game.Wait(hub.Authorize(login, "")));
        Assert.Equal(ReasonCode.KeyNotFound, game.Wait(hub.AuthorizeKey(login, "", "")));
        Assert.Equal(ReasonCode.InvalidEmail, game.Wait(hub.ResetPassword(login)));
        Assert.Empty(server.Mails);
    }

    [Fact]
    public void Of_any_other_account_a_client_sees_only_the_public_fields()
    {
        var other = game.ConnectAnother();
        game.RegisterGuest(other);
        var otherId = game.Wait(other.WhoAmI());
        // Gives the other account a private field that differs from its default, so that a leak of
        // it would show up below.
        server.Change(world => world.Player(otherId)!.Data.ReferralParentId = 201);
        string[] allowed = ["Id", "Name", "Level", "FullPower", "IntrinsicPower", "LoungeItems", "DecorationItems", "SchoolId", "ActivityValue"];

        var (seen, blank) = (game.Wait(hub.GetAccountsData([201, otherId])), JsonSerializer.SerializeToNode(new AccountData())!);
        Assert.Equal(2, seen.Length);
        var fields = seen.SelectMany(data => JsonSerializer.SerializeToNode(data)!.AsObject());
        // A field counts as seen when its value differs from that of a blank `AccountData`. A new
        // field that reaches clients therefore fails the test until it is added to `allowed`.
        Assert.Empty(fields.Where(field => !JsonNode.DeepEquals(field.Value, blank[field.Key])).Select(field => field.Key).Except(allowed));
    }

    [Theory, InlineData("age"), InlineData("age -1"), InlineData("age soon"), InlineData("age 1e99")]
    public void A_wrong_age_changes_nothing(string command)
    {
        server.Do(command);
        // The total age shows whether the refused command had any effect: had `age -1` been
        // applied, the reply would say 2 days.
        Assert.StartsWith("The world is 3 days old", server.Do("age 3"));
    }

    AccountData[] VisitAll() => game.Wait(hub.GetAccountsData(Ids));

    Neighbour Neighbour(long id)
    {
        // The account is fetched inside `Change`, because the hub shows neither its type nor its
        // `TreeParentId`.
        Account? found = null;
        server.Change(_ => found = server.Service<Accounts>().Find(id));
        return Assert.IsType<Neighbour>(found);
    }

    /// <summary>
    /// Sorting by class gives two rooms with equal items the same sequence, whichever list holds
    /// them.
    /// </summary>
    static List<Item> Room(AccountData data) => [.. data.LoungeItems.Concat(data.DecorationItems).OrderBy(item => item.Class)];

    static ushort[] Look(Item item) => [item.Class, (ushort)item.Type, item.Kind, item.ViewLevel];
}
