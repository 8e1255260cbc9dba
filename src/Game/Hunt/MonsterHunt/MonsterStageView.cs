namespace Game;

/// <summary>What moves in the middle of the hunt screen: the monster, the attacks that fly at it, and the effects of their impact.</summary>
static class MonsterStageView
{
    const byte Looks = 10;

    static readonly RoomPlace Ground = new(1280, 1230, 860);

    /// <summary>Where attacks hit, and how large they are there.</summary>
    static readonly RoomPlace Chest = new(1280, 1060, 360);

    public static SceneObject Build()
    {
        var stage = Box("Stage")[RoomSprite.Build(Art.Ui.Kit.Shadow, Ground with { Y = 1270, Width = 900 }).As(out SceneObject shadow)];
        var monsters = new MonsterAnimationController.AnimationDescriptor[Looks];
        for (byte look = 1; look <= Looks; look++)
        {
            _ = stage[RoomSprite.Build(MonsterLook.Picture(look), Ground).As(out Figure monster)];
            monsters[look - 1] = new(look, monster);
        }
        var attacks = Array.ConvertAll(AttackLook.All, look =>
        {
            _ = stage[RoomSprite.Build(look.Picture, Chest, moves: true).As(out Figure attack)
            [
                Box("Impact").InWorld()[new ParticleSystem(look.Impact).As(out var impact)]
            ]];
            return new AttackAnimationController.AnimationDescriptor(look.Kind, attack, impact);
        });
        return stage
        [
            new MonsterAnimationController { animations = monsters, Shadow = shadow },
            new AttackAnimationController { animations = attacks }
        ];
    }
}
