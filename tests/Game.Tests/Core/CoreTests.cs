/*
 * Checks the foundations that the rest of the game leans on: the global object and its services,
 * object pools, events found by name, and settings read from files. Tests that need a certain
 * settings file write it through WithFile or WithFiles, run their checks inside the action and
 * have the folder removed afterwards. Whatever reads the file must therefore be created within
 * that action. Faults that the code logs instead of throwing are fetched with TakeErrors. The
 * small classes at the end serve as pooled objects, settings and subscribers.
 */
using System.Numerics;

namespace Tests;

/// <summary>Services, events by name, settings.</summary>
public sealed class CoreTests
{
    [Fact]
    public void The_first_global_object_stays_the_only_one()
    {
        using var scene = new SmallScene();
        var events = EVGlobal.Instance.Get<UniversalEventManager>();
        // Brings its own event manager along, so the test can see that neither the second global
        // object nor its services replace the first.
        var late = Kit.Box("Second")[new EVGlobal(), new UniversalEventManagerComponent()];
        scene.Scene.Load(late);
        Assert.True(late.IsDestroyed);
        Assert.Same(events, EVGlobal.Instance.Get<UniversalEventManager>());
        // A service that nobody registered comes back as null, without an exception.
        Assert.Null(EVGlobal.Instance.Get<UniversalSOProvider>());

        var shop = EVGlobal.Events<ShopWindowEvents>();
        events.Add(new ShopWindowEvents());
        // The second provider of a class is refused with a logged error, and the first stays in
        // use with its subscribers.
        Assert.Contains("Event provider of type ShopWindowEvents is already registered", Assert.Single(scene.TakeErrors()));
        Assert.Same(shop, EVGlobal.Events<ShopWindowEvents>());
    }

    [Fact]
    public void The_pool_gives_again_what_came_back_last()
    {
        using var scene = new SmallScene();
        var pool = new UniversalObjectPool(new());
        pool.AddTemplate<Leaf>(() => Kit.Box("Leaf")[new Leaf()]);
        var (first, second) = (pool.GetObject<Leaf>(), pool.GetObject<Leaf>());
        // A changed scale shows whether an object is reset on its way through the pool.
        first.Transform.LocalScale = new(3);
        // The first leaf is put back twice. If the second time counted, it would lie on top and
        // come out before the second leaf; the expected order shows that it is ignored.
        foreach (var leaf in new[] { first, second, first }) pool.PutObject(leaf);

        Assert.Equal([second, first], [pool.GetObject<Leaf>(), pool.GetObject<Leaf>()]);
        Assert.Equal((Vector3.One, true), (first.Transform.LocalScale, first.Owner.Active));
    }

    [Fact]
    public void The_first_creator_of_a_class_makes_its_pool_and_a_missing_template_may_come_later()
    {
        using var scene = new SmallScene();
        var pool = new UniversalObjectPool(new());
        // The creator comes before the template for the same class, so it decides and the leaf is
        // called "OakLeaf".
        pool.AddPoolCreator(new OakLeafCreator());
        pool.AddTemplate<Leaf>(() => Kit.Box("Leaf")[new Leaf()]);
        Assert.Equal("OakLeaf", pool.GetObject<Leaf>().Owner.Name);

        Assert.Equal("No pool of Twig creators available", Assert.Throws<InvalidOperationException>(() => pool.GetObject<Twig>()).Message);
        // The failed request above must leave nothing behind that blocks this template. Of the two
        // templates the earlier one counts.
        pool.AddTemplate<Twig>(() => Kit.Box("First")[new Twig()]);
        pool.AddTemplate<Twig>(() => Kit.Box("Second")[new Twig()]);
        Assert.Equal("First", pool.GetObject<Twig>().Owner.Name);
    }

    [Fact]
    public void Settings_files_name_events_and_a_wrong_name_silences_only_itself()
    {
        // The first two rings name a missing class and a missing event. Each costs one error, and
        // the two good rings after them must still be subscribed.
        var bell = new Bell
        {
            rings =
            [
                new() { eventRealm = "NoEvents" },
                new() { eventRealm = "ShopWindowEvents", eventName = "Nothing" },
                Ring("OpenShopWindow"),
                Ring("BuyStoreItem")
            ]
        };
        using var scene = new SmallScene(Kit.Box("Bell")[bell]);
        // Bell subscribes in Created, so the errors are there as soon as the scene has been built.
        Assert.Equal(["[Bell.SubscribeToEvent] No type NoEvents found", "[Bell.SubscribeToEvent] No event ShopWindowEvents.Nothing found"],
            scene.TakeErrors());

        // Only two of the four calls reach the bell: this one by name and the next one directly.
        // The last two must pass without an exception and without a note, or the list would be
        // longer.
        new EVEventEmitter("ShopWindowEvents", "OpenShopWindow").EmitEvent();
        EVGlobal.Events<ShopWindowEvents>().BuyStoreItem!(new());
        new EVEventEmitter("ShopWindowEvents", "BuyStoreItem").EmitEvent(); // this event needs arguments
        new EVEventEmitter("NoEvents", "").EmitEvent();
        Assert.Equal(["OpenShopWindow", "BuyStoreItem"], bell.heard);

        static EventDescriptor Ring(string name) => new() { eventRealm = "ShopWindowEvents", eventName = name };
    }

    [Fact]
    public void Every_settings_file_has_its_class_and_every_class_its_file()
    {
        using var scene = new SmallScene();
        // Each loader is run once to learn the class it yields. The files are then compared with
        // these class names, so a file with a misspelled name is found.
        var classes = Registry.Settings.Select(load => load("").GetType().Name).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(SettingsFolder, "*.json", SearchOption.AllDirectories))
            Assert.Contains(Path.GetFileNameWithoutExtension(file), classes);
    }

    [Fact]
    public void Removed_settings_give_way_to_their_file()
    {
        var provider = new UniversalSOProvider();
        provider.Add(new DebugSettings { maximumLogLines = 3 });
        Assert.Equal(3, provider.Get<DebugSettings>().maximumLogLines);
        // A new object is passed in, so the entry is found by its class and not by reference.
        // After that the value is 40 and no longer 3.
        provider.Remove(new DebugSettings());
        Assert.Equal(40, provider.Get<DebugSettings>().maximumLogLines);
    }

    [Fact]
    public void What_is_wrong_in_a_settings_file_is_named_and_all_else_counts()
    {
        using var scene = new SmallScene();
        // The comment and the trailing comma in the list are accepted. "peper" has no property,
        // "round" is no number and null is no list: each gives an error in the order of the file,
        // while Pot keeps its default 1 and Salt becomes 3.
        WithFile<SoupSettings>("""{"salt": 3, "peper": 2, "pot": "round", "spoons": [1, /* and */ 2,], "lids": null}""", () =>
        {
            var soup = new ConfigurationManager().Get<SoupSettings>();
            Assert.Equal((3, 1, "1,2"), (soup.Salt, soup.Pot, string.Join(',', soup.Spoons)));
            Assert.Collection(
                scene.TakeErrors(),
                error => Assert.Contains("peper", error),
                error => Assert.Contains("pot", error),
                error => Assert.Contains("lids", error));
        });
        // SoupSettings does have IsSalty, but without a setter, so the key is reported like an
        // unknown one. The pot after it is still read.
        WithFile<SoupSettings>("\uFEFF" + """{"isSalty": true, "pot": 4}""", () => // with a byte order mark
        {
            Assert.Equal(4, new ConfigurationManager().Get<SoupSettings>().Pot);
            Assert.Contains("isSalty", Assert.Single(scene.TakeErrors()));
        });
        // Text that breaks off is dropped as a whole: Salt stays at 1 although 3 was readable, and
        // there is one error that names the class.
        WithFile<SoupSettings>("""{"salt": 3,""", () =>
        {
            Assert.Equal(1, new ConfigurationManager().Get<SoupSettings>().Salt);
            Assert.Contains(nameof(SoupSettings), Assert.Single(scene.TakeErrors()));
        });
    }

    [Fact]
    public void The_player_may_lead_the_game_to_another_server()
    {
        using var scene = new SmallScene();
        var own = new Uri("http://127.0.0.1:4711/api");
        // Without a settings file the function is asked for the address of the own server.
        Assert.Equal(own, NetworkSettings.For(() => own).Endpoint);
        WithFile<NetworkSettings>("""{"serverScheme": "https", "serverAddress": "thornwick.example", "serverPort": 443, "pingInterval": "7"}""", () =>
        {
            // The function throws, so the test fails if the own server is asked for although the
            // file names another. The text "7" is read as a number, and port 443 does not show in
            // the address because it is the default of https.
            var settings = NetworkSettings.For(() => throw new InvalidOperationException("The own server is started for nothing"));
            Assert.Equal(("https://thornwick.example/api", "thornwick.example", 7),
                ($"{settings.Endpoint}", settings.OtherServer, settings.PingInterval));
        });
    }

    [Theory]
    [InlineData("{\n\"serverAddress\": \"thornwick.example\"\n\"serverPort\": \"443\"}", "line 3")]
    [InlineData("{\"serverAddress\": \"thornwick.example\",\n \"serverPort\": \"443}", "line 2")]
    [InlineData("{\"serverAdress\": \"thornwick.example\"}", "\"serverAdress\": \"thornwick.example\"")]
    [InlineData("{\"serverAddress\": \"https://thornwick.example\"}", "\"https://thornwick.example\"")]
    [InlineData("{\"serverAddress\": \"::1\"}", "\"::1\"")]
    [InlineData("{\"serverAddress\": \"thornwick.example\", \"serverPort\": \"front door\"}", "\"front door\"")]
    [InlineData("{\"serverAddress\": \"thornwick.example\", \"serverScheme\": \"htpps\"}", "\"htpps\"")]
    [InlineData("[]", "Array")]
    public void A_mistake_in_the_address_of_a_server_starts_no_other_game(string json, string told)
    {
        using var scene = new SmallScene();
        Language.Use("en");
        WithFile<NetworkSettings>(json, () =>
        {
            // Throws accepts exactly this exception. If the own server were started in spite of
            // the mistake, the other exception would come out and fail the test.
            var mistake = Assert.Throws<BrokenSettingsException>(() => NetworkSettings.For(() => throw new InvalidOperationException("It starts")));
            Assert.Contains(told, $"{mistake.Mistake}");
            Assert.EndsWith("NetworkSettings.json", mistake.Path);
        });
        scene.TakeErrors();
    }

    [Fact]
    public void A_guest_who_visits_another_server_keeps_the_way_home()
    {
        using var player = new Playtester(hasProxy: true);
        player.EnterAsGuest();
        var (guest, other) = (AccountId(), player.Proxy.Address); // the same server under another address
        var settings = $$"""{"serverAddress": "{{other.Host}}", "serverPort": "{{other.Port}}", "serverRoute": "{{other.AbsolutePath}}"}""";
        // The restart happens inside the action because the file exists only that long. The next
        // restart finds it gone and leads back to the own server.
        WithFile<NetworkSettings>(settings, () => player.AfterRestart(() =>
        {
            // The key of the first account must not be offered under the other address, so the
            // guest starts without one and gets a new id.
            Assert.Empty(AuthorizationPlayerPrefs.PlayerAuthorizationKey);
            player.EnterAsGuest();
            Assert.NotEqual(guest, AccountId());
        }));
        player.AfterRestart(() =>
        {
            // Comes home without entering as a new guest; the same id proves that the first key
            // was kept during the visit.
            player.ComeHome();
            Assert.Equal(guest, AccountId());
        });

        static long AccountId() => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;
    }

    [Fact]
    public void The_first_active_configuration_counts_and_what_was_settled_before_it()
    {
        var manager = new ConfigurationManager(new ReleaseFeatures { maxGameLevel = 3 })
        {
            // The inactive entry and the null are passed over, Development is taken, and the
            // active Players after it no longer counts. That is why testButton is true here and
            // false for a manager without this list.
            configurations = [new("Players", active: false), null!, new("Development", active: true), new("Players", active: true)]
        };
        Assert.True(manager.Get<DebugSettings>().testButton);
        Assert.False(new ConfigurationManager().Get<DebugSettings>().testButton);
        // The object given to the constructor wins over whatever the chosen configuration would
        // supply.
        Assert.Equal(3, manager.Get<ReleaseFeatures>().maxGameLevel);
        Assert.Equal(0.5f, manager.Get<WorldEffectsSettings>().minDraggingAlpha);
    }

    [Fact]
    public void Every_settings_class_listens_to_the_active_configuration_through_every_door()
    {
        using var scene = new SmallScene();
        // Abstract classes cannot be created, and classes derived from StartSettings are left out
        // of this check.
        var classes = typeof(SettingsTemplate).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(SettingsTemplate)) && type is { IsAbstract: false } && !type.IsSubclassOf(typeof(StartSettings)));
        // Every class gets a file with the same single flag, so a door that does not read the
        // active configuration shows up by a flag that is not set.
        WithFiles(classes.ToDictionary(type => type.Name, _ => """{"EVSettingDisabled": true}"""), () =>
        {
            var (common, managed) = (new UniversalSOProviderComponent(), new ConfigurationManager());
            foreach (var provider in (ServiceProvider[])[managed, common]) provider.RegisterService(EVGlobal.Instance);
            Assert.All(classes, type =>
            {
                Assert.True(Get(EVGlobal.Instance.Get<UniversalSOProvider>(), type).EVSettingDisabled);
                Assert.True(Get(managed, type).EVSettingDisabled);
            });
            Assert.True(Assert.Single(new SeasonedManager().settings).EVSettingDisabled);
        });

        // The class is known only at run time, so the generic Get is closed by reflection.
        // GetMethod finds it by name alone and would throw if a provider had several public
        // methods called Get.
        static SettingsTemplate Get(object door, Type type) =>
            (SettingsTemplate)door.GetType().GetMethod("Get")!.MakeGenericMethod(type).Invoke(door, null)!;
    }

    [Fact]
    public void Developers_see_the_log_and_the_test_button_and_leaf_through_all_rooms()
    {
        // The files for developers are copied into the active configuration under their own names,
        // so the game meets them as if they had been set up for players.
        var files = Directory.EnumerateFiles(Path.Combine(SettingsFolder, "Development"));
        WithFiles(files.ToDictionary(file => Path.GetFileNameWithoutExtension(file), File.ReadAllText), () =>
        {
            using var player = new Playtester();
            player.EnterAsGuest();
            Assert.Contains("]", player.The<DebugLogScreen>().text.Content.ToString());
            Assert.True(player.The<TestButton>().Owner.IsShown);
            var rooms = player.The<RoomTour>().Owner;
            // Nine presses must bring the account to level 10, which is read from the account data
            // and not from the screen.
            for (var i = 0; i < 9; i++) player.Press(rooms.Find("NextRoom")!);
            Assert.Equal(10u, EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Level);
            player.PopUps = [Terms.UI.KeeperPresenter_KeeperBack];
            player.Do("level me 2");
            player.Wait(1);
            Assert.NotEmpty(File.ReadAllLines(Path.Combine(player.Folder, "events.jsonl")));
        });
    }

    [Fact]
    public void The_master_canvas_is_counted_from_the_middle_in_any_window()
    {
        var resizer = new MasterCanvasResizer();
        using var scene = new Scene(new Display()).Load(Kit.Box("Game")[
            Kit.Box("Global")[new EVGlobal(), resizer],
            Kit.Canvas(Layer.Windows).Named("MasterCanvas")]);
        // The middle of a window of 3840 by 1080 is (1920, 540), which becomes zero, and the
        // corner becomes (-1920, -540). The way back adds the middle again: (1920, 540) gives
        // (3840, 1080).
        scene.Display.Resize(3840, 1080);
        Assert.Equal(Vector2.Zero, resizer.TranslateFromScreen(new(1920, 540)));
        Assert.Equal(new Vector2(-1920, -540), resizer.TranslateFromScreen(Vector2.Zero));
        Assert.Equal(new Vector3(3840, 1080, 0), resizer.TranslateToScreen(new(1920, 540)));
    }

    /// <summary>Provides a settings file for the duration of the action.</summary>
    static void WithFile<T>(string json, Action then) => WithFiles(new() { [typeof(T).Name] = json }, then);

    /// <summary>Gives the active configuration set these files for the duration of the action.</summary>
    static void WithFiles(Dictionary<string, string> files, Action then)
    {
        // The whole folder is deleted in the end, also when the action throws, so that no file
        // leaks into the next test. Calls must not be nested, since the inner one would take the
        // files of the outer one away.
        var folder = Directory.CreateDirectory(Path.Combine(SettingsFolder, "Players")).FullName;
        foreach (var (name, json) in files) File.WriteAllText(Path.Combine(folder, name + ".json"), json);
        try { then(); }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>
    /// Lies beside the built tests, so files written here never touch the sources.
    /// </summary>
    static string SettingsFolder => Path.Combine(AppContext.BaseDirectory, "Assets", "Settings");

    sealed class Leaf : PoolObjectTemplate;

    sealed class Twig : PoolObjectTemplate;

    sealed class OakLeafCreator : PrefabPoolComponentCreator<Leaf, OakLeafPool>;

    sealed class OakLeafPool : PrefabObjectPool<Leaf>
    {
        protected override Func<SceneObject> Prefab => () => Kit.Box("OakLeaf")[new Leaf()];
    }

    sealed class SoupSettings : SettingsTemplate
    {
        /// <summary>
        /// The defaults differ from zero, so a value that was left alone can be told from one that
        /// was read as 0.
        /// </summary>
        public int Salt { get; init; } = 1;
        public int Pot { get; init; } = 1;
        public int[] Spoons { get; init; } = [];
        public int[] Lids { get; init; } = [];
        /// <summary>
        /// Computed from Salt and without a setter, so a file has nothing to set here.
        /// </summary>
        public bool IsSalty => Salt > 2;
    }

    sealed class Bell : EventSubscriber<EventDescriptor>
    {
        /// <summary>
        /// All notes of a bell write into this one list, which keeps the order across different
        /// events.
        /// </summary>
        public readonly List<string> heard = [];
        public required EventDescriptor[] rings { get; init; }

        /// <summary>
        /// The rings come from the object initializer and are therefore set before the bell enters
        /// a scene and subscribes.
        /// </summary>
        protected override void Created() => SubscribeToEvents(rings);

        protected override EventHandler CreateEventHandler(EventDescriptor ring) => new Note(heard, ring.eventName);

        sealed class Note(List<string> heard, string eventName) : EventHandler
        {
            /// <summary>
            /// Takes no arguments, so events with and without them can be noted in the same way.
            /// </summary>
            protected override void HandleEvent() => heard.Add(eventName);
        }
    }
}
