namespace Game;

/// <summary>Clears password fields, so that the device's next user finds no password in a form.</summary>
static class TypedPasswords
{
    public static void ForgetPasswords(this SceneObject form)
    {
        foreach (var field in form.All<InputField>())
            if (field.IsSecret) field.Set("");
    }
}

/// <summary>Closes a window and clears its password fields.</summary>
public sealed class ClosePasswordFormButton : CloseUIElement
{
    protected override void OnClick()
    {
        Owner.FindUpwards<Form>()!.Owner.ForgetPasswords();
        base.OnClick();
    }
}
