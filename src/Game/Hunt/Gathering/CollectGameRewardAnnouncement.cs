/*
 * Shows a window with the gained materials when they arrive during a gathering game, then raises
 * RewardAnnounced. The button that closes it follows the active context by itself, because only
 * the metal game needs its mask reset.
 */
namespace Game;

/// <summary>Announces the materials that a gathering game has paid.</summary>
public sealed class CollectGameRewardAnnouncement : GameComponent
{
    bool gameContextActive;

    WindowElement window => field ??= Owner.Get<WindowElement>();

    public required CollectMaterialScrollView collectMaterialScrollView { get; init; }

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, _) => gameContextActive = CollectGamePanel.GameTypeOf(name) != 0;
        Events<CollectGameEvents>().MaterialsCollected += OnMaterialsCollected;
        Events<SystemEvents>().AccountDataUnavailable += () => window.Hide();
    }

    void OnMaterialsCollected(List<MaterialDelta> gains)
    {
        // MaterialsCollected is raised for gains on other screens too, so those are filtered out
        // here.
        if (gains.Count == 0 || !gameContextActive) return;
        // As the last sibling, the window is drawn over the others.
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        collectMaterialScrollView.Setup(gains);
        Events<CollectGameEvents>().RewardAnnounced?.Invoke();
    }
}

/// <summary>Closes the announcement, and opens the target ring of the metal game again.</summary>
public sealed class ClaimMaterialsButton : CloseUIElement
{
    string currentGameContext = "";

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().GameContextActivated += (name, _) => currentGameContext = name;
    }

    protected override void OnClick()
    {
        // Raised before the base class handles the click, so the mask is reset before the window
        // closes.
        if (currentGameContext == nameof(CollectMetalGameContext)) Events<CollectMetalEvents>().ResetMask?.Invoke();
        base.OnClick();
    }
}
