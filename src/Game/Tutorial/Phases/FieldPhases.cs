using static Game.TutorialControls;

namespace Game;

// From the home room to the weed field, and back with the first coins.

public sealed class TutorialPhase1() : TutorialPhaseGroupBasic(1, 2, conditions: 1)
{
    protected override void SetStartContext() => GoTo<HomeRoomGameContext>();
}

/// <summary>Waits for the map.</summary>
public sealed class TutorialPhase2() : TutorialPhaseGroupBasic(2, 3, conditions: 2)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        MeetOnTheWayTo<WorldmapGameContext>(condition: 1);
    }

    protected override void SetStartContext()
    {
        Map(true);
        GoTo<HomeRoomGameContext>();
        Navigation(false);
    }

    protected override void SetFinishContext() => Navigation(true);
}

/// <summary>Waits for the weed field's sector on the map.</summary>
public sealed class TutorialPhase3() : TutorialPhaseGroupBasic(3, 4, conditions: 2)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        Events<WorldMapEvents>().WorldmapSectorClicked += (game, level) =>
        {
            if (game == WorldmapGameType.GatherWeeds && level == FieldPhase.Level) Meet(1);
        };
    }

    protected override void SetStartContext()
    {
        Show(Map, Navigation);
        GoTo<WorldmapGameContext>();
    }
}

/// <summary>A phase that plays on the weed field.</summary>
public abstract class FieldPhase(int id, int nextId, int conditions) : TutorialPhaseGroupBasic(id, nextId, conditions)
{
    internal const byte Level = 1;

    GatherWeedsContextCheck gatherWeedsContextCheck = null!;

    protected static GatherWeedEvents Field => Events<GatherWeedEvents>();

    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        gatherWeedsContextCheck = new();
    }

    protected void EnterField()
    {
        if (gatherWeedsContextCheck.ContextActive) return;
        GoTo<WorldmapGameContext>();
        Events<WorldMapEvents>().WorldmapSectorClicked?.Invoke(WorldmapGameType.GatherWeeds, Level);
    }

    protected static bool IsReady(TemporaryPotion potion) => potion is { GameLevel: Level, ReadyAfter: <= 0 };
}

/// <summary>Waits until two weeds have been merged; none may go into the cauldron yet.</summary>
public sealed class TutorialPhase4() : FieldPhase(4, 37, conditions: 2)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        Field.WeedsMerged += _ => Meet(1);
    }

    protected override void SetStartContext()
    {
        Show(Map, Navigation);
        EnterField();
        Field.EnableWeedDrop?.Invoke(false);
    }

    protected override void SetFinishContext() => Field.EnableWeedDrop?.Invoke(true);
}

/// <summary>Waits for a weed in the cauldron.</summary>
public sealed class TutorialPhase37() : FieldPhase(37, 5, conditions: 2)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        Field.WeedAddedToCauldron += _ => Meet(1);
    }

    protected override void SetStartContext()
    {
        Show(Map, Navigation);
        EnterField();
    }
}

/// <summary>Waits until the potion has been brewed.</summary>
public sealed class TutorialPhase5() : FieldPhase(5, 6, conditions: 3)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        Field.BrewPotion += OnBrewPotion;
        LocalHub.EvtOnPotionBrewed += potion =>
        {
            if (potion.ReadyAfter <= 0) Meet(2);
        };
    }

    protected override void SetStartContext()
    {
        Show(Map, Navigation, Brew);
        EnterField();
    }

    void OnBrewPotion()
    {
        if (!Active) return;
        Events<TutorialEvents>().HideMarkers?.Invoke();
        Meet(1);
    }
}

/// <summary>Celebrates the potion. Normally it is ready before this phase starts.</summary>
public sealed class TutorialPhase6() : FieldPhase(6, 7, conditions: 2)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        LocalHub.EvtOnPotionBrewed += potion =>
        {
            if (!IsReady(potion)) return;
            ConditionFlags[1] = true;
            CheckFinish();
        };
    }

    protected override void SetStartContext()
    {
        Show(Map, Navigation, Brew, Growth);
        EnterField();
    }
}

/// <summary>Waits until the potion has been sold and paid for.</summary>
public sealed class TutorialPhase7() : FieldPhase(7, 8, conditions: 4)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        LocalHub.EvtOnPotionBrewed += potion =>
        {
            if (IsReady(potion)) Meet(1);
        };
        LocalHub.EvtOnPotionRemovedFromGamefield += (_, _) => Meet(1, 2);
        LocalHub.EvtOnMoneyBalanceChanged += _ => Meet(3);
        Field.OpenPotionBrewedDialog += _ => OnDialogOpened();
    }

    protected override void SetStartContext()
    {
        Show(Map, Navigation, Brew, Growth);
        EnterField();
    }

    void OnDialogOpened()
    {
        if (!Active) return;
        ConditionFlags[1] = true;
        Events<TutorialEvents>().HideMarkers?.Invoke();
    }
}

/// <summary>Shows the first coins.</summary>
public sealed class TutorialPhase8() : FieldPhase(8, 9, conditions: 1)
{
    protected override void SetStartContext()
    {
        if (phaseSettings is { } settings) LocalHub.OnMoneyBalanceChanged(settings.NewBalance).Forget("Showing the coins");
        Show(Profile, Hunt, Shaft, Map, Navigation, Growth);
        EnterField();
    }
}

/// <summary>Waits until the player goes home, by the map's close button. Nothing can be brewed meanwhile.</summary>
public sealed class TutorialPhase9() : FieldPhase(9, 10, conditions: 2)
{
    public override void Register(ITutorialController controller)
    {
        base.Register(controller);
        MeetOnTheWayTo<HomeRoomGameContext>(condition: 1);
    }

    protected override void SetStartContext()
    {
        Show(Profile, Hunt, Shaft, Map, Navigation, Growth, MapClose, StorePotion);
        EnterField();
        Field.EnableWeedDrop?.Invoke(false);
        Events<WorldMapEvents>().ShowWorldMapCloseButton?.Invoke(true);
    }

    protected override void SetFinishContext()
    {
        if (!Active) return;
        GameClose(true);
        Field.EnableWeedDrop?.Invoke(true);
        Events<WorldMapEvents>().ShowWorldMapCloseButton?.Invoke(false);
    }
}
