/*
 * Fills the lineup rows, the player card and the batter's line on the stadium display. Each Apply
 * or Set method pushes the given state into its texts. What a batter did comes from the game's
 * log, looked up by card ID and half inning, and his totals from his records. PlayerUI remembers
 * whom it shows, while the rows and the batter's line are written anew on each call.
 */
using static Match.UI.Hud;
using RecordColumn = UnitS.Record.Type;

namespace Match.UI;

// The lineups and the batter.
partial class StadiumDisplay
{
    /// <summary>
    /// IDs of format strings, so the arguments passed with them must keep the order of their
    /// placeholders.
    /// </summary>
    const int orderNameAndPositionText = 8100003,
        battingLineText = 8100004;

    /// <summary>
    /// May be null when the player has no such record yet.
    /// </summary>
    static IRecord? RecordOf(Player player, GameMode mode) => mode == GameMode.Season ? player.sBatterRec : player.realRec;

    public sealed class TeamRosterUI
    {
        public List<RosterPlayerUI> players = [];

        /// <summary>The batting side's rows tell what each batter did in this inning.</summary>
        public void Apply(Team team, GameSituation log, int inning, InningType half, bool isAttack)
        {
            // Row and batter are paired by index, and Zip ends with the shorter list, so with nine
            // rows the bench beyond the ninth batter is not shown.
            foreach (var (row, player) in players.Zip(team.batters))
            {
                // The row of an empty place is passed over and keeps its texts.
                if (player == null || player.batterPos == PlayerPosition.Max)
                    continue;
                // Find gives the first match, so a batter who comes up twice in the inning shows
                // his first result. The fielding side gets null, which makes the row show hits and
                // at-bats.
                var entry = isAttack
                    ? log.GetListByCardTID(player.cardTID, half, true).Find(e => e.inning == inning && e.isPlateAppearance)
                    : null;
                row.Apply(player, entry);
                row.SetSelect(isAttack && player == team.curBatter);
            }
        }
    }

    public sealed class RosterPlayerUI
    {
        static readonly Color color_Default = Color.white,
            color_Select = new(1, 217 / 255f, 121 / 255f, 1);

        public Text? text_PlayerName,
            text_Position,
            text_Record;

        public void Apply(Player player, GameSituationInfo? entry)
        {
            UIUtil.SetText(text_PlayerName, player.name);
            UIUtil.SetText(text_Position, Manage.Utility.GetPositionNameENG(player.position));
            if (entry != null)
                SetRecordResult(entry);
            else
                SetRecordResult(player);
        }

        void SetRecordResult(GameSituationInfo entry) =>
            UIUtil.SetText(text_Record, Manage.Utility.GetResultFromSituationType(entry.situation, entry.extraValue, true));

        /// <summary>
        /// Two hits in four at-bats read "2 - 4"; without a record it is "0 - 0".
        /// </summary>
        void SetRecordResult(Player player) =>
            UIUtil.SetText(text_Record, "{0} - {1}", player.batterRec?.HIT ?? 0, player.batterRec?.AB ?? 0);

        public void SetSelect(bool isSelected)
        {
            // The default colour is written as well, so a row loses its highlight once its batter
            // is done.
            foreach (var text in (Text?[])[text_PlayerName, text_Position, text_Record])
                UIUtil.SetColor(text, isSelected ? color_Select : color_Default);
        }
    }

    public sealed class PlayerUI
    {
        public GameObject? go_Root;
        public PlayerCard_Small? card;
        public Text? text_number,
            text_name,
            text_position;
        public Unit.UnitRecordUI? unit_SRecord;

        Player? shown;

        public void SetActive(bool value) => UIUtil.SetActive(go_Root, value);

        public void Apply(Player player, GameMode mode)
        {
            // His record may come after him.
            unit_SRecord?.Apply(RecordOf(player, mode));
            // Below this, texts and card are set only when a different Player object arrives, so
            // repeated calls update just the record.
            if (player == shown)
                return;
            shown = player;
            card?.SetPlayer(player);
            SetNumber(text_number, player.playerBase.playerData?.backNO ?? 0);
            UIUtil.SetText(text_position, Manage.Utility.GetPositionNameENG(player.position));
            // Splits at the first space: a name of three words gives the first word above and the
            // other two below. A single word has no second part.
            string[] names = player.playerBase.fullName.Split(' ', 2);
            UIUtil.SetText(text_name, "{0}\n{1}", names[0], names.ElementAtOrDefault(1));
        }
    }

    /// <summary>
    /// The batter's plate appearances of the game; before his first one, his record. The log of a resumed game begins where it went on, so
    /// who had batted by then has his line of the game.
    /// </summary>
    public sealed class SubDisplayUI
    {
        public Text? txt_BatterRecord;

        public void SetBatterRecord(Player player, GameSituation log, InningType half, GameMode mode)
        {
            string Value(RecordColumn type) => Manage.Record.Utility.GetRecordValueString(type, RecordOf(player, mode));
            // The log also holds entries that are no plate appearance; these must not be numbered
            // or counted.
            var entries = log.GetListByCardTID(player.cardTID, half, true).FindAll(static entry => entry.isPlateAppearance);
            // If his own count is 3 and the log has 1, the log lacks his earlier turns, so the
            // line of the game is shown instead. This test precedes the one for 0, or such a
            // batter would seem not to have batted. A missing record makes the comparison false.
            if (player.batterRec?.GetRecord(BatterRecord.Type.Bat) > entries.Count)
                UIUtil.SetText(txt_BatterRecord, BatterToday(player));
            else if (entries.Count == 0)
                UIUtil.SetText(
                    txt_BatterRecord,
                    battingLineText,
                    Value(RecordColumn.B_AVG),
                    Value(RecordColumn.B_Homerun),
                    Value(RecordColumn.B_OPS)
                );
            else
                UIUtil.SetText(txt_BatterRecord, string.Concat(entries.Select((entry, i) => Line(entry, i + 1))));
        }

        /// <summary>
        /// The number counts from 1 and is passed twice, as a figure and for its ordinal ending.
        /// </summary>
        static string Line(GameSituationInfo entry, int number)
        {
            string result = Manage.Utility.GetResultFromSituationType(entry.situation, entry.extraValue, false);
            // Each line brings its own break, because the caller joins the lines without a
            // separator.
            return Manage.Utility.GetStringFormat(
                    orderNameAndPositionText,
                    number,
                    Manage.Utility.GetOrdinalNumberShortenString(number),
                    result
                ) + "\n";
        }
    }
}
