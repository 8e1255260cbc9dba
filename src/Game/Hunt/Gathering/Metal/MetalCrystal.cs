using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>One place of a rock, with or without a crystal. It acts when the pointer goes down, because a tap also stops the ring.</summary>
public sealed class MetalCrystal : GameComponent, IPressTarget
{
    /// <summary>Positions closer than this, squared, are the same.</summary>
    const float SamePlace = 1e-10f;

    const float VanishTime = 0.12f;

    Action? action;

    public required Image image { get; init; }

    /// <summary>Null while the place is empty.</summary>
    public MetalCrystalType? Type { get; private set; }

    public Vector3 Position => new(Transform.WorldPosition, 0);

    public void Setup(bool on, MetalCrystalType? type = null, Action? buttonAction = null)
    {
        (Type, action) = on ? (type, buttonAction) : (null, null);
        Owner.Active = Type is not null;
        ShowSelected(false);
    }

    public void MarkSelected() => Events<CollectMetalEvents>().ChooseSpecificCrystal?.Invoke(Position);

    public void ShowSelected(bool isSelected)
    {
        if (Type is null) return;
        image.Picture = isSelected ? Type.selectedSprite ?? Type.sprite : Type.sprite;
        image.Color = Type.sprite is null ? Type.color : SKColors.White;
    }

    public bool IsAt(Vector3 position) => Vector3.DistanceSquared(position, Position) < SamePlace;

    protected override void Created() => Events<CollectMetalEvents>().ExplodeCrystal += OnExplodeCrystal;

    void OnExplodeCrystal(Vector3 position, CrystalExplosionEffect effect)
    {
        if (!Owner.IsShown || !IsAt(position)) return;
        image.FadeTo(0, VanishTime);
        effect.Owner.SetParent(Owner, keepPlace: false);
        effect.Play(Vector3.Zero, Vector3.One);
    }

    void IPressTarget.Pressed(PointerEvent pointer) => action?.Invoke();
    void IPressTarget.Released(PointerEvent pointer) { }
}
