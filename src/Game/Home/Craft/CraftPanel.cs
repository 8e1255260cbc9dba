using System.Numerics;

namespace Game;

/// <summary>The craft screen. The context's argument is the index of the tab to open.</summary>
public sealed class CraftPanel : GameComponent
{
    bool contextActivated;

    /// <summary>The screen's background: a picture of the player's room.</summary>
    public required Image room { get; init; }
    public required CollectGamePanelScrollView materialsInventoryScrollView { get; init; }

    /// <summary>One panel per tab. The order matters: the monster hunt opens the spells tab by its index, 1.</summary>
    public required CraftReceiptsPanel[] receiptPanels { get; init; }

    protected override void Created()
    {
        Events<CraftEvents>().MaterialsChanged += _ => UpdateView();
        Events<SystemEvents>().AccountDataUnavailable += () => materialsInventoryScrollView.Setup(null);
        Events<GameContextEvents>().GameContextActivated += (name, page) =>
        {
            if (name == nameof(CraftGameContext)) Open(receiptPanels[Math.Clamp(page, 0, receiptPanels.Length - 1)]);
        };
        Events<GameContextEvents>().ActivateGameContext += (name, _) =>
        {
            if (name != nameof(CraftGameContext)) Setup(false);
        };
    }

    void Open(CraftReceiptsPanel initialPanel)
    {
        if (Account is { } account) room.Picture = Art.Find(EntityPaths.SpritePath(account));
        Events<GlobalUIEvents>().PositionCamera?.Invoke(new(Vector2.Zero, LandSize), GlobalUIEvents.CameraPositionAnchor.Center, 1);
        Events<RoomEvents>().SwitchPanel(initialPanel.Panel);
        Setup(true);
    }

    void Setup(bool on)
    {
        contextActivated = on;
        UpdateView();
        foreach (var panel in receiptPanels) panel.ActivePanel = on;
    }

    void UpdateView()
    {
        if (!contextActivated) return;
        var color = Service<UniversalSOProvider>().Get<CollectGamePanelSettings>().announcementPanelColor;
        materialsInventoryScrollView.Setup(Service<HomeMaterialsInventoryProvider>().Materials, color);
    }
}
