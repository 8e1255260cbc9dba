namespace Game;

/// <summary>Shows the window of one stage of the duel while that stage lasts.</summary>
public abstract class AbstractElementalBattleStageController : GameComponent
{
    public required WindowElement stageWindow { get; init; }

    protected ElementalBattle? ElementalBattleMainController { get; private set; }

    protected abstract ElementalBattleStage Stage { get; }

    protected override void Created()
    {
        Events<ElementalBattleEvents>().SetupStageController += BaseSetup;
        Events<ElementalBattleEvents>().SetElementalBattleStage += OnStageChanged;
    }

    /// <summary>Prepares the stage. The main controller is known by then.</summary>
    protected abstract void Setup();

    protected virtual void ChangeStage(ElementalBattleStage nextStage) => ElementalBattleMainController?.SetElementalBattleStage(nextStage);

    protected virtual void FinishStage() { }

    void BaseSetup(ElementalBattle mainController)
    {
        ElementalBattleMainController = mainController;
        Setup();
    }

    void OnStageChanged(ElementalBattleStage stage)
    {
        if (stage == Stage) stageWindow.Show();
        else stageWindow.Hide();
    }
}

public sealed class OpponentChoiceStageController : AbstractElementalBattleStageController
{
    public required WindowElement playerInformationWindow { get; init; }
    public required WindowElement opponentListWindow { get; init; }
    public required Button invitationButton { get; init; }

    protected override ElementalBattleStage Stage => ElementalBattleStage.OpponentChoice;

    protected override void Setup() { }
}

public sealed class BetChoiceStageController : AbstractElementalBattleStageController
{
    protected override ElementalBattleStage Stage => ElementalBattleStage.BetChoice;

    protected override void Setup() { }
}

public sealed class BattleStageController : AbstractElementalBattleStageController
{
    protected override ElementalBattleStage Stage => ElementalBattleStage.Battle;

    protected override void Setup() { }
}

public sealed class SummarizingStageController : AbstractElementalBattleStageController
{
    protected override ElementalBattleStage Stage => ElementalBattleStage.Summarizing;

    protected override void Setup() { }
}
