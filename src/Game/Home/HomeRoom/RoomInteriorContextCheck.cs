namespace Game;

/// <summary>Active while the player is in the home room.</summary>
public sealed class RoomInteriorContextCheck : GameContextCheck<HomeRoomGameContext>;
