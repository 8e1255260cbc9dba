using System.Numerics;

namespace Game;

/// <summary>A pad of the field, and whatever grows on it.</summary>
public sealed class GameCell : PoolObjectTemplate, IDragSource, IDropTarget, IHoverTarget
{
    /// <summary>Seconds.</summary>
    const float FlightTime = 0.2f;

    /// <summary>How much a carried weed dangles.</summary>
    const float Swing = 8;

    bool isCarried;
    Vector2 grip;
    SceneObject dragField = null!;

    /// <summary>What grows here stands in it.</summary>
    public required SceneObject Bed { get; init; }

    /// <summary>Over a pad that is locked.</summary>
    public required SceneObject blockingRocks { get; init; }

    /// <summary>When two weeds become one.</summary>
    public required ParticleSystem Merging { get; init; }

    /// <summary>When the rocks go.</summary>
    public required ParticleSystem Digging { get; init; }

    public required ParticleSystem Watering { get; init; }

    public Weed? WeedInstance { get; private set; }
    public bool interActivity { get; private set; }

    public bool HasWeed => WeedInstance is not null;
    public bool WeedReady => WeedInstance is { IsReady: true };

    static GatherWeedEvents Field => Events<GatherWeedEvents>();

    public void Setup(bool isActive, SceneObject dragField)
    {
        (interActivity, this.dragField) = (isActive, dragField);
        blockingRocks.Active = !isActive;
        DiscardWeed();
    }

    /// <summary>Somebody has paid for it.</summary>
    public void Unlock()
    {
        if (!interActivity) Digging.Play();
        Setup(isActive: true, dragField);
    }

    public Weed CreateWeed(int level, float progress, DateTime growStart)
    {
        WeedInstance = Service<UniversalObjectPool>().GetObject<Weed>();
        ResetWeed();
        WeedInstance.Level = level;
        WeedInstance.SetProgress(progress, growStart);
        return WeedInstance;
    }

    /// <summary>It has grown up.</summary>
    public void FinishWeed()
    {
        WeedInstance!.Body.Poke(3);
        Field.WeedGrown?.Invoke(this);
    }

    public void DiscardWeed()
    {
        Service<UniversalObjectPool>().PutObject(WeedInstance);
        WeedInstance = null;
    }

    public override void Revive()
    {
        base.Revive();
        Field.WeedAddedToCauldron += OnWeedAddedToCauldron;
    }

    public override void Decease()
    {
        Field.WeedAddedToCauldron -= OnWeedAddedToCauldron;
        base.Decease();
    }

    void OnWeedAddedToCauldron(Weed addedWeed)
    {
        if (addedWeed != WeedInstance) return;
        DiscardWeed();
        Field.WeedRemoved?.Invoke(this);
    }

    void IHoverTarget.Entered()
    {
        if (WeedReady) WeedInstance!.Body.Poke(1);
    }

    void IHoverTarget.Left() { }

    void IDragSource.DragBegan(PointerEvent pointer)
    {
        if (!WeedReady) return;
        isCarried = true;
        var weed = Lift(WeedInstance!);
        var place = weed.Transform.LocalPosition;
        grip = new Vector2(place.X, place.Y) - dragField.FromScreen(pointer.Position);
        WeedInstance!.Body.Poke(2);
        Field.WeedLifted?.Invoke(WeedInstance);
    }

    void IDragSource.DragMoved(PointerEvent pointer)
    {
        if (!isCarried || WeedInstance is null) return;
        WeedInstance.Transform.LocalPosition = new(dragField.FromScreen(pointer.Position) + grip, 0);
        WeedInstance.Body.Nudge(-pointer.Moved.X * Swing / dragField.PixelScale);
    }

    void IDragSource.DragEnded(PointerEvent pointer)
    {
        if (!isCarried) return;
        isCarried = false;
        BringHome();
        Field.WeedLetGo?.Invoke();
    }

    /// <summary>Equal weeds become one of the next level; different ones change places.</summary>
    void IDropTarget.Dropped(PointerEvent pointer)
    {
        if (pointer.Dragged?.Find<GameCell>() is not { isCarried: true, WeedInstance: { } brought } source || source == this || !WeedReady) return;
        if (brought.Level == WeedInstance!.Level) Merge(source);
        else
        {
            (source.WeedInstance, WeedInstance) = (WeedInstance, brought);
            BringHome();
        }
    }

    void Merge(GameCell source)
    {
        source.DiscardWeed();
        WeedInstance!.Level++;
        WeedInstance.Body.Poke(6);
        Merging.Play();
        Field.WeedRemoved?.Invoke(source);
        Field.WeedsMerged?.Invoke(source);
    }

    /// <summary>The weed flies to its pad from wherever it is.</summary>
    void BringHome()
    {
        if (WeedInstance is null) return;
        var weed = Lift(WeedInstance);
        var start = weed.Transform.WorldPosition;
        Scene.Tweens.Run(weed, FlightTime, share => weed.Transform.WorldPosition = Vector2.Lerp(start, Transform.WorldPosition, share), ResetWeed);
    }

    /// <summary>Over everything, where nothing can be dropped on it.</summary>
    SceneObject Lift(Weed weed)
    {
        weed.Owner.StopTweens();
        weed.Owner.SetParent(dragField);
        weed.Owner.Untouchable = true;
        weed.levelText.Owner.Hidden = true;
        return weed.Owner;
    }

    void ResetWeed()
    {
        WeedInstance!.Owner.SetParent(Bed);
        WeedInstance.Owner.Untouchable = false;
        WeedInstance.levelText.Owner.Hidden = !WeedReady;
        WeedInstance.Transform.LocalPosition = Vector3.Zero;
    }
}
