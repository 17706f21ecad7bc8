/*
 * Shows the team's totals, its batting and pitching lines and a list of recent games for one mode.
 * Apply reads the mode from VersusManager, empties the list, writes the texts and figures, then
 * builds one VersusRecentResultItemUI for each game. ClearList is public because the popup also
 * calls it on closing. Each item works out from result and score which side was the user's.
 */
using System.Globalization;
using Tarq.UI;

namespace Versus;

/// <summary>The team's totals and its latest games.</summary>
public sealed class VersusRecordTeamUI : Component
{
    const int teamText = 2001401,
        gamesText = 2001404,
        winRateText = 2001405,
        winsText = 2001406,
        lossesText = 2001407,
        lastGamesText = 2001418;

    /// <summary>
    /// Only fills the texts; the number of rows comes from the record.
    /// </summary>
    const int recentGames = 10;

    public Unit.UnitStringUI unitStringUI = null!;
    public Unit.UnitRecordUI unitBatterRecordUI = null!,
        unitPitcherRecordUI = null!;
    public Text label_TotalGame = null!,
        label_WinRate = null!,
        label_Win = null!,
        label_Lose = null!;
    public ScrollRect scrollRect = null!;
    public GameObject goRoot = null!,
        goItem = null!,
        go_Empty = null!;

    GameObjectPool? goPool;

    public void Apply(bool isAction)
    {
        var mode = VersusManager.Inst.GetMode(isAction);
        // Must come before MakePool, which only adds rows; without it the games of two modes would
        // stand in one list.
        ClearList();
        SetStringUI();
        SetGameInfo(mode.totals);
        SetRecordUI(mode.record);
        MakePool(mode.record);
    }

    public void ClearList()
    {
        // There is no pool before the first Apply, so clearing is allowed at any time.
        goPool?.Remove(goRoot);
        scrollRect.verticalNormalizedPosition = 1;
    }

    void SetStringUI()
    {
        // The position is the slot in unitStringUI. The number of games is passed with each text,
        // whether its format uses it or not.
        int[] texts = [teamText, lastGamesText, gamesText, winRateText, winsText, lossesText];
        foreach (var (i, text) in texts.Index())
            unitStringUI.SetString(i, text, recentGames);
    }

    void SetGameInfo(SeasonTotals totals)
    {
        UIUtil.SetText(label_TotalGame, totals.GetTotalGame().ToString());
        // Three decimals with a point in every language: 0.5 is shown as 0.500.
        UIUtil.SetText(label_WinRate, totals.GetWinRate().ToString("0.000", CultureInfo.InvariantCulture));
        UIUtil.SetText(label_Win, totals.win.ToString());
        UIUtil.SetText(label_Lose, totals.lose.ToString());
    }

    void SetRecordUI(Record record)
    {
        unitBatterRecordUI.Apply(record.teamBatterRecord);
        unitPitcherRecordUI.Apply(record.teamPitcherRecord);
    }

    void MakePool(Record record)
    {
        goPool ??= GameObjectPool.MakeComponent(gameObject, goItem, 1, 1);
        foreach (var match in record.recentTenMatches)
            goPool!.AddChild<VersusRecentResultItemUI>(goRoot)?.Apply(match);
        // Set on every call, so the note for an empty list disappears again once there are games.
        UIUtil.SetActive(go_Empty, record.recentTenMatches.Count == 0);
    }
}

/// <summary>One of the latest games.</summary>
public sealed class VersusRecentResultItemUI : UIBase
{
    const int wonText = 2000018,
        lostText = 2000019,
        pointsText = 2001419,
        tiedText = 116000002;

    public Unit.UnitUserUI unitUserUI = null!;
    public Unit.UnitTeamUI unitTeamUI = null!;
    public UISprite sprite_Result = null!;
    public UILabel label_HomeScore = null!,
        label_AwayScore = null!;
    public Text label_Result = null!,
        label_PassPointTitle = null!,
        label_PassPoint = null!;

    public void Apply(Record.RecentMatch match)
    {
        bool isWon = match.matchResult == MatchResult.Win;
        // The record doesn't say which side was the user's. His result tells.
        bool isUserHome = isWon == (match.homeScore >= match.awayScore);
        // Colour 0 is for a win and 1 for everything else, a draw included; only the text below
        // tells a draw from a loss.
        ColorUnitUtility.SetColorUnit(sprite_Result, isWon ? 0 : 1);
        // Colour 0 goes to the user's score and 1 to the opponent's, so exactly one of the two
        // labels gets each.
        ColorUnitUtility.SetColorUnit(label_HomeScore, isUserHome ? 0 : 1);
        ColorUnitUtility.SetColorUnit(label_AwayScore, isUserHome ? 1 : 0);
        UIUtil.SetText(
            label_Result,
            match.matchResult switch
            {
                MatchResult.Win => wonText,
                MatchResult.Draw => tiedText,
                _ => lostText,
            }
        );
        UIUtil.SetText(label_HomeScore, match.homeScore.ToString());
        UIUtil.SetText(label_AwayScore, match.awayScore.ToString());
        UIUtil.SetText(label_PassPointTitle, pointsText);
        UIUtil.SetText(label_PassPoint, match.getPoint.ToString());
        unitUserUI.Apply(match.account);
        unitTeamUI.Apply(match.userTeamID);
    }
}
