namespace Versus;

/// <summary>What a game has brought: gold and experience, and either pass points and missions or rank points and grade.</summary>
public sealed class VersusMatchRewardPageUI : MatchRewardUI
{
    const int gradeText = 2000201,
        recordMissionsText = 2000202,
        myRankText = 2000203,
        nextText = 2000204,
        gameRewardsText = 2000205,
        seasonText = 2000206,
        leaguePlayText = 2000207,
        rankedText = 2000208,
        forResultText = 2000209,
        forGreatPlaysText = 2000210,
        promotedText = 2000223,
        demotedText = 2000224,
        gradeKeptText = 2000225;

    public SimulPassPointUI unit_PassPoint = null!;
    public SimulRecordMissionUnitUIs unit_Missions = new();
    public ActionRankPointUI unit_RankPoint = null!;
    public GameObject root_RankGrade = null!;
    public ActionWinStreakUI unit_WinStreak = null!;
    public ActionRankGradeUI unit_RankGrade = null!;
    public Tarq.UI.UILabel label_GradeState = null!;
    public Image image_RankUpMark = null!,
        image_RankNonMark = null!,
        image_RankDownMark = null!;

    public override void InitUIs(System.Action? onNext)
    {
        base.InitUIs(onNext);
        SetTexts();
    }

    void SetTexts()
    {
        int[] texts = [gradeText, recordMissionsText, myRankText, nextText];
        foreach (var (i, text) in texts.Index())
            unit_texts?.SetString(i, text);
    }

    public override bool Apply(Match.GameReward? reward)
    {
        if (!base.Apply(reward) || reward!.grInfo is not MatchReward gains)
            return false;
        SetTitle(gains);
        SetReward(gains);
        SetSimulPassPoint(gains);
        SetSimulRecordMissions(gains);
        SetActionRankPoint(gains);
        SetActionRankGrade(gains);
        OnValid();
        return true;
    }

    void SetTitle(MatchReward gains)
    {
        unit_title.SetTitle(gameRewardsText);
        unit_title.SetLeftTitle(seasonText, gains.seasonNo);
        unit_title.SetRightTitle(gains.isSimul ? leaguePlayText : rankedText);
    }

    void SetReward(MatchReward gains)
    {
        if (gains.gainMoney is { isValid: true } forResult)
            SetReward(0, forResultText, forResult);
        if (gains.gainRecMoney is { isValid: true } forFeats)
            SetReward(1, forGreatPlaysText, forFeats);
        SetUserExp(gains.userExpPoint, gains.gainExpPoint);
    }

    void SetSimulPassPoint(MatchReward gains)
    {
        UIUtil.SetActive(unit_PassPoint, gains.isSimul);
        if (gains.simulReward is not { } league)
            return;
        string tag = SimulPassPointUI.GetRewardPointTag(
            league.gPlayPoint,
            league.gWinPoint,
            league.gLosePoint,
            league.gDrawPoint,
            league.gBonusPoint
        );
        unit_PassPoint.Apply(VersusManager.Inst.simul.seasonPass.passTerm, league.sPassPoint, league.gainPoint, tag);
    }

    void SetSimulRecordMissions(MatchReward gains)
    {
        unit_Missions.SetActive(gains.isSimul);
        if (gains.simulReward is not { } league)
            return;
        foreach (var (i, type) in Missions.types.Index())
            unit_Missions.SetMission(i, league.GetMission(type), league.GetMissionGainValue(type));
    }

    void SetActionRankPoint(MatchReward gains)
    {
        UIUtil.SetActive(unit_RankPoint, gains.isAction);
        if (gains.actionReward is not { } ranked)
            return;
        string tag = ActionRankPointUI.GetRankPointTag(ranked.gMatchPoint, ranked.gBonusPoint);
        unit_RankPoint.Apply(gains.seasonNo, ranked.sRankPoint, ranked.gainPoint, tag);
    }

    void SetActionRankGrade(MatchReward gains)
    {
        UIUtil.SetActive(root_RankGrade, gains.isAction);
        if (gains.actionReward is not { } ranked)
            return;
        unit_WinStreak.Apply(ranked.isWinStreak, ranked.winStreakCount);
        unit_RankGrade.Apply(ranked.sRankPoint, isAppendPoint: false, ranked.sRankNo, isShortPointName: false);
        UIUtil.SetActive(image_RankUpMark, ranked.deltaRankNo > 0);
        UIUtil.SetActive(image_RankNonMark, ranked.deltaRankNo == 0);
        UIUtil.SetActive(image_RankDownMark, ranked.deltaRankNo < 0);

        // Where the points stood before the game, seen from the new grade.
        var grade = PvPActionGradeTBL.GetData(ranked.sRankPoint, ranked.sRankNo);
        var (text, state) =
            ranked.sPrevRankPoint < grade?.minPointForUI ? (promotedText, 1)
            : ranked.sPrevRankPoint > grade?.maxPointForUI ? (demotedText, -1)
            : (gradeKeptText, 0);
        UIUtil.SetText(label_GradeState, text);
        UIUtil.UpdateState(label_GradeState, state);
    }
}
