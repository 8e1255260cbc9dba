using System.Numerics;

namespace Game;

/// <summary>The rare items of all players. The details of the selected one slide in beside the grid, whose cells shrink to make room.</summary>
public sealed class LegendsItemsWindow() : EventWindow<LegendsWallWindowEvents>(
    (legends, open) => legends.OpenWallOfLegendsWindow += open, (legends, close) => legends.CloseWallOfLegendsWindow += close)
{
    bool isContentHalfed;
    bool isPanelMoving;

    /// <summary>The list's object, whose right edge moves.</summary>
    public required SceneObject content { get; init; }
    public required LegendsWallScrollView legendsWallScrollView { get; init; }
    public required PanelMover panel { get; init; }

    /// <summary>Hidden while the details panel is open.</summary>
    public required PanelMover subTitle { get; init; }

    public required Vector2 smallIconsSize { get; init; }
    public required Vector2 largeIconsSize { get; init; }

    // The distance between the upper right corners of the list and the window.
    public required Vector2 openeddPanelContentOffset { get; init; }
    public required Vector2 closedPanelContentOffset { get; init; }

    /// <summary>In seconds.</summary>
    public float duration { get; init; } = 0.25f;

    public required EntityPresentationRareItemUI itemPicture { get; init; }
    public required Text itemName { get; init; }
    public required Text itemLocation { get; init; }
    public required Text itemPower { get; init; }
    public required Text itemPotential { get; init; }

    GridLayout contentGrid => field ??= content.All<GridLayout>().First();

    protected override void Created()
    {
        base.Created();
        Events<LegendsWallWindowEvents>().OpenLegendsDetailsPanel += OpenLegendsDetailsPanel;
        Events<LegendsWallWindowEvents>().CloseLegendsDetailsPanel += CloseLegendsDetailsPanel;
        Events<LegendsWallWindowEvents>().SetupLegendsDetailsPanel += OnSetupLegendsDetailsPanel;
        FitContent(0);
    }

    protected override void Open()
    {
        if (element.IsVisible) return;
        legendsWallScrollView.SetupAsync(postSetup: LegendsWallScrollViewPostSetup).Forget("Listing the legends");
        base.Open();
    }

    public void OpenLegendsDetailsPanel()
    {
        if (isPanelMoving) return;
        Resize(half: true);
        panel.ShowAnimated();
        subTitle.HideAnimated();
    }

    public void CloseLegendsDetailsPanel()
    {
        if (isPanelMoving) return;
        Resize(half: false);
        panel.HideAnimated();
        subTitle.ShowAnimated();
    }

    public void OnSetupLegendsDetailsPanel(RareItem item)
    {
        itemPicture.Create(item);
        itemName.Content = item.Name;
        itemLocation.Content = Term.Plain(item.OwnerName);
        itemPower.Content = Power.Shown(item.Power.Base.Value);
        itemPotential.Content = Power.Shown(item.Power.Full.Value);
    }

    /// <summary>Called after each filling of the grid: its cells fit the details panel's state.</summary>
    public void LegendsWallScrollViewPostSetup()
    {
        if (!isPanelMoving) FitContent(isContentHalfed ? 1 : 0);
    }

    void Resize(bool half)
    {
        if (half == isContentHalfed) return;
        (isContentHalfed, isPanelMoving) = (half, true);
        Scene.Tweens.Run(content, duration, share => FitContent(half ? share : 1 - share), () => isPanelMoving = false);
    }

    /// <param name="share">0 for large cells across the whole window, 1 for small cells beside the details.</param>
    void FitContent(float share)
    {
        contentGrid.CellSize = Vector2.Lerp(largeIconsSize, smallIconsSize, share);
        var offset = Vector2.Lerp(closedPanelContentOffset, openeddPanelContentOffset, share);
        content.Fill(46, offset.Y, offset.X, 54);
    }
}
