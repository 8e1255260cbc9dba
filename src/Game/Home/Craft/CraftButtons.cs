namespace Game;

/// <summary>Opens the craft screen; from a monster hunt, at its spells tab.</summary>
public sealed class OpenCraftButton : UIButtonActor
{
    TutorialContextCheck[] hunts = [];

    protected override void Created()
    {
        base.Created();
        hunts = [new GameContextCheck<MonsterHuntGameContext>(), new GameContextCheck<TeamMonsterHuntGameContext>()];
    }

    protected override void OnClick() =>
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(CraftGameContext), Array.Exists(hunts, hunt => hunt.ContextActive) ? 1 : 0);
}

public sealed class CraftButtonInterfaceActivator() : EventHider<GlobalUIEvents>((ui, show) => ui.SetCraftButtonInterfaceActive += show);

public sealed class CloseCraftButton() : EventButton<GameContextEvents>(contexts => contexts.RestoreGameContext?.Invoke());

public sealed class CraftButton() : EventButton<CraftEvents>(craft => craft.CraftButtonClicked?.Invoke());

public sealed class CraftButtonActivator : ButtonActivationController;

public sealed class IncreaseElaborationButton() : EventButton<CraftEvents>(craft => craft.IncreaseElaboration?.Invoke());

public sealed class DecreaseElaborationButton() : EventButton<CraftEvents>(craft => craft.DecreaseElaboration?.Invoke());

public sealed class FilterButton() : EventButton<CraftEvents>(craft => craft.FilterButtonClicked?.Invoke());

/// <summary>Offers a rewarded video that refills a used-up spell.</summary>
public sealed class LowSpellButton() : EventButton<AdEvents>(ads => ads.LowSpellButtonPressed?.Invoke());

/// <summary>Lets the tutorial and the context help check whether the craft screen is open.</summary>
public sealed class CraftItemGameContextCheck : GameContextCheck<CraftGameContext>;
