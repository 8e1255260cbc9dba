namespace Tests;

/// <summary>The game as a whole, from the first coin on, with nothing but a mouse.</summary>
public sealed class RobotTests : IDisposable
{
    const byte Cauldron = 1, Hat = 3, Wand = 4;

    readonly Player player = new() { News = [Terms.UI.KeeperPresenter_KeeperGone, Terms.UI.KeeperPresenter_KeeperBack] };
    readonly Gardener gardener;
    readonly Householder house;

    public RobotTests()
    {
        gardener = new(player);
        house = new(player, gardener);
        player.EnterAsGuest();
        player.IsHasty = true;
    }

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void From_the_first_coin_to_a_rare_cauldron()
    {
        house.DreamInShop();
        house.Craft(Hat, Terms.UI.CraftPanel_InsufficientItemMaterials);
        house.CheckBooks();
        while (Account.Level < 2) LiveOn(minutes: 4);

        player.Speak("de");
        gardener.FillShelf();
        gardener.GoHome();
        house.CheckBooks();
        house.Drink();
        house.DreamInShop();
        LiveOn(minutes: 4);

        gardener.Play(minutes: 1);
        player.AfterRestart(secondsLater: 3600, steps: () =>
        {
            player.EnterAsGuest();
            house.CheckBooks();
            LiveOn(minutes: 4);

            // The same for some days.
            player.Do($"give {Account.Id} 3000 0 2400");
            house.Receive(3000);
            foreach (var (kind, amount) in new[] { (2, 8), (3, 1), (5, 3) }) player.Do($"supply {Account.Id} {kind} {amount}");
            player.WaitUntil(() => player.The<LevelCongratulationWindow>().Owner.IsShown);
            player.Wait(1);
            player.Rejoice();
            house.CheckBooks();

            house.Craft(Cauldron, Terms.UI.CraftPanel_ItemCraftedMessage);
            house.PutIntoRoom(Account.StoreroomItems.Find(item => item.Class == Cauldron)!);
            house.CheckBooks();
            house.Trim(Cauldron);
            house.Polish(Wand);
            while (house.Furnish()) house.CheckBooks();
            house.Improve(Cauldron);
            LiveOn(minutes: 4);
            Assert.Equal(ItemType.Rare, Account.LoungeItems.Find(item => item.Class == Cauldron)!.Type);
        });
    }

    /// <summary>Errands, the garden, and what the money is for.</summary>
    void LiveOn(double minutes)
    {
        house.RunErrands();
        house.CheckBooks();
        gardener.Play(minutes);
        gardener.GoHome();
        house.CheckBooks();
        house.Furnish();
        house.CheckBooks();
        house.Improve(Cauldron);
        house.Improve(Wand);
        Assert.DoesNotContain(player.All<Button>(), button => button.Owner.IsShown && !button.Interactable);
    }

    public void Dispose() => player.Dispose();
}
