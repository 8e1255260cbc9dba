namespace Gallery;

/// <summary>The kit's particle effects, for docs/screens.md. Draw with <c>--seconds 0.5</c>.</summary>
static class EffectsView
{
    public static SceneObject Build() => KitView.Sheet(Grid(4, 430, 480)
    [
        Example("Vapour(240)", Vapour(240).At(Bottom, 0, 100)),
        Example("Glitter(240, 240)", Glitter(240, 240).At(Middle)),
        Example("Snow(400, 400)", Snow(400, 400).At(Middle)),
        Example("Sparks(160)", Sparks(160).At(Middle)),
        Example("Dust(160)", Dust(160).At(Middle)),
        Example("Shatter(160, colours)", Shatter(160, new(0x9a, 0x62, 0xdc), new(0x54, 0x30, 0x9a)).At(Middle))
    ]);

    static SceneObject Example(string word, SceneObject effect) =>
        Sheet(Art.Ui.Kit.Row)[effect[new AutoPlay()], Label(word, Skin.Quiet with { Size = 20 }).At(Top, 0, 14)];

    sealed class AutoPlay : Component
    {
        protected override void Created()
        {
            foreach (var system in Owner.All<ParticleSystem>()) system.Play();
        }
    }
}
