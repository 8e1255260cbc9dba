/*
 * Drives an item panel's upgrade button through a subclass that keeps every fee question open
 * until the test answers it. Setup asks for the fee of an item, Answer completes the stored
 * question, and a press that gets through leaves the item's id in Paid. Frames have to run after
 * an answer before the panel is read, which is why Wait stands between the two.
 */
namespace Tests;

public sealed class ItemPanelTests
{
    [Fact]
    public void The_fee_on_the_button_belongs_to_the_item_that_is_shown()
    {
        var panel = new StepPanel();
        using var scene = new SmallScene(ItemStepPanelView.Build(Art.Ui.Kit.Star, "Level", "Improve", "No more", panel));
        var (button, price) = (panel.buyButton.Button, panel.buyButton.Owner.All<Text>()[^1]);
        panel.Setup(NewItem(1));
        panel.Setup(NewItem(2));
        panel.Answer(2, coins: 20);
        panel.Answer(1, coins: 10); // late
        scene.Wait(0.1);
        // The 10 for item 1 arrives after the 20 for item 2, yet item 2 was set up last, so its
        // fee stays.
        Assert.Equal("{coin} 20", price.Content);
        button.Press();
        scene.Wait(0.1);
        button.Press(); // the call has succeeded, but the changed item has not been pushed yet
        Assert.Equal([2], panel.Paid);

        panel.Setup(NewItem(2)); // the same item, updated
        // This Setup has asked again and nobody has answered, so the press must not pay at the old
        // fee of 20.
        button.Press();
        Assert.Single(panel.Paid);
        panel.Answer(2, coins: 30);
        scene.Wait(0.1);
        button.Press();
        Assert.Equal(("{coin} 30", 2), (price.Content, panel.Paid.Count));

        panel.Setup(NewItem(3));
        // A null fee makes the whole payment null: base power keeps its 10, the other two texts
        // are empty and the button goes.
        panel.Answer(3, coins: null);
        scene.Wait(0.1);
        Assert.Equal(("10", "", ""), (
            panel.basePowerStatPanel.currentStatValue.Content,
            panel.fullPowerStatPanel.currentStatValue.Content,
            panel.levelStatPanel.currentStatValue.Content));
        Assert.False(panel.buyButton.Owner.Active);

        panel.Setup(new() { Id = 4, MaxLevel = 5, Special = true }); // the subclass's own rule has the last word
        panel.Answer(4, coins: 40);
        scene.Wait(0.1);
        Assert.Equal(("{coin} 40", false), (price.Content, button.Interactable));
    }

    static Item NewItem(long id) => new() { Id = id, Level = 1, MaxLevel = 5, Power = PowerOf(10) };

    static ItemPowerStats PowerOf(double value) => new() { Base = new(value, null), Full = new(value, null) };

    sealed class StepPanel : ItemLevelPanel
    {
        readonly Dictionary<long, TaskCompletionSource<ItemPowerPayment>> questions = [];

        public List<long> Paid { get; } = [];

        /// <summary>
        /// Setup must have asked for this id before, or the lookup throws. One question takes one
        /// answer.
        /// </summary>
        public void Answer(long itemId, double? coins) =>
            questions[itemId].SetResult(coins is { } fee ? new() { Fee = new() { Ingame = fee }, NextLevelPower = PowerOf(12) } : null!);

        protected override void SetLevelUpgradeButton(bool butonActive, MultiCurrency? fee)
        {
            base.SetLevelUpgradeButton(butonActive, fee);
            if (currentItem is { Special: true }) levelUpgradeButton.Button.Interactable = false;
        }

        /// <summary>
        /// Asking again for an id replaces its question, so item 2 can be answered with 20 and
        /// later with 30.
        /// </summary>
        protected override Task<ItemPowerPayment> GetItemUpgradeFeeAsync(long itemId) => (questions[itemId] = new()).Task;

        protected override Task<bool> UpgradeItemLevelAsync(long itemId)
        {
            Paid.Add(itemId);
            return Task.FromResult(true);
        }
    }
}
