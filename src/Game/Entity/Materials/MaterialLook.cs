namespace Game;

static class MaterialLook
{
    public static Term NameOf(int kind) => new($"Entities/MaterialKindLK_{kind:00}");
}
