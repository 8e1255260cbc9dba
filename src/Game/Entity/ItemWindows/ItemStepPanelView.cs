namespace Game;

/// <summary>An item's stats before and after the next upgrade step, and the button that buys the step.</summary>
static class ItemStepPanelView
{
    /// <param name="step">The caption of the upgraded stat, such as "Level".</param>
    /// <param name="buy">The caption of the buy button.</param>
    /// <param name="maxed">The text shown when there is no next step.</param>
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
