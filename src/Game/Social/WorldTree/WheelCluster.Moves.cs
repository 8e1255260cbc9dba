using System.Numerics;

namespace Game;

// The moves between neighbouring nodes. What is seen follows the finger: a drag down brings the children into the middle.
public sealed partial class WheelCluster
{
    /// <summary>False while the wheels move.</summary>
    bool movementAllowed = true;

    /// <summary>The latest drag since the last frame step.</summary>
    NavDirection lastNavigationEvent;

    /// <summary>Seconds that a move takes.</summary>
    public float movementPeriod { get; init; } = 0.5f;

    /// <summary>The speed at the end of a move, as a multiple of the speed at its start.</summary>
    public float frictionFactor { get; init; } = 0.5f;

    /// <summary>How far the sky scrolls with each move.</summary>
    public float textureStep { get; init; } = 0.05f;

    void OnMoveUp(Vector3 delta) => lastNavigationEvent = NavDirection.Up;
    void OnMoveDown(Vector3 delta) => lastNavigationEvent = NavDirection.Down;
    void OnMoveLeft(Vector3 delta) => lastNavigationEvent = NavDirection.Left;
    void OnMoveRight(Vector3 delta) => lastNavigationEvent = NavDirection.Right;

    void IFrameStep.FrameStep()
    {
        if (lastNavigationEvent == NavDirection.None) return;
        if (IsAtRest) StartRoutine(Navigate(lastNavigationEvent));
        lastNavigationEvent = NavDirection.None;
    }

    IEnumerator<Wait> Navigate(NavDirection to) => to switch
    {
        NavDirection.Up => NavigateUp(),
        NavDirection.Down => NavigateDown(),
        NavDirection.Left => NavigateLeft(),
        _ => NavigateRight(),
    };

    IEnumerator<Wait> NavigateUp()
    {
        var left = currentId;
        return RunAnimation(NavDirection.Up, mover, verticalWheelStep, (_, progress) =>
        {
            Fade(WheelIndex.Lower, progress);
            Fade(WheelIndex.UpperActive, 1 - progress);
        }, _ => navHistory.Push(left));
    }

    IEnumerator<Wait> NavigateDown() => RunAnimation(NavDirection.Down, mover, -verticalWheelStep, (_, progress) =>
    {
        Fade(WheelIndex.UpperInactive, progress);
        Fade(WheelIndex.Central, 1 - progress);
    }, _ => navHistory.TryPop(out var _));

    IEnumerator<Wait> NavigateLeft() => NavigateSideways(NavDirection.Left, centralWheelsAlignAngle, WheelIndex.UpperRight, WheelIndex.UpperLeft);

    IEnumerator<Wait> NavigateRight() => NavigateSideways(NavDirection.Right, -centralWheelsAlignAngle, WheelIndex.UpperLeft, WheelIndex.UpperRight);

    /// <param name="coming">The children of the node that comes into the middle.</param>
    IEnumerator<Wait> NavigateSideways(NavDirection to, float angle, WheelIndex coming, WheelIndex leaving) =>
        RunAnimation(to, rotationCenter, angle, (_, progress) =>
        {
            navHistory.Clear();
            Fade(WheelIndex.Central, 1);
            Fade(coming, progress);
            Fade(WheelIndex.UpperActive, 1 - progress);
            Fade(leaving, 0);
            Fade(WheelIndex.UpperInactive, 0);
        });

    void Fade(WheelIndex role, float visibility) => wheelRoles[role].SetVisibility(visibility);

    /// <summary>The node to which a move leads, or -1.</summary>
    long CheckNavigation(NavDirection to) => to switch
    {
        NavDirection.Up => ListItem(currentFrame?.Parents, 0)?.Cursor.Id,
        NavDirection.Down => ListItem(currentFrame?.Children, 0)?.Cursor.Id,
        NavDirection.Left => ListItem(currentFrame?.Cursor.Right, 0)?.Id,
        NavDirection.Right => ListItem(currentFrame?.Cursor.Left, 0)?.Id,
        _ => null,
    } ?? -1;

    Vector2 TextureStep(NavDirection to) => to switch
    {
        NavDirection.Up => new(0, -textureStep),
        NavDirection.Down => new(0, textureStep),
        NavDirection.Left => new(textureStep, 0),
        NavDirection.Right => new(-textureStep, 0),
        _ => Vector2.Zero,
    };

    /// <summary>Runs one move to its end; does nothing for a frame if there is no node in that direction.</summary>
    IEnumerator<Wait> RunAnimation<T>(
        NavDirection to, RubberTransformer<T> transformer, T step, Action<T, float> onTransformStep, Action<T>? onTransformEnd = null)
    {
        var running = true;
        CheckAndRunAnimation(to, transformer, period, frictionFactor, step, onTransformStep, value =>
        {
            onTransformEnd?.Invoke(value);
            running = false;
        }, () => running = false);
        while (running) yield return Wait.Frame;
        yield return Wait.Frame;
    }

    void CheckAndRunAnimation<T>(
        NavDirection to, RubberTransformer<T> transformer, float period, float velocityFactor, T step,
        Action<T, float> onTransformStep, Action<T> onTransformEnd, Action onTransformFailed)
    {
        if (CheckNavigation(to) is not (> 0 and var id) || !movementAllowed)
        {
            onTransformFailed();
            return;
        }
        movementAllowed = false;
        Rest(); // in a fast shuffle the frame of the previous move may be missing still
        Tree.NodeAnimationStarted?.Invoke(currentId);
        wheelRoles[WheelIndex.Central].SetItemIndicator(currentFrame!.Class1CursorItem, 1, on: false);
        wheelRoles[WheelIndex.Central].SetSelected(false);
        var start = transformer.CurrentTransform;
        StartRoutine(textureMover.Animation(TextureStep(to), period, velocityFactor));
        StartRoutine(transformer.Animation(step, period, velocityFactor, onTransformStep, _ =>
        {
            transformer.DoTransform(start, step); // exactly onto the neighbour's place
            onTransformStep(transformer.CurrentTransform, 1);
            onTransformEnd(transformer.CurrentTransform);
            movementAllowed = true;
        }));
        StartRoutine(RetrieveNextFrame(id, isMove: true));
    }
}
