namespace Game;

/// <summary>A mesh on a canvas, white without a texture.</summary>
public sealed class UIMeshObject() : MeshGraphic(null, Picture.White)
{
    Picture? objectTexture;

    public Picture? texture
    {
        get => objectTexture;
        set => Picture = (objectTexture = value) ?? Picture.White;
    }

    public void RefreshMesh(Mesh? newMesh) => Mesh = newMesh;
}
