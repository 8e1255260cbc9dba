namespace Game;

/// <summary>What the next step makes of a thing, and what it costs.</summary>
static class ItemStepPanelView
{
    /// <param name="step">What is counted, such as levels.</param>
    /// <param name="buy">On the button.</param>
    /// <param name="maxed">Why there is no next step, if there is none.</param>
    public static SceneObject Build<TActivator>(Picture icon, Term step, Term buy, Term maxed, ItemStepPanel<TActivator> panel)
        where TActivator : ButtonActivationController, new() =>
        Page(step.Name)
        [
            Column(gap: 20).At(Top, 0, 36)
            [
                StatPanelView.Build(icon, step, panel.levelStatPanel),
                StatPanelView.Build(Art.Ui.Icons.Hammer, Terms.Screens.ItemManipulationWindow_BasePowerLabel, panel.basePowerStatPanel),
                StatPanelView.Build(Art.Ui.Icons.Power, Terms.Screens.ItemManipulationWindow_FullPowerLabel, panel.fullPowerStatPanel, isResult: true)
            ],
            PriceButton(buy, "").At(Bottom, 0, 20)[panel.buyButton, new TActivator()],
            Row(gap: 24).At(Bottom, 0, 24).As(out panel.maxedNote)
            [
                Image(Art.Ui.Icons.Maxed, 90),
                Label(maxed, Skin.Message, width: 600, TextAlign.Left)
            ],
            panel
        ];
}
