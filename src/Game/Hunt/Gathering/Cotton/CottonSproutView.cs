/*
 * Builds the sprout from a picture, the collider that the claw's trigger detects, and a reward
 * mark at its upper right.
 */
using System.Numerics;

namespace Game;

static class CottonSproutView
{
    public static SceneObject Build() =>
        Box("CottonSprout")
        [
            new Sprite(Art.Ui.Cotton.Sprout1).As(out var sprite),
            new BoxCollider(new Vector2(1.8f, 1.9f)),
            ZoneRewardView.Build().At(Middle, 0.75f, 0.75f).As(out ZoneReward reward),
            new CottonSprout { spriteRenderer = sprite, Reward = reward }
        ];
}
