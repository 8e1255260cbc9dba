/*
 * Turns game events into entries of the event journal under the service name "analytics". Most
 * handlers only pass an event on, but the tutorial's also measures time: the start of the current
 * phase is kept in the preferences, so a phase that spans a restart is still measured from its
 * beginning. Created restores that start before it subscribes, because OnSwitchPhase subtracts it.
 */
using System.Text.Json;

namespace Game;

/// <summary>Reports which windows are opened, what is about to be bought, and how long the tutorial's phases take.</summary>
public sealed class EventsAnalyser : GameComponent
{
    const string phaseTimeKey = "TutorialPhaseTime";
    const int firstPhase = 1, lastPhase = 15;

    TutorialDateTime tutorialDateTime = new();

    protected override void Created()
    {
        RestorePhaseTime();
        Events<LegendsWallWindowEvents>().OpenWallOfLegendsWindow += () => Send("LegendsWallWindowOpened");
        Events<DragonRewardEvents>().OpenPrizeFundWindow += () => Send("PrizeFundWindowOpened");
        Events<GlobalUIEvents>().ContextHelpButtonPressed += () => Send("ContextHelpButtonPressed");
        Events<GameContextEvents>().ActivateGameContext += (name, _) =>
        {
            if (name == nameof(RatingScreenGameContext)) Send("RatingWindowOpened");
        };
        Events<PremiumShopWindowEvents>().BuyPremiumShopItem += item => Send("PremiumShopItemBuyed", ("Value", item.Value));
        Events<PremiumShopWindowEvents>().ExchangePremium += offer =>
            Send("PremiumShopExchange", ("Ingame Value", offer.Ingame), ("Premium Value", offer.Premium));
        Events<TutorialEvents>().SwitchPhase += (left, _) => OnSwitchPhase(left);
    }

    /// <summary>
    /// Leaving phase 4 at 12:01:30, when it began at 12:00:00, sends TutorialStep with 4 and
    /// 00:01:30. The first phase is reported without a time.
    /// </summary>
    void OnSwitchPhase(int left)
    {
        var time = ("Time_Since_Phase_Started", (object)(Scene.Clock.Now - tutorialDateTime.currentDateTime).ToString(@"hh\:mm\:ss"));
        if (left == firstPhase) Send("TutorialStart");
        else if (left == lastPhase) Send("TutorialComplete", time);
        else Send("TutorialStep", ("Tutorial_Step", left), time);
        // Comes after the time has been computed, since it overwrites the start: the moment one
        // phase is left is the moment the next begins.
        Store(new() { currentDateTime = Scene.Clock.Now, phase = left });
    }

    void RestorePhaseTime()
    {
        // A missing preference reads as the JSON text "null" and so yields null, as unreadable
        // JSON does below; both then start the clock now.
        try { tutorialDateTime = JsonSerializer.Deserialize<TutorialDateTime>(Service<Preferences>().GetString(phaseTimeKey, "null"))!; }
        catch (JsonException) { tutorialDateTime = null!; }
        if (tutorialDateTime is null) Store(new() { currentDateTime = Scene.Clock.Now });
    }

    void Store(TutorialDateTime changed)
    {
        tutorialDateTime = changed;
        Service<Preferences>().SetString(phaseTimeKey, JsonSerializer.Serialize(changed));
        Service<Preferences>().Save();
    }

    static void Send(string name, params IEnumerable<(string, object)> parameters) => EventJournal.Send("analytics", name, parameters);
}

/// <summary>When the current phase of the tutorial began, and which was left before it.</summary>
public sealed class TutorialDateTime
{
    public DateTimeOffset currentDateTime { get; set; }
    public int phase { get; set; }
}
