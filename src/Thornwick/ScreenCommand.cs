using Game;

namespace Thornwick;

/// <summary>The console command <c>screen WorldTreeGameContext</c>, which shows a screen of the game, with its argument if it takes one.</summary>
sealed class ScreenCommand
{
    /// <summary>Runs work on the game's thread. Null before the game is built.</summary>
    public SynchronizationContext? Game { private get; set; }

    /// <summary>Returns once the screen is there, or null if the line is another command.</summary>
    public string? Answer(string line)
    {
        if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not ["screen", var name, .. var rest]) return null;
        if (Game is null) return "The game is starting";
        var answer = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
        Game.Post(_ => Show(name, rest is [var word] && long.TryParse(word, out var argument) ? argument : 0, answer), null);
        return answer.Task.Result;
    }

    void Show(string name, long argument, TaskCompletionSource<string> answer)
    {
        if (!EVGlobal.Instance.Get<GameContextSelector>().Has(name)) answer.SetResult($"There is no screen '{name}'");
        else
        {
            EVGlobal.Events<GameContextEvents>().ActivateGameContext?.Invoke(name, argument);
            AnswerWhenShown(answer);
        }
    }

    /// <summary>Looks once a frame whether the switch is over and its overlay gone.</summary>
    void AnswerWhenShown(TaskCompletionSource<string> answer)
    {
        var selector = EVGlobal.Instance.Get<GameContextSelector>();
        if (selector.ActivationInProgress || selector.Owner.Scene!.Root.All<InterscreenController>().Exists(cover => cover.uiElement.IsVisible))
            Game!.Post(_ => AnswerWhenShown(answer), null);
        else answer.SetResult(selector.CurrentContextName);
    }
}
