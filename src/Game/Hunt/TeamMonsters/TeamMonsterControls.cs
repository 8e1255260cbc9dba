/*
 * Turns presses into events of TeamMonsterEvents; the buttons keep no state and decide nothing
 * themselves. TeamMonstersRosterWindow subscribes to these events: its handlers check the chosen
 * monster before they act, and the two search buttons open its filter panels. While an event has
 * no subscriber, its button does nothing.
 */
namespace Game;

// The roster's buttons, and the one in the home room that opens it.

public sealed class StartTeamBattleButton() : EventButton<TeamMonsterEvents>(team => team.StartTeamBattleButtonPressed?.Invoke());

public sealed class JoinTeamBattleButton() : EventButton<TeamMonsterEvents>(team => team.JoinTeamBattleButtonPressed?.Invoke());

public sealed class ContinueTeamBattleButton() : EventButton<TeamMonsterEvents>(team => team.ContinueTeamBattleButtonPressed?.Invoke());

public sealed class RemoveTeamBattleButton() : EventButton<TeamMonsterEvents>(team => team.RemoveTeamBattleButtonPressed?.Invoke());

public sealed class LocationSearchButton() : EventButton<TeamMonsterEvents>(team => team.LocationSearchButtonPressed?.Invoke());

public sealed class HealthSearchButton() : EventButton<TeamMonsterEvents>(team => team.HealthSearchButtonPressed?.Invoke());

public sealed class CloseTeamMonsterRosterButton() : EventButton<TeamMonsterEvents>(team => team.CloseMonsterRoster?.Invoke());

public sealed class MonsterRosterButton() : EventButton<TeamMonsterEvents>(team => team.OpenMonsterRoster?.Invoke());
