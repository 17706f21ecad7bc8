namespace Match;

/// <summary>An entrant of the home-run derby.</summary>
// TODO(later): his results.
public sealed class HRDerbyPlayer(PlayerBase player, int number, int teamTID, bool isUserCtrl)
{
    public readonly PlayerBase player = player;
    public readonly int number = number;
    public readonly int teamTID = teamTID;
    public readonly bool isUserCtrl = isUserCtrl;
}
