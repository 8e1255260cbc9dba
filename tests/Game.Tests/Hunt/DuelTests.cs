namespace Tests;

/// <summary>The frame into which the duel is to be built.</summary>
public sealed class DuelTests : IDisposable
{
    readonly Playtester player = new();

    public DuelTests() => player.EnterAsGuest();

    ElementalBattle Duel => player.The<ElementalBattle>();
    static ElementalBattleEvents DuelEvents => EVGlobal.Events<ElementalBattleEvents>();

    [Fact]
    public void Each_stage_shows_its_own_window_and_all_but_the_first_keep_the_opponent()
    {
        DuelEvents.InviteToElementalBattle!(new() { Name = "Quill" });
        Open(ElementalBattleStage.OpponentChoice);
        Assert.Equal([nameof(OpponentChoiceStageController)], Stages);
        Assert.Equal((null, 3u), (Duel.OpponentInfo, Duel.OwnInfo!.HeartsNumber));

        DuelEvents.InviteToElementalBattle!(new() { Name = "Quill" });
        DuelEvents.ConsentToElementalBattle!(false);
        player.Wait(1);
        Assert.Equal([nameof(OpponentChoiceStageController)], Stages);
        DuelEvents.ConsentToElementalBattle!(true);
        player.Wait(1);
        Assert.Equal([nameof(BetChoiceStageController)], Stages);

        Open(ElementalBattleStage.Battle);
        Assert.Equal([nameof(BattleStageController)], Stages);
        Assert.Equal("Quill", Duel.OpponentInfo!.Name);
        Open(ElementalBattleStage.OpponentLeft);
        Assert.Empty(Stages);
    }

    [Fact]
    public void Players_find_the_duel_locked()
    {
        player.ReachLevel(3);
        player.Ask(EVGlobal.Instance.Get<ILocalHub>().JoinSchool(204));
        player.Wait(0.5);
        player.Press<OpenSchoolScreenButton>();
        player.Press<ElementalBattleButton>();
        Assert.True(player.Sees(Terms.ReleaseFeatures.ElementalBattleFeature_Unavailable));
    }

    public void Dispose() => player.Dispose();

    string[] Stages =>
        [.. player.All<AbstractElementalBattleStageController>().Where(stage => stage.stageWindow.IsVisible).Select(stage => stage.GetType().Name)];

    void Open(ElementalBattleStage stage)
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(ElementalBattleGameContext), (long)stage);
        player.Wait(1);
    }
}
