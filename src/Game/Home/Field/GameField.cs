/*
 * Opens, runs and closes one field at a time. Activating the field's context picks the saved
 * state, takes pads from the pool and starts a routine that advances WeedGrowth frame by frame;
 * activating another context saves the weeds and returns the pads. currentFieldState is null while
 * no field is open, and it is part of storedUserGameFields, so writing that record saves it. The
 * pads hold the live weeds, and SaveGameFields copies them back when one ripens or is removed and
 * when the field closes.
 */
using System.Numerics;

namespace Game;

/// <summary>The weed pads of the open game level. Their weeds are saved on this device, not on the server.</summary>
public sealed class GameField : GameComponent
{
    StoredUserGameFields storedUserGameFields = new();
    GameFieldState? currentFieldState;
    WeedGrowth? growth;
    int maxActiveCells;
    /// <summary>
    /// Set by the watering event and cleared by GrowWeed at its next step, so several presses
    /// within one frame count as one watering.
    /// </summary>
    bool accelerateWeedGrowth;

    public int gameFieldXCells { get; init; } = 4;
    public int gameFieldYCells { get; init; } = 4;

    /// <summary>The layer that holds a weed while it is dragged.</summary>
    public required SceneObject dragField { get; init; }

    /// <summary>Placed on the first locked pad.</summary>
    public required SceneObject unlockButton { get; init; }

    /// <summary>The pads, row by row.</summary>
    public List<GameCell> Cells { get; } = [];

    /// <summary>The game level of the open field, or 0 if none is open.</summary>
    public byte gameLevel { get; private set; }

    int TotalPads => gameFieldXCells * gameFieldYCells;

    /// <summary>Growth while the game is closed counts from a saved weed, so a field without one must save its first sprout.</summary>
    bool IsFirstGrowthUnsaved => growth!.Growing is { WeedInstance.Progress: > 0 } && !currentFieldState!.field.Exists(weed => weed.progress > 0);

    static GatherWeedsSettings Settings => Service<UniversalSOProvider>().Get<GatherWeedsSettings>();

    protected override void Created()
    {
        RestoreGameFields();
        LocalHub.EvtOnExtraWeedPadAdded += OnExtraWeedPadAdded;
        Events<GameContextEvents>().GameContextActivated += (name, arg) =>
        {
            if (name == nameof(GatherWeedsGameContext)) StartGatherWeeds((byte)arg);
            else StopGatherWeeds();
        };
        Events<GatherWeedEvents>().AccelerateWeedGrowth += () => accelerateWeedGrowth = true;
        Events<GatherWeedEvents>().WeedRemoved += _ =>
        {
            growth?.OnWeedRemoved(Scene.Clock.UtcNow);
            SaveGameFields();
        };
    }

    public void StartGatherWeeds(byte level)
    {
        // A start is ignored while a field is open, so StopGatherWeeds must come first when the
        // level changes.
        if (Account is not { } account || currentFieldState is not null || level == 0) return;
        gameLevel = level;
        maxActiveCells = Settings.ActivePads(account, level);
        currentFieldState =
            storedUserGameFields.GetCurrentFieldState(account.Id, level, TotalPads, isTutorial: !account.TutorialFinished, Scene.Clock.Now);
        growth = new(level, Cells, Settings);
        BuildGameField(Settings.HighestWeed(account, level));
        StartRoutine(GrowWeed());
    }

    public void StopGatherWeeds()
    {
        if (currentFieldState is null) return;
        StopRoutines();
        // Save before the pads are emptied and before the state becomes null, since either would
        // leave SaveGameFields nothing to copy.
        SaveGameFields();
        DestroyGameField();
        (gameLevel, currentFieldState) = (0, null);
    }

    public void RestoreGameFields() =>
        storedUserGameFields = StoredRecord.Read<StoredUserGameFields>(Service<Preferences>(), Settings.storedWeedsKey);

    void BuildGameField(int highestWeed)
    {
        BuildGameCells();
        var now = Scene.Clock.UtcNow;
        foreach (var (cell, weed) in Cells.Zip(currentFieldState!.field))
        {
            if (!cell.interActivity || weed is not { level: > 0, progress: > 0 }) continue;
            // A timestamp in the future, left by a clock that was set back, would prevent all growth while the field is closed.
            var timestamp = weed.timestamp.ToUniversalTime();
            // The cap follows from the pads: game level 2 with nine pads allows 2 + 9 - 1 = 10, so
            // a saved level 12 becomes 10.
            cell.CreateWeed(Math.Min(weed.level, highestWeed), weed.progress, timestamp < now ? timestamp : now);
        }
        if (growth!.NaturalCellGrowth(now)) SaveGameFields();
        SetupUnlockPadButton();
    }

    void BuildGameCells()
    {
        for (var i = 0; i < TotalPads; i++)
        {
            var cell = Service<UniversalObjectPool>().GetObject<GameCell>();
            cell.Owner.SetParent(Owner, keepPlace: false);
            cell.Transform.LocalPosition = PlaceOf(i);
            cell.Setup(i + 1, maxActiveCells, dragField);
            Cells.Add(cell);
        }
    }

    void DestroyGameField()
    {
        foreach (var (i, cell) in Cells.Index())
        {
            cell.Setup(i + 1, activeCells: 0, dragField);
            Service<UniversalObjectPool>().PutObject(cell);
        }
        Cells.Clear();
    }

    /// <summary>A pad's size, the gap between pads and the centre of the top left pad, in the field's local units.</summary>
    (float Width, float Height, float Gap, float X, float Y) GetFieldDimensions()
    {
        // With an area of 864 by 648 and a gap of 8, a pad is (864 - 40) / 4 = 206 wide and 152
        // high, and the first centre is at (-321, 240).
        var (size, gap) = (Transform.Size, Settings.cellGap);
        var width = (size.X - gap * (gameFieldXCells + 1)) / gameFieldXCells;
        var height = (size.Y - gap * (gameFieldYCells + 1)) / gameFieldYCells;
        return (width, height, gap, gap - (size.X - width) / 2, (size.Y - height) / 2 - gap);
    }

    Vector3 PlaceOf(int pad)
    {
        var (width, height, gap, x, y) = GetFieldDimensions();
        // Pad 6 in four columns is row 1, column 2; y falls as the rows go down.
        var (row, column) = Math.DivRem(pad, gameFieldXCells);
        return new(x + column * (width + gap), y - row * (height + gap), 0);
    }

    void SetupUnlockPadButton()
    {
        // Pads are indexed from 0, so the number of active pads is also the index of the first
        // locked one.
        unlockButton.Active = maxActiveCells < TotalPads;
        // The pads were added to the same parent after the button, so it moves to the end to stay
        // above them.
        unlockButton.SiblingIndex = int.MaxValue;
        if (unlockButton.Active) unlockButton.Transform.LocalPosition = PlaceOf(maxActiveCells);
    }

    /// <param name="extraWeedPadCount">The total number of extra pads at this game level.</param>
    void OnExtraWeedPadAdded(byte level, byte extraWeedPadCount)
    {
        if (level == 0 || Account is null) return;
        // The account is updated even when that field is closed; for level 3, an empty list first
        // grows to three zeros.
        Service<HomeAccountDataProvider>().Change(account =>
        {
            while (account.GatherWeedsPads.Count < level) account.GatherWeedsPads.Add(0);
            account.GatherWeedsPads[level - 1] = extraWeedPadCount;
        });
        if (level != gameLevel) return;
        // Only pads from the old count onwards are set up, since Setup would discard the weeds on
        // the others.
        var fromIndex = maxActiveCells;
        maxActiveCells = extraWeedPadCount + Settings.initialWeedPadsCount;
        UnlockWeedPads(fromIndex);
    }

    void UnlockWeedPads(int fromIndex)
    {
        SetupUnlockPadButton();
        for (var i = fromIndex; i < Math.Min(maxActiveCells, TotalPads); i++)
        {
            Cells[i].Setup(i + 1, maxActiveCells, dragField);
            Cells[i].digging.Play();
        }
    }

    IEnumerator<Wait> GrowWeed()
    {
        Events<GatherWeedEvents>().WeedGrowProgress?.Invoke(0);
        accelerateWeedGrowth = false;
        var isFull = false;
        Events<GatherWeedEvents>().FieldFull?.Invoke(isFull);
        while (true)
        {
            yield return Wait.Frame;
            // The single | runs the watering even if natural growth has just ripened a weed; ||
            // would skip it and the press would be lost.
            var hasRipened = growth!.NaturalCellGrowth(Scene.Clock.UtcNow) | (accelerateWeedGrowth && growth.Water());
            if (hasRipened || IsFirstGrowthUnsaved) SaveGameFields();
            // A press that ripens the last growing weed may also leave nothing growing, but
            // hasRipened keeps it from counting as vain.
            if (accelerateWeedGrowth && growth.Growing is null && !hasRipened) Events<GatherWeedEvents>().WateredInVain?.Invoke();
            accelerateWeedGrowth = false;
            if (growth.Growing is null != isFull) Events<GatherWeedEvents>().FieldFull?.Invoke(isFull = !isFull);
        }
    }

    void SaveGameFields()
    {
        if (currentFieldState is null) return;
        // Pads without a started weed are saved as empty entries. Times are stored as local time,
        // which BuildGameField converts back to UTC.
        for (var i = 0; i < Cells.Count; i++)
            currentFieldState.field[i] = Cells[i].WeedInstance is { Progress: > 0 } weed
                ? new() { level = weed.Level, timestamp = weed.Timestamp.ToLocalTime(), progress = weed.Progress }
                : new();
        StoredRecord.Write(Service<Preferences>(), Settings.storedWeedsKey, storedUserGameFields);
    }
}
