using System.Numerics;

namespace Game;

/// <summary>
/// Animates the storeroom button while an item is dragged: its chest icon opens, or turns grey and shrinks if the storeroom is full.
/// </summary>
public sealed class StoreroomButtonAnimationController : GameComponent
{
    Image image = null!;
    Image grayChest = null!;
    Routine? animationRoutine;
    Action<float> showPhase = _ => { };
    float animationPhase;
    float end;
    float delta;

    /// <summary>The icon's frames from closed to open. If there are none, the icon keeps its picture.</summary>
    public required Picture[] animationFrames { get; init; }

    /// <summary>The icon's scale when the storeroom is full.</summary>
    public float smallSize { get; init; } = 0.8f;

    /// <summary>Seconds between two animation steps.</summary>
    public float animationDeltaTime { get; init; } = 0.05f;

    /// <summary>Progress per step of the fade to grey, which runs from 0 to 1.</summary>
    public float enablePhaseDelta { get; init; } = 0.25f;

    protected override void Created()
    {
        image = Owner.Children[0].Get<Image>();
        _ = image.Owner[Box("GrayChest").Fill()[grayChest = new(Art.Ui.Icons.ChestGrey)]];
        Events<RoomEvents>().ItemDragged += OnItemDragged;
        Events<SystemEvents>().AccountDataAvailable += _ => ResetIcon();
        ResetIcon();
    }

    void OnItemDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is not (DragPhase.Begin or DragPhase.End)) return;
        end = phase is DragPhase.Begin ? 1 : 0;
        if (animationRoutine is { IsRunning: true }) return; // the running animation reverses towards the new end
        if (phase is DragPhase.Begin && IsStoreroomFull(item)) (showPhase, delta) = (EnableDisableAnimation, enablePhaseDelta);
        else if (phase is DragPhase.Begin) (showPhase, delta) = (OpenCloseAnimation, 1f / Math.Max(1, animationFrames.Length));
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

    void ResetIcon()
    {
        StopRoutines();
        animationPhase = 0;
        OpenCloseAnimation(0);
        EnableDisableAnimation(0);
    }

    void OpenCloseAnimation(float phase)
    {
        if (animationFrames.Length > 0) image.Picture = animationFrames[(int)((animationFrames.Length - 1) * phase)];
    }

    void EnableDisableAnimation(float phase)
    {
        grayChest.Alpha = phase;
        image.Transform.LocalScale = new(new Vector2(float.Lerp(1, smallSize, phase)), 1);
    }

    /// <summary>False for an item dragged out of the storeroom, which still occupies its cell.</summary>
    static bool IsStoreroomFull(Item item) => Account is not { } account
        || account.StoreroomItems.Count >= account.MaxStoreroomStorage && !account.StoreroomItems.Contains(item);
}
