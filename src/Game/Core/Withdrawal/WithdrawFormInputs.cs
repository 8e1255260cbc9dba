/*
 * Builds the amount and address inputs of a withdrawal form through one shared helper, which
 * attaches the change reporter, after which each caller sets its own limits on the field.
 */
namespace Game;

/// <summary>The inputs of a <see cref="WithdrawForm"/>, each with the component that reports its changes.</summary>
static class WithdrawFormInputs
{
    public static SceneObject Amount<TReporter>(Term caption, float width, out InputField amount) where TReporter : GameComponent, new()
    {
        var input = Reported<TReporter>(caption, width, out amount);
        (amount.IsDecimal, amount.MaxLength) = (true, 12);
        return input;
    }

    public static SceneObject Address<TReporter>(Term caption, float width, out InputField address) where TReporter : GameComponent, new()
    {
        var input = Reported<TReporter>(caption, width, out address);
        address.MaxLength = Limits.WalletAddressLength;
        return input;
    }

    static SceneObject Reported<TReporter>(Term caption, float width, out InputField field) where TReporter : GameComponent, new()
    {
        var input = CheckedInput(caption, width);
        // First throws when the built input holds no field, so callers never get a null one.
        field = input.All<InputField>().First();
        // The reporter joins the field's own object, not the returned outer one.
        _ = field.Owner[new TReporter()];
        return input;
    }
}
