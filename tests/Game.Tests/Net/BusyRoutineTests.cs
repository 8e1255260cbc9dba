namespace Tests;

public sealed class BusyRoutineTests
{
    [Theory]
    [InlineData("answered", "True False 7")]
    [InlineData("failed", "True False")]
    [InlineData("cancelled", "True False")]
    [InlineData("not implemented", "True False")]
    [InlineData("stopped", "True False")]
    public void The_overlay_is_released_however_a_call_ends_and_only_an_answer_is_passed_on(string outcome, string expected)
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        var (heard, call) = (new List<object>(), new TaskCompletionSource<int>());
        EVGlobal.Events<BusyScreenEvents>().Busy += (on, _, _, _) => heard.Add(on);

        var task = outcome == "not implemented" ? null : call.Task;
        var routine = player.The<ServerLogout>().StartRoutine(BusyServerCall.Get(task!, result => heard.Add(result)));
        if (outcome == "failed") call.SetException(new InvalidOperationException("as intended"));
        if (outcome == "cancelled") call.SetCanceled();
        if (outcome == "stopped") routine.Stop();
        call.TrySetResult(7);
        player.WaitUntil(() => !routine.IsRunning);

        Assert.Equal(expected, string.Join(' ', heard));
    }
}
