namespace Game;

/// <summary>A monster as a picture in a list.</summary>
public sealed record MonsterAvatar(Monster monster);
