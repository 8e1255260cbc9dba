namespace Game;

// All full screens of the game.

public sealed class AuthorizationScreenGameContext : GameContext;

public sealed class LogoutScreenGameContext : GameContext;

public sealed class HomeRoomGameContext : GameContext;

/// <summary>The context argument is the game level.</summary>
public sealed class GatherWeedsGameContext : GameContext;

/// <summary>The context argument is 1 when the player comes from a monster hunt.</summary>
public sealed class CraftGameContext : GameContext;

public sealed class WorldmapGameContext : GameContext;

/// <summary>The context argument is the game level.</summary>
public sealed class CollectMetalGameContext : GameContext;

/// <summary>The context argument is the game level.</summary>
public sealed class CollectWoodGameContext : GameContext;

/// <summary>The context argument is the game level.</summary>
public sealed class CollectCottonGameContext : GameContext;

/// <summary>The context argument is the monster's game level.</summary>
public sealed class MonsterHuntGameContext : GameContext;

/// <summary>The context argument is the monster's id.</summary>
public sealed class TeamMonsterHuntGameContext : GameContext;

/// <summary>The context argument is an <see cref="ElementalBattleStage"/>.</summary>
public sealed class ElementalBattleGameContext : GameContext;

public sealed class SchoolGameContext : GameContext;

public sealed class ChatScreenGameContext : GameContext;

/// <summary>The context argument is the id of the user whose room is visited.</summary>
public sealed class ExploreAccountGameContext : GameContext;

public sealed class RatingScreenGameContext : GameContext;

public sealed class WorldTreeGameContext : GameContext;

public sealed class DragonRewardGameContext : GameContext;

public sealed class DragonRewardRatingGameContext : GameContext;

/// <summary>The context argument is the shaft event's id, or 0.</summary>
public sealed class ShaftEventGameContext : GameContext;

public sealed class ShaftRatingGameContext : GameContext;
