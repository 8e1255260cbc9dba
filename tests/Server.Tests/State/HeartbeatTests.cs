namespace Tests;

public sealed class HeartbeatTests : ServerTest
{
    [Fact]
    public void A_fault_in_one_players_state_skips_neither_later_players_nor_that_players_other_rules()
    {
        var (potionsPushed, cooldownsPushed) = (0, 0);
        game.RegisterGuest(hub);
        game.Wait(hub.RefreshUnacceptedMissions());
        var later = game.ConnectAnother();
        game.RegisterGuest(later);
        game.Wait(later.BrewPotion(gameLevel: 1, weeds: [2]));
        hub.EvtOnMissionRefreshCooldown += _ => cooldownsPushed++;
        later.EvtOnPotionBrewed += _ => potionsPushed++;

        server.Change(world => world.Players[0].Brews.Add(null!)); // makes the brewing rule throw for the first player
        server.LetPass(3600);

        game.WaitUntil(() => (potionsPushed, cooldownsPushed) == (1, 1));
        server.Change(world => Assert.True(world.Players[1].Brews[0].IsReady));
    }
}
