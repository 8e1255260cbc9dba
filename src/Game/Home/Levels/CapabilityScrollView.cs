namespace Game;

public sealed class CapabilityScrollView : GeneralEntityScrollView<LevelCapability[], LevelCapability, CapabilityEntry>
{
    /// <summary>One card after the other.</summary>
    public void Deal()
    {
        for (var i = 0; i < entityButtonList.Count; i++) entityButtonList[i].Deal(after: 0.12f * i);
    }
}

public sealed class CapabilityEntry : GeneralEntityButton<LevelCapability, CapabilityEntry>
{
    public required Text title { get; init; }
    public required Image image { get; init; }

    /// <summary>What is dealt; the entry itself keeps its place in the list.</summary>
    public required SceneObject Card { get; init; }

    public override void Setup(LevelCapability? capability)
    {
        base.Setup(capability!);
        title.Content = capability is null ? "" : new Term($"Levels/CapabilityLK_{capability.level:00}_{capability.id:00}").With(capability.id);
        image.Picture = capability is null ? null : Art.Find(EntityPaths.SpritePath(capability));
    }

    public void Deal(float after)
    {
        StopRoutines();
        StartRoutine(Appear(after));
    }

    IEnumerator<Wait> Appear(float after)
    {
        Card.StopTweens();
        Card.Opacity = 0;
        Card.Transform.LocalScale = new(0.7f);
        yield return Wait.Seconds(after);
        Card.FadeTo(1, 0.18f);
        Card.ScaleTo(new(1.04f), 0.18f, () => Card.ScaleTo(new(1), 0.12f));
    }
}
