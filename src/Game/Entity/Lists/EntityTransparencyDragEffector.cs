using System.Numerics;

namespace Game;

/// <summary>Fades a list entry while it is dragged, if a <see cref="TransparencyEffector{T}"/> is on the same object.</summary>
public class EntityTransparencyDragEffector<T> : GameComponent where T : Component
{
    public TransparencyEffector<T>? TransparencyEffector => Owner.Find<TransparencyEffector<T>>();

    public virtual void OnDragAction(DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.End) TransparencyEffector?.SetTransparency(1);
        if (phase is not DragPhase.Begin) return;
        TransparencyEffector?.ResetDrawables();
        TransparencyEffector?.SetTransparency(Service<UniversalSOProvider>().Get<WorldEffectsSettings>().minDraggingAlpha);
    }
}

public sealed class UIEntityTransparencyDragEffector : EntityTransparencyDragEffector<Image>;
