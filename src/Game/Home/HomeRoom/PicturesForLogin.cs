namespace Game;

/// <summary>Whoever logs in comes here a moment later. By then the pictures are there.</summary>
public sealed class PicturesForLogin : GameComponent
{
    protected override void Created() => Events<SystemEvents>().AccountDataAvailable += _ => Owner.PreparePictures();
}
