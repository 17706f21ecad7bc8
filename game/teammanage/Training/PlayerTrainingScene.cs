/*
 * Runs the training page: it picks the cards to list, turns clicks on a step into requests to the
 * server, and shows the answers. OnClickOk opens a popup for training or for reset, and the
 * popup's callback sends the request. The answers come in through Refresh, which redraws the page
 * and, after a training, opens the effect. currentType and sort decide what is listed, so they are
 * set before GetPlayer or GetPlayers is called.
 */
using Net;
using static Manage.Utility;
using State = PlayerBase.Training.State;

namespace TeamManage;

/// <summary>Training: every upgrade level opens a step, which is trained to a grade or reset.</summary>
public sealed class PlayerTrainingScene(TeamManageScene scene) : GrowthPageScene<PlayerTrainingSceneUI>(scene, SceneType.PlayerTraining)
{
    const int stepWasResetText = 1910107,
        resetLaterText = 114000022;

    protected override void OnEnter(PlayerTrainingSceneUI panel)
    {
        var card = TeamManageScene.TakeSelectPb();
        (currentType, sort) = (GetType(card), Sort.Customize);
        panel.onClickTabs = OnClickTabs;
        panel.onClickSort = order => RefreshPlayers(currentType, order);
        panel.onClickOk = OnClickOk;
        // GetPlayer filters by the sort set above, so a card whose training is complete opens the
        // page with no card chosen.
        panel.RefreshInfo(GetPlayer(card));
        panel.ApplyPlayers(GetPlayers());
        panel.SelectTab(currentType);
        panel.ResetSort(sort);
        panel.OnMoveToSelectCard();
    }

    /// <summary>The card, if the list in its present order holds it.</summary>
    PlayerBase? GetPlayer(PlayerBase? card) =>
        (sort == Sort.Customize ? card is { training.isComplete: false } : card is { enchant: >= 1 }) ? card : null;

    /// <summary>
    /// The list and the chosen card pass the same test in GetPlayer, so a card cannot stay chosen
    /// when the list has dropped it.
    /// </summary>
    List<PlayerBase> GetPlayers() => GetSortPlayers(GetCards().FindAll(card => GetPlayer(card) != null));

    void OnClickTabs(PlayerType type)
    {
        // A click on the open tab is ignored, as RefreshPlayers would drop the chosen card.
        if (type != currentType)
            RefreshPlayers(type, sort);
    }

    void RefreshPlayers(PlayerType type, Sort order)
    {
        (currentType, sort) = (type, order);
        subSceneUI?.RefreshInfo(null);
        subSceneUI?.ApplyPlayers(GetPlayers());
    }

    /// <summary>
    /// Under Sort.Customize a card whose training has just become complete goes in as null, which
    /// empties the info panel.
    /// </summary>
    void RefreshUI(PlayerBase card) => subSceneUI?.RefreshByTrainingResult(GetPlayer(card), GetPlayers());

    static void OnClickOk(PlayerBase card, int no)
    {
        if (card.training.GetStep(no, false) is not { } step)
            return;
        // An untrained step is offered for training. A trained one whose row is not open for the
        // card gets a toast naming row.enchant; otherwise, or if the table has no row, the reset
        // popup opens.
        if (step.state == State.None)
            TeamManageScene
                .GetPopupUI<PlayerTrainingOptionPopupUI>(PopupType.PlayerTrainingOption)
                ?.Apply(no, Shop.Utility.IsEnoughMoney, (count, target) => GProtocol.OnSend_R_PLAYER_TRANING(card, no, count, target));
        else if (TrainingStepTBL.GetData(no) is { } row && !GrowthRules.IsOpen(card, row))
            ToastPopupUI.Open(GetStringFormat(resetLaterText, no, row.enchant), isActiveBlock: true);
        else
            TeamManageScene
                .GetPopupUI<PlayerTrainingResetPopupUI>(PopupType.PlayerTrainingReset)
                ?.Apply(no, step.state, Shop.Utility.IsEnoughMoney, () => GProtocol.OnSend_R_PLAYER_TRANING_RESET(card, no));
    }

    /// <summary>
    /// The result tells whether the message was handled here. args[0] must hold the type that
    /// belongs to the id, or the cast throws.
    /// </summary>
    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID == RefreshID.OpenTrainingResultBox)
            OnTrainingResult((TrainingResult)args[0]!);
        else if (refreshID == RefreshID.TrainingReset)
            OnTrainingReset((TrainingReset)args[0]!);
        else
            return false;
        return true;
    }

    void OnTrainingResult(TrainingResult result)
    {
        // The page is redrawn first, so it is up to date even when the effect cannot be opened.
        RefreshUI(result.destCard);
        if (TrainingFxUI.Open(result) is not { } effect)
            return;
        // Assigned anew for each result, so the buttons act on this card and step and not on those
        // of an earlier training.
        effect.onClickReset = () => GProtocol.OnSend_R_PLAYER_TRANING_RESET(result.destCard, result.step.no);
        effect.onClickTraining = (count, target) => GProtocol.OnSend_R_PLAYER_TRANING(result.destCard, result.step.no, count, target);
    }

    void OnTrainingReset(TrainingReset reset)
    {
        ToastPopupUI.Open(GetStringFormat(stepWasResetText, reset.noStep), isActiveBlock: true);
        RefreshUI(reset.destCard);
    }
}
