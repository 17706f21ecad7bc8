/*
 * Fills the home lineup once, on entry to the state. The starter is put before the batters from C
 * to RF, sorted by position, and the DH comes last; this sequence is paired with playerCards by
 * index, so the order of that list decides which widget gets whom. Without a starting pitcher no
 * card is touched.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The home team in the field before the game: the pitcher first, the others by position, and beside them the designated hitter.</summary>
public sealed class GameHomeLineupInfoUI : StatePanel
{
    public Unit.UnitTeamUI unit_Team = null!;
    public List<PlayerCard_Small> playerCards = [];

    protected override bool IsShownIn(GameStateType state) => state == GameStateType.AttackLineupInfo;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        var team = gameMgr.homeTeam.teamInfo;
        if (!isActive || team.startPitcher is not { } starter)
            return;
        unit_Team.Apply(team.teamTID);
        var batters = team.GetLineupBatters().OfType<PlayerBase>().OrderBy(static card => card.batterPosition).ToList();
        var fielders = batters.Where(static card => card.batterPosition is >= PlayerPosition.C and <= PlayerPosition.RF);
        var hitters = batters.Where(static card => card.batterPosition == PlayerPosition.DH);
        // Zip stops at the shorter sequence, so widgets beyond the last player are reached only
        // here and stay hidden.
        playerCards.ForEach(static widget => UIUtil.SetActive(widget, false));
        foreach (var (widget, card) in playerCards.Zip(fielders.Prepend(starter).Concat(hitters)))
        {
            UIUtil.SetActive(widget, true);
            widget.SetPlayer(card);
            widget.SetTags(true, false, 0, Manage.Utility.GetPositionNameENG(card == starter ? PlayerPosition.P : card.batterPosition));
        }
    }
}
