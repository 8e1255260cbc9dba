/*
 * Turns presses of the school's activity buttons into SchoolEvents. Each button holds only the
 * lambda that raises its event, and a press without subscribers does nothing.
 */
namespace Game;

// What members do in their school.

public sealed class EdificationsButton() : EventButton<SchoolEvents>(school => school.EdificationButtonPressed?.Invoke());

public sealed class TeamMonstersButton() : EventButton<SchoolEvents>(school => school.TeamMonstersButtonPressed?.Invoke());

public sealed class ElementalBattleButton() : EventButton<SchoolEvents>(school => school.ElementalBattleButtonPressed?.Invoke());

public sealed class ArtifactHuntButton() : EventButton<SchoolEvents>(school => school.ArtifactHuntButtonPressed?.Invoke());

public sealed class ArtifactCollectionButton() : EventButton<SchoolEvents>(school => school.ArtifactCollectionButtonPressed?.Invoke());

public sealed class SchoolLibraryButton() : EventButton<SchoolEvents>(school => school.SchoolLibraryButtonPressed?.Invoke());

/// <summary>
/// Has no condition of its own: whoever raises TurnEdificationNotification decides about the mark.
/// </summary>
public sealed class EdificationNotifier() : EventNotifier<SchoolEvents>((school, show) => school.TurnEdificationNotification += show);
