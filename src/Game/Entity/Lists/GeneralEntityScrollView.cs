using System.Numerics;

namespace Game;

/// <summary>
/// Shows records as entries. It stands in a scrolling list of the kit, whose grid says how large they are:
/// <c>ScrollGrid(4, 188, 212)[new ShopItemPanelScrollView()]</c>. Filled anew, it keeps the selected place and what can be seen.
/// </summary>
/// <typeparam name="TOuter">What the list is about, such as an item or all offers.</typeparam>
/// <typeparam name="TInner">A record of it.</typeparam>
/// <param name="records">Which records are shown, and in which order. What is a list of records already needs none.</param>
public abstract class GeneralEntityScrollView<TOuter, TInner, TButton>(Func<TOuter, IEnumerable<TInner>?>? records = null) : GameComponent
    where TButton : GeneralEntityButton<TInner, TButton>
{
    readonly List<TButton> entries = [];
    ScrollRect scrollRect = null!;
    EmptyListNote? emptyNote;
    int? lastSelectedItemIndex;
    Vector2? currentNormalizedPosition;
    bool isRestoring;
    int requests;

    /// <summary>The entry that is selected at first.</summary>
    public int initialIndex { get; init; }

    /// <summary>Where the list stands at first: (0, 1) is the upper left end, (0, 0) the lower one.</summary>
    public Vector2 initialNormalizedPosition { get; init; } = new(0, 1);

    /// <summary>What was to be shown last.</summary>
    public IReadOnlyList<TInner> EntityList { get; private set; } = [];

    /// <summary>One for each record.</summary>
    public IReadOnlyList<TButton> entityButtonList => entries;

    /// <summary>When off, taps select but confirm nothing. Every filling switches it on again.</summary>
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

    /// <summary>Fills the list. While its object is switched off nothing happens.</summary>
    /// <param name="selectIndex">Selects this entry instead of the place that was selected before.</param>
    /// <param name="postSetup">Runs when everything stands.</param>
    public void Setup(TOuter? entity, int selectIndex = -1, Action? postSetup = null) => SetupInner(GetEntityList(entity), selectIndex, postSetup);

    /// <summary>The same with records from the server. Of several requests only the latest fills the list, in whatever order the answers come.</summary>
    public async Task SetupAsync(TOuter? entity = default, int selectIndex = -1, Action? postSetup = null)
    {
        var request = ++requests;
        var list = await GetEntityListAsync(entity);
        if (request == requests && this.IsAlive()) SetupInner(list, selectIndex, postSetup);
    }

    /// <summary>The same with the records themselves; without any the list is empty.</summary>
    public virtual void SetupInner(IEnumerable<TInner>? list, int selectIndex = -1, Action? postSetup = null)
    {
        if (!Owner.ActiveInHierarchy) return;
        requests++; // answers that are still to come are older
        SaveLayout();
        if (selectIndex >= 0) lastSelectedItemIndex = selectIndex;
        var hadSelection = entries.Exists(entry => entry.SelectedStatus);
        EntityList = BuildEntityList(list);
        ClearButtons();
        emptyNote?.Owner.Hidden = false;
        foreach (var record in EntityList) AddButton(record);
        if (entries.Count > 0) RestoreLayout();
        if (hadSelection && !entries.Exists(entry => entry.SelectedStatus))
            Events<GeneralEntityButtonEvents<TInner, TButton>>().TrackableItemSelected?.Invoke(default);
        postSetup?.Invoke();
    }

    /// <summary>Remembers the selected place and what can be seen, for a list that is emptied before it is filled again.</summary>
    public void SaveLayout()
    {
        if (entries.Count == 0) return;
        currentNormalizedPosition = scrollRect.NormalizedPosition;
        if (entries.FindIndex(entry => entry.SelectedStatus) is >= 0 and var selected) lastSelectedItemIndex = selected;
    }

    /// <summary>The next filling begins like the first one.</summary>
    protected void ForgetLayout() => (lastSelectedItemIndex, currentNormalizedPosition) = (null, null);

    public virtual IEnumerable<TInner>? GetEntityList(TOuter? item) => item is null || records is null ? item as IEnumerable<TInner> : records(item);

    /// <summary>For records that the server knows.</summary>
    public virtual Task<IEnumerable<TInner>?> GetEntityListAsync(TOuter? item) => Task.FromResult(GetEntityList(item));

    /// <summary>For lists that leave some records out, wherever they come from.</summary>
    protected virtual List<TInner> BuildEntityList(IEnumerable<TInner>? list) => [.. list ?? []];

    /// <summary>For entries that need more than their record.</summary>
    protected virtual void SetupButton(TButton button, TInner item) => button.Setup(item);

    /// <summary>One more entry at the end, without filling anew.</summary>
    protected void AddButton(TInner item)
    {
        var entry = Service<UniversalObjectPool>().GetObject<TButton>();
        entry.Owner.SetParent(scrollRect.Content, keepPlace: false);
        entry.TrackableMode = TrackableMode;
        entries.Add(entry);
        emptyNote?.Owner.Hidden = true;
        SetupButton(entry, item);
    }

    protected void RemoveButtonAt(int index)
    {
        if (index < 0 || index >= entries.Count) return;
        Service<UniversalObjectPool>().PutObject(entries[index]);
        entries.RemoveAt(index);
    }

    /// <summary>From the end, so that the pool gives every place the same entry again.</summary>
    protected void ClearButtons()
    {
        while (entries.Count > 0) RemoveButtonAt(entries.Count - 1);
    }

    void RestoreLayout()
    {
        TrackableMode = false;
        try { Select(Math.Clamp(lastSelectedItemIndex ?? initialIndex, 0, entries.Count - 1)); }
        finally { TrackableMode = true; }
        scrollRect.NormalizedPosition = currentNormalizedPosition ?? initialNormalizedPosition;
    }

    /// <summary>Whoever hears of it may fill the list once more. That time the entry is only marked, or there would be no end.</summary>
    void Select(int index)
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
