/*
 * Presents one player, chosen by isPitcher from the current pitcher and batter or handed in by the
 * caller. Apply splits the work: SetPlayer fills the card, ratings and season record only when the
 * player changes, while the position or order, today's figures and the pitch count are written at
 * each call. ShowResult and SetResultActive work apart from this and swap the ratings for a result
 * and back.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The pitcher or the batter of the moment, with his card and ratings. Each layout binds the parts that it shows.</summary>
public sealed class PlayerBlockUI : Component
{
    const int pitcherTodayText = 9001056,
        pitchCountText = 9001012;

    public bool isPitcher;
    public PlayerCard_Small card = null!;
    public Unit.UnitStatUI unit_Stat = null!;
    public Unit.UnitRecordUI? unit_Record;
    public Unit.UnitTeamUI? unit_Team;
    public GameObject? go_MyTeam;
    public Text? label_Index,
        label_Name,
        label_Today,
        label_PitchCount;

    /// <summary>The result of a pitch takes the place of the ratings for a moment.</summary>
    public GameObject? group_Stats,
        group_Result;
    public Text? label_Result;
    public Image? sprite_Underline;

    /// <summary>
    /// The player whose card is filled in. It starts as null, so the first player always gets the
    /// full set-up.
    /// </summary>
    Player? shown;

    public void Apply() => Apply(isPitcher ? pitcher : batter);

    public void Apply(Player? player)
    {
        // With nobody to show, the block keeps its last player.
        if (player == null)
            return;
        // As long as the same player stays, his card and season record aren't read again.
        if (player != shown)
            SetPlayer(player, player.isHomeTeam ? gameMgr.homeTeam : gameMgr.awayTeam);
        // batterIdx counts from 0, so index 3 is shown as "4".
        UIUtil.SetText(label_Index, isPitcher ? Manage.Utility.GetPositionNameENG(player.pitcherPos) : $"{player.batterIdx + 1}");
        // A pitcher without a record gets a new, empty one, so the line can still be formatted.
        UIUtil.SetText(label_Today, isPitcher ? PitcherToday(player.pitcherRec ?? new()) : BatterToday(player));
        UIUtil.SetText(label_PitchCount, isPitcher ? Manage.Utility.GetStringFormat(pitchCountText, player.pitchCount) : "");
    }

    void SetPlayer(Player player, Team team)
    {
        shown = player;
        card.SetPlayer(player);
        unit_Stat.Apply(player.playerBase);
        UIUtil.SetText(label_Name, player.name);
        unit_Team?.Apply(team.teamInfo.teamTID);
        UIUtil.SetActive(go_MyTeam, team.isMyTeam);
        // Without a season record ApplyNames is called instead, so the unit isn't left with the
        // previous player's record.
        if (SeasonRecord(team, player.cardTID, isPitcher ? RecordType.Pitcher : RecordType.Batter) is { } record)
            unit_Record?.Apply(record);
        else
            unit_Record?.ApplyNames();
    }

    static string PitcherToday(PitcherRecord record) =>
        Manage.Utility.GetStringFormat(
            pitcherTodayText,
            record.InningString,
            record.GetRecord(PitcherRecord.Type.PHit),
            record.GetRecord(PitcherRecord.Type.PStrikeOut),
            record.GetRecord(PitcherRecord.Type.ER)
        );

    /// <summary>
    /// The result stays up until SetResultActive(false) brings the ratings back; nothing here ends
    /// it by time.
    /// </summary>
    public void ShowResult(string text, int colorID)
    {
        UIUtil.SetColor(UIUtil.SetText(label_Result, text), colorID);
        UIUtil.SetColor(sprite_Underline, colorID);
        SetResultActive(true);
    }

    public void SetResultActive(bool value)
    {
        UIUtil.SetActive(group_Stats, !value);
        UIUtil.SetActive(group_Result, value);
    }
}
