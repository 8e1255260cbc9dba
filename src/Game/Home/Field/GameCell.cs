using System.Numerics;

namespace Game;

/// <summary>One weed pad of the field. Handles dragging, merging and swapping its weed.</summary>
public sealed class GameCell : PoolObjectTemplate, IDragSource, IDropTarget, IHoverTarget
{
    /// <summary>Seconds that a released weed takes to fly to its pad.</summary>
    const float FlightTime = 0.2f;

    /// <summary>Sway of a dragged weed, in degrees per second for each canvas unit that the pointer moves sideways.</summary>
    const float Swing = 8;

    bool isCarried;
    Vector2 grip;
    SceneObject dragField = null!;

    /// <summary>The parent of the weed while it is not being dragged.</summary>
    public required SceneObject bed { get; init; }

    /// <summary>Shown while the pad is locked.</summary>
    public required SceneObject blockingRocks { get; init; }

    /// <summary>Played when two weeds merge on this pad.</summary>
    public required ParticleSystem merging { get; init; }

    /// <summary>Played when the pad is unlocked.</summary>
    public required ParticleSystem digging { get; init; }

    public required ParticleSystem watering { get; init; }

    public Weed? WeedInstance { get; private set; }
    public bool interActivity { get; private set; }

    public bool HasWeed => WeedInstance is not null;
    public bool WeedReady => WeedInstance is { IsReady: true };

    static GatherWeedEvents Field => Events<GatherWeedEvents>();

    /// <summary>Empties the pad, and locks it unless it is among the active ones.</summary>
    /// <param name="currentCell">The pad's number, starting with 1.</param>
    public void Setup(int currentCell, int activeCells, SceneObject dragField)
    {
        (interActivity, this.dragField) = (currentCell <= activeCells, dragField);
        blockingRocks.Active = !interActivity;
        DiscardWeed();
    }

    public Weed CreateWeed(int level, float progress, DateTime growStart)
    {
        WeedInstance = Service<UniversalObjectPool>().GetObject<Weed>();
        ResetWeed();
        WeedInstance.Level = level;
        WeedInstance.SetProgress(progress, growStart);
        return WeedInstance;
    }

    /// <summary>Bounces the weed that has just finished growing and raises <see cref="GatherWeedEvents.WeedGrown"/>.</summary>
    public void FinishWeed()
    {
        WeedInstance!.body.Poke(3);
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
        if (WeedReady) WeedInstance!.body.Poke(1);
    }

    void IHoverTarget.Left() { }

    void IDragSource.DragBegan(PointerEvent pointer)
    {
        if (!WeedReady) return;
        isCarried = true;
        var weed = Lift(WeedInstance!);
        var place = weed.Transform.LocalPosition;
        grip = new Vector2(place.X, place.Y) - dragField.FromScreen(pointer.Position);
        WeedInstance!.body.Poke(2);
        Field.WeedLifted?.Invoke(WeedInstance);
    }

    void IDragSource.DragMoved(PointerEvent pointer)
    {
        if (!isCarried || WeedInstance is null) return;
        WeedInstance.Transform.LocalPosition = new(dragField.FromScreen(pointer.Position) + grip, 0);
        WeedInstance.body.Nudge(-pointer.Moved.X * Swing / dragField.PixelScale);
    }

    void IDragSource.DragEnded(PointerEvent pointer)
    {
        if (!isCarried) return;
        isCarried = false;
        FlyToPad();
        Field.WeedLetGo?.Invoke();
    }

    /// <summary>Weeds of the same level merge into one of the next level; weeds of different levels swap pads.</summary>
    void IDropTarget.Dropped(PointerEvent pointer)
    {
        if (pointer.Dragged?.Find<GameCell>() is not { isCarried: true, WeedInstance: { } brought } source || source == this || !WeedReady) return;
        if (brought.Level == WeedInstance!.Level) Merge(source);
        else
        {
            (source.WeedInstance, WeedInstance) = (WeedInstance, brought);
            FlyToPad();
        }
    }

    void Merge(GameCell source)
    {
        source.DiscardWeed();
        WeedInstance!.Level++;
        WeedInstance.body.Poke(6);
        merging.Play();
        Field.WeedRemoved?.Invoke(source);
        Field.WeedsMerged?.Invoke(source);
    }

    /// <summary>Animates the weed from its current position to this pad.</summary>
    void FlyToPad()
    {
        if (WeedInstance is null) return;
        var weed = Lift(WeedInstance);
        var start = weed.Transform.WorldPosition;
        Scene.Tweens.Run(weed, FlightTime, share => weed.Transform.WorldPosition = Vector2.Lerp(start, Transform.WorldPosition, share), ResetWeed);
    }

    /// <summary>Moves the weed to the drag layer, where it is drawn on top and ignores the pointer.</summary>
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
        WeedInstance!.Owner.SetParent(bed);
        WeedInstance.Owner.Untouchable = false;
        WeedInstance.levelText.Owner.Hidden = !WeedReady;
        WeedInstance.Transform.LocalPosition = Vector3.Zero;
    }
}
