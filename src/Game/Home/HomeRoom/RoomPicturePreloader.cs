namespace Game;

/// <summary>Starts loading the home room's pictures at login, so that they are ready when the room opens.</summary>
public sealed class RoomPicturePreloader : GameComponent
{
    protected override void Created() => Events<SystemEvents>().AccountDataAvailable += _ => Owner.PreparePictures();
}
