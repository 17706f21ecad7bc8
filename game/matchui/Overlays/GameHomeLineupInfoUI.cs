using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The home team in the field before the game: the pitcher first, the others by position.</summary>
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
        // The cards stand on a field, where the designated hitter has no place.
        var fielders = team.GetLineupBatters()
            .OfType<PlayerBase>()
            .Where(card => card.batterPosition is >= PlayerPosition.C and <= PlayerPosition.RF);
        foreach (var (widget, card) in playerCards.Zip(fielders.OrderBy(card => card.batterPosition).Prepend(starter)))
        {
            widget.SetPlayer(card);
            widget.SetTags(true, false, 0, Manage.Utility.GetPositionNameENG(card == starter ? PlayerPosition.P : card.batterPosition));
        }
    }
}
