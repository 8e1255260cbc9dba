/*
 * Shows a level's capabilities as a row of cards and staggers their entrance. The list gives each
 * entry a delay, and the entry runs its own routine on the inner card.
 */
namespace Game;

public sealed class CapabilityScrollView : GeneralEntityScrollView<LevelCapability[], LevelCapability, CapabilityEntry>
{
    /// <summary>Animates the cards in, one after another.</summary>
    public void AnimateIn()
    {
        // The cards start at 0, 0.12 and 0.24 seconds and so on. Each fade lasts 0.18 seconds, so
        // neighbours overlap.
        for (var i = 0; i < entityButtonList.Count; i++) entityButtonList[i].AnimateIn(after: 0.12f * i);
    }
}

public sealed class CapabilityEntry : GeneralEntityButton<LevelCapability, CapabilityEntry>
{
    public required Text title { get; init; }
    public required Image image { get; init; }

    /// <summary>The animated child; the entry itself is positioned by the list.</summary>
    public required SceneObject card { get; init; }

    /// <summary>
    /// Null clears the text and picture. Capability 1 of level 4 takes its text from
    /// Levels/CapabilityLK_04_01.
    /// </summary>
    public override void Setup(LevelCapability? capability)
    {
        base.Setup(capability!);
        title.Content = capability is null ? "" : new Term($"Levels/CapabilityLK_{capability.level:00}_{capability.id:00}").With(capability.id);
        image.Picture = capability is null ? null : Art.Find(EntityPaths.SpritePath(capability));
    }

    public void AnimateIn(float after)
    {
        // Ends an entrance still waiting for its delay, so that a repeated call does not run two
        // at once.
        StopRoutines();
        StartRoutine(Appear(after));
    }

    IEnumerator<Wait> Appear(float after)
    {
        // Tweens started by an earlier entrance are stopped separately, before the card is reset.
        // The reset precedes the wait, so a card stays invisible until its turn.
        card.StopTweens();
        card.Opacity = 0;
        card.Transform.LocalScale = new(0.7f);
        yield return Wait.Seconds(after);
        card.FadeTo(1, 0.18f);
        // Grows slightly past full size, then settles back to 1, for 0.18 + 0.12 = 0.3 seconds in
        // all.
        card.ScaleTo(new(1.04f), 0.18f, () => card.ScaleTo(new(1), 0.12f));
    }
}
