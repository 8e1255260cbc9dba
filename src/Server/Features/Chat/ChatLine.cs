namespace Server;

/// <summary>A saved line of the public chat.</summary>
/// <param name="TimestampBinary">See <see cref="PublicChatMessage.TimestampBinary"/>.</param>
/// <param name="MessageText">A player's own words; for a neighbour, the word that takes the place of {0} in the text.</param>
/// <param name="TextKey">The text of Neighbours.json that a neighbour says; null for a player.</param>
public sealed record ChatLine(long UserId, string UserNick, long TimestampBinary, string MessageText, string? TextKey = null);
