namespace Game;

/// <summary>One class in the file dialog.</summary>
public sealed class EntityClassEntry : PoolObjectTemplate
{
    public required Toggle toggle { get; init; }
    public required Text labelText { get; init; }

    public void Setup(SceneObject parent, ToggleGroup group, Term label, Action<bool> action)
    {
        Owner.SetParent(parent, keepPlace: false);
        toggle.Changed.AddListener(action);
        toggle.Group = group;
        labelText.Content = label;
    }

    public void SetValue(bool value) => toggle.Set(value);

    public void Clear()
    {
        toggle.Group = null;
        toggle.Changed.RemoveAllListeners();
    }
}
