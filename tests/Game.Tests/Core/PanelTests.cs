using System.Numerics;

namespace Tests;

public sealed class PanelTests
{
    [Fact]
    public void A_press_on_a_tab_tells_which_page_it_opens_and_whoever_names_a_page_opens_it()
    {
        var (shop, settings) = (TabsOf("Shop_Things", "Shop_Polishes", "Shop_Ice"), TabsOf("Settings_Things", "Settings_Sound"));
        using var scene = new SmallScene(shop.At(Place.Top), settings.At(Place.Bottom));
        var (room, opened) = (EVGlobal.Events<RoomEvents>(), new List<string>());
        room.WindowPanelSwitched += (category, name) => opened.Add($"{category}/{name}");

        scene.Scene.Press(shop.Find("Shop_Polishes")!);
        Assert.Equal((1, 0), (PageOf(shop), PageOf(settings)));
        room.SwitchPanel("Settings_Sound");
        Assert.Equal((1, 1), (PageOf(shop), PageOf(settings)));
        Assert.Equal(["Shop/Polishes", "Settings/Sound"], opened);

        shop.Find("Shop_Ice")!.Active = false;
        room.SwitchPanel("Shop_Ice");
        Assert.Equal(1, PageOf(shop)); // there is no such page for this player

        var visits = 0;
        room.WhenSwitched("Shop_Things", () => visits++);
        for (var i = 0; i < 2; i++) scene.Scene.Press(shop.Find("Shop_Things")!);
        Assert.Equal((0, 2), (PageOf(shop), visits));
    }

    [Fact]
    public void A_tab_changes_its_background_text_colour_and_icon_with_the_selection()
    {
        var (plain, chest) = (Kit.Tab(new SnowyTab("Shop_Ice")), Kit.IconTab("Shop_Chest", Art.Ui.Icons.ChestOpen, Art.Ui.Icons.Chest));
        using var scene = new SmallScene(Kit.Tabs(900, plain, chest).Showing(1, 0).At(Place.Middle));
        Assert.Equal((Art.Ui.Kit.TabActive, Skin.Heading.Color), LookOf(chest));
        Assert.Equal(Art.Ui.Icons.ChestOpen, scene.The<Image>().Picture);

        scene.Scene.Press(plain);
        Assert.Equal((Art.Visuals.Seasons.WINTER.TabActive, Skin.Heading.Color), LookOf(plain));
        Assert.Equal((Art.Ui.Kit.Tab, Skin.Body.Color), LookOf(chest));
        Assert.Equal(Art.Ui.Icons.Chest, scene.The<Image>().Picture);

        scene.Scene.Press(chest);
        chest.Disabled();
        scene.Scene.Press(plain);
        Assert.Equal((Art.Ui.Kit.Tab, Skin.Heading.Color), LookOf(chest)); // a disabled tab keeps its text colour and icon
        Assert.Equal(Art.Ui.Icons.ChestOpen, scene.The<Image>().Picture);

        static (Picture?, SkiaSharp.SKColor) LookOf(SceneObject tab) => (tab.All<Frame>()[0].Look, tab.All<Text>()[0].Color);
    }

    [Theory]
    [InlineData(50, 200, 0.25f)]
    [InlineData(7, 7, 1f)]
    [InlineData(0, 0, 0f)]
    [InlineData(5, 0, 0f)]
    public void A_bar_shows_the_share_and_without_a_maximum_nothing(ulong value, ulong maximum, float filled)
    {
        var bar = Kit.Bar(0.5f).Growing(out var fill).Get<ProgressBar>();
        bar.SetValue(value, maximum);
        Assert.Equal(filled, fill.FillAmount);
    }

    [Fact]
    public void A_panel_slides_in_and_out_and_answers_when_it_has_arrived()
    {
        var mover = new PanelMover { relativeSource = new(0, -300), showDuration = 0.2f };
        var panel = Kit.Box("Panel").Size(200, 100).At(Place.BottomLeft, 20, 40)[mover];
        using var scene = new SmallScene(panel);
        var (hidden, arrivals) = (panel.Transform.LocalPosition.Y, 0);

        mover.ShowAnimated(() => arrivals++);
        scene.Wait(0.1);
        mover.HideAnimated(() => arrivals++); // too early
        Assert.False(mover.IsVisible);
        scene.Wait(0.2);
        Assert.Equal((true, 1, hidden + 300), (mover.IsVisible, arrivals, panel.Transform.LocalPosition.Y));
        mover.ShowAnimated(() => arrivals++);

        scene.Scene.Display.Resize(1920, 1600);
        mover.HideAnimated(() => arrivals++);
        scene.Wait(0.3);
        Assert.Equal((false, 2, new Vector2(20, 40 - 300)), (mover.IsVisible, arrivals, panel.Transform.AnchoredPosition));
    }

    static SceneObject TabsOf(params Term[] captions) =>
        Kit.Box("Window").Size(900, 400)
        [
            Kit.Tabs(900, captions).At(Place.Top).As(out Choice tabs),
            Kit.Pages(tabs)[[.. captions.Select(caption => Kit.Page($"Page {caption}"))]]
        ];

    static int PageOf(SceneObject window) => window.All<Pages>()[0].Owner.Children.ToList().FindIndex(page => !page.Hidden);

    sealed class SnowyTab(Term caption) : PanelSwitchButton(caption)
    {
        protected override Picture SelectedSprite => Art.Visuals.Seasons.WINTER.TabActive;
    }
}
