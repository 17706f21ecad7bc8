namespace Manage.Record;

partial class Utility
{
    /// <summary>The season record of the batter or the pitcher who is up in the running match.</summary>
    public static IRecord? GetRecord(bool isBatter) =>
        GetRecord(isBatter ? Match.Instance.gameMgr?.attackTeam.curBatter : Match.Instance.gameMgr?.defenseTeam.pitcher);

    static IRecord? GetRecord(Match.Player? player) => player is { isPitcher: true } ? player.sPitcherRec : player?.sBatterRec;
}
