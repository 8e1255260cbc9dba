namespace Game;

/// <summary>
/// Handles all server errors centrally, usually by showing the reason to the player. An error carries its reason as a text key:
/// "$REASON:ServerError/P_NoMonsterLK$".
/// </summary>
public sealed class GeneralServerError : GameComponent
{
    public required WindowElement generalServerDialog { get; init; }
    public required Text titleText { get; init; }
    public required Text messageText { get; init; }

    protected override void Created() => LocalHub.Error += OnError;

    void OnError(string message)
    {
        Events<GlobalUIEvents>().ResetControlInteractivity?.Invoke();
        var key = LocalizationParser.GetServerErrorString(message);
        switch (LocalizationParser.GetServerError(key))
        {
            case ServerError.P_InsufficientBattleEnergyLK:
                Events<GlobalUIEvents>().Ask(
                    Terms.UI.InsufficientBattleEnergy_ConfirmBuy, () => Events<BattleEnergyShopWindowEvents>().OpenWindow?.Invoke());
                break;
            case ServerError.P_InsufficientFundsLK:
                Events<GlobalUIEvents>().AskToGrowBalance(LocalizationParser.GetMissingCurrency(message));
                break;
            case ServerError.P_InvalidConnectionLK or ServerError.P_InvalidTemporaryPotionLK:
                Events<SystemEvents>().Disconnect?.Invoke();
                break;
            case ServerError.P_NoActivePersonalMonsterLK or ServerError.P_NoMonsterLK:
                Events<TeamMonsterEvents>().InvalidMonsterEncountered?.Invoke();
                break;
            default:
                Debug.Log(this, $"Message=\"{message}\", server message key=\"{key}\"");
                var translation = Language.Find(key);
                if (translation is not null) Debug.Log(this, $"Server message value=\"{translation}\"");
                // Without a known reason it is a fault of the game; with one, the player only has to do something else first.
                titleText.Content = translation is not null ? Terms.Screens.GeneralServerError_RefusalTitle : Terms.Screens.GeneralServerError_Title;
                messageText.Content = translation is not null ? new Term(key) : message;
                generalServerDialog.Show();
                break;
        }
    }
}
