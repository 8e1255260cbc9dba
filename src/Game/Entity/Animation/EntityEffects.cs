using System.Numerics;

namespace Game;

/// <summary>The effects that animators ask for, by path. The first matching line wins, so a special effect goes above the general one.</summary>
public static class EntityEffects
{
    static readonly AnimationClip Pulse =
        new("Pulse", new Track(Channel.Scale, new Curve((0, 1), (0.4f, 1.15f), (0.9f, 1), (1.6f, 1)))) { Loops = true };

    /// <summary>Returns the builder of the effect at a path such as "Animations/Entities/Items/1/particles.0", or null.</summary>
    public static Func<SceneObject>? Find(string path) => path.Split('/', '.') is ["Animations", "Entities", .. var name] ? Find(name) : null;

    static Func<SceneObject>? Find(string[] name) => name switch
    {
        ["Rooms", "addon", _] => RoomEffects.Lights,
        ["Rooms", "particles", _] => RoomEffects.Particles,
        ["Items", "1", "particles", "0"] => Steam,
        ["Items", not "1", "particles", not "0", _, _] => RareGlitter, // class, then type, kind and view level; type 0 is common
        ["World", "Pointers", "particle", var status] => () => SectorMark(status),
        ["Dragon", "particles", "0"] => RoomEffects.Glitter,
        ["XMAS", "Snow", "particles", "0"] => Snowfall,
        _ => null,
    };

    static SceneObject Steam() => Vapour(200).InWorld().At(Middle, 0, -1.2f);

    static SceneObject RareGlitter() => Glitter(170, 170).InWorld();

    /// <summary>Large enough for the widest view of the world map.</summary>
    static SceneObject Snowfall() => Snow(3400, 1500).InWorld();

    static SceneObject SectorMark(string status) =>
        Image(Art.Ui.Particles.Burst, 112).InWorld()
        [
            Image(Art.Find($"Ui/Map/status-{status}"), 66).At(Middle),
            new ClipPlayer(Pulse) { PlaysFromStart = true, IsRelative = true },
            new BoxCollider(new Vector2(90, 90)),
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
