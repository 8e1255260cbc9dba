using static Game.PresentPages;

namespace Game;

/// <summary>A window with a page that offers a reward, and one page for each kind of reward.</summary>
static class RewardWindowView
{
    /// <param name="claim">The component of the button that claims the reward.</param>
    /// <param name="ok">Creates the component of the buttons that lead to the next page.</param>
    public static SceneObject Build(
        RewardWords words, Picture picture, RewardWindow window, UIButtonActor close, UIButtonActor claim, Func<UIButtonActor> ok) =>
        PrizeWindow(words.Title, new(860, 480), picture)
        [
            Offer(words.Message, words.Claim, claim).As(out window.notifyPanel),
            Found(words.Coins, Label("", Skin.Sum with { Size = 72 })[window.coinsMultiCurrencyControl], words.Ok, ok()).As(out window.coinsPanel),
            Found(words.Items, Box("Item").Size(180, 180)[window.entityPresentationItemUI], words.Ok, ok()).As(out window.itemsPanel),
            Found(words.Materials, Materials(window.materialsScrollView), words.Ok, ok()).As(out window.materialsPanel),
            CloseButton()[close],
            window
        ];

    static SceneObject Materials(CollectGamePanelScrollView list) =>
        ScrollRow(UserMaterialEntryView.Size, UserMaterialEntryView.Size, from: Top).Size(700, UserMaterialEntryView.Size + 28)[list];
}

/// <summary>The texts of a reward window.</summary>
/// <param name="Coins">The heading above a sum of money, like the next two.</param>
/// <param name="Ok">The caption of the button that leads to the next page.</param>
readonly record struct RewardWords(Term Title, Term Message, Term Claim, Term Coins, Term Items, Term Materials, Term Ok);
