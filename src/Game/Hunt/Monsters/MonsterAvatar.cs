namespace Game;

/// <summary>Wraps a monster so that it is presented by its avatar picture.</summary>
public sealed record MonsterAvatar(Monster monster);
