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

    /// <summary>A checkbox with a caption.</summary>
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

    /// <summary>A single-line text input.</summary>
    /// <param name="hint">Placeholder shown while the input is empty.</param>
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

    /// <summary>A single-line text input with an icon at its left, which identifies the input once the placeholder is gone.</summary>
    public static SceneObject IconInput(Picture icon, Term hint, float width = 460, bool isSecret = false) =>
        Input(width, hint, isSecret)[Image(icon, 80).At(Left, -90)];

    /// <summary>A masked text input with a lock icon, which takes no more characters than a password may have.</summary>
    public static SceneObject PasswordInput(Term hint, float width = 460)
    {
        var input = IconInput(Art.Ui.Icons.Lock, hint, width, isSecret: true);
        input.Get<InputField>().MaxLength = PasswordRule.MaxLength;
        return input;
    }

    /// <summary>A text input below a caption, with an <see cref="InputMark"/> for what is wrong in it.</summary>
    public static SceneObject CheckedInput(Term caption, float width, Term hint = default) =>
        Box("CheckedInput").Size(width, 112)
        [
            Label(caption, Skin.Quiet).At(TopLeft, 8),
            Box("Frame").Size(width + 24, 96).At(Bottom, 0, -12)[new Patch(SKColors.Transparent, radius: 32)],
            Input(width, hint).At(Bottom),
            new InputMark()
        ];

    /// <summary>A value between a left and a right arrow button; <paramref name="previous"/> and <paramref name="next"/> name the buttons.</summary>
    public static SceneObject Stepper(string previous, SceneObject value, string next, float width) =>
        Stepper(IconButton(Art.Ui.Icons.ArrowLeft).Named(previous), value, IconButton(Art.Ui.Icons.ArrowRight).Named(next), width);

    /// <summary>A value between a left and a right arrow button, which do what <paramref name="previous"/> and <paramref name="next"/> say.</summary>
    public static SceneObject Stepper(UIButtonActor previous, SceneObject value, UIButtonActor next, float width) =>
        Stepper(IconButton(Art.Ui.Icons.ArrowLeft)[previous], value, IconButton(Art.Ui.Icons.ArrowRight)[next], width);

    static SceneObject Stepper(SceneObject previous, SceneObject value, SceneObject next, float width) =>
        Box("Stepper").Size(width, 84)[previous.At(Left), value.At(Middle), next.At(Right)];

    /// <summary>A form row: the caption at the left, the control at the right.</summary>
    public static SceneObject Field(Term caption, SceneObject control, float width = 720) =>
        Box("Field").Size(width, 88)
        [
            Label(caption, Skin.Message).At(Left),
            control.At(Right)
        ];

    /// <summary>Shows the selected option, and opens the list of all options when clicked.</summary>
    public static SceneObject Dropdown(float width, params Term[] options) =>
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
            new Dropdown { Label = label, Captions = options, List = list, Lines = lines, BuildLine = caption => DropdownOption(caption, width - 20) }
        ];

    static Option DropdownOption(Term caption, float width) =>
        Option(Box(caption.Name).Size(width, 60), Sheet(Art.Ui.Kit.RowSelected).Fill(), null, Label(caption).At(Left, 16));

    /// <summary>A selectable option that shows <paramref name="on"/> while selected and <paramref name="off"/> otherwise.</summary>
    static Option Option(SceneObject item, SceneObject on, SceneObject? off, params ReadOnlySpan<IPart> content)
    {
        var button = new Button();
        if (off is not null) _ = item[off];
        _ = item[button, on][content];
        return new Option(button, on, off);
    }
}
