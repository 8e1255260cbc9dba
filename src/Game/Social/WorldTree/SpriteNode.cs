namespace Game;

/// <summary>A pooled picture of one player in the tree.</summary>
public abstract class GenericNode : PoolObjectTemplate
{
    /// <param name="node">Null hides the picture.</param>
    /// <param name="homeId">The player's own node.</param>
    /// <param name="visibility">The opacity.</param>
    public abstract void SetView(NavigationNode? node, long homeId, float visibility);

    /// <summary>Shows the player's cauldron, with a cloud over it unless <paramref name="on"/>.</summary>
    public abstract void SetItemIndicator(Item? class1Item, float visibility, bool on);

    public abstract void SetSelected(bool on);

    /// <summary>The id of the player shown, or -1.</summary>
    public abstract long NodeId { get; }
}

public sealed class SpriteNode : GenericNode
{
    NavigationNode? shown;

    /// <summary>Seen only while the node is selected.</summary>
    public required Image[] selections { get; init; }

    /// <summary>Seen only while the node is not selected.</summary>
    public required Image[] unselections { get; init; }

    /// <summary>Marks the player's own node.</summary>
    public required Image homeIndicator { get; init; }
    public required Image[] portrait { get; init; }
    public required Text powerText { get; init; }
    public required Text nickText { get; init; }

    /// <summary>Never seen: marks the layer of the cauldron.</summary>
    public required Graphic anonymousClass1Item { get; init; }
    public required WorldItemEntityPresentation class1ItemPresentation { get; init; }
    public required SpriteFader clouds { get; init; }

    public override long NodeId => shown?.Id ?? -1;

    public override void SetView(NavigationNode? node, long homeId, float visibility)
    {
        Owner.Active = node is not null;
        if (node is not null && node != shown) Describe(node);
        shown = node;
        if (node is null) return;
        homeIndicator.Owner.Active = node.Id == homeId;
        homeIndicator.Alpha = powerText.Alpha = nickText.Alpha = clouds.Visibility = visibility;
        foreach (var part in selections) part.Alpha = visibility;
        foreach (var part in unselections) part.Alpha = visibility;
        foreach (var part in portrait) part.Alpha = visibility;
    }

    public override void SetItemIndicator(Item? class1Item, float visibility, bool on)
    {
        class1ItemPresentation.Create(class1Item, anonymousClass1Item.SortingOrder);
        if (class1Item is not null)
        {
            class1ItemPresentation.SetInteractivity(click: false, drag: false, drop: false);
            class1ItemPresentation.SetInteractivity<ItemExtension, WorldItemExtensionEntityInstance>(click: false, drag: false, drop: false);
            class1ItemPresentation.SetAnimation(true);
        }
        if (on) clouds.ShowAnimated();
        else clouds.HideAnimated();
    }

    public override void SetSelected(bool on)
    {
        foreach (var part in selections) part.Owner.Active = on;
        foreach (var part in unselections) part.Owner.Active = !on;
    }

    void Describe(NavigationNode node)
    {
        portrait[^1].Picture = Face(node.Id);
        Transform.LocalScale = new(Service<UniversalSOProvider>().Get<NodeParameters>().powerNormalizer);
        powerText.Content = Power.Short(node.Power.Value);
        nickText.Content = Term.Plain(string.IsNullOrEmpty(node.Nick) ? $"{node.Id}" : node.Nick);
    }
}

/// <summary>Fades a cloud that covers something.</summary>
public sealed class SpriteFader : GameComponent
{
    float transparency = 1;

    public required Image spriteRenderer { get; init; }

    /// <summary>The opacity of the node on which the cloud lies.</summary>
    public float Visibility
    {
        get;
        set
        {
            field = value;
            SetTransparency(transparency);
        }
    } = 1;

    /// <param name="value">The opacity of the cloud: 1 covers.</param>
    public void SetTransparency(float value)
    {
        transparency = value;
        spriteRenderer.Alpha = value * Visibility;
    }

    public void Init() => SetTransparency(1);

    /// <summary>Opens the cloud, so that what it covers is seen.</summary>
    public void ShowAnimated() => Fade(0);

    /// <summary>Closes the cloud.</summary>
    public void HideAnimated() => Fade(1);

    void Fade(float end)
    {
        Scene.Tweens.Stop(this);
        if (transparency != end)
            Scene.Tweens.Run(this, () => transparency, SetTransparency, end, Service<UniversalSOProvider>().Get<NodeParameters>().cloudFadeDuration);
    }
}
