/*
 * Tests the list base classes through two small lists, one of soups and one of ints, in a scene
 * built anew for each test. Setup fills a list with entries from the pool, Tap presses one of
 * them, and the nested classes pass what the entries report on to KitchenEvents, where the tests
 * listen. Chosen tells of the player's selection, Eaten of a confirmed one, and Drags collects the
 * steps of a drag. The pool templates have to be in place before the first Setup.
 */
using System.Numerics;

namespace Tests;

/// <summary>The base classes of the game's lists.</summary>
public sealed class ListTests : IDisposable
{
    readonly SmallScene scene;
    readonly SoupList list;
    /// <summary>
    /// Soup n stands at index n, so Tap(n) hits the soup of that number as long as the list is
    /// filled in this order.
    /// </summary>
    readonly Soup[] soups = [.. Enumerable.Range(0, 20).Select(number => new Soup($"Soup {number}"))];

    public ListTests()
    {
        scene = new(Kit.ScrollList(300, 60).Size(360, 300).At(Place.Left)[new SoupList(), Kit.WhenEmpty("No soup")]);
        // The pool belongs to the scene, so it can be asked for only after the scene has been
        // loaded.
        var pool = EVGlobal.Instance.Get<UniversalObjectPool>();
        pool.AddTemplate<SoupEntry>(() => Kit.ListRow()
        [
            Kit.SelectedRow(), Kit.Image(Art.Ui.Icons.Gear, 40).Named("Bowl"), new Button(),
            new UITransparencyEffector(), new UIEntityTransparencyDragEffector(), new SoupEntry()
        ]);
        pool.AddTemplate<NumberEntry>(() => Kit.ListRow()[Kit.SelectedRow(), new Button(), new NumberEntry()]);
        EVGlobal.Instance.Add(new UniversalSOProvider());
        list = scene.The<SoupList>();
    }

    static KitchenEvents Kitchen => EVGlobal.Events<KitchenEvents>();

    /// <summary>
    /// Joins the names of all selected entries, so a second selection by mistake would show up as
    /// "Soup 1, Soup 2", and none gives an empty string.
    /// </summary>
    string Selected => string.Join(", ", list.entityButtonList.Where(entry => entry.SelectedStatus).Select(entry => entry.Soup!.Name));

    [Fact]
    public void The_first_tap_selects_and_the_second_one_confirms()
    {
        var eaten = Hear();
        list.Setup(soups);
        Tap(2);
        Assert.Equal(("Soup 2", ""), (Selected, string.Join(",", eaten)));
        Tap(2);
        Assert.Equal(["Soup 2"], eaten);
        // A tap on another entry moves the selection and confirms nothing, so the count stays at
        // 1.
        Tap(1);
        Assert.Equal(("Soup 1", 1), (Selected, eaten.Count));
    }

    [Fact]
    public void Filled_anew_a_list_keeps_its_choice_or_selects_what_took_its_place_and_does_nothing_else()
    {
        var (eaten, chosen) = (Hear(), new List<string>());
        Kitchen.Chosen += soup => chosen.Add(soup.Name);
        list.SaveLayout(); // while the list is empty
        list.Setup(soups, selectIndex: 5); // the first fill always selects the initial index
        Assert.Equal(("Soup 0", 1f), (Selected, list.Owner.Get<ScrollRect>().NormalizedPosition.Y));
        Tap(3);
        list.Owner.Get<ScrollRect>().NormalizedPosition = new(0, 0.5f);

        list.Setup(soups.Reverse());
        // Reversed, Soup 3 has moved from index 3 to 16. The choice follows the soup, not the
        // place, and the scroll position stays.
        Assert.Equal(("Soup 3", 0.5f), (Selected, list.Owner.Get<ScrollRect>().NormalizedPosition.Y));
        list.Setup(soups.Take(3));
        // Soup 3 is gone and its index 16 lies beyond the three that are left, so the last one,
        // index 2, takes over.
        Assert.Equal("Soup 2", Selected);
        list.Setup(soups, selectIndex: 7);
        // After the first fill a given index wins, although Soup 2 is still in the list.
        Assert.Equal("Soup 7", Selected);
        Assert.Equal((0, 1), (eaten.Count, chosen.Count)); // refilling does not count as the player's choice
    }

    [Fact]
    public void An_empty_list_says_so_and_a_button_beside_it_finds_nothing()
    {
        var (eaten, note) = (Hear(), list.Owner.All<EmptyListNote>()[0].Owner);
        var shown = soups[0];
        // This event is raised by fills as well as by taps, so an emptied list reports null here.
        EVGlobal.Events<GeneralEntityButtonEvents<Soup?, SoupEntry>>().TrackableItemSelected += soup => shown = soup;
        Assert.True(note.Hidden); // the list has not been filled yet
        list.Setup(soups);
        Tap(3);
        // Every entry hears this button, but only the selected one answers.
        Kitchen.EatButtonPressed!();
        Assert.Equal(("Soup 3", "Soup 3"), (shown?.Name, Assert.Single(eaten)));

        list.Setup(null);
        Kitchen.EatButtonPressed!();
        Assert.Equal((null, 1, false), (shown, eaten.Count, note.Hidden));

        list.Setup(soups);
        // The choice outlives an empty fill: Soup 3 is selected again as soon as it is back.
        Assert.Equal(("Soup 3", true), (Selected, note.Hidden));
    }

    [Fact]
    public void A_list_that_leaves_the_choice_to_the_player_chooses_only_what_was_chosen_before()
    {
        // Has to be set before the first fill, which would otherwise select the initial entry.
        list.IsPlayersChoice = true;
        list.Setup(soups);
        Assert.Equal("", Selected);
        Tap(3);
        list.Setup(null);
        list.Setup(soups);
        Assert.Equal("Soup 3", Selected);
        list.Setup(null);
        // Deselect also forgets the choice remembered from before the list was emptied. Without it
        // Soup 3 would return, as it did above.
        list.Deselect();
        list.Setup(soups);
        Assert.Equal("", Selected);
    }

    [Fact]
    public void Free_places_cannot_be_chosen()
    {
        var eaten = Hear();
        // A null stands for a free place: it gets an entry, but two taps neither select nor
        // confirm it and a drag reports nothing.
        list.Setup([soups[0], null, null]);
        Tap(1);
        Tap(1);
        scene.Scene.Drag(list.entityButtonList[1].Owner, new(200, 0));
        Assert.Equal(("Soup 0", 0, 0), (Selected, eaten.Count, Kitchen.Drags.Count));
    }

    [Fact]
    public void Whoever_hears_of_a_selection_may_fill_the_list_anew()
    {
        var (eaten, filled) = (Hear(), 0);
        // The handler refills the list while the outer Setup is still at work, with renamed soups
        // that equal none of the old ones.
        EVGlobal.Events<GeneralEntityButtonEvents<Soup?, SoupEntry>>().TrackableItemSelected += _ =>
        {
            filled++;
            list.Setup([.. soups.Select(soup => soup with { Name = $"New {soup.Name}" })]);
        };
        list.Setup(soups);
        // The inner fill raises no further selection, or this would never end, and the entries of
        // the two fills do not add up to 40.
        Assert.Equal((1, 20), (filled, list.entityButtonList.Count));
        Tap(2);
        Tap(2);
        Assert.Equal((20, 0), (list.entityButtonList.Count, eaten.Count)); // the tapped entry was replaced
    }

    [Fact]
    public async Task Late_answers_of_the_server_do_not_replace_newer_ones()
    {
        var (slow, quick) = (new TaskCompletionSource<IEnumerable<Soup?>?>(), Task.FromResult<IEnumerable<Soup?>?>(soups.Take(3)));
        list.Answer = slow.Task;
        // This call must take the slow task before Answer is exchanged in the next line.
        var first = list.SetupAsync();
        list.Answer = quick;
        await list.SetupAsync();
        slow.SetResult(soups);
        // Waiting for the first call makes sure that its late 20 soups had their chance to replace
        // the 3 newer ones.
        await first;
        Assert.Equal(3, list.entityButtonList.Count);
    }

    [Fact]
    public void A_soup_is_carried_out_of_its_list_whatever_happens_there()
    {
        list.Setup(soups);
        // Each step of the drag refills the list, which puts Soup 1 at index 18 and another soup
        // where the drag began.
        Kitchen.OnDrag = () => list.Setup(soups.Reverse());
        scene.Scene.Drag(list.entityButtonList[1].Owner, new(200, 0));
        Assert.All(Kitchen.Drags, drag => Assert.Equal("Soup 1", drag.Soup.Name));
        Assert.Equal((DragPhase.Begin, DragPhase.End), (Kitchen.Drags[0].Phase, Kitchen.Drags[^1].Phase));
        // No entry may stay pale after the drag, whichever soup it shows by now.
        Assert.All(list.entityButtonList, entry => Assert.Equal(1, entry.Owner.Find("Bowl")!.Get<Image>().Alpha));
    }

    [Fact]
    public void A_dragged_entry_is_pale()
    {
        list.Setup(soups);
        var (entry, alpha) = (list.entityButtonList[1].Owner, 1f);
        // The alpha has to be read during the drag, since it is back at 1 when Drag returns.
        Kitchen.OnDrag = () => alpha = entry.Find("Bowl")!.Get<Image>().Alpha;
        scene.Scene.Drag(entry, new(200, 0));
        Assert.Equal(0.5f, alpha, 0.01f);
    }

    [Fact]
    public void The_scroll_position_is_read_set_and_restored_from_outside()
    {
        // Before the first fill the list answers with its initial position.
        Assert.Equal(list.initialNormalizedPosition, list.GetNormalizedPosition());
        list.Setup(soups);
        var scrolling = list.Owner.Get<ScrollRect>();
        list.SetNormalizedPosition(new(0, 0.25f));
        Assert.Equal(0.25f, scrolling.NormalizedPosition.Y, 0.001f);
        scrolling.NormalizedPosition = new(0, 0.5f);
        Assert.Equal(0.5f, list.GetNormalizedPosition().Y, 0.001f);

        scrolling.NormalizedPosition = new(0, 1);
        // Goes back to 0.5, the position last read through the list, not to the 1 set directly on
        // the ScrollRect.
        list.RestoreLayout();
        Assert.Equal(0.5f, scrolling.NormalizedPosition.Y, 0.001f);
    }

    [Fact]
    public void Numbers_are_the_same_when_they_are_equal()
    {
        var numbers = new NumberList();
        // An indexer alone is no statement in C#, so Find is called only to make it one, and its
        // result is dropped.
        scene.Scene.Root.All<UiCanvas>()[0].Owner[Kit.ScrollList(300, 60).Size(360, 300).At(Place.Right)[numbers]].Find("");
        numbers.Setup([3, 0, 7]);
        // Raising the event from outside selects the entry whose number equals 7.
        EVGlobal.Events<GeneralEntityButtonEvents<int, NumberEntry>>().TrackableItemSelected!(7);
        Assert.Equal([false, false, true], numbers.entityButtonList.Select(entry => entry.SelectedStatus));
        // Zero is the default of int but still a real item that can be chosen, unlike null in the
        // list of soups.
        scene.Scene.Press(numbers.entityButtonList[1].Owner);
        Assert.Equal([false, true, false], numbers.entityButtonList.Select(entry => entry.SelectedStatus));
    }

    public void Dispose() => scene.Dispose();

    void Tap(int entry) => scene.Scene.Press(list.entityButtonList[entry].Owner);

    static List<string> Hear()
    {
        var eaten = new List<string>();
        Kitchen.Eaten += soup => eaten.Add(soup.Name);
        return eaten;
    }

    /// <summary>
    /// As a record it compares by name, so a renamed copy counts as another soup.
    /// </summary>
    sealed record Soup(string Name);

    sealed class KitchenEvents : IEventProvider
    {
        public EVEvent<Soup>? Chosen;
        public EVEvent<Soup>? Eaten;
        public EVEvent? EatButtonPressed;
        public Action? OnDrag;
        public List<(Soup Soup, DragPhase Phase)> Drags { get; } = [];
    }

    sealed class SoupList : GeneralEntityScrollView<IEnumerable<Soup?>, Soup?, SoupEntry>
    {
        public Task<IEnumerable<Soup?>?>? Answer { get; set; }
        public bool IsPlayersChoice { get; set; }

        protected override bool LeavesChoiceToPlayer => IsPlayersChoice;

        /// <summary>
        /// Ignores the current list. Answer starts out as null, so a test must set it before
        /// calling SetupAsync.
        /// </summary>
        public override Task<IEnumerable<Soup?>?> GetEntityListAsync(IEnumerable<Soup?>? _) => Answer!;
    }

    sealed class SoupEntry : GenericDraggableButton<Soup?, SoupEntry>
    {
        public Soup? Soup => trackableItem;

        protected override void Created()
        {
            base.Created();
            Kitchen.EatButtonPressed += () =>
            {
                if (SelectedStatus) SelectedTrackableItemAction();
            };
        }

        /// <summary>
        /// Chosen is raised only in TrackableMode, which keeps the selections made by a refill
        /// apart from those of the player.
        /// </summary>
        protected override void InvokeTrackableItemSelected()
        {
            base.InvokeTrackableItemSelected();
            if (TrackableMode) Kitchen.Chosen?.Invoke(trackableItem!);
        }

        protected override void SelectedTrackableItemAction() => Kitchen.Eaten?.Invoke(trackableItem!);

        protected override void DraggingNotification(Soup? soup, DragPhase phase, Vector3 pointerPosition)
        {
            // The step is noted before OnDrag runs, because that handler may refill the list and
            // give this entry another soup.
            Kitchen.Drags.Add((soup!, phase));
            if (phase is DragPhase.Drag) Kitchen.OnDrag?.Invoke();
        }
    }

    sealed class NumberList : GeneralEntityScrollView<int[], int, NumberEntry>;

    sealed class NumberEntry : GeneralEntityButton<int, NumberEntry>;
}
