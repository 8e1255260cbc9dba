/*
 * Ties the base class's background to the weed field's context by name.
 */
namespace Game;

public sealed class GatherWeedsGameLevelBackground : GameLevelBackground
{
    protected override string GameContextName => nameof(GatherWeedsGameContext);
}
