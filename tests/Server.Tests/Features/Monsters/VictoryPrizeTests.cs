/*
 * Checks that the prize promised before a battle equals the one paid after it, with `LimitedEvent`
 * added to the server's own prizes. `Promise` asks through the hub as a client would, while `Pay`
 * calls the `VictoryPrizes` service inside a change of the world. The constructor keeps the live
 * `Player` object, so balances read after a payment show its effect.
 */
using System.Text.Json;
using Microsoft.Extensions.DependencyInjection;
using Server;

namespace Tests;

public sealed class VictoryPrizeTests : IDisposable
{
    /// <summary>
    /// As a singleton the event keeps one `left` for all promises and payments of a test. xUnit
    /// creates the class anew for each test, so each starts with five.
    /// </summary>
    readonly TestServer server = new(services => services.AddSingleton<IVictoryPrize, LimitedEvent>());
    readonly GameClient game;
    Player player = null!;

    public VictoryPrizeTests()
    {
        game = new(server.Address);
        game.RegisterGuest(game.Hub);
        server.Change(world => player = world.Players[0]);
    }

    Monster Monster => player.Monsters[0].Monster;

    [Fact]
    public void The_promised_sum_is_announced_and_then_paid()
    {
        var promised = Promise();
        // Six of the coins come from `LimitedEvent` and 14 from the other prizes; the parts are
        // merged into a single common reward.
        Assert.Equal((14 + 6, 14ul), (Assert.Single(promised.CommonRewards).Amount.Ingame, promised.ExperienceDelta));
        Assert.Equal((3, "WINTER"), (promised.SeasonedReward.Festive, promised.SeasonedReward.SeasonedEventCode));
        Assert.Equal(1ul + 2, Assert.Single(promised.ExtraMaterialReward).Amount);

        // The callback must run before anything is credited: the balance is still 40 there and 60
        // after the 20 promised coins.
        Pay(announced => Assert.Equal((JsonSerializer.Serialize(promised), 40), (JsonSerializer.Serialize(announced), player.Data.Balance.Ingame)));
        Assert.Equal((60, 3, 34ul), (player.Data.Balance.Ingame, player.Data.Balance.Festive, player.Data.Experience));
        Assert.Equal((5ul, 3), (player.Materials[0].Amount, player.Spells[0].Amount));
    }

    [Fact]
    public void Only_paid_prizes_count_towards_a_limit()
    {
        // With five to give, the event promises min(3, 5) = 3, then min(3, 2) = 2, then nothing.
        // Asking twice before each payment shows that a promise uses nothing up.
        foreach (var expected in (double[])[3, 2, 0])
        {
            Assert.Equal([expected, expected], [Promise().SeasonedReward.Festive, Promise().SeasonedReward.Festive]);
            Pay(_ => { });
        }
        Assert.Equal(5, player.Data.Balance.Festive);
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    MonsterBattleRewardTotal Promise() => game.Wait(game.Hub.GetMonsterPreReward(Monster.Id));

    void Pay(Action<MonsterBattleRewardTotal> announce) => server.Change(_ => server.Service<VictoryPrizes>().Pay(new(player, Monster), announce));

    /// <summary>Adds prizes until it has paid five of the festive currency.</summary>
    sealed class LimitedEvent : IVictoryPrize
    {
        double left = 5;

        /// <summary>
        /// Once `left` is zero the whole prize is withheld, coins and materials included. It must
        /// not change `left`, because it also runs for promises that are not followed by a payment.
        /// </summary>
        public MonsterBattleRewardTotal? PrizeFor(Victory victory) => left == 0 ? null : new()
        {
            SeasonedReward = new() { Festive = Math.Min(3, left), SeasonedEventCode = "WINTER" },
            CommonRewards = [new() { Kind = MonsterBattleRewardKind.Encounter, Amount = new() { Ingame = 6 } }],
            ExtraMaterialReward = [new() { Kind = 1, Amount = 2 }],
            SpecialReward = [new() { AttackKind = 14, Amount = 1 }],
        };

        public void Paid(Victory victory, MonsterBattleRewardTotal part) => left -= part.SeasonedReward.Festive;
    }
}
