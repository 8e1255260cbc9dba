using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>Marks a sector that has the indicated status. A sector carries one of these for each status.</summary>
public sealed class ParticleAnimator_WorldmapSector : ParticleAnimator
{
    static readonly AnimationClip Pulse =
        new("Pulse", new Track(Channel.Scale, new Curve((0, 1), (0.4f, 1.15f), (0.9f, 1), (1.6f, 1)))) { Loops = true };

    static readonly SKColor Light = SKColor.Parse("#fff5a8");

    public WorldmapSectorStatus indicatedStatus { get; init; }

    public override string DefaultAnimationPath => $"Animations/Entities/World/Pointers/particle.{indicatedStatus:D}";
    public override string DefaultAnimationLayoutPath => "Animations/Layouts/World/Pointers/layout.0";

    /// <summary>Null for any other status: a sector is presented again when its status changes, so that effect would never show.</summary>
    public override SceneObject? LoadAnimationAsset() => Entity.GetPresenterElement<WorldmapSector>()?.status == indicatedStatus ? Mark() : null;

    SceneObject Mark() =>
        Box("Mark").Size(92, 92).InWorld()
        [
            new Image(Art.Ui.Particles.Burst) { Color = Light },
            Image(Art.Find($"Ui/Map/status-{indicatedStatus:D}"), 58).At(Middle),
            new ClipPlayer(Pulse) { PlaysFromStart = true, IsRelative = true },
            new BoxCollider(new Vector2(64, 64)),
            new GestureRelay()
        ];

    /// <summary>Passes gestures on to the entity that has the effect.</summary>
    sealed class GestureRelay : Component, IGestureTarget
    {
        IGestureTarget? Entity => Owner.Parent?.FindUpwards<IGestureTarget>();

        void IGestureTarget.Press() => Entity?.Press();
        void IGestureTarget.Click(Vector3 pointerPosition) => Entity?.Click(pointerPosition);
        void IGestureTarget.Drag(DragPhase phase, Vector3 pointerPosition) => Entity?.Drag(phase, pointerPosition);
    }
}
