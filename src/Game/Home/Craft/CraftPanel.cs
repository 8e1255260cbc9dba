using System.Numerics;

namespace Game;

/// <summary>The craft screen. The context's argument is the index of the tab to open.</summary>
public sealed class CraftPanel : GameComponent
{
    /// <summary>The order matters: the monster hunt opens the spells tab by its index, 1.</summary>
    static readonly Term[] Tabs = [Terms.Screens.CraftPanel_ItemsTab, Terms.Screens.CraftPanel_SpellsTab, Terms.Screens.CraftPanel_MaterialsTab];

    bool contextActivated;

    /// <summary>The screen's background: a picture of the player's room.</summary>
    public required Image room { get; init; }
    public required CollectGamePanelScrollView materialsInventoryScrollView { get; init; }

    /// <summary>One panel per tab, in the order of the tabs.</summary>
    public required CraftReceiptsPanel[] receiptPanels { get; init; }

    protected override void Created()
    {
        Events<CraftEvents>().MaterialsChanged += _ => UpdateView();
        Events<SystemEvents>().AccountDataUnavailable += () => materialsInventoryScrollView.Setup(null);
        Events<GameContextEvents>().GameContextActivated += (name, page) =>
        {
            if (name == nameof(CraftGameContext)) Open(Math.Clamp(page, 0, Tabs.Length - 1));
        };
        Events<GameContextEvents>().ActivateGameContext += (name, _) =>
        {
            if (name != nameof(CraftGameContext) && contextActivated) Close();
        };
    }

    void Open(long page)
    {
        contextActivated = true;
        if (Service<HomeAccountDataProvider>().Data is { } account) room.Picture = Art.Find(EntityPaths.SpritePath(account));
        Events<GlobalUIEvents>().PositionCamera?.Invoke(new(Vector2.Zero, LandSize), GlobalUIEvents.CameraPositionAnchor.Center, 1);
        UpdateView();
        Events<RoomEvents>().SwitchPanel(Tabs[page]);
        foreach (var panel in receiptPanels) panel.ActivateView(true);
    }

    void Close()
    {
        contextActivated = false;
        foreach (var panel in receiptPanels) panel.ActivateView(false);
    }

    void UpdateView()
    {
        if (!contextActivated) return;
        var color = Service<UniversalSOProvider>().Get<CollectGamePanelSettings>().announcementPanelColor;
        materialsInventoryScrollView.Setup(Service<HomeMaterialsInventoryProvider>().Materials, color);
    }
}
