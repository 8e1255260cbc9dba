namespace Game;

// The entries: objects from the pool, one for each record.
public abstract partial class GeneralEntityScrollView<TOuter, TInner, TButton>
{
    readonly List<TButton> entries = [];
    EmptyListNote? emptyNote;

    /// <summary>The entries, one per record, in list order.</summary>
    public IReadOnlyList<TButton> entityButtonList => entries;

    protected override void Created()
    {
        scrollRect = Owner.Get<ScrollRect>();
        emptyNote = Owner.All<EmptyListNote>().FirstOrDefault();
    }

    /// <summary>Override to give an entry more data than its record.</summary>
    protected virtual void SetupButton(TButton button, TInner item) => button.Setup(item);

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
}
