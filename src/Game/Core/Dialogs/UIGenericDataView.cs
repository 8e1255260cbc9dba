/*
 * Builds a row 400 wide from a message, a currency sum and an experience text. The UIGenericData
 * comes last because it takes the three controls that the labels before it hand out.
 */
namespace Game;

static class UIGenericDataView
{
    static readonly TextStyle Sum = Skin.Sum with { LineHeight = 1 };

    public static SceneObject Build() =>
        Box("MessageRow").Size(400, 0).At(Middle)
        [
            new StackLayout(isRow: true, gap: 0) { Width = Extent.Own, Along = 0.5f },
            Label("", Skin.Message, width: 400).Off()[new UITextControl().As(out var text)],
            Label("{coin} 75", Sum)[new UIMultiCurrencyControl().As(out var multiCurrency)],
            Label("", Sum).Off()[new UIExperienceControl().As(out var experience)],
            new UIGenericData { text = text, multiCurrency = multiCurrency, experience = experience }
        ];
}
