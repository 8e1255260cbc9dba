using System.Numerics;

namespace Game;

/// <summary>
/// While a thing is dragged, the chest on the storeroom's button opens for it. One that is full turns grey and small instead.
/// </summary>
public sealed class StoreroomButtonAnimationController : GameComponent
{
    Image chest = null!;
    Image grayChest = null!;
    Routine? animationRoutine;
    Action<float> showPhase = _ => { };
    float animationPhase;
    float end;
    float delta;

    /// <summary>From closed to open. Without any the chest stays as it is.</summary>
    public required Picture[] animationFrames { get; init; }

    /// <summary>How large the chest still is when it is full.</summary>
    public float smallSize { get; init; } = 0.8f;

    /// <summary>Seconds between two steps, and how far each of them leads to the grey one.</summary>
    public float animationDeltaTime { get; init; } = 0.05f;
    public float enablePhaseDelta { get; init; } = 0.25f;

    protected override void Created()
    {
        chest = Owner.Children[0].Get<Image>();
        _ = chest.Owner[Box("GrayChest").Fill()[grayChest = new(Art.Ui.Icons.ChestGrey)]];
        Events<RoomEvents>().ItemDragged += OnItemDragged;
        Events<SystemEvents>().AccountDataAvailable += _ => Rest();
        Rest();
    }

    void OnItemDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is not (DragPhase.Begin or DragPhase.End)) return;
        end = phase is DragPhase.Begin ? 1 : 0;
        if (animationRoutine is { IsRunning: true }) return; // it turns round
        if (phase is DragPhase.Begin && IsFullFor(item)) (showPhase, delta) = (EnableDisable, enablePhaseDelta);
        else if (phase is DragPhase.Begin) (showPhase, delta) = (OpenClose, 1f / Math.Max(1, animationFrames.Length));
        animationRoutine = StartRoutine(Animate());
    }

    IEnumerator<Wait> Animate()
    {
        while (animationPhase != end)
        {
            animationPhase = end > animationPhase ? Math.Min(end, animationPhase + delta) : Math.Max(end, animationPhase - delta);
            showPhase(animationPhase);
            yield return Wait.Seconds(animationDeltaTime);
        }
    }

    void Rest()
    {
        StopRoutines();
        animationPhase = 0;
        OpenClose(0);
        EnableDisable(0);
    }

    void OpenClose(float phase)
    {
        if (animationFrames.Length > 0) chest.Picture = animationFrames[(int)((animationFrames.Length - 1) * phase)];
    }

    void EnableDisable(float phase)
    {
        grayChest.Alpha = phase;
        chest.Transform.LocalScale = new(new Vector2(float.Lerp(1, smallSize, phase)), 1);
    }

    /// <summary>What comes out of the chest can always go back.</summary>
    static bool IsFullFor(Item item) => Service<HomeAccountDataProvider>().Data is not { } account
        || account.StoreroomItems.Count >= account.MaxStoreroomStorage && !account.StoreroomItems.Contains(item);
}
