using System.Numerics;

namespace Game;

using Utility.Linq;

/// <summary>
/// Shows records as pooled list entries. Add it to a scrolling list, whose grid sets the entry size:
/// <c>ScrollGrid(4, 188, 212)[new ShopItemPanelScrollView()]</c>. A refill keeps the selected index and the scroll position.
/// </summary>
/// <typeparam name="TOuter">The source of the records, such as an item or a list of offers.</typeparam>
/// <typeparam name="TInner">The record that one entry shows.</typeparam>
/// <param name="records">Selects and orders the records of a source. Optional when the source is itself a list of records.</param>
public abstract class GeneralEntityScrollView<TOuter, TInner, TButton>(Func<TOuter, IEnumerable<TInner>?>? records = null) : GameComponent
    where TButton : GeneralEntityButton<TInner, TButton>
{
    readonly List<TButton> entries = [];
    ScrollRect scrollRect = null!;
    EmptyListNote? emptyNote;
    Vector2 lastScrollPosition;
    bool isRestoring;
    int requests;

    /// <summary>The index of the entry that the first fill selects.</summary>
    public int initialIndex { get; init; }

    /// <summary>The scroll position after the first fill: (0, 1) is the top left, (0, 0) the bottom left.</summary>
    public Vector2 initialNormalizedPosition { get; init; } = new(0, 1);

    /// <summary>The records of the latest fill.</summary>
    public IReadOnlyList<TInner> EntityList { get; private set; } = [];

    /// <summary>The entries, one per record, in list order.</summary>
    public IReadOnlyList<TButton> entityButtonList => entries;

    // The saved selection and scroll position. Each counts only while its flag is set; otherwise the initial value is restored.
    protected int lastSelectedItemIndex { get; set; } = -1;
    protected bool previousIndexRestored { get; set; }
    protected Vector2 currentNormalizedPosition { get; set; } = new(-1, -1);
    protected bool previousPositionRestored { get; set; }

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

    protected override void Created()
    {
        scrollRect = Owner.Get<ScrollRect>();
        emptyNote = Owner.All<EmptyListNote>().FirstOrDefault();
    }

    /// <summary>Fills the list with the records of a source. Does nothing while the list's object is inactive.</summary>
    /// <param name="selectIndex">The entry to select; -1 keeps the previous index. Ignored when the list was empty before.</param>
    /// <param name="postSetup">Runs after the list is filled.</param>
    public void Setup(TOuter? entity, int selectIndex = -1, Action? postSetup = null) => SetupInner(GetEntityList(entity), selectIndex, postSetup);

    /// <summary>
    /// Fills the list from <see cref="GetEntityListAsync"/>. Only the latest request fills it, in whatever order the responses arrive.
    /// </summary>
    public async Task SetupAsync(TOuter? entity = default, int selectIndex = -1, Action? postSetup = null)
    {
        var request = ++requests;
        var list = await GetEntityListAsync(entity);
        if (request == requests && this.IsAlive()) SetupInner(list, selectIndex, postSetup);
    }

    /// <summary>Fills the list with the given records; null empties it.</summary>
    public virtual void SetupInner(IEnumerable<TInner>? list, int selectIndex = -1, Action? postSetup = null)
    {
        if (!Owner.ActiveInHierarchy) return;
        requests++; // makes pending SetupAsync responses stale
        SaveLayout();
        if (entries.Count > 0 && selectIndex >= 0) lastSelectedItemIndex = selectIndex;
        var selected = entries.Find(entry => entry.SelectedStatus);
        var selectedId = selected is null ? 0 : IdOf(selected.trackableItem);
        var newList = BuildEntityList(list);
        EntityList = newList;
        if (selectIndex < 0 && selectedId != 0 && newList.FindIndex(record => IdOf(record) == selectedId) is >= 0 and var place)
            lastSelectedItemIndex = place;
        SetupScrollView();
        if (entries.Count > 0)
        {
            TrackableMode = false;
            try { RestoreLayout(); }
            finally { TrackableMode = true; }
        }
        if (selected is not null && !entries.Exists(entry => entry.SelectedStatus)) Deselect();
        postSetup?.Invoke();
    }

    /// <summary>Saves the selected index and the scroll position, which the next fill restores.</summary>
    public void SaveLayout()
    {
        if (entries.Count == 0) return;
        SaveNormalizedPosition();
        SaveLastSelectedIndex();
    }

    /// <summary>Selects the saved index as a tap would, and scrolls to the saved position.</summary>
    public void RestoreLayout()
    {
        RestoreLastSelectedIndex();
        RestoreNormalizedPosition();
    }

    /// <summary>The scroll position; <see cref="initialNormalizedPosition"/> until a position has been restored.</summary>
    public Vector2 GetNormalizedPosition()
    {
        SaveNormalizedPosition();
        return previousPositionRestored ? currentNormalizedPosition : initialNormalizedPosition;
    }

    /// <summary>Scrolls to a position. The first restore, even by this call, always applies <see cref="initialNormalizedPosition"/>.</summary>
    public void SetNormalizedPosition(Vector2 normalizedPosition)
    {
        currentNormalizedPosition = normalizedPosition;
        RestoreNormalizedPosition();
    }

    /// <summary>Removes all entries and the selection until the next fill, without showing the note for an empty list.</summary>
    protected void Unload()
    {
        requests++; // makes pending SetupAsync responses stale
        SaveLayout();
        ClearButtons();
        EntityList = [];
        Deselect();
    }

    /// <summary>Clears the selection, for a list in which a fill must not choose for the player.</summary>
    protected void Deselect() => Events<GeneralEntityButtonEvents<TInner, TButton>>().TrackableItemSelected?.Invoke(default);

    /// <summary>Calls the action whenever the selection of this list's entry class is cleared, such as by a fill without records.</summary>
    protected void WhenDeselected(Action action) => Events<GeneralEntityButtonEvents<TInner, TButton>>().TrackableItemSelected += item =>
    {
        if (item is null) action();
    };

    /// <summary>Discards the saved selection and scroll position.</summary>
    protected void ForgetLayout() => (previousIndexRestored, previousPositionRestored) = (false, false);

    public virtual IEnumerable<TInner>? GetEntityList(TOuter? item) => item is null || records is null ? item as IEnumerable<TInner> : records(item);

    /// <summary>Override to fetch the records from the server.</summary>
    public virtual Task<IEnumerable<TInner>?> GetEntityListAsync(TOuter? item) => Task.FromResult(GetEntityList(item));

    /// <summary>Override to filter or sort the records of every fill.</summary>
    protected virtual List<TInner> BuildEntityList(IEnumerable<TInner>? list) => list.ToList();

    /// <summary>
    /// Override for records that another fill may bring in another order: the selected record then stays selected, wherever it stands. With 0,
    /// the selected index stays.
    /// </summary>
    protected virtual long IdOf(TInner record) => 0;

    /// <summary>Override to give an entry more data than its record.</summary>
    protected virtual void SetupButton(TButton button, TInner item) => button.Setup(item);

    protected virtual TButton CreateButton() => Service<UniversalObjectPool>().GetObject<TButton>();
    protected virtual void DestroyButton(TButton button) => Service<UniversalObjectPool>().PutObject(button);

    protected TButton ActivateButton()
    {
        var button = CreateButton();
        button.Owner.Active = true;
        return button;
    }

    protected void DeactivateButton(TButton button)
    {
        button.Owner.Active = false;
        DestroyButton(button);
    }

    /// <summary>Replaces the entries with one for each record of <see cref="EntityList"/>, and stops the list's routines.</summary>
    protected void SetupScrollView()
    {
        StopRoutines();
        ClearButtons();
        emptyNote?.Owner.Hidden = false;
        foreach (var record in EntityList) AddButton(record);
    }

    /// <summary>Appends an entry without refilling the list.</summary>
    protected void AddButton(TInner item)
    {
        var entry = ActivateButton();
        entry.Owner.SetParent(scrollRect.Content, keepPlace: false);
        entry.TrackableMode = TrackableMode;
        entries.Add(entry);
        emptyNote?.Owner.Hidden = true;
        SetupButton(entry, item);
    }

    protected void RemoveButtonAt(int index)
    {
        if (index < 0 || index >= entries.Count) return;
        DeactivateButton(entries[index]);
        entries.RemoveAt(index);
    }

    /// <summary>Returns all entries to the pool, last first, so that the next fill gets the same entry for each index.</summary>
    protected virtual void ClearButtons()
    {
        while (entries.Count > 0) RemoveButtonAt(entries.Count - 1);
    }

    protected void SaveLastSelectedIndex()
    {
        if (previousIndexRestored && entries.FindIndex(entry => entry.SelectedStatus) is >= 0 and var selected) lastSelectedItemIndex = selected;
    }

    protected void RestoreLastSelectedIndex()
    {
        if (!previousIndexRestored) (lastSelectedItemIndex, previousIndexRestored) = (initialIndex, true);
        if (entries.Count > 0) SelectAt(Math.Clamp(lastSelectedItemIndex, 0, entries.Count - 1));
    }

    protected void SaveNormalizedPosition()
    {
        if (previousPositionRestored && entries.Count > 0) currentNormalizedPosition = scrollRect.NormalizedPosition;
    }

    protected void RestoreNormalizedPosition()
    {
        if (!previousPositionRestored) (currentNormalizedPosition, previousPositionRestored) = (initialNormalizedPosition, true);
        scrollRect.NormalizedPosition = currentNormalizedPosition;
    }

    /// <summary>Logs a change of the scroll position. A subclass connects it while debugging.</summary>
    protected void OnScrollRectValueChanged(Vector2 scrollPosition)
    {
        if (scrollPosition == lastScrollPosition) return;
        Debug.Log(this, $"Last value={lastScrollPosition}, new value={scrollPosition}");
        lastScrollPosition = scrollPosition;
    }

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
}
