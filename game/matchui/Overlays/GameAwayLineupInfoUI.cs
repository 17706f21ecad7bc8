/*
 * Presents the away team before the game: nine batters, then the starting pitcher in a tenth row.
 * OnEnter fills the rows and begins at the first; OnUpdate moves on each time the timer expires,
 * and StepTo sets the highlight, the card and the next wait.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The visitors' lineup before the game. A highlight walks down it, with each batter's card beside it.</summary>
public sealed class GameAwayLineupInfoUI : StatePanel
{
    const int batters = 9;
    const float stepSeconds = 0.5f;

    public Unit.UnitTeamUI unit_Team = null!;
    public GameObject go_MyTeam = null!;
    public List<GameAwayLineupItemUI> lineupItems = [];
    public PlayerCard_Small playerCard = null!;

    PlayerBase?[] lineup = [];
    int cardIndex;
    ExpireTimer expireTimer;

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.DefenseLineupInfo;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        var team = gameMgr.awayTeam;
        unit_Team.Apply(team.teamInfo.teamTID);
        UIUtil.SetActive(go_MyTeam, team.isMyTeam);
        lineup = team.teamInfo.GetLineupBatters();
        // Row index 9 is used below, so at least ten rows are needed, and a starter to fill the
        // last.
        if (lineupItems.Count <= batters || team.teamInfo.startPitcher is not { } starter)
            return;
        for (int i = 0; i < batters; i++)
            if (lineup[i] is { } card)
            {
                var record = SeasonRecord(team, card.cardTID, RecordType.Batter) as BatterRecord;
                lineupItems[i].Apply($"{i + 1}", card, card.batterPosition, record?.AVG ?? 0);
            }
        var pitching = SeasonRecord(team, starter.cardTID, RecordType.Pitcher) as PitcherRecord;
        lineupItems[batters].Apply("P", starter, starter.pitcherPosition, pitching?.ERA ?? 0);
        StepTo(0);
    }

    /// <summary>
    /// Restarts the timer at each step, so index 4 lights no sooner than 2 seconds after the start.
    /// </summary>
    void StepTo(int index)
    {
        cardIndex = index;
        expireTimer.Active(stepSeconds);
        // The last row is the starter's, so the card beside it is his. The bench has no rows.
        var card = index == batters ? gameMgr.awayTeam.teamInfo.startPitcher : lineup[index];
        if (card != null && index <= batters)
            playerCard.SetPlayer(card);
        for (int i = 0; i <= batters; i++)
            lineupItems[i].SetHighlight(i == index);
    }

    public override void OnUpdate(GameStateType state)
    {
        // Runs to the end of lineup, not of the rows. With 14 entries, indexes 10 to 13 light no
        // row and leave the starter's card in place; after 13 the walk stops.
        if (expireTimer.isExpire && cardIndex + 1 < lineup.Length)
            StepTo(cardIndex + 1);
    }
}
