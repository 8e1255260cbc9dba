namespace Game;

// Which record is selected. A fill makes new entries, and the selected record stays selected wherever it stands then.
public abstract partial class GeneralEntityScrollView<TOuter, TInner, TButton>
{
    bool isRestoring;

    /// <summary>What <see cref="IdOf"/> told of the selected record before the latest fill; null if none was selected.</summary>
    object? lastSelectedId;

    /// <summary>The index of the entry that the first fill selects.</summary>
    public int initialIndex { get; init; }

    /// <summary>The selected record of this list; null if there is none.</summary>
    public TInner? SelectedRecord => SelectedEntry is { } selected ? selected.trackableItem : default;

    TButton? SelectedEntry => entries.Find(static entry => entry.SelectedStatus);

    /// <summary>
    /// What happens when the selected record goes, and at the first fill: usually the entry in its place is selected. True leaves the choice to the
    /// player, and nothing is selected until then.
    /// </summary>
    protected virtual bool LeavesChoiceToPlayer => false;

    /// <summary>The selected index, for when the selected record is gone. It counts only while the flag is set.</summary>
    protected int lastSelectedItemIndex { get; set; } = -1;
    protected bool previousIndexRestored { get; set; }

    /// <summary>When false, a tap selects an entry but never confirms it. Every fill that yields entries resets this to true.</summary>
    protected bool TrackableMode
    {
        get;
        set
        {
            field = value;
            foreach (var entry in entries) entry.TrackableMode = value;
        }
    } = true;

    /// <summary>
    /// Selects an entry as a tap would. If a handler of the selection refills the list, the nested call only marks the entry, to avoid
    /// endless recursion.
    /// </summary>
    public void SelectAt(int index)
    {
        lastSelectedItemIndex = index;
        if (isRestoring)
        {
            foreach (var entry in entries) entry.SetSelected(entries[index].trackableItem);
            return;
        }
        isRestoring = true;
        try { entries[index].TrackableItemSelected(); }
        finally { isRestoring = false; }
    }

    /// <summary>Marks a record as selected, without the other consequences of a tap.</summary>
    protected void Mark(TInner? record) => Events<GeneralEntityButtonEvents<TInner, TButton>>().TrackableItemSelected?.Invoke(record);

    /// <summary>Clears the selection for good. One that only went with its record comes back with it.</summary>
    public void Deselect()
    {
        lastSelectedId = null;
        Mark(default);
    }

    /// <summary>Calls the action whenever the selection of this list's entry class is cleared, such as by a fill without records.</summary>
    protected void WhenDeselected(Action action) => Events<GeneralEntityButtonEvents<TInner, TButton>>().TrackableItemSelected += item =>
    {
        if (item is null) action();
    };

    protected void SaveLastSelectedIndex()
    {
        if (!previousIndexRestored) return;
        var selected = entries.FindIndex(static entry => entry.SelectedStatus);
        lastSelectedId = selected < 0 ? null : IdOf(entries[selected].trackableItem);
        if (selected >= 0) lastSelectedItemIndex = selected;
    }

    protected void RestoreLastSelectedIndex()
    {
        if (!previousIndexRestored) (lastSelectedItemIndex, lastSelectedId, previousIndexRestored) = (initialIndex, null, true);
        if (entries.Count == 0) return;
        var place = lastSelectedId is { } id ? entries.FindIndex(entry => id.Equals(IdOf(entry.trackableItem))) : -1;
        if (place < 0 && !LeavesChoiceToPlayer) place = Math.Clamp(lastSelectedItemIndex, 0, entries.Count - 1);
        if (place >= 0 && entries[place].initiallyInteractable) SelectAt(place);
    }
}
