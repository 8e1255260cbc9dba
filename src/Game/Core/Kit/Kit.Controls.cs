using SkiaSharp;

namespace Game;

public static partial class Kit
{
    public static SceneObject Toggle(bool isOn = false) =>
        Box("Toggle").Size(Art.Ui.Kit.ToggleOn.Width, Art.Ui.Kit.ToggleOn.Height)
        [
            Image(Art.Ui.Kit.ToggleOff).At(Middle).As(out SceneObject off),
            Image(Art.Ui.Kit.ToggleOn).At(Middle).As(out SceneObject on),
            new Toggle(isOn) { On = on, Off = off }
        ];

    /// <summary>A box to tick, with its words beside it.</summary>
    public static SceneObject Check(Term caption, bool isOn = false) =>
        Row(gap: 16)
        [
            Sheet(Art.Ui.Kit.Input).Size(60, 60)[Image(Art.Ui.Icons.Check, 56).At(Middle, 4, -6).As(out SceneObject tick)],
            Label(caption),
            new Toggle(isOn) { On = tick }
        ];

    public static SceneObject Slider(float width = 360, float value = 0.5f) =>
        Sheet(Art.Ui.Kit.BarTrack).Size(width, 44)
        [
            Sheet(Art.Ui.Kit.BarFillGreen).Fill(7, 6, 7, 6).As(out Frame bar),
            Image(Art.Ui.Kit.SliderKnob).As(out SceneObject knob),
            new Slider(value) { Bar = bar, Knob = knob }
        ];

    /// <summary>One line to type into.</summary>
    /// <param name="hint">What belongs here; shown while it is empty.</param>
    /// <param name="isSecret">Shows dots instead of letters.</param>
    public static SceneObject Input(float width = 360, Term hint = default, bool isSecret = false) =>
        Sheet(Art.Ui.Kit.Input).Size(width, 72)
        [
            Box("View").Fill(24, 0, 24, 0).Clip()
            [
                Label(hint, Skin.Quiet).At(Left).As(out SceneObject empty),
                Box("Words").At(Left)[new Text("", Skin.Body) { IsPlain = true, Align = TextAlign.Left }.As(out var words)]
            ],
            new InputField { Label = words, Hint = empty, IsSecret = isSecret, Look = Skin.Caret }
        ];

    /// <summary>
    /// One line to type into. The picture hangs at its left, and still tells what belongs there when the hint has gone.
    /// </summary>
    public static SceneObject IconInput(Picture icon, Term hint, float width = 460, bool isSecret = false) =>
        Input(width, hint, isSecret)[Image(icon, 80).At(Left, -90)];

    /// <summary>The same for a password.</summary>
    public static SceneObject PasswordInput(Term hint, float width = 460) => IconInput(Art.Ui.Icons.Lock, hint, width, isSecret: true);

    /// <summary>A line to type into under its caption; its frame turns red while something is wrong with it.</summary>
    public static SceneObject CheckedInput(Term caption, float width, Term hint = default) =>
        Box("CheckedInput").Size(width, 112)
        [
            Label(caption, Skin.Quiet).At(TopLeft, 8),
            Box("Frame").Size(width + 12, 84).At(Bottom, 0, -6)[new Patch(SKColors.Transparent, radius: 26)],
            Input(width, hint).At(Bottom)
        ];

    /// <summary>A step back and a step on, with what they change between them. Both buttons are called after their classes.</summary>
    public static SceneObject Stepper(string previous, SceneObject value, string next, float width) =>
        Box("Stepper").Size(width, 84)
        [
            IconButton(Art.Ui.Icons.ArrowLeft).Named(previous).At(Left),
            value.At(Middle),
            IconButton(Art.Ui.Icons.ArrowRight).Named(next).At(Right)
        ];

    /// <summary>What is set at the left, and the control that sets it at the right.</summary>
    public static SceneObject Field(Term caption, SceneObject control, float width = 720) =>
        Box("Field").Size(width, 88)
        [
            Label(caption, Skin.Message).At(Left),
            control.At(Right)
        ];

    /// <summary>Shows the chosen answer, and all of them when it is pressed.</summary>
    public static SceneObject Dropdown(float width, params Term[] answers) =>
        Sheet(Art.Ui.Kit.Input).Size(width, 72)
        [
            Label("").At(Left, 24).As(out Text label),
            Image(Art.Ui.Icons.ArrowDown, 40).At(Right, 18),
            Box("Answers").Size(width, 0).At(Top, 0, 68)
            [
                new Backdrop(SKColors.Transparent),
                new Frame(Art.Ui.Kit.Input),
                new Button(),
                Box("View").Fill(0, 10, 0, 10).Clip()[Column(gap: 2).At(Top).As(out SceneObject lines)],
                new ScrollRect { Content = lines },
                new Choice { Options = [] }.As(out var list)
            ],
            new Dropdown { Label = label, Captions = answers, List = list, Lines = lines, BuildLine = answer => AnswerOf(answer, width - 20) }
        ];

    static Option AnswerOf(Term answer, float width) =>
        Option(Box(answer.Name).Size(width, 60), Sheet(Art.Ui.Kit.RowSelected).Fill(), null, Label(answer).At(Left, 16));

    /// <summary>An object that looks one way while it is chosen and another way otherwise.</summary>
    static Option Option(SceneObject item, SceneObject on, SceneObject? off, params ReadOnlySpan<IPart> content)
    {
        var button = new Button();
        if (off is not null) _ = item[off];
        _ = item[button, on][content];
        return new Option(button, on, off);
    }
}
