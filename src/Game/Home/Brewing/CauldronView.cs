namespace Game;

/// <summary>The cauldron beside the field, in its three states: filling, brewing and ready.</summary>
static class CauldronView
{
    const float Width = 450;

    public static SceneObject Build() =>
        Box("CauldronDropField").Size(560, 960)
        [
            Image(Art.Ui.Kit.Shadow, 520).At(Bottom, 0, 120),
            Coals().On(280, 688),
            Pot(out var body, out var mouth, out var splash),
            Filling().As(out SceneObject filling),
            Brewing().Off().As(out SceneObject brewing),
            Ready().Off().As(out SceneObject ready),
            new CauldronDropField { preview = filling.All<BrewPreview>().Single(), body = body }.As(out var cauldron),
            new CauldronAnimator { filling = filling, brewing = brewing, ready = ready, body = body, mouth = mouth, splash = splash },
            new PotionAcceleration { cauldron = cauldron }
        ];

    static SceneObject Coals() =>
        Box("Coals").Size(330, 330)
        [
            Box("Before").Fill()[new Image().As(out var before)],
            Box("After").Fill()[new Image().As(out var after)],
            new CharcoalAnimationController
            {
                image = before, subImage = after, animationDeltaTime = 0.05f,
                animationFrames = [Art.Ui.Fire.Coals1, Art.Ui.Fire.Coals2, Art.Ui.Fire.Coals3, Art.Ui.Fire.Coals4]
            }
        ];

    /// <summary>The cauldron's body. The pivot is at the bottom, so that squashing leaves it on the ground.</summary>
    static SceneObject Pot(out Softness body, out SceneObject mouth, out ParticleSystem splash)
    {
        var pot = Box("Pot").Size(Width, Width).On(280, 800)
        [
            new Softness().As(out body),
            Box("Default").Fill()[new Image(Art.Find("Visuals/Items/Sprites/1/0/1/1"))].As(out SceneObject defaultCauldron),
            Box("Own").Fill()[new EntityPresentationItemUI().As(out var own)],
            new ArrowTarget(Landmark.Cauldron),
            new CauldronPresentation { defaultCauldron = defaultCauldron, uiItemPresentation = own },
            Box("Mouth").Size(150, 10).At(Top, 0, 118).As(out mouth)
            [
                Vapour(260).At(Middle).As(out ParticleSystem vapour)[new VaporParticlesController { particles = vapour }],
                Box("Splash").Size(170, 10).At(Middle)[new ParticleSystem(Drops).As(out splash)]
            ]
        ];
        pot.Transform.Pivot = new(0.5f, 0.04f);
        return pot;
    }

    static readonly ParticleTemplate Drops = new(Art.Ui.Particles.Bubble)
    {
        Burst = 14, Life = (0.5f, 0.8f), Direction = (50, 130), Speed = (180, 520), Gravity = new(0, -1100), Size = (20, 48),
    };

    static SceneObject Filling() =>
        Box("Filling").Fill()
        [
            Hint(Terms.Screens.GatherWeeds_CauldronText, 420).At(Bottom, 0, 600).As(out SceneObject hint),
            BrewPreviewView.Build(hint).At(Top, 0, 24),
            Button(Terms.Screens.GatherWeeds_BrewButton, Skin.Green).Size(400, 84).At(Bottom)
                [new BrewButton(), new BrewButtonActivator(), new ArrowTarget(Landmark.Brew)]
        ];

    static SceneObject Brewing() =>
        Box("Brewing").Fill()
        [
            Row(gap: 16).On(280, 300)
            [
                Box("Potion").Size(150, 150)[new EntityPresentationTemporaryPotionUI().As(out var picture)],
                LeftColumn(gap: 4)
                [
                    Box("Name").Size(330, 48)[FittedLabel("", Skin.LargeCaption, margin: 0).At(Left).As(out Text name)],
                    Row(gap: 12)
                    [
                        Image(Art.Ui.Icons.Clock, 68),
                        Label("", Skin.Title)[new Countdown().As(out var countdown), new BrewProgressTimer { timerText = countdown }]
                    ]
                ],
                new BrewingPotion { picture = picture, name = name }.As(out var brewing),
                new Samples(_ =>
                {
                    brewing.Show(new() { Level = 6 });
                    countdown.Set(728);
                })
            ],
            Box("Haste").Fill()
            [
                new AccelerateBrewButtonTutorialActivator(),
                PictureButton(Art.Ui.Icons.Hurry, Terms.Screens.GatherWeeds_AccelerateBrewButton, Skin.Gold, 400).At(Bottom)
                    [new AccelerateBrewButton(), new AccelerateBrewButtonActivator()]
            ]
        ];

    static SceneObject Ready() =>
        Box("Ready").Fill()
        [
            Image(Art.Ui.Common.Rays, 460).On(280, 240)[new ClipPlayer(Turning) { PlaysFromStart = true }],
            Box("Potion").Size(240, 240).On(280, 240)
            [
                new ClipPlayer(Attention) { PlaysFromStart = true, IsRelative = true },
                new Button(),
                new EntityPresentationTemporaryPotionUI().As(out var potion),
                Image(Art.Ui.Kit.Star, 84).At(TopRight, 0, 20).As(out SceneObject star),
                new TemporaryPotionButton { uiTemporaryPotionPresentation = potion, doubledStar = star },
                new ArrowTarget(Landmark.ReadyPotion),
                new Samples(_ => potion.Create(new() { Level = 6 }))
            ],
            Label(Terms.Screens.GatherWeeds_TemporaryPotionButton, Skin.Title).On(280, 390)
        ];

    static readonly AnimationClip Turning = new("Turning", new Track(Channel.Angle, new Curve((0, 0), (24, 360)))) { Loops = true };

    /// <summary>Bobs and shakes the finished potion to draw attention to it.</summary>
    static readonly AnimationClip Attention = new("Attention",
        new Track(Channel.Y, new Curve((0, 0), (0.9f, 16), (1.8f, 0), (2, 0), (2.15f, 46), (2.3f, 0), (2.42f, 18), (2.54f, 0), (2.8f, 0))),
        new Track(Channel.Angle, new Curve((0, 0), (2, 0), (2.1f, -9), (2.25f, 9), (2.4f, -5), (2.54f, 0), (2.8f, 0))))
    { Loops = true };
}
