namespace Game;

/// <summary>Lets Enter press a button while its window is in front.</summary>
public sealed class UINavigationOnEnterPress(Button button) : KeyboardNavigation
{
    protected override void Created() => Form.DefaultButton = button;
}

/// <summary>Lets Tab move the focus through these inputs, in this order, while their window is in front.</summary>
public sealed class UINavigationOnTabPress(params InputField[] elements) : KeyboardNavigation
{
    protected override void Created() => Form.TabOrder = elements;
}

/// <summary>Belongs on an object around the controls, and configures the engine's form there, which receives the keys.</summary>
public abstract class KeyboardNavigation : Component
{
    protected Form Form => Owner.Find<Form>() ?? Owner[new Form()].Get<Form>();
}
