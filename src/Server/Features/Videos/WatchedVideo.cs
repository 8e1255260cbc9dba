namespace Server;

/// <param name="Id">The target of the reward: a potion id, a mission id or a game level.</param>
public sealed record WatchedVideo(AdActionType Action, long Id, DateTimeOffset WatchedAt);
