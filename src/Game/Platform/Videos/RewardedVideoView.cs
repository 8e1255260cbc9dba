/*
 * Builds the window in which PuppetTheatre plays its show: a clipped scene with two puppets and a
 * curtain, a close button, and status pages below. Keyframe tracks hold the choreography, and each
 * puppet, the crown and the curtain gets a clip player of its own. PuppetTheatre starts these
 * players together, so all tracks share one time axis and a change to one cue usually needs
 * matching changes in the others. Build captures the moving and changing elements and passes them
 * to PuppetTheatre, which later swaps the herald's picture and the background.
 */
using System.Numerics;

namespace Game;

/// <summary>The rewarded video: a short puppet animation.</summary>
static class RewardedVideoView
{
    /// <summary>
    /// The scene's size, on which the tracks depend: the curtain must rise by more than Height to
    /// vanish, and does so with 590 against 560.
    /// </summary>
    const float Width = 1040, Height = 560;

    /// <summary>
    /// The order of children matters. The curtain comes last in the scene to cover the puppets, and
    /// the two status pages must stay in this order because PuppetTheatre shows them by index, 0
    /// while playing and 1 at the end.
    /// </summary>
    public static SceneObject Build() =>
        Box("RewardedVideo").Size(1400, 920).At(Middle, 0, 50)
        [
            new WindowElement(),
            new Backdrop(Skin.Dimmed),
            Box("Scene").Size(Width, Height).At(Top, 0, 210).Clip()
            [
                Image(Art.Find("Visuals/Backgrounds/Sprites/4"), 1160).At(Bottom, 0, -50).As(out Image land),
                Puppet(Art.Find("Ui/Monsters/9"), 270, stick: 60, x: 300, HeraldTracks).As(out SceneObject herald),
                Puppet(Art.Find("Ui/Monsters/4"), 350, stick: 30, x: 680, KingTracks).As(out SceneObject king)
                [
                    Image(Art.Find("Visuals/Crest/Accessories/Sprites/3.1"), 170).At(Top, 0, -14)[Animation(CrownTracks).As(out var crown)]
                ],
                Image(Art.Ui.Theatre.Curtain, Width).At(Top)[Animation(CurtainTracks).As(out var curtain)]
            ],
            Image(Art.Ui.Theatre.Stage),
            Ribbon(Terms.Screens.RewardedVideo_Title, 1400).At(Top, 0, 50),
            CloseButton().At(TopRight, 20, 120)[new LeaveTheatreButton()],
            Pages().Fill(60, 770, 60, 30).As(out Pages statusPages)
            [
                Column(gap: 6).At(Middle)
                [
                    Label(Terms.Screens.RewardedVideo_PlayingText, Skin.Price),
                    Bar(1, width: 620).Growing(out var timeLeft)
                ],
                Row(gap: 40).At(Middle)
                [
                    Label(Terms.Screens.RewardedVideo_FinishedText, Skin.Price),
                    Button(Terms.Screens.General_OkButton, Skin.Green).PressedBy(EditKey.Enter)[new LeaveTheatreButton()]
                ]
            ],
            new PuppetTheatre
            {
                clipPlayers = [herald.Get<ClipPlayer>(), king.Get<ClipPlayer>(), crown, curtain],
                herald = herald.All<Figure>().First(), land = land, timeLeft = timeLeft, statusPages = statusPages
            },
            new Samples(_ => curtain.Owner.Hidden = true)
        ];

    /// <summary>A figure on a stick, pivoting at the stick's lower end.</summary>
    static SceneObject Puppet(Picture figure, float width, float stick, float x, Track[] tracks)
    {
        // For width 270 and stick 60 the box is 270 by 330. The stick is 80 longer than its
        // visible part, so its upper end stays hidden behind the figure, which is added last.
        var puppet = Box("Puppet").Size(width, width + stick).On(x, Height + 10)
        [
            Animation(tracks),
            Box("Stick").Size(22, stick + 80).At(Bottom)[new Patch(Skin.Ink, radius: 11)],
            Box("Stick").Size(10, stick + 80).At(Bottom)[new Patch(Skin.Brown, radius: 5)],
            Living(figure, width).At(Top)
        ];
        puppet.Transform.Pivot = new Vector2(0.5f, 0);
        return puppet;
    }

    static ClipPlayer Animation(Track[] tracks) => new(new("Animation", tracks)) { IsRelative = true };

    /// <summary>
    /// Each key is a pair of seconds and value; two neighbouring keys with equal values make a
    /// pause.
    /// </summary>
    static Track Moves(Channel channel, params (float, float)[] keys) => new(channel, new Curve(keys));

    // Six seconds of animation: the herald enters and announces, the king pops up, both bow.

    static readonly Track[] CurtainTracks = [Moves(Channel.Y, (0, 0), (0.5f, 0), (1.1f, 590), (5.3f, 590), (5.9f, 0), (6, 0))];

    /// <summary>
    /// With the herald placed at x 300, the offset -520 starts him at -220, outside the scene. He
    /// hops in three times from 0.9, while the curtain is still rising, and leaps aside at 2.8 as
    /// the king comes up.
    /// </summary>
    static readonly Track[] HeraldTracks =
    [
        Moves(Channel.X, (0, -520), (0.9f, -520), (1.9f, 0), (2.9f, 0), (3.1f, -90), (4.4f, -90), (4.7f, -40), (6, -40)),
        Moves(Channel.Y, (0, 0), (0.9f, 0), (1.05f, 40), (1.2f, 0), (1.35f, 40), (1.5f, 0), (1.65f, 40), (1.8f, 0),
            (2.8f, 0), (2.95f, 90), (3.15f, 0)),
        Moves(Channel.Angle, (0, 0), (1.9f, 0), (2.1f, -14), (2.3f, 0), (2.5f, -14), (2.7f, 0), (3, 16), (3.4f, 0),
            (4.7f, 0), (4.95f, -24), (5.3f, 0))
    ];

    /// <summary>
    /// The king's box is 380 high, so -460 hides him below the scene until 2.7. His bow peaks at
    /// 4.95 together with the herald's.
    /// </summary>
    static readonly Track[] KingTracks =
    [
        Moves(Channel.Y, (0, -460), (2.7f, -460), (2.95f, 50), (3.1f, 0), (3.7f, 0), (3.82f, 46), (3.95f, 0), (4.07f, 46), (4.2f, 0)),
        Moves(Channel.Angle, (0, 0), (3.2f, 0), (3.35f, 11), (3.55f, -11), (3.7f, 0), (4.7f, 0), (4.95f, 22), (5.3f, 0))
    ];

    /// <summary>The crown bounces and tilts on the king's head.</summary>
    static readonly Track[] CrownTracks =
    [
        Moves(Channel.Y, (0, 0), (2.95f, 0), (3.1f, 60), (3.3f, 0), (3.82f, 0), (3.95f, 40), (4.07f, 0), (4.2f, 40), (4.35f, 0)),
        Moves(Channel.Angle, (0, 0), (3, 0), (3.15f, 20), (3.4f, -8), (3.6f, 0))
    ];
}

/// <summary>
/// Serves both the close button and the OK button: Leave itself decides by the time bar whether to
/// ask first.
/// </summary>
public sealed class LeaveTheatreButton : UIButtonActor
{
    protected override void OnClick() => Service<PuppetTheatre>().Leave();
}
