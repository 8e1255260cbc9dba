using System.Numerics;

namespace Tests;

/// <summary>Crafting, from earning materials in missions to the finished item.</summary>
public sealed class CraftTests : IDisposable
{
    readonly Playtester player = new();

    public CraftTests() => player.EnterAsGuest();

    static HomeMaterialsInventoryProvider Materials => EVGlobal.Instance.Get<HomeMaterialsInventoryProvider>();

    UserItemReceipt Hat => Assert.Single(player.The<ItemReceiptScrollView>().EntityList);

    [Fact]
    public void Missions_bring_the_materials_for_a_hat()
    {
        player.Press<OpenCraftButton>();
        player.Press(Shown<CraftButton>());
        Assert.True(player.Sees(Terms.UI.CraftPanel_InsufficientItemMaterials)); // without a question before
        player.Press(Terms.UI.GeneralDialogs_Ok);
        var needed = Hat.Ingredients;
        player.Press<CloseCraftButton>();

        player.Press<MissionButton>();
        for (var day = 0; day < 20 && !Materials.HasEnough(needed); day++)
        {
            PressAll(note => note.acceptButton);
            player.Wait(1300, frameTime: 1);
            PressAll(note => note.rewardButton);
            player.Wait(130, frameTime: 1);
        }
        player.Press<CloseMissionWindowButton>();

        player.Press<OpenCraftButton>();
        var tin = Materials.AmountOf(1);
        Craft();
        Assert.True(player.Sees(Terms.UI.CraftPanel_ItemCraftedMessage));
        Assert.Equal(tin - 4, Materials.AmountOf(1));
        player.Change(world => Assert.Equal(3, Assert.Single(world.Players[0].Data.StoreroomItems).Class));

        void PressAll(Func<MissionEntry, Button> choose)
        {
            for (var i = 0; i < 4; i++)
                if (player.The<MissionPanelScrollView>().entityButtonList.Select(choose).FirstOrDefault(button => button.Owner.IsShown) is { } button)
                    player.Press(button.Owner);
        }
    }

    [Fact]
    public void What_is_paid_is_what_the_receipt_says_and_a_full_storeroom_costs_nothing()
    {
        Own((1, 50), (4, 50));
        player.Press<OpenCraftButton>();
        for (var i = 0; i < 12; i++) player.Press<IncreaseElaborationButton>();
        Assert.Equal([40, 20], Hat.Ingredients.Select(material => (int)material.Amount));
        player.Change(world => world.Players[0].Data.MaxStoreroomStorage = 9);
        Craft();
        Assert.True(player.Sees(new Term("ServerError/P_NoRoomInStoreroomLK")));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.False(player.Sees(Terms.UI.CraftPanel_InsufficientItemMaterials));
        Assert.Equal(50u, Materials.AmountOf(1));

        player.Press<DecreaseElaborationButton>();
        Craft();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.Equal((14u, 32u), (Materials.AmountOf(1), Materials.AmountOf(4)));
    }

    [Fact]
    public void The_buttons_work_for_the_page_in_front_and_come_back_on_every_page()
    {
        Own((1, 9));
        player.Press<OpenCraftButton>();
        player.Press(Terms.Screens.CraftPanel_MaterialsTab);
        var materials = player.The<MaterialReceiptScrollView>();
        Assert.Equal(12, materials.entityButtonList.Count);
        player.Press(Shown<FilterButton>());
        Assert.Equal(1, Assert.Single(materials.EntityList).SrcMaterialKind); // only material 1 can be combined

        Craft(turnPage: Terms.Screens.CraftPanel_SpellsTab);
        Assert.Equal((5u, 1u), (Materials.AmountOf(1), Materials.AmountOf(2)));
        Assert.True(Shown<CraftButton>().Get<Button>().Interactable);

        player.Press(Terms.Screens.CraftPanel_MaterialsTab);
        Craft();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.Empty(materials.EntityList);
        player.Press(Shown<CraftButton>()); // no receipt is selected
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Yes));
    }

    [Fact]
    public void The_inventory_lists_what_was_pushed_and_an_empty_receipt_list_selects_nothing()
    {
        var selected = new List<UserMaterialReceipt?>();
        EVGlobal.Events<CraftEvents>().UserMaterialReceiptSelected += selected.Add;
        Own((7, 1), (2, 1));
        player.Press<OpenCraftButton>();
        Assert.Equal([2, 7], player.The<CraftPanel>().materialsInventoryScrollView.EntityList.Select(material => material.Kind));

        player.Press(Terms.Screens.CraftPanel_MaterialsTab);
        Assert.NotNull(selected[^1]);
        player.Press(Shown<FilterButton>()); // too little of everything to merge
        Assert.Null(selected[^1]);
    }

    [Fact]
    public void Coming_from_a_monster_shows_the_requested_spell()
    {
        player.Change(world => world.Players[0].Data.Level = 10);
        EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Level = 10;
        EVGlobal.Events<MonsterHuntEvents>().SelectSpellToCraft!(new() { AttackKind = 19 });
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(CraftGameContext), 1);
        player.Wait(1);
        var spells = player.The<SpellReceiptScrollView>();
        var wanted = Assert.Single(spells.entityButtonList, entry => entry.SelectedStatus);
        Assert.Equal(19, wanted.AttackKind);
        player.Press(wanted.Owner); // fails unless the entry was scrolled into view

        EVGlobal.Events<SystemEvents>().AccountDataUnavailable!(); // the next player does not inherit the selection
        spells.SetupInner(spells.EntityList);
        Assert.True(spells.entityButtonList[0].SelectedStatus);
    }

    [Fact]
    public void Long_amounts_stay_within_their_places()
    {
        player.Change(world => world.Players[0].Data.Level = 10);
        EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Level = 10;
        Own([.. Enumerable.Range(1, 9).Select(kind => (kind, 999ul))]);
        player.Press<OpenCraftButton>();
        for (var i = 0; i < 9; i++) player.Press<IncreaseElaborationButton>();
        player.The<ItemReceiptScrollView>().SelectAt(7); // takes the most
        var amounts = player.The<ItemReceiptsPanel>().Owner.All<MaterialAmount>();
        Assert.Equal(3, amounts.Count(amount => amount.Owner.FindUpwards<ChosenIngredientEntry>() is not null));
        Assert.All(amounts, amount =>
        {
            var place = amount.Owner.FindUpwards<PoolObjectTemplate>()!.Transform;
            Assert.InRange(RightOf(amount.Transform), RightOf(place) - place.Area.Width, RightOf(place));
        });

        static float RightOf(Transform box) => Vector2.Transform(new(box.Area.Right, 0), box.WorldMatrix).X;
    }

    public void Dispose() => player.Dispose();

    /// <summary>Crafts the selected receipt.</summary>
    /// <param name="turnPage">The tab to switch to before the server answers.</param>
    void Craft(Term turnPage = default)
    {
        player.Press(Shown<CraftButton>());
        if (turnPage != default) EVGlobal.Events<GlobalUIEvents>().SetControlInteractivity += TurnPage;
        player.Press(Terms.UI.GeneralDialogs_Yes);
        EVGlobal.Events<GlobalUIEvents>().SetControlInteractivity -= TurnPage;

        void TurnPage(string name, bool on)
        {
            if (!on) EVGlobal.Events<RoomEvents>().SwitchPanel(turnPage);
        }
    }

    SceneObject Shown<T>() where T : Component => player.All<T>().First(component => component.Owner.IsShown).Owner;

    void Own(params (int Kind, ulong Amount)[] materials)
    {
        player.Change(world => world.Players[0].Materials = Make());
        EVGlobal.Instance.Get<ILocalHub>().OnMaterialsChanged(Make());

        List<UserMaterial> Make() => [.. materials.Select(some => new UserMaterial { Id = some.Kind, Kind = some.Kind, Amount = some.Amount })];
    }
}
