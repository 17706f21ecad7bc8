/*
 * Announces a new ranked week and closes itself after the given number of seconds. Apply shows the
 * screen only if the score has a grade, starts the closing routine and fills the badge and the
 * texts. The routine and Shuts both end in OnClose, which hides the screen.
 */
using System.Collections;

namespace Versus;

/// <summary>Shows for a moment which ranked week begins, and in which grade.</summary>
public sealed class ActionWeekStartingUI : UIBase
{
    const int weekText = 2005000,
        startingGradeText = 2005118;

    public ActionRankGradeUI unit_RankGrade = null!;
    public Text text_WeekNo = null!,
        text_WeekDesc = null!;

    public void Apply(int rankPoint, int weekNo, float activeSec)
    {
        // A new week has no ranking yet to pass, so the grade is looked up with 0, here and in the
        // badge below.
        var grade = PvPActionGradeTBL.GetData(rankPoint, 0);
        SetActive(grade != null);
        if (grade == null)
            return;
        StartRoutine(CloseAfter(activeSec));
        unit_RankGrade.Apply(rankPoint, isAppendPoint: false, 0, isShortPointName: false);
        UIUtil.SetText(text_WeekNo, weekText, weekNo);
        UIUtil.SetText(text_WeekDesc, startingGradeText, Manage.Utility.GetString(grade.gradeStringID));
    }

    IEnumerator CloseAfter(float seconds)
    {
        // The wait comes first, so the screen stays up for the whole time unless Shuts hides it
        // earlier.
        yield return Wait.Seconds(seconds);
        OnClose();
    }

    public void OnClose() => SetActive(false);

    public override bool Shuts()
    {
        OnClose();
        return true;
    }
}
