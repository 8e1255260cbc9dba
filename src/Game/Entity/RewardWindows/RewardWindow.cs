namespace Game;

/// <summary>
/// A window that first offers a reward and then shows it part by part. <see cref="RewardWindowView"/> builds the layout; a subclass decides when
/// to offer what.
/// </summary>
public abstract class RewardWindow : GameComponent
{
    // RewardWindowView attaches these to its objects.
    internal readonly UIMultiCurrencyControl coinsMultiCurrencyControl = new();
    internal readonly EntityPresentationItemUI entityPresentationItemUI = new();
    internal readonly CollectGamePanelScrollView materialsScrollView = new();

    /// <summary>The page with the offer.</summary>
    internal SceneObject notifyPanel = null!;
    internal SceneObject coinsPanel = null!;
    internal SceneObject itemsPanel = null!;
    internal SceneObject materialsPanel = null!;

    /// <summary>Seconds from the arrival in the room to the opening of the window.</summary>
    public float waitAfterAuthorize { get; init; } = 2;

    /// <summary>The server has a reward that is still to be offered.</summary>
    protected bool rewardAvailable;

    /// <summary>
    /// A claim has failed. The reward is offered again when the player next comes home, because making room in the chest, for example, needs this
    /// window closed. An offer that the player has closed comes back with the next login.
    /// </summary>
    protected bool isPostponed;

    double shownAt;

    /// <summary>False for a moment after each part has appeared, because a double press on one button must not skip the next part.</summary>
    protected bool HasBeenSeen => Scene.Clock.RealTime - shownAt > 0.4;

    WindowElement window => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(HomeRoomGameContext)) (rewardAvailable, isPostponed) = (rewardAvailable || isPostponed, false);
        };
        Events<SystemEvents>().AccountDataAvailable += _ => isPostponed = false; // the claim may have worked: the server tells again what is left
        News.ShowAtHome(() => rewardAvailable, Offer, waitAfterAuthorize);
    }

    /// <summary>The server announces a reward at each login until it is claimed, also while the player still looks at the offer.</summary>
    protected void Announce() => rewardAvailable = !window.IsVisible || notifyPanel.Hidden;

    protected virtual void Offer()
    {
        rewardAvailable = false;
        Show(notifyPanel);
    }

    protected void OnOpenWindow()
    {
        if (window.IsVisible) return;
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        Events<RayAnimatorEvents>().Start?.Invoke();
    }

    protected void OnCloseWindow()
    {
        if (!window.IsVisible) return;
        Events<RayAnimatorEvents>().Stop?.Invoke();
        window.Hide();
    }

    protected void ShowSum(MultiCurrency sum)
    {
        coinsMultiCurrencyControl.Setup(sum);
        Show(coinsPanel);
    }

    protected void ShowItem(Item item)
    {
        entityPresentationItemUI.Create(item);
        Show(itemsPanel);
    }

    protected void ShowMaterials(List<UserMaterial> materials)
    {
        materialsScrollView.Setup(materials);
        Show(materialsPanel);
    }

    void Show(SceneObject shown)
    {
        shownAt = Scene.Clock.RealTime;
        foreach (var panel in (SceneObject[])[notifyPanel, coinsPanel, itemsPanel, materialsPanel]) panel.Hidden = panel != shown;
    }
}
