/*
 * Follows one keeper's journey in steps of 30 seconds, asking at each step which neighbours it is
 * with or has left, and compares the trail with the public chat.
 */
using Server;

namespace Tests;

public sealed class KeeperTests : ServerTest
{
    const int Home = 1800, Away = 600;

    [Fact]
    public void A_travelling_keeper_visits_some_neighbours_in_turn_and_the_chat_names_them()
    {
        game.RegisterGuest(hub);
        var (keeper, id) = (0L, game.Wait(hub.WhoAmI()));
        server.Do("level me 2");
        server.Change(world => keeper = world.Players[0].Data.MyKeeper!.Id);
        Pass(0);
        Assert.Equal([], Found(KeeperSearchResult.IsHere));

        Pass(Home);
        var trail = new List<long>();
        // Twenty checks cover the 600 seconds away. Hosts already left must answer WasHere, and
        // they are sorted because Found lists neighbours in the order of their ids.
        for (var seconds = 0; seconds < Away; seconds += 30)
        {
            var host = Assert.Single(Found(KeeperSearchResult.IsHere));
            if (trail.LastOrDefault() != host) trail.Add(host);
            Assert.Equal(trail[..^1].Order(), Found(KeeperSearchResult.WasHere));
            Pass(30);
        }
        Assert.InRange(trail.Count, 3, 5);
        Assert.Distinct(trail);
        server.Change(world => Assert.Equal(
            trail, world.PublicChat.Where(line => line.TextKey?.StartsWith("KeeperHere") == true).Select(line => line.UserId)));

        Pass(5);
        Assert.Equal([], Found(KeeperSearchResult.IsHere));

        // Sets the clock and beats only Keepers. Pass(0) therefore starts the time at home without
        // using any of it up.
        void Pass(double seconds)
        {
            server.SetClock(server.Now.AddSeconds(seconds));
            server.Beat<Keepers>();
        }

        long[] Found(KeeperSearchResult result)
        {
            long[] found = [];
            server.Change(world => found = [.. server.Service<Neighbours>().All.Select(neighbour => neighbour.Id)
                .Where(host => server.Service<Keepers>().SeekKeeper(world.Player(id)!, keeper, host) == result)]);
            return found;
        }
    }
}
