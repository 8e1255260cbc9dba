namespace Game;

/// <summary>A mission's card, or a placeholder for an empty slot.</summary>
static class MissionEntryView
{
    const float Inside = 236;

    public static SceneObject Build() =>
        Box("MissionEntry")
        [
            Box("Free").Fill()
            [
                Pin(),
                Image(Art.Ui.Icons.Hurry, 110).At(Middle),
                Label(Terms.Screens.MissionWindow_FreeText, Skin.Quiet, width: Inside).At(Middle, 0, 134)
            ].As(out SceneObject free),
            Box("Note").Fill()
            [
                Sheet(Skin.Card(Rarity.Common)).Fill(),
                Pin(),
                Image(Art.Ui.Kit.Shadow, 150).At(Top, 0, 168),
                Box("Picture").Size(164, 164).At(Top, 0, 30)[new EntityPresentationUserMissionUI().As(out var picture)],
                Image(Art.Ui.Icons.Check, 96).At(Top, 56, 116).As(out SceneObject doneMark),
                Label("", Skin.Body, width: Inside).At(Top, 0, 202).As(out Text missionName),
                MaterialReward(out var materialPicture, out var materialAmount).At(TopLeft, -6, 106).As(out SceneObject material),
                Box("Info").Size(Inside, 116).At(Bottom, 0, 112)
                [
                    // Both pads show reward and time; they differ in which of the two stands out.
                    Box("RewardPad").Fill().As(out SceneObject rewardPad)
                    [
                        Reward(out var reward),
                        Row(gap: 8).At(Bottom, 0, 4)[Image(Art.Ui.Icons.Clock, 36), Label("", Skin.Body).As(out Text plainTimer)]
                            .As(out SceneObject duration)
                    ],
                    Box("TimerPad").Fill().As(out SceneObject timerPad)
                    [
                        Reward(out var plainReward),
                        Bar(0, width: Inside).At(Bottom).Growing(out var filler).Saying(out var timer)
                    ],
                    new Button(),
                    new MissionInfoFader { rewardPad = rewardPad, accomplishTimerPad = timerPad }.As(out var fader)
                ],
                Button(Terms.Screens.MissionWindow_AcceptButton, Skin.Green).Size(Inside, 84).At(Bottom, 0, 24).As(out Button accept),
                Button(Skin.Blue, Inside, Image(Art.Ui.Icons.Video, 44), Label(Terms.Screens.MissionWindow_AccelerateButton, Skin.SmallPrice))
                    .At(Bottom, 0, 24).As(out Button accomplish),
                Button(Terms.Screens.MissionWindow_ClaimRewardButton, Skin.Green).Size(Inside, 84).At(Bottom, 0, 24).As(out Button claim)
            ].As(out SceneObject note),
            new MissionEntry
            {
                availableMissionContainer = note,
                unavailableMissionContainer = free,
                picture = picture,
                missionName = missionName,
                reward = reward,
                material = material,
                materialPicture = materialPicture,
                materialAmount = materialAmount,
                plainReward = plainReward,
                plainTimer = plainTimer,
                duration = duration,
                infoFader = fader,
                missionTimer = timer,
                missionTimerFiller = filler,
                doneMark = doneMark,
                acceptButton = accept,
                accomplishButton = accomplish,
                rewardButton = claim
            }
        ];

    static SceneObject Reward(out Text sum) =>
        Box("Reward").Size(Inside, 74).At(Top, 0, -14)
        [
            Label(Terms.Screens.MissionWindow_RewardLabel, Skin.Quiet).At(Top),
            FittedLabel("", Skin.Message, margin: 8).At(Bottom).As(out sum)
        ];

    static SceneObject Pin() => Image(Art.Ui.Kit.Badge, 40).At(Top, 0, -6);

    /// <summary>The material that a mission rewards in addition to currency.</summary>
    static SceneObject MaterialReward(out EntityPresentationUserMaterialUI picture, out Text amount) =>
        Image(Art.Ui.Kit.Plaque, 84)
        [
            Box("Material").Size(60, 60).At(Middle)[new EntityPresentationUserMaterialUI().As(out picture)],
            Label("", Skin.SmallPrice).At(BottomRight, 8, 0).As(out amount)
        ];
}
