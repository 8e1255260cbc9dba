namespace Game;

// All full screens of the game. One that is not built yet can be asked for: the player is told so.

public sealed class AuthorizationScreenGameContext : GameContext;

public sealed class LogoutScreenGameContext : GameContext;

public sealed class HomeRoomGameContext : GameContext;

/// <summary>Its argument is the game level.</summary>
public sealed class GatherWeedsGameContext : GameContext;

/// <summary>Its argument is 1 for those who come from a monster hunt.</summary>
public sealed class CraftGameContext : GameContext;

public sealed class WorldmapGameContext : GameContext;

/// <summary>Its argument is the game level.</summary>
public sealed class CollectMetalGameContext : GameContext;

/// <summary>Its argument is the game level.</summary>
public sealed class CollectWoodGameContext : GameContext;

/// <summary>Its argument is the game level.</summary>
public sealed class CollectCottonGameContext : GameContext;

/// <summary>Its argument is the game level of the monster.</summary>
public sealed class MonsterHuntGameContext : GameContext;

/// <summary>Its argument is the id of the monster.</summary>
public sealed class TeamMonsterHuntGameContext : GameContext;

public sealed class ElementalBattleGameContext : GameContext;

public sealed class SchoolGameContext : GameContext;

public sealed class ChatScreenGameContext : GameContext;

/// <summary>Its argument is the id of the user whose room is visited.</summary>
public sealed class ExploreAccountGameContext : GameContext;

public sealed class RatingScreenGameContext : GameContext;

public sealed class WorldTreeGameContext : GameContext;

public sealed class DragonRewardGameContext : GameContext;

public sealed class DragonRewardRatingGameContext : GameContext;

/// <summary>Its argument is the id of the event, or 0.</summary>
public sealed class ShaftEventGameContext : GameContext;

public sealed class ShaftRatingGameContext : GameContext;
