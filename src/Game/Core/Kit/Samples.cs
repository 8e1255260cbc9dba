namespace Game;

/// <summary>Fills its object with example content. Only the gallery calls <see cref="Show"/>.</summary>
public sealed class Samples(Action<SceneObject> show) : Component
{
    /// <summary>Adds example entries to a list.</summary>
    public Samples(int count, Func<int, SceneObject> build) : this(list =>
    {
        var content = list.Find<ScrollRect>()?.Content ?? list;
        for (var i = 0; i < count; i++)
        {
            var entry = build(i);
            entry.SetParent(content, keepPlace: false);
            foreach (var inner in entry.All<Samples>().ToList()) inner.Show();
        }
    })
    {
    }

    public void Show() => show(Owner);
}

public static partial class Kit
{
    /// <summary>Example words for a label, or for the last label of a control.</summary>
    public static Samples Example(string words) => new(item => item.All<Text>().Last().Content = words);
}
