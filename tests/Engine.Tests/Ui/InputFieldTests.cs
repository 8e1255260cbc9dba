using SkiaSharp;

namespace Tests;

public sealed class InputFieldTests : CanvasTest
{
    const KeyModifiers Shift = KeyModifiers.Shift, Control = KeyModifiers.Control;

    readonly List<string> heard = [];

    [Fact]
    public void Keys_edit_whole_letters()
    {
        var field = Field();
        field.Type("ab👋🏽e\u0301");
        Press(EditKey.Left, EditKey.Left, EditKey.Backspace);
        Assert.Equal("a👋🏽e\u0301", field.Content);
        Press(EditKey.Delete, EditKey.End, EditKey.Backspace);
        Assert.Equal("a", field.Content);
        Assert.Equal(["ab👋🏽e\u0301", "a👋🏽e\u0301", "ae\u0301", "a"], heard);

        field.SetQuietly("");
        Assert.Equal(("", 4), (field.Content, heard.Count));
    }

    [Fact]
    public void Text_is_selected_copied_cut_replaced_and_brought_back()
    {
        var field = Field();
        field.Type("one two");
        Display.Keyboard.Press(EditKey.Left, Shift | Control);
        Display.Keyboard.Press(EditKey.X, Control);
        Display.Keyboard.Press(EditKey.Home);
        Display.Keyboard.Press(EditKey.V, Control);
        Assert.Equal("twoone ", field.Content);
        Display.Keyboard.Press(EditKey.A, Control);
        field.Type("x");
        Assert.Equal("x", field.Content);
        Display.Keyboard.Press(EditKey.Z, Control);
        Display.Keyboard.Press(EditKey.Z, Control);
        Assert.Equal("one ", field.Content);
    }

    [Fact]
    public void A_press_puts_the_caret_between_letters_and_a_drag_selects()
    {
        var field = Field();
        field.Type("iiWWW");
        var label = field.Label.Owner;
        Display.Pointer.Down(PointOf(label, 0.01f));
        Display.Pointer.Move(PointOf(label, 0.8f));
        Display.Pointer.Up(PointOf(label, 0.8f));
        field.Type("-");
        Assert.Equal("-W", field.Content);

        field.Set("iiWWW");
        Wait(1);
        Click(label);
        field.Type("|");
        Assert.Equal("iiW|WW", field.Content);
        Wait(1);
        Click(label);
        Click(label);
        field.Type("all");
        Assert.Equal("all", field.Content);
    }

    [Fact]
    public void Passwords_stay_hidden_numbers_stay_numbers_and_nothing_grows_too_long()
    {
        var secret = Field(isSecret: true);
        secret.Type("secret");
        Clipboard.Set("kept");
        Display.Keyboard.Press(EditKey.A, Control);
        Display.Keyboard.Press(EditKey.C, Control);
        Assert.Equal(("kept", "••••••"), (Clipboard.Get(), secret.Label.Content.ToString()));

        Language.Use("de");
        var number = Field(isDecimal: true);
        number.Type("1.x5,2");
        Assert.Equal("1,52", number.Content);
        Assert.True(Numbers.TryRead(number.Content, out var value) && value == 1.52m);

        var name = Field(maxLength: 5);
        name.Type("abc👋👋");
        Assert.Equal("abc👋", name.Content);
    }

    [Fact]
    public void An_input_method_shows_its_letters_before_they_count()
    {
        var field = Field();
        field.Type("ac");
        Display.Keyboard.Press(EditKey.Left);
        field.Compose("にほ", 2);
        Display.Keyboard.Press(EditKey.Backspace);
        Assert.Equal(("ac", "aにほc"), (field.Content, field.Label.Content.ToString()));
        field.Compose("", 0);
        field.Type("日本");
        Assert.Equal("a日本c", field.Content);
    }

    [Fact]
    public void Long_text_moves_so_that_the_caret_is_seen()
    {
        var field = Field(maxLength: 100);
        field.Type(new string('W', 40));
        Assert.True(field.Label.Transform.AnchoredPosition.X < -500);
        Display.Keyboard.Press(EditKey.Home);
        Assert.Equal(0, field.Label.Transform.AnchoredPosition.X);
        Assert.Equal(0, BytesAtRest());
    }

    [Fact]
    public void Tab_goes_through_the_form_and_Enter_sends_it()
    {
        var (first, second, send) = (Field(), Field(), new Button());
        var sent = 0;
        send.Click.AddListener(() => sent++);
        var form = Shown(Box(600, 400)
        [
            new WindowElement(),
            new Form { TabOrder = [second, first], DefaultButton = send },
            Box(100, 50).At(Place.Bottom)[send]
        ]);
        first.Owner.SetParent(form);
        second.Owner.SetParent(form);

        Display.Focus = null;
        Display.Keyboard.Press(EditKey.Enter);
        Assert.Equal(0, sent); // the form is hidden
        form.Get<WindowElement>().Show(instant: true);
        Wait(0.7);
        Display.Keyboard.Press(EditKey.Enter);
        Display.Keyboard.Press(EditKey.Tab);
        Assert.Equal((1, true), (sent, second.IsFocused));
        Display.Keyboard.Press(EditKey.Tab);
        Display.Keyboard.Press(EditKey.Enter);
        Assert.Equal((2, true), (sent, first.IsFocused));
        form.Get<WindowElement>().Hide();
        Assert.Null(Display.Focus);
        form.Get<WindowElement>().Show();
        first.Focus();

        var (message, ok) = (new WindowElement(), new Button());
        Shown(Box(900, 900)[new Backdrop(SKColors.Gray), message, new Form { DefaultButton = ok }, ok]);
        ok.Click.Bind(() => message.Hide());
        message.Show();
        Assert.Null(Display.Focus);
        Wait(0.7);
        Display.Keyboard.Press(EditKey.Enter);
        Assert.False(message.IsVisible);
        Wait(0.3);
        Display.Keyboard.Press(EditKey.Enter);
        Assert.Equal(2, sent); // whoever confirms a message twice does not send the form again
        Wait(0.7);
        Display.Keyboard.Press(EditKey.Enter);
        Assert.Equal(3, sent);
    }

    InputField Field(bool isSecret = false, bool isDecimal = false, int maxLength = 24)
    {
        var words = new Text("", Style) { IsPlain = true, Align = TextAlign.Left };
        var field = new InputField
        {
            Label = words,
            IsSecret = isSecret,
            IsDecimal = isDecimal,
            MaxLength = maxLength,
            Look = new(SKColors.Red, SKColors.Blue, SKColors.Gold)
        };
        Shown(Box(300, 60)[Box().Fill(10).Clip()[Box().At(Place.Left)[words]], field]);
        field.Changed.AddListener(heard.Add);
        field.Focus();
        return field;
    }

    void Press(params EditKey[] keys)
    {
        foreach (var key in keys) Display.Keyboard.Press(key);
    }
}
