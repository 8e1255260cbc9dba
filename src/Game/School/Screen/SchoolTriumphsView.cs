/*
 * Lays out the glory and level celebrations on a cover that fills the screen, and hands their
 * components to SchoolTriumphs, which plays them.
 */
namespace Game;

static class SchoolTriumphsView
{
    public static SceneObject Build() =>
        Box("SchoolTriumphs").Fill()
        [
            Triumph(Row(gap: 12)[Image(Art.Ui.Icons.Glory, 150), Label("", Skin.Title with { Size = 90 })[Example("+15")]], out var glory)
                .At(Middle, 0, -330),
            Triumph(LevelStar("2", 300), out var level).At(Middle, -480, 0),
            new SchoolTriumphs { glory = glory, level = level }
        ];

    /// <summary>
    /// The component hides its box when created, so the sample has to show it again.
    /// </summary>
    static SceneObject Triumph(SceneObject prize, out Triumph triumph) =>
        Box("Triumph").Size(300, 300)
        [
            Sparks(380).At(Middle).As(out ParticleSystem sparks),
            prize.At(Middle).Saying(out var text),
            new Triumph { text = text, sparks = sparks }.As(out triumph),
            new Samples(shown => shown.Hidden = false)
        ];
}
