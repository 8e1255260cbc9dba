namespace Game;

sealed class RedEnvelopesFeature : Feature
{
    public override IPart[] Services() => [new LixiManager()];

    public override SceneObject[] Windows() => [LixiShopWindowView.Build(), LixiAnnounceWindowView.Build(), LixiFinishedWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<LixiShopButton>(LixiShopButtonView.Build);
        pool.AddTemplate<LixiExchangeOfferProductButton>(LixiExchangeOfferProductButtonView.Build);
    }

    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomUpperRight ? [EventButton()] : [];

    /// <summary>Two nested objects, because the event and the tutorial hide the button independently.</summary>
    static SceneObject EventButton() =>
        Column(gap: 0)
        [
            Plaque(Terms.Screens.HomeRoom_LixiEventButton, Art.Ui.Icons.LetterRed)[new LixiEventButton(), new LixiEventButtonHider()],
            new LixiEventButtonInterfaceActivator()
        ];
}
