namespace Game;

public sealed class MonsterHuntGameLevelBackground : GameLevelBackground
{
    protected override string GameContextName => nameof(MonsterHuntGameContext);
}

/// <summary>Shows the place of a team monster, whose id is the context's argument.</summary>
public sealed class TeamMonsterHuntGameLevelBackground : GameLevelBackground
{
    protected override string GameContextName => nameof(TeamMonsterHuntGameContext);

    protected override GameLevel GameContextLevel(long arg) =>
        new(Service<HomeMonstersProvider>().Monsters.Find(monster => monster.Id == arg)?.GameLevel ?? 1);
}
