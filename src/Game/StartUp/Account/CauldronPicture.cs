namespace Game;

/// <summary>Shows the player's cauldron, with its extensions, in this object's <see cref="EntityPresentationItemUI"/>.</summary>
public sealed class CauldronPicture : AccountDisplay
{
    /// <summary>What the picture depends on. Most changes of the account leave it as it is.</summary>
    (Item? Cauldron, byte? ViewLevel, int? Extensions) shown;

    protected override void Show(AccountData account)
    {
        var cauldron = account.LoungeItems.Find(static item => item.Class == ItemClass.Cauldron);
        var current = (cauldron, cauldron?.ViewLevel, cauldron?.Extensions.Count);
        if (current == shown) return;
        shown = current;
        Owner.Get<EntityPresentationItemUI>().Create(cauldron);
    }
}
