/*
 * Connects the potential page and its popups to the server. The page and popups call back into
 * this class, which sends the requests; the answers come in through Refresh, which passes them on
 * for display and then rebuilds the card list. A run of grade changes is a loop across both
 * classes: ChangePotential sends, Refresh hands the answer to RecursiveChange, and the page calls
 * ChangePotential again until the run is over. A request that fails ends the runs of both the page
 * and the growth popup.
 */
using Net;

namespace TeamManage;

/// <summary>Potential, for cards at the highest level: opening it, drawing its grade again, and growing a rating step by step.</summary>
public sealed class PlayerPotentialScene(TeamManageScene scene) : GrowthPageScene<PlayerPotentialSceneUI>(scene, SceneType.PlayerPotential)
{
    const int bestGradeText = 114000021;

    /// <summary>The answers so far in a run of grade changes.</summary>
    int curCount;

    PotentialGrowthPopupUI? growthPopup => sceneUI?.GetPopupUI<PotentialGrowthPopupUI>(PopupType.PotentialGrowth);

    /// <summary>
    /// A null card compares as false, so no card counts as one that can't grow.
    /// </summary>
    static bool CanGrow(PlayerBase? card) => card?.enchant >= EnchantBasicStatData.maxEnchant;

    protected override void OnEnter(PlayerPotentialSceneUI panel)
    {
        var card = TeamManageScene.TakeSelectPb();
        sort = Sort.Grade;
        panel.onClickTabs = type => RefreshPlayers(type, sort);
        panel.onClickSort = order => RefreshPlayers(currentType, order);
        panel.onClickOpen = OnClickOpen;
        panel.onClickGrowth = OnClickGrowth;
        panel.changePotential = ChangePotential;
        // A card below the highest level is replaced by null, and the page then opens with nobody
        // chosen.
        panel.Apply(CanGrow(card) ? card : null);
        panel.SelectTab(GetType(card));
        panel.ResetSort(sort);
        panel.OnMoveToSelectCard();
    }

    public override void OnRequestFailed()
    {
        subSceneUI?.EndRun();
        growthPopup?.EndRun();
    }

    void RefreshPlayers(PlayerType type, Sort order, bool isRefresh = false)
    {
        (currentType, sort) = (type, order);
        subSceneUI?.ApplyPlayers(GetSortPlayers(GetCards().FindAll(CanGrow)), isRefresh);
    }

    void OnClickOpen(PlayerBase card)
    {
        if (!card.potential.isValid)
            GProtocol.OnSend_R_PLAYER_POTENTIAL_OPEN(card);
        else if (card.potential.gradeTID >= (int)PotentialGradeData.Type.S)
            ToastPopupUI.Open(bestGradeText);
        else
            TeamManageScene.GetPopupUI<PotentialChangePopupUI>(PopupType.PotentialChange)?.Apply(card, StartRun);

        void StartRun(int target, int count)
        {
            // Both steps come before the first request: the answer with count 0 plays the opening
            // effect, and the page judges each answer by the target and limit set here.
            curCount = 0;
            subSceneUI?.ChangeValueSetting(target, count);
            ChangePotential(card);
        }
    }

    void ChangePotential(PlayerBase card)
    {
        // The next draw of a run may be due just as the user leaves. He would pay for it, and nobody would read its answer.
        if (Scenes.isReplacing)
            return;
        if (GProtocol.OnSend_R_PLAYER_POTENTIAL_CHANGE(card).isFailed)
            OnRequestFailed();
    }

    void OnClickGrowth(PlayerBase card)
    {
        if (TeamManageScene.GetPopupUI<PotentialGrowthPopupUI>(PopupType.PotentialGrowth) is not { } popup)
            return;
        popup.Apply(card);
        // The popup calls this for the first try and again for each further try of its own run.
        popup.onClickGrow = stat =>
        {
            if (GProtocol.OnSend_R_PLAYER_POTENTIAL(card, stat).isFailed)
                OnRequestFailed();
        };
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID, args.FirstOrDefault())
        {
            case (RefreshID.PotentialOpen, PotentialGrade opened):
                subSceneUI?.OnFX_OpenPotetial(opened.destCard, isChange: false, isStart: true);
                break;
            case (RefreshID.PotentialChange, PotentialGrade changed):
                // The old value is passed on, so the first answer of a run gets 0 and the second
                // gets 1.
                subSceneUI?.RecursiveChange(changed.destCard, curCount++);
                break;
            case (RefreshID.PotentialGrowth, PotentialGrowUp growth):
                GrowthStat(growth);
                break;
            // An answer whose first argument is missing or of another type also ends up here, and
            // the list isn't rebuilt.
            default:
                return false;
        }
        RefreshPlayers(currentType, sort, isRefresh: true);
        return true;
    }

    void GrowthStat(PotentialGrowUp growth)
    {
        TeamManageScene.GetPopupUI<PotentialGrowthPopupUI>(PopupType.PotentialGrowth)?.ApplyResultUI(growth);
        subSceneUI?.RefreshInfo(growth.destCard);
    }
}
