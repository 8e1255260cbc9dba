namespace Server;

/// <param name="Id">What it was for, as the client named it.</param>
public sealed record WatchedVideo(AdActionType Action, long Id, DateTimeOffset WatchedAt);
