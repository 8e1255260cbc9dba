using Utility;

namespace Game;

/// <summary>Fills in the address of a practice wallet, since no player has a valid one. Stands in a <see cref="WithdrawForm"/>.</summary>
public sealed class PracticeAddressButton : UIButtonActor
{
    WithdrawForm form => field ??= Owner.FindUpwards<WithdrawForm>()!;

    /// <param name="size">The number of bytes that the address holds, without its checksum; at most 25.</param>
    public static string AddressOf(int size) => Base58.Encode("thornwick practice wallet"u8[..size]);

    protected override void OnClick() => form.addressInput.Set(AddressOf(form.addressHashLength));
}
