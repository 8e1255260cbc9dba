/*
 * Measures labels to tell whether braces and tags are drawn as pictures and styles or as plain
 * characters.
 */
namespace Tests;

public sealed class LabelTests : IDisposable
{
    readonly Scene scene = new(new Display());

    [Fact]
    public void A_player_called_gem_is_not_a_picture()
    {
        Language.Use("en");
        Assert.Equal(Skin.Body.Size * 1.5f, WidthOf("{gem}"));
        Assert.True(WidthOf(Term.Plain("{gem}")) > WidthOf("gem"));
        Term greeting = "Hello {0}";
        // An argument marked as plain keeps its braces as characters, about as wide as round
        // brackets, hence the tolerance of 8.
        Assert.Equal(WidthOf(greeting.With("(gem)")), WidthOf(greeting.With(Term.Plain("{gem}"))), 8f);
        Assert.Equal(WidthOf("bold"), WidthOf("<color=#8c2350>bold</color>"));
        Assert.True(WidthOf(Term.Plain("<b>bold</b>")) > WidthOf("b bold b"));
    }

    float WidthOf(Term words)
    {
        var label = Kit.Label(words);
        scene.Load(label);
        return label.Transform.Size.X;
    }

    public void Dispose() => scene.Dispose();
}
