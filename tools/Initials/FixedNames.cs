using System.Linq;
using Microsoft.CodeAnalysis;

namespace Initials;

/// <summary>Names that stay as they are although they break the rule. New members don't belong here.</summary>
static class FixedNames
{
    /// <summary>Classes with several such names: the rule ignores all their members.</summary>
    static readonly string[] Classes =
    [
        "EntityPathsAsset", "MultiCurrencyExtensions", "RatingColorSettings", "ReferralsWindow", "ReleaseFeatures", "SchoolTutorialTestScript",
        "SocialPosterSettings", "TopDownListButton",
    ];

    static readonly string[] Members =
    [
        "AbstractElementalBattleStageController.ElementalBattleMainController", "AbstractRewardPanel.panel", "BusyScreenController.Ouroboros",
        "BusyScreenController.Triskelion", "CauldronDropField.gameLevel", "ChatMessagesScrollView.userId",
        "CollectMetalController.CollectMetalButtonSet", "CollectWoodSegment.originalSizeDelta", "CollectWoodSegment.rectTransform",
        "EdificationsScrollView.edificationsAvailable", "ExploreAccount.alienData", "FormattedText.defaultFontSize", "FormattedText.textValue",
        "GameCell.interActivity", "GameField.gameLevel", "GeneralEntityButton.button", "GeneralEntityButton.initiallyInteractable",
        "GeneralEntityButton.selectedBorder", "GeneralEntityScrollView.TrackableMode", "GeneralEntityScrollView.entityButtonList",
        "HitWallEffect.effect", "HookController.SproutPivot", "InitialCameraSet.viewportFactor", "ItemLevelPanel.levelUpgradeButton",
        "ItemViewLevelButton.button", "LegendsWallItemButton.rareItem", "LixiManager.currentEventPhase",
        "LixiTransactionPanel.transactionPanelScrollView", "MeshSplitData.meshData", "PieceObjects.meshObjects", "PostSystemMessage.body",
        "SettingsTemplate.EVSettingDisabled", "SetupPages.currentCategoryIndex", "ShaftEventWallTapGameController.specialItemPrice",
        "ShaftInvestmentsRatingEntry.investmentsText", "ShaftRatingEntry.nameText", "ShaftRatingEntry.ratingText",
        "ShaftReferralsRatingEntry.referralsText", "SpellRewardScrollView.amountColor", "SpriteProvider_RareItem.unknown",
        "TransactionPanel.transactionPanelScrollView", "TutorialPhaseArrow.arrowImage", "TutorialPhaseBase.phaseSettings",
        "TutorialPhaseSettings.purchaseableItems", "UIMeshObject.texture", "VadazareWithdrawWindow.premiumFrame",
        "WallCrusher.wallObjects", "WithdrawForm.addressFrame", "WithdrawLixiPanel.lixiFrame", "WorldMapZoom.zoomFactor",
    ];

    public static bool Contain(ISymbol member) =>
        Classes.Contains(member.ContainingType.Name) || Members.Contains($"{member.ContainingType.Name}.{member.Name}");
}
