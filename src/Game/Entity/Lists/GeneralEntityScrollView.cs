namespace Game;

using Utility.Linq;

/// <summary>
/// Shows records as pooled list entries. Add it to a scrolling list, whose grid sets the entry size:
/// <c>ScrollGrid(4, 188, 212)[new ShopItemPanelScrollView()]</c>. Filled anew, it keeps the selected record and the scroll position.
/// </summary>
/// <typeparam name="TOuter">The source of the records, such as an item or a list of offers.</typeparam>
/// <typeparam name="TInner">The record that one entry shows. A nullable type allows free places.</typeparam>
/// <param name="records">Selects and orders the records of a source. Optional when the source is itself a list of records.</param>
public abstract partial class GeneralEntityScrollView<TOuter, TInner, TButton>(Func<TOuter, IEnumerable<TInner>?>? records = null) : GameComponent
    where TButton : GeneralEntityButton<TInner, TButton>
{
    int requests;

    /// <summary>The records of the latest fill.</summary>
    public IReadOnlyList<TInner> EntityList { get; private set; } = [];

    /// <summary>Fills the list with the records of a source. Does nothing while the list's object is inactive.</summary>
    /// <param name="selectIndex">The entry to select; -1 keeps the selection. Ignored when the list was empty before.</param>
    /// <param name="postSetup">Runs after the list is filled.</param>
    public void Setup(TOuter? entity, int selectIndex = -1, Action? postSetup = null) => SetupInner(GetEntityList(entity), selectIndex, postSetup);

    /// <summary>
    /// Fills the list with what <see cref="GetEntityListAsync"/> brings from the server. Without an answer it goes on showing what it shows. Only
    /// the latest request fills it, in whatever order the answers arrive.
    /// </summary>
    public async Task SetupAsync(TOuter? entity = default, int selectIndex = -1, Action? postSetup = null)
    {
        var request = ++requests;
        var list = await GetEntityListAsync(entity);
        if (request != requests || !this.IsAlive()) return;
        if (list is null) postSetup?.Invoke();
        else SetupInner(list, selectIndex, postSetup);
    }

    /// <summary>Fills the list with the given records; null empties it.</summary>
    public virtual void SetupInner(IEnumerable<TInner>? list, int selectIndex = -1, Action? postSetup = null)
    {
        if (!Owner.ActiveInHierarchy) return;
        requests++; // makes pending SetupAsync answers stale
        SaveLayout();
        if (entries.Count > 0 && selectIndex >= 0) (lastSelectedItemIndex, lastSelectedId) = (selectIndex, null);
        var hadSelection = SelectedEntry is not null;
        EntityList = BuildEntityList(list);
        SetupScrollView();
        if (entries.Count > 0)
        {
            TrackableMode = false;
            try { RestoreLayout(); }
            finally { TrackableMode = true; }
        }
        if (hadSelection && SelectedEntry is null) Deselect();
        postSetup?.Invoke();
    }

    /// <summary>
    /// Shows what has changed while the player may be about to press an entry: none of them moves. Newcomers take the places of those who have
    /// gone, or come last. <see cref="Setup"/> puts the list in order again.
    /// </summary>
    public void SetupInPlace(TOuter? entity)
    {
        List<TInner> all = [.. GetEntityList(entity) ?? []];
        var present = all.Where(record => record is not null).DistinctBy(IdOf).ToDictionary(record => IdOf(record)!);
        var newcomers = new Queue<TInner>(present.Values.ExceptBy(EntityList.Select(IdOf), IdOf));
        if (newcomers.Count == present.Count) SetupInner(all); // nobody has a place to keep
        else
        {
            var places = EntityList.Select(InPlaceOf).ToList();
            SetupInner([.. places, .. newcomers]);
        }

        TInner InPlaceOf(TInner shown) =>
            IdOf(shown) is { } id && present.TryGetValue(id, out var now) ? now : newcomers.TryDequeue(out var next) ? next : LeftBy(shown);
    }

    /// <summary>Removes all entries and the selection until the next fill, without showing the note for an empty list.</summary>
    protected void Unload()
    {
        requests++; // makes pending SetupAsync answers stale
        SaveLayout();
        ClearButtons();
        EntityList = [];
        Deselect();
    }

    public virtual IEnumerable<TInner>? GetEntityList(TOuter? item) => item is null || records is null ? item as IEnumerable<TInner> : records(item);

    /// <summary>Override to fetch the records from the server. Null means that there was no answer.</summary>
    public virtual Task<IEnumerable<TInner>?> GetEntityListAsync(TOuter? item) => Task.FromResult(GetEntityList(item));

    /// <summary>Override to filter or sort the records of every fill.</summary>
    protected virtual List<TInner> BuildEntityList(IEnumerable<TInner>? list) => list.ToList();

    /// <summary>What tells a record from all others. Override it if each fill brings the same records as new objects, as from the server.</summary>
    protected virtual object? IdOf(TInner record) => record;

    /// <summary>What a <see cref="SetupInPlace"/> shows where a record has gone and no other has come: by default a free place.</summary>
    protected virtual TInner LeftBy(TInner gone) => default!;
}
