namespace Tests;

/// <summary>The energy that battles cost, and the spells that are bought for them.</summary>
public sealed class BattleEnergyTests : BattleTest
{
    [Fact]
    public void Energy_comes_back_point_by_point_and_bought_energy_stays()
    {
        game.Wait(hub.StartMonsterBattle(Own().Monster.Id));
        Flush();
        server.LetPass(181);
        Assert.Contains("energy 91/100", Flush());
        server.LetPass(24 * 3600);
        Assert.Contains("energy 100/100", Flush());

        server.Do("give me 0 100 0");
        Refuses(ServerError.P_UnknownBattleEnergyOfferLK, hub.PurchaseBattleEnergy(7));
        var offers = game.Wait(hub.GetBattleEnergyOfferProducts());
        game.Wait(hub.PurchaseBattleEnergy(offers[1].Id));
        server.Do("level me 2"); // refills, but takes away nothing
        Assert.Equal(["energy 160/100"], Flush().Where(line => line.StartsWith("energy", StringComparison.Ordinal)));
        server.Change(_ => player.Energy.Spent = 70);
        server.Do("level me 3");
        Assert.Contains("energy 100/100", Flush());
    }

    [Fact]
    public void All_spells_are_sent_and_those_allowed_are_sold_up_to_nine_charges()
    {
        server.Do("give me 0 100 0");
        server.Do("level me 2");
        game.Wait(hub.WhoAmI());
        Assert.Equal(9, attacks.Values.Count(attack => attack.Price.Premium > 0));
        Refuses(ServerError.P_InaccessibleAttackLK, hub.PurchaseAttack(11));
        Refuses(ServerError.P_ErrorPurchasingAttackLK, hub.PurchaseAttack(1));
        while (Attack(14).Amount < 9) game.Wait(hub.PurchaseAttack(14));
        Refuses(ServerError.P_ErrorPurchasingAttackLK, hub.PurchaseAttack(14));

        string Watch() => server.Do($"watched LowSpellReward userid={me} attackid={Attack(14).Id}");
        Assert.Equal(["rewarded", "rewarded"], [Watch(), Watch()]);
        Assert.Contains("$REASON", Watch());
        Flush();
        Assert.Equal((11, 0), (Attack(14).Amount, Attack(14).AdUsagePerDay));
        server.LetPass(24 * 3600 + 1);
        Flush();
        Assert.Equal("rewarded", Watch());
    }
}
