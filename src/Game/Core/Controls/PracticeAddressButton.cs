using Utility;

namespace Game;

/// <summary>Fills in the address of a practice wallet, since no player has a valid one.</summary>
public sealed class PracticeAddressButton : UIButtonActor
{
    public required InputField addressInput { get; init; }

    /// <summary>The number of bytes that the address must hold, without its checksum.</summary>
    public required int Size { get; init; }

    /// <param name="size">At most 25 bytes.</param>
    public static string AddressOf(int size) => Base58.Encode("thornwick practice wallet"u8[..size]);

    protected override void OnClick() => addressInput.Set(AddressOf(Size));
}
