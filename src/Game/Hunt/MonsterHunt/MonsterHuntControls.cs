namespace Game;

// The buttons of the hunt screen, and the activators that lock or hide them.

public sealed class StartBattleButton() : EventButton<MonsterHuntEvents>(hunt => hunt.StartBattleButtonPressed?.Invoke());

public sealed class StartBattleButtonActivator : ButtonActivationController;

public sealed class StopBattleButton() : EventButton<MonsterHuntEvents>(hunt => hunt.StopBattleButtonPressed?.Invoke());

public sealed class StopBattleButtonActivator : ButtonActivationController;

/// <summary>Stands on every attack and spell, and locks them while one is being sent.</summary>
public sealed class BattleEntryActivator : ButtonActivationController;

public sealed class PublishTeamMonsterButton() : EventButton<MonsterHuntEvents>(hunt => hunt.PublishTeamMonsterButtonPressed?.Invoke());

public sealed class PublishTeamMonsterButtonActivator()
    : EventHider<TeamMonsterEvents>((team, show) => team.SetPublishTeamMonsterButtonActive += show);

public sealed class MakeMonsterPersonalButton() : EventButton<MonsterHuntEvents>(hunt => hunt.MakeMonsterPersonalButtonPressed?.Invoke());

public sealed class MakeMonsterPersonalButtonActivator()
    : EventHider<TeamMonsterEvents>((team, show) => team.SetMakeMonsterPersonalButtonActive += show);

public sealed class MonsterHuntCloseButton() : EventButton<GameContextEvents>(contexts => contexts.RestoreGameContext?.Invoke());

public sealed class MonsterHuntCloseButtonInterfaceActivator()
    : EventHider<MonsterHuntEvents>((hunt, show) => hunt.SetMonsterHuntCloseButtonInterfaceActive += show);

public sealed class GeneralMonsterHuntInterfaceActivator()
    : EventHider<MonsterHuntEvents>((hunt, show) => hunt.SetGeneralMonsterHuntInterfaceActive += show);

public sealed class PressPurchaseButton() : EventButton<MonsterHuntEvents>(hunt => hunt.PurchaseButtonPressed?.Invoke());

public sealed class PressCraftButton() : EventButton<MonsterHuntEvents>(hunt => hunt.CraftButtonPressed?.Invoke());

public sealed class PressCancelButton() : EventButton<MonsterHuntEvents>(hunt => hunt.CloseButtonPressed?.Invoke());
