namespace Engine;

/// <summary>
/// Fields that are filled in together: Tab goes from one to the next, Enter presses the default button. Fields without a form
/// follow each other as they stand in their window.
/// </summary>
public sealed class Form : Component
{
    /// <summary>Empty: all fields in here, as they stand.</summary>
    public IReadOnlyList<InputField> TabOrder { get; init; } = [];
    public Button? DefaultButton { get; init; }

    /// <summary>For a key that no field takes. False when the form is closed or something is in front of it.</summary>
    internal bool TryPress(EditKey key)
    {
        var fields = OpenFields(Owner, this);
        if (key == EditKey.Tab && fields.Count > 0 && fields[0].Owner.IsInFront) fields[0].Focus();
        else if (key == EditKey.Enter && DefaultButton is { } button && button.Owner.IsInFront) button.Press();
        else return false;
        return true;
    }

    /// <summary>After the last field comes the first.</summary>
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
        if (from.Owner.FindUpwards<Form>()?.DefaultButton is { } button) button.Press();
        else from.Leave();
    }

    static List<InputField> OpenFields(SceneObject around, Form? form)
    {
        var fields = form is { TabOrder.Count: > 0 } ? form.TabOrder : around.All<InputField>();
        return [.. fields.Where(static field => field.Owner.IsShown)];
    }
}
