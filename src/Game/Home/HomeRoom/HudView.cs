namespace Game;

static class HudView
{
    public static SceneObject Build() =>
        Box("Hud").Fill()
        [
            new WindowElement(),
            new ClearViewActivator(),
            AccountSummary(out var experience, out var experienceBar).At(TopLeft, 20, 8)[new GeneralAccountInterfaceActivator()],
            PowerLabel().At(TopLeft, 504, 32)[new GeneralAccountInterfaceActivator()],
            Balances(experience, experienceBar).At(Top, 185, 26)[new GeneralAccountInterfaceActivator()],
            RoundButton(Art.Ui.Icons.Mail).At(TopRight, 210, 12)
            [
                new PostSystemButton(),
                new LoungeNavigationInterfaceActivator(),
                new TutorialElementHider(),
                Notifier()[new PostSystemButtonNotifier()]
            ],
            RoundButton(Art.Ui.Icons.Gear).At(TopRight, 14, 12)
            [
                new SettingsWindowButton(),
                new LoungeNavigationInterfaceActivator(),
                Notifier()[new AccountNotifier()]
            ],
            Column(gap: 36).At(TopLeft, 24, 190)
            [
                Plaque(Terms.Screens.HomeRoom_MissionButton, Art.Ui.Icons.Scroll)
                [
                    Notifier()[new MissionNotifier()],
                    new MissionButton(),
                    new MissionButtonHider()
                ],
                Plaque(Terms.Screens.HomeRoom_OpenSchoolScreenButton, Art.Ui.Icons.Crest)
                [
                    Notifier()[new SchoolNotiier()],
                    new OpenSchoolScreenButton(),
                    new SmallUntilLevel(2),
                    new SchoolScreenButtonHider()
                ],
                Plaque(Terms.Screens.HomeRoom_ChatButton, Art.Ui.Icons.Chat)
                    [new ChatButton(), new SmallUntilLevel(2), Notifier()[new NewSchoolMessageNotifier()]],
                Plaque(Terms.Screens.ChatScreen_PublicChatTab, Art.Ui.Icons.Home)[new VillageButton(), new SmallUntilLevel(2)],
                new LoungeNavigationInterfaceActivator(),
                new TutorialElementHider()
            ],
            EventButtons().At(TopRight, 30, 128)
            [[
                .. Features.At(Spot.HomeRoomUpperRight),
                Plaque(Terms.Screens.HomeRoom_ShaftEventButton, Art.Find("Visuals/Items/Sprites/12/0/1/1"))
                    [new ShaftEventButton(), new ShaftEventButtonInterfaceActivator()],
                .. Features.At(Spot.HomeRoomRight),
                new LoungeNavigationInterfaceActivator(),
                new TutorialElementHider()
            ]],
            OnFloor().At(BottomLeft, 24, 56)
            [
                Plaque(Terms.Screens.HomeRoom_StoreroomWindowButton, Art.Ui.Icons.Chest)
                [
                    new StoreroomWindowButton(),
                    new RewardGoal(RewardPlace.Storeroom),
                    new StoreroomButtonInterfaceActivator(),
                    new StoreroomDropSite(),
                    new ArrowTarget(Landmark.Storeroom),
                    new StoreroomButtonAnimationController { animationFrames = [Art.Ui.Icons.Chest, Art.Ui.Icons.ChestAjar, Art.Ui.Icons.ChestOpen] },
                    Notifier()[new StoreroomNotifier()]
                ],
                Plaque(Terms.Screens.HomeRoom_PotionsButton, Art.Ui.Icons.Potions)
                    [new PotionsButton(), new RewardGoal(RewardPlace.Potions), new LoungeNavigationInterfaceActivator()],
                Plaque(Terms.Screens.HomeRoom_ModifiersButton, Art.Ui.Icons.Modifiers)
                    [new ModifiersButton(), new RewardGoal(RewardPlace.Modifiers), new SmallUntilLevel(3), new LoungeNavigationInterfaceActivator()]
            ],
            OnFloor().At(BottomRight, 12, 56)
            [
                FieldButton(),
                Plaque(Terms.Screens.HomeRoom_OpenCraftButton, Art.Ui.Icons.Hammer)
                    [new OpenCraftButton(), new RewardGoal(RewardPlace.Craft), new SmallUntilLevel(2), new CraftButtonInterfaceActivator()],
                Plaque(Terms.Screens.HomeRoom_MonsterHuntButton, Art.Ui.Icons.Horn)
                [
                    new MonsterRosterButton(),
                    new RewardGoal(RewardPlace.Hunt),
                    new SmallUntilLevel(3),
                    new LoungeNavigationInterfaceActivator(),
                    new TutorialElementHider()
                ],
                Plaque(Terms.Screens.HomeRoom_ShopWindowButton, Art.Ui.Icons.Bag)
                    [new ShopWindowButton(), new ShopWindowButtonInterfaceActivator(), new ArrowTarget(Landmark.Shop)],
                Plaque(Terms.Screens.HomeRoom_WorldMapButton, Art.Ui.Icons.Map)
                    [new WorldMapButton(), new WorldMapButtonInterfaceActivator(), new ArrowTarget(Landmark.Map)]
            ],
            VillagePanelView.Build(),
            InventoryPanelView.Build()
        ];

    /// <summary>The buttons of events. Above the map's button there is room for four; more begin a second column.</summary>
    static SceneObject EventButtons() => Box("Events")[new GridLayout { Rows = 4, FromRight = true, CellSize = new(132), Spacing = new(36) }];

    /// <summary>A row of buttons of different sizes, with their lower edges in one line.</summary>
    static SceneObject OnFloor() => Box("Row")[new StackLayout(isRow: true, gap: 10) { Across = 1 }];

    /// <summary>The way to the field, where most of the game is played; larger than the other buttons, and with rays behind it.</summary>
    static SceneObject FieldButton() =>
        Box("Field").Size(176, 176)
        [
            Image(Art.Ui.Common.Rays, 330).At(Middle),
            Plaque(Terms.Screens.HomeRoom_GatherWeedsButton, Art.Find("Visuals/Weeds/Sprites/4"), width: 176)[new GatherWeedsButton()],
            new LoungeNavigationInterfaceActivator()
        ];

    /// <summary>Level, experience, name and the button that previews the next level.</summary>
    static SceneObject AccountSummary(out Text experience, out ProgressBar experienceBar) =>
        Box("AccountSummary").Size(446, 132)
        [
            Sheet(Art.Ui.Kit.Pill).Size(330, 64).At(TopLeft, 76, 30)
            [
                Box("Experience").Fill(32, 16, 24, 16)[new Frame(Art.Ui.Kit.BarFillGreen), new ProgressBar().As(out experienceBar)],
                Label("", Skin.SmallPrice).At(Middle, 10).As(out experience),
                new Button(),
                new AccountExperienceButton { accountExperience = experience, normalColor = Skin.Cream }
            ],
            LevelStar("").At(TopLeft).Saying(out var level)
            [
                new HomeLevelStarInterface { accountLevel = level },
                new GainNotice(account => account.Experience),
                new Button(),
                new HomeStarButton()
            ],
            Box("Name").Size(290, 36).At(TopLeft, 130, 96)
                [FittedLabel("", Skin.Caption, margin: 0).At(Left)[new AccountLabel(account => Term.Plain(account.Name))]],
            RoundButton(Art.Ui.Icons.Info, 84).At(TopRight, 0, 20)[new NextLevelInfoButton(), Notifier()[new NewContentNotifier()]]
        ];

    static SceneObject Balances(Text experience, ProgressBar experienceBar) =>
        BalancesView.Pills(out var ingame, out var premium, out var festive, out var lixi)
        [
            new GeneralAccountInterface
            {
                accountExperience = experience,
                accountExperienceProgressBar = experienceBar,
                ingameBalanceText = ingame,
                premiumBalanceText = premium,
                festiveBalanceText = festive,
                lixiBalanceText = lixi
            }
        ];

    /// <summary>The account's power; pressing it toggles between full and intrinsic power.</summary>
    static SceneObject PowerLabel() =>
        Pill(Art.Ui.Icons.Power, "", 160).Saying(out var power)
        [
            FittedLabel("", Skin.Caption, margin: -50).At(Bottom, 0, -42).As(out Text caption),
            new Button(),
            new InterfacePowerButton(),
            new PowerLabelController { accountIntrinsicPower = power, caption = caption }
        ];

    /// <summary>A "!" badge, hidden until a notifier component added to it shows it.</summary>
    static SceneObject Notifier() => Badge("!", 44).At(TopRight, -2, -2).Off()[new CustomScaleAnimation { angularVelocity = 4 }];
}

/// <summary>Hides, during the tutorial, the room's navigation buttons that have no activator of their own.</summary>
public sealed class LoungeNavigationInterfaceActivator() : EventHider<RoomEvents>((room, show) => room.SetLoungeNavigationInterfaceActive += show);
