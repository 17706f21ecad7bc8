/// <summary>One column of a line score: an inning or a total.</summary>
public sealed class ScoreBoardInningUI : UIBase
{
    const int highest = 99,
        runsColor = 1,
        winnerColor = 20,
        noRunsColor = 8;

    public Text label_Inning = null!,
        label_AwayScore = null!,
        label_HomeScore = null!;

    public void Apply_Score(int inning, int away, int home)
    {
        UIUtil.SetText(label_Inning, inning.ToString());
        // The test below 1 covers both 0 and the -1 of a half that was not played, so a zero and a
        // dash share a colour.
        UIUtil.SetColor(SetValue(label_AwayScore, away), away < 1 ? noRunsColor : runsColor);
        UIUtil.SetColor(SetValue(label_HomeScore, home), home < 1 ? noRunsColor : runsColor);
    }

    /// <summary>
    /// Sets no colours; Apply_Runs adds them after calling this.
    /// </summary>
    public void Apply_RHEB(int stringID, int away, int home)
    {
        UIUtil.SetText(label_Inning, stringID);
        SetValue(label_AwayScore, away);
        SetValue(label_HomeScore, home);
    }

    /// <summary>The runs of a game: those of the better team are gold.</summary>
    public void Apply_Runs(int stringID, int away, int home)
    {
        Apply_RHEB(stringID, away, home);
        // Both labels are coloured each time, so an earlier winner loses its gold. At 4 to 4
        // neither comparison holds and both get runsColor.
        UIUtil.SetColor(label_AwayScore, away > home ? winnerColor : runsColor);
        UIUtil.SetColor(label_HomeScore, home > away ? winnerColor : runsColor);
    }

    /// <summary>
    /// -1 becomes "-", 0 stays "0" and 120 is cut to "99".
    /// </summary>
    static Text? SetValue(Text label, int value) => UIUtil.SetText(label, value < 0 ? "-" : Math.Min(value, highest).ToString());
}
