namespace Tests;

public sealed class LiveEditingTests
{
    [Fact]
    public void After_a_change_of_code_the_session_is_played_again_at_the_pace_of_the_server()
    {
        var doors = new List<Door>();
        var live = new LiveEditing(Build, isWatched: true);
        while (!doors[0].Owner.Active) Pass();
        live.Do(0, static (scene, _) => scene.Display.Pointer.Move(new(960, 540)));
        live.Do(0, static (scene, _) => scene.Display.Pointer.Down(new(960, 540)));
        live.Do(0, static (scene, _) => scene.Display.Pointer.Up(new(960, 540)));
        Pass();
        Assert.Equal(1, doors[0].Opened);

        LiveEditing.UpdateApplication(null);
        live.RebuildIfChanged();
        Assert.Equal((2, 1), (doors.Count, doors[1].Opened));
        live.Scene.Dispose();

        void Pass() => live.Pass(0.01, static (scene, seconds) => scene.Frame(seconds));

        Scene Build()
        {
            doors.Add(new Door());
            var server = new LateAnswer(doors[^1], frames: doors.Count == 1 ? 2 : 10); // slower in the replay than in the recording
            var door = new SceneObject("door").Size(100, 100)[doors[^1]];
            return new Scene(new Display()).Load(new SceneObject("canvas")[new UiCanvas(0), server, door]);
        }
    }

    /// <summary>Stands in for a server: activates the door after a number of frames.</summary>
    sealed class LateAnswer(Door door, int frames) : Component, IFrameStep
    {
        void IFrameStep.FrameStep()
        {
            if (--frames == 0) door.Owner.Active = true;
        }
    }

    sealed class Door : Component, IClickTarget
    {
        public int Opened { get; private set; }

        protected override void Created() => Owner.Active = false;

        public void Clicked(PointerEvent pointer) => Opened++;
    }
}
