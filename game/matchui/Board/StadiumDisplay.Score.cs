/*
 * Shows the two teams, the runs by inning, the totals, the count and the clock on the stadium
 * display. ScoreUI is the common column: the inning board fills one for each inning, and RHEBUI
 * one each for runs, hits and errors, with the away side on top. These parts are written in full
 * on each Apply. The clock keeps the minute that it shows and is driven by regular calls of
 * Update.
 */
using static Match.UI.Hud;

namespace Match.UI;

// The teams, the line score, the count and the clock.
partial class StadiumDisplay
{
    /// <summary>
    /// The first two are formats that take the inning's number; the others are plain column titles.
    /// </summary>
    const int topText = 8100001,
        bottomText = 8100002,
        runsText = 8100005,
        hitsText = 8100006,
        errorsText = 8100007;

    static readonly Color color_Atk = new(237 / 255f, 23 / 255f, 23 / 255f, 1);

    public sealed class TeamInfoUI
    {
        public Image? image_AwayLogo,
            image_HomeLogo;
        public Text? text_AwayTeam,
            text_HomeTeam;

        public void Apply(Team away, Team home)
        {
            SetTeamMark(image_AwayLogo, text_AwayTeam, away.teamInfo.teamTID);
            SetTeamMark(image_HomeLogo, text_HomeTeam, home.teamInfo.teamTID);
        }
    }

    static void SetTeamMark(Image? image, Text? name, int teamTID)
    {
        SetEmblem(image, teamTID);
        UIUtil.SetText(name, Manage.Utility.GetTeamNameString(teamTID, true));
    }

    /// <summary>One column of the line score.</summary>
    public sealed class ScoreUI
    {
        public Text? text_Title,
            text_Top,
            text_Bottom;

        /// <summary>A negative value leaves its cell empty.</summary>
        public void Apply(string title, int top, Color topColor, int bottom, Color bottomColor)
        {
            UIUtil.SetText(text_Title, title);
            // SetText hands back the text it has written, and SetColor colours that one. Zero
            // still prints as "0".
            UIUtil.SetColor(UIUtil.SetText(text_Top, top < 0 ? "" : top.ToString()), topColor);
            UIUtil.SetColor(UIUtil.SetText(text_Bottom, bottom < 0 ? "" : bottom.ToString()), bottomColor);
        }
    }

    public sealed class InningScoreBoardUI
    {
        /// <summary>In extra innings the board scrolls, and the current inning stays in this column.</summary>
        const int lastColumn = 9;

        public Image? image_TopTeamIcon,
            image_TopSelect,
            image_BottomTeamIcon,
            image_BottomSelect;
        public Text? text_TopTeamName,
            text_BottomTeamName,
            text_Inning;
        public List<ScoreUI> scoreUI = [];

        /// <summary>
        /// Apply leaves names and logos alone, so this has to run once the teams are known.
        /// </summary>
        public void Init(int topTeamTID, int bottomTeamTID)
        {
            SetTeamMark(image_TopTeamIcon, text_TopTeamName, topTeamTID);
            SetTeamMark(image_BottomTeamIcon, text_BottomTeamName, bottomTeamTID);
        }

        public void Apply(GameScoreboard board, int current)
        {
            // The away side bats in the top half, so this one flag picks the marker, the title and
            // the coloured row.
            bool isTop = board.inningType == InningType.Top;
            SetCurrInningText(current, isTop);
            UIUtil.SetActive(image_TopSelect, isTop);
            UIUtil.SetActive(image_BottomSelect, !isTop);
            // In inning 7 the result is below 1, so the board starts at 1. In inning 11 it starts
            // at 3, and the ninth column shows 11.
            int first = Math.Max(1, current - lastColumn + 1);
            for (int k = 0; k < scoreUI.Count; k++)
            {
                int inning = first + k;
                // Just one cell is coloured: the current inning of the side at bat.
                Color ColorOf(bool isAway) => inning == current && isAway == isTop ? color_Atk : Color.white;
                scoreUI[k]
                    .Apply(inning.ToString(), GetScore(inning, board, true), ColorOf(true), GetScore(inning, board, false), ColorOf(false));
            }
        }

        static int GetScore(int inning, GameScoreboard board, bool isAway) => TeamLineUI.RunsOf(board, inning, isAway);

        void SetCurrInningText(int inning, bool isTop) => UIUtil.SetText(text_Inning, isTop ? topText : bottomText, inning);
    }

    public sealed class RHEBUI
    {
        public ScoreUI r = new(),
            h = new(),
            e = new();

        public void Apply(GameScoreboard board)
        {
            Fill(r, runsText, board.awayScore, board.homeScore);
            Fill(h, hitsText, board.awayRecord.hits, board.homeRecord.hits);
            Fill(e, errorsText, board.awayRecord.errors, board.homeRecord.errors);
        }

        /// <summary>
        /// Totals belong to no half inning, so neither side is highlighted.
        /// </summary>
        static void Fill(ScoreUI column, int titleID, int away, int home) =>
            column.Apply(Manage.Utility.GetString(titleID), away, Color.white, home, Color.white);
    }

    public sealed class CountUI
    {
        public List<Image> image_Ball = [],
            image_Strike = [],
            image_Out = [];
        public Text? text_Ball,
            text_Strike,
            text_Out;

        public void Apply(int balls, int strikes, int outs)
        {
            ApplyCount(image_Ball, text_Ball, balls);
            ApplyCount(image_Strike, text_Strike, strikes);
            ApplyCount(image_Out, text_Out, outs);
        }

        static void ApplyCount(List<Image> lamps, Text? text, int count)
        {
            // Lamps past the count are switched off explicitly, which clears them when the count
            // goes back to 0. With three lamps and a count of 2, the first two light up. A count
            // above the number of lamps lights them all, and the text still gives the full number.
            for (int i = 0; i < lamps.Count; i++)
                UIUtil.SetActive(lamps[i], i < count);
            SetNumber(text, count);
        }
    }

    public sealed class TimeUI
    {
        /// <summary>
        /// The colon is lit from millisecond 0 to 500 and dark for the rest of the second.
        /// </summary>
        const int colonMilliseconds = 501;

        public Text? txt_Hour,
            txt_Minite;
        public GameObject? go_Dot;

        (int hour, int minute) shown = (-1, -1);

        /// <summary>
        /// The colon blinks only if this is called several times a second.
        /// </summary>
        public void Update() => SetTime(Clock.now);

        void SetTime(DateTime now)
        {
            // Stands before the early return, because the colon changes within a minute while the
            // digits do not.
            UIUtil.SetActive(go_Dot, now.Millisecond < colonMilliseconds);
            // The starting value of -1 matches no real time, so the first call writes both texts.
            if (shown == (now.Hour, now.Minute))
                return;
            shown = (now.Hour, now.Minute);
            // D2 pads to two digits, so 7 becomes "07".
            UIUtil.SetText(txt_Hour, $"{now.Hour:D2}");
            UIUtil.SetText(txt_Minite, $"{now.Minute:D2}");
        }
    }
}
