/*
 * Drives LiveUpdates.Follow with hand-made answers: Ask stores an open task for each question, and
 * Answer completes the newest one when the test chooses. The shown text and the drawing counter
 * then tell whether an answer was used.
 */
namespace Tests;

/// <summary>How open windows keep up with what other players do.</summary>
public sealed class LiveUpdateTests
{
    [Fact]
    public void Nothing_is_asked_before_the_last_answer_and_only_news_about_what_is_shown_are_drawn()
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        var (isOpen, shown, drawn) = (true, "Soup", 0);
        var answers = new List<TaskCompletionSource<string?>>();
        LiveUpdates.Follow("Looking into the pot", () => isOpen, () => shown, Ask, soup => (shown, drawn) = (soup, drawn + 1));

        player.Wait(20, frameTime: 0.1);
        Answer("Hot soup", asked: 1);
        Assert.Equal(("Hot soup", 1), (shown, drawn));
        Answer("Hot soup", asked: 2);
        Assert.Equal(1, drawn);
        player.Wait(5);
        // The shown text changes while the third question is open, so its answer is dropped and
        // drawn stays 1.
        shown = "Tea";
        Answer("Cold soup", asked: 3);
        Assert.Equal(("Tea", 1), (shown, drawn));
        isOpen = false;
        player.Wait(20, frameTime: 0.1);
        Assert.Equal(3, answers.Count);

        Task<string?> Ask()
        {
            answers.Add(new());
            return answers[^1].Task;
        }

        void Answer(string soup, int asked)
        {
            player.WaitUntil(() => answers.Count >= asked);
            // WaitUntil accepts more questions than expected; this line does not, so a question
            // sent before the last answer fails here.
            Assert.Equal(asked, answers.Count);
            answers[^1].SetResult(soup);
            player.Wait(0.1);
        }
    }
}
