namespace Game;

/// <summary>Whoever sits down at this device next shall not find a password waiting in a form.</summary>
static class TypedPasswords
{
    public static void ForgetPasswords(this SceneObject form)
    {
        foreach (var field in form.All<InputField>())
            if (field.IsSecret) field.Set("");
    }
}

/// <summary>Closes a window in which passwords are typed.</summary>
public sealed class ClosePasswordFormButton : CloseUIElement
{
    protected override void OnClick()
    {
        Owner.FindUpwards<Form>()!.Owner.ForgetPasswords();
        base.OnClick();
    }
}
