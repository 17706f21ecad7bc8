namespace Versus;

/// <summary>Both teams and a countdown before a match against another manager; in a ranked one also how both stand.</summary>
public sealed class VersusMatchStartSceneUI : UIBase
{
    public sealed class ActionInfoUI
    {
        public GameObject root_TeamInfo = null!;
        public ActionRankGradeUI unit_RankGrade = null!;
        public ActionWinStreakUI unit_WinStreak = null!;

        public void Apply(Match.TeamInfo? team)
        {
            UIUtil.SetActive(root_TeamInfo, team != null);
            if (team == null)
                return;
            unit_RankGrade.Apply(team.rankPoint, isAppendPoint: false, team.ranking, isShortPointName: true);
            unit_WinStreak.Apply(team.winStreak);
        }
    }

    public GameObject root_result = null!,
        root_Action = null!;
    public ActionInfoUI action_AwayInfo = new(),
        action_HomeInfo = new();

    MatchStartUI? uiStart;

    public override void Init()
    {
        base.Init();
        uiStart ??= MatchStartUI.Load(root_result);
    }

    /// <param name="counter">Seconds until <paramref name="onStart"/>.</param>
    public void Apply(Match.DataManager dataMgr, int counter, System.Action? onStart)
    {
        uiStart?.Apply(dataMgr, counter, onStart);
        bool isRanked = dataMgr.gameMode == GameMode.NetworkMatch_Action;
        UIUtil.SetActive(root_Action, isRanked);
        if (!isRanked)
            return;
        action_AwayInfo.Apply(dataMgr.awayTeam);
        action_HomeInfo.Apply(dataMgr.homeTeam);
    }
}
