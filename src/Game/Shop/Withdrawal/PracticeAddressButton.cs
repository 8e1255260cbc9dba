using Utility;

namespace Game;

/// <summary>Fills in the address of the practice wallet, since no player has a valid one.</summary>
public sealed class PracticeAddressButton : UIButtonActor
{
    public required InputField addressInput { get; init; }

    /// <summary>Encodes a text of the 25 bytes that an address must have.</summary>
    public static string Address => Base58.Encode("thornwick practice wallet"u8);

    protected override void OnClick() => addressInput.Set(Address);
}
