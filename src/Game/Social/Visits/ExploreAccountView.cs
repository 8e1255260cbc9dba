/*
 * Builds the scene for looking round another player's room, with the room at the back and a canvas
 * of the owner's name, level and buttons over it. The buttons only raise events, and components in
 * the same scene, such as SeekKeeper, answer them. ExploreAccount fills in the room and the
 * nickname, while the game context holds the window element as its related element.
 */
namespace Game;

/// <summary>Another player's room, read-only.</summary>
static class ExploreAccountView
{
    /// <summary>
    /// The tree is evaluated from top to bottom, so room, nickname and controls must be captured
    /// before the components that take them. Moving ExploreAccount above the canvas would leave
    /// nickname unassigned and not compile.
    /// </summary>
    public static SceneObject Build() =>
        Screen("ExploreAccount")
        [
            Box("Room")[new AccountDataEntityPresentation().As(out var room)],
            Canvas(Layer.Screens)
            [
                Box("Visit").Fill()
                [
                    new WindowElement().As(out var controls),
                    Host(out var nickname).At(TopLeft, 20, 8),
                    Plaque(Terms.Screens.ExploreAccount_InfoButton, Art.Ui.Icons.User, spill: 60).At(TopLeft, 70, 176)
                        [new AlienAccountInfoWindowButton()],
                    Row(gap: 110).At(BottomRight, 70, 56)
                    [
                        Plaque(Terms.Screens.ExploreAccount_SeekKeeperButton, Art.Ui.Creatures.Keeper, spill: 60)[new SeekKeeperButton()],
                        Plaque(Terms.Screens.ExploreAccount_MakeParentButton, Art.Ui.Icons.TreeDay, spill: 60)[new MakeParentButton()],
                        Plaque(Terms.Screens.ExploreAccount_CloseButton, Art.Ui.Icons.Door, spill: 60).PressedBy(EditKey.Escape)
                            [new AlienCloseButton()]
                    ]
                ]
            ],
            new ExploreAccount { room = room, nickname = nickname }.As(out var visit),
            new SeekKeeper(),
            new AlienRoomNavigator(),
            new ExploreAccountGameContext { contextSet = new() { relatedElements = [new(controls)] } },
            new Samples(_ =>
            {
                // Runs on the finished scene, and passes made-up account data straight to
                // ExploreAccount, so no server call is made here.
                controls.Show(instant: true);
                visit.Show(SampleRoom());
            })
        ];

    /// <summary>The room owner's level and name. The level star is the button for their account info.</summary>
    static SceneObject Host(out Text nickname) =>
        Box("Host").Size(406, 132)
        [
            Sheet(Art.Ui.Kit.Pill).Size(330, 64).At(TopLeft, 76, 30)[FittedLabel("", Skin.Caption, margin: 50).At(Middle, 14).As(out nickname)],
            LevelStar("").At(TopLeft).Saying(out var accountLevel)
                [new Button(), new AlienStarButton(), new AlienLevelStarInterface { accountLevel = accountLevel }]
        ];

    static AccountData SampleRoom()
    {
        return new()
        {
            Name = "Pip Thimble",
            Level = 6,
            LoungeItems =
            [
                SampleItem(1, ItemType.Rare, 1, 3), SampleItem(2, ItemType.Rare, 1), SampleItem(3, ItemType.Rare, 1),
                SampleItem(4, ItemType.Common, 2, 2), SampleItem(5, ItemType.Common, 1, 2), SampleItem(6, ItemType.Rare, 1)
            ],
            DecorationItems = [SampleItem(10, ItemType.Common, 3)],
        };

        // The view level is 1 unless given: SampleItem(2, ItemType.Rare, 1) has kind 1 at level 1,
        // SampleItem(4, ItemType.Common, 2, 2) kind 2 at level 2.
        static Item SampleItem(byte itemClass, ItemType type, ushort kind, byte view = 1) =>
            new() { Class = itemClass, Type = type, Kind = kind, ViewLevel = view };
    }
}
