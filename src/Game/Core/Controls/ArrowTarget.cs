using System.Numerics;

namespace Game;

/// <summary>The things that the tutorial's arrows can point at.</summary>
public enum Landmark
{
    Map, FirstField, EqualWeed, OtherEqualWeed, RipeWeed, Cauldron, Brew, ReadyPotion, SellPotion, WayHome,
    Shop, ShopOffer, Buy, Yes, Storeroom, StoredItem, PlaceItem, CloseWindow
}

/// <summary>Lets arrows find a thing, wherever it is: <c>Plaque(...)[new WorldMapButton(), new ArrowTarget(Landmark.Map)]</c></summary>
/// <param name="find">Finds the thing if it is not always the object that this component is on. Called several times a second.</param>
public sealed class ArrowTarget(Landmark landmark, Func<SceneObject?>? find = null) : GameComponent
{
    public Landmark Landmark => landmark;

    /// <summary>What to point at, if a player could press or drag it now.</summary>
    public SceneObject? Reachable => (find is null ? Owner : find()) is { IsShown: true } thing && IsInFront(thing) ? thing : null;

    protected override void Created() => Service<ArrowTargets>()?.all.Add(this);
    protected override void Destroyed() => Service<ArrowTargets>()?.all.Remove(this);

    /// <summary>
    /// Whether a press at the thing's middle reaches it, or what it is a part of. The things of the world lie behind
    /// <see cref="NavigatorInput"/>, which passes on what happens to them.
    /// </summary>
    bool IsInFront(SceneObject thing)
    {
        if (thing.Find<Button>() is { Interactable: false } || Scene.Display.Hit(thing.ScreenPlace.Middle) is not { } hit) return false;
        return thing.Canvas is null ? hit.Find<NavigatorInput>() is not null : hit.IsWithin(thing) || thing.IsWithin(hit);
    }
}

/// <summary>Everything that arrows can point at, seen or not.</summary>
public sealed class ArrowTargets : ServiceProvider<ArrowTargets>
{
    internal List<ArrowTarget> all { get; } = [];

    /// <summary>The first thing of this kind that can be pressed or dragged now, or null.</summary>
    public SceneObject? Find(Landmark landmark)
    {
        foreach (var target in all)
            if (target.Landmark == landmark && target.Reachable is { } thing) return thing;
        return null;
    }
}

static class ScreenPlaces
{
    extension(SceneObject item)
    {
        /// <summary>The middle of something on a canvas or in the world, and half its size, in screen pixels.</summary>
        public (Vector2 Middle, Vector2 HalfSize) ScreenPlace
        {
            get
            {
                var sprite = item.Find<Sprite>();
                var middle = sprite is null ? item.Middle : item.Transform.WorldPosition;
                var half = Vector2.Abs(Vector2.TransformNormal((sprite?.Size ?? item.Transform.Size) / 2, item.Transform.WorldMatrix));
                if (item.Canvas is { } canvas) return (canvas.ToScreen(middle), half * canvas.PixelScale);
                var camera = item.Scene!.Display.World.Camera!;
                return (camera.WorldToScreen(middle), half * camera.PixelsPerUnit);
            }
        }
    }
}
