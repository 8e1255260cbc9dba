namespace Engine;

/// <summary>
/// A group of input fields: Tab moves to the next field, Enter presses the default button. Fields outside a form are tabbed through in the
/// tree order of their window.
/// </summary>
public sealed class Form : Component
{
    /// <summary>The fields in tab order. If empty, all fields of the form are used in tree order.</summary>
    public IReadOnlyList<InputField> TabOrder { get; set; } = [];
    public Button? DefaultButton { get; set; }

    /// <summary>Handles Tab or Enter while no field has the focus. Returns false for other keys, or if the form is closed or covered.</summary>
    internal bool TryPress(EditKey key)
    {
        var fields = OpenFields(Owner, this);
        if (key == EditKey.Tab && fields.Count > 0 && fields[0].Owner.IsInFront) fields[0].Focus();
        else if (key == EditKey.Enter && DefaultButton is { } button && button.Owner.IsInFront) Scene.Display.Keyboard.Press(button, key);
        else return false;
        return true;
    }

    /// <summary>Moves the focus by a number of fields, wrapping around.</summary>
    internal static void Step(InputField from, int steps)
    {
        var form = from.Owner.FindUpwards<Form>();
        var around = form?.Owner ?? from.Owner.FindUpwards<WindowElement>()?.Owner ?? from.Owner.Canvas!.Owner;
        var fields = OpenFields(around, form);
        var next = fields[(fields.IndexOf(from) + steps + fields.Count) % fields.Count];
        next.Focus();
        next.SelectAll();
    }

    internal static void Submit(InputField from)
    {
        if (from.Owner.FindUpwards<Form>()?.DefaultButton is { } button) button.Owner.Scene!.Display.Keyboard.Press(button, EditKey.Enter);
        else from.Leave();
    }

    static List<InputField> OpenFields(SceneObject around, Form? form)
    {
        var fields = form is { TabOrder.Count: > 0 } ? form.TabOrder : around.All<InputField>();
        return [.. fields.Where(static field => field.Owner.IsShown)];
    }
}
