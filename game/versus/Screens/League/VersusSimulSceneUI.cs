using static Manage.Utility;

namespace Versus;

/// <summary>The league's hub: three opponents, the season pass and the way into a match.</summary>
public sealed class VersusSimulSceneUI : UIBase
{
    const int seasonText = 2000001,
        chooseYourOpponentText = 2000005,
        seasonPassText = 2000006,
        otherOpponentsText = 2000007,
        watchGameText = 2000008,
        rewardsOfRankText = 2000009,
        thisSeasonHasNoPassText = 2000010,
        isLastRankText = 2000011,
        newOpponentsAreHereText = 2000026;

    const int nobody = -1;

    public List<SimulPlayerListItemUI> playerListItemUIs = [];

    /// <summary>The next rank's free reward, then its premium one.</summary>
    public List<RewardSlotUI> item_Reward = [];
    public Text label_Season = null!,
        label_RemainTime = null!,
        label_RankDesc = null!,
        label_RewardComplete = null!;
    public Text label_Desc = null!,
        label_Pass = null!,
        label_Change = null!,
        label_Match = null!,
        label_NecessaryTicketCount = null!;
    public SimulPassPointUI unit_PassPoint = null!;
    public Unit.UnitPowerUI unit_PowerUI = null!;
    public Unit.UnitTeamUI unit_MyTeam = null!;
    public RectTransform rt_ToolTip = null!;

    /// <summary>Shown while a reward waits behind the button.</summary>
    public GameObject go_PassReady = null!,
        go_MissionReady = null!;

    public Action<RerollEnemy>? onRefresh;
    public Action<int>? onClickMatchStart,
        onClickRoster;
    public System.Action? onClickAIRefresh,
        onClickPass,
        onClickMission,
        onClickRecord;

    /// <summary>The account of the selected opponent.</summary>
    public int gameIndex { get; private set; } = nobody;

    static Simul simul => VersusManager.Inst.simul;
    static Pass pass => simul.seasonPass;
    public int selSlotIndex => simul.players.GetSlotIndex(gameIndex);

    public override void Init()
    {
        base.Init();
        SetStatic();
        foreach (var row in playerListItemUIs)
        {
            row.Init();
            row.onClickSelect = OnClickSelect;
            row.onClickRoster = OnClickRoster;
        }
    }

    void SetStatic()
    {
        UIUtil.SetText(label_Desc, chooseYourOpponentText);
        UIUtil.SetText(label_Pass, seasonPassText);
        UIUtil.SetText(label_Change, otherOpponentsText);
        UIUtil.SetText(label_Match, watchGameText);
        UIUtil.SetText(label_RewardComplete, isLastRankText);
    }

    public void Apply()
    {
        ApplyPassInfo();
        ApplyBadges();
        ApplyMatchInfo();
    }

    void ApplyPassInfo()
    {
        var row = pass.currentRow;
        UIUtil.SetText(label_Season, seasonText, pass.season);
        UIUtil.SetLiveText(label_RemainTime, static () => SimulSeasonPopupUI.TimeLeft(pass));
        UIUtil.SetText(label_RankDesc, row == null ? GetString(thisSeasonHasNoPassText) : GetStringFormat(rewardsOfRankText, row.rank));
        unit_PassPoint.Apply(pass.passTerm, pass.exp, 0, null);
        unit_PowerUI.Apply(Manage.Power.Utility.GetMyTeamPower());
        unit_MyTeam.Apply(UserInfo.Inst.team.teamTID);
        SetPassReward(row);
    }

    void SetPassReward(PvPSimulSeasonPassRewardData? row)
    {
        bool isComplete = row?.rewardType == PassReward.finalType;
        UIUtil.SetActive(label_RewardComplete, isComplete);
        RewardSlotUI.ShowAll(item_Reward, row == null || isComplete ? null : [row.item_Free, row.item_Cost]);
    }

    public void ApplyBadges()
    {
        UIUtil.SetActive(go_PassReady, pass.rows?.Exists(row => pass.CanClaim(row, true) || pass.CanClaim(row, false)) == true);
        UIUtil.SetActive(go_MissionReady, simul.missions.lstMission.Exists(static mission => mission.state == Mission.State.Reward));
    }

    /// <summary>Asks for new opponents when all have been played.</summary>
    void ApplyMatchInfo()
    {
        if (simul.ticketInfo.cost < 1)
            return;
        UIUtil.SetText(label_NecessaryTicketCount, simul.ticketInfo.cost.ToString());
        var players = simul.players.lstPlayer;
        if (players.Count == 0)
        {
            Log.Error("versusMgr.simul.players.lstPlayer.Count({0}) == 0", players.Count);
            return;
        }
        foreach (var (i, row) in playerListItemUIs.Index())
        {
            row.SetActive(i < players.Count);
            row.Apply(players.ElementAtOrDefault(i));
        }
        // An opponent who is gone, or has been played, doesn't stay selected.
        Select(players.Exists(player => player.gameIndex == gameIndex && !player.isPlayed) ? gameIndex : nobody);
        if (players.Take(playerListItemUIs.Count).All(static player => player.isPlayed))
        {
            ToastPopupUI.Open(newOpponentsAreHereText);
            onRefresh?.Invoke(RerollEnemy.MatchFinish);
        }
    }

    void Select(int userKey)
    {
        gameIndex = userKey;
        playerListItemUIs.ForEach(row => row.SetSelect(userKey));
    }

    void OnClickSelect(int userKey) => Select(userKey == gameIndex ? nobody : userKey);

    void OnClickRoster(int userKey) => onClickRoster?.Invoke(userKey);

    public void OnClickMatch() => onClickMatchStart?.Invoke(selSlotIndex);

    public void OnClickRecord() => onClickRecord?.Invoke();

    public void OnClickMission() => onClickMission?.Invoke();

    public void OnClickPass() => onClickPass?.Invoke();

    public void OnClickAIRefresh() => onClickAIRefresh?.Invoke();

    public void OnClickLineupBtn() => User.UserLineupPopupUI.Open(UserInfo.Inst.team);

    public void OnClickToolTip() => SimulPassPointUI.ShowToolTip(rt_ToolTip, ToolTipUI.AlignType.Right);
}
