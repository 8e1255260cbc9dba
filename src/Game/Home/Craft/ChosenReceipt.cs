namespace Game;

/// <summary>What a receipt makes, and of what.</summary>
public sealed record Product(Picture Picture, Term Name, List<UserMaterial> Ingredients)
{
    public Term Kind { get; init; } = "";
    public Term Power { get; init; } = "";

    /// <summary>How many are made; empty for a single one.</summary>
    public Term Amount { get; init; } = "";
}

/// <summary>The selected receipt of a craft page, large on the workbench.</summary>
public sealed class ChosenReceipt : GameComponent
{
    public required Image picture { get; init; }
    public required Text name { get; init; }
    public required Text kind { get; init; }
    public required Text power { get; init; }
    public required Text amount { get; init; }
    public required ChosenIngredientsScrollView ingredients { get; init; }

    /// <param name="product">Null while no receipt is selected.</param>
    public void Show(Product? product)
    {
        Owner.Active = product is not null;
        if (product is null) return;
        picture.Picture = product.Picture;
        (name.Content, kind.Content, power.Content, amount.Content) = (product.Name, product.Kind, product.Power, product.Amount);
        ingredients.Setup(product.Ingredients);
    }
}

public sealed class ChosenIngredientsScrollView : GeneralEntityScrollView<List<UserMaterial>, UserMaterial, ChosenIngredientEntry>;

public sealed class ChosenIngredientEntry : IngredientEntry<ChosenIngredientEntry>
{
    public required Text name { get; init; }

    /// <summary>Marks a material of which the player has enough.</summary>
    public required SceneObject check { get; init; }

    public override void Setup(UserMaterial material)
    {
        base.Setup(material);
        name.Content = MaterialLook.NameOf(material.Kind);
        check.Active = Service<HomeMaterialsInventoryProvider>().AmountOf(material.Kind) >= material.Amount;
    }
}
