namespace Tests;

/// <summary>Buying the energy that battles cost.</summary>
public sealed class BattleEnergyTests : IDisposable
{
    readonly Playtester player = new();

    public BattleEnergyTests()
    {
        player.EnterAsGuest();
        player.Change(world => world.Players[0].Energy = new() { Spent = 95, NextPointAt = DateTimeOffset.MaxValue });
        player.Do("give me 0 10 0"); // to the ten gems that everybody begins with
        player.Wait(0.1); // restores the game's synchronization context
    }

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    [Fact]
    public void A_refused_battle_leads_to_the_shop_which_sells_energy_for_gems()
    {
        var monster = EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters[0];
        Hub.StartMonsterBattle(monster.Id).ContinueWith(static call => call.Exception, TaskScheduler.Default);
        player.WaitUntil(() => player.Sees(Terms.UI.InsufficientBattleEnergy_ConfirmBuy));
        player.Press(Terms.UI.GeneralDialogs_Yes);

        var offers = player.The<BattleEnergyScrollView>();
        Assert.Equal([20, 60, 150], offers.EntityList.Select(offer => offer.BattleEnergy));
        player.Press(offers.entityButtonList[0].priceButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_No);
        Assert.Equal(20, Gems());
        player.Press(offers.entityButtonList[0].priceButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(17, Gems());
        Assert.True(player.Sees("25"));

        player.Press(offers.entityButtonList[1].Owner); // the first tap on a card only selects it
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Yes));
        player.Press(offers.entityButtonList[1].Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.Sees("85"));

        static double Gems() => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance.Premium;
    }
}
