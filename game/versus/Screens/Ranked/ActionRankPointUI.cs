/*
 * Shows a score on a bar that spans the user's current grade, and the change a game made to it.
 * Apply looks up the grade, works out the ends of the bar, then sets two sliders to the lower and
 * the higher of the scores before and after the game. GetRankPointTag builds a text that a caller
 * can pass to Apply as the tag.
 */
using static Manage.Utility;

namespace Versus;

/// <summary>The rank points within their grade, and what a game has changed.</summary>
public sealed class ActionRankPointUI : Component
{
    const int rankPointsText = 2000219,
        gainedText = 2000220,
        lostText = 2000221,
        streakText = 2000222,
        pointsText = 2005007,
        pointsOfNextText = 2005008,
        gradeText = 2005035;

    public Text label_Title = null!,
        label_Point = null!;
    public Text? label_Rank;
    public Tarq.UI.UILabel? label_Tag;
    public Slider slider_Front = null!;
    public Slider? slider_Back;

    /// <param name="gainPoint">Included in <paramref name="rankPoint"/>; negative after a defeat.</param>
    public void Apply(int season, int rankPoint, int gainPoint, string? tag)
    {
        // Ranking 0 is passed, so the grade is looked up without a real place in the ranking.
        var row = PvPActionGradeTBL.GetData(rankPoint, 0);
        UIUtil.SetActive(this, row != null);
        if (row == null)
            return;
        // The grade whose range reaches MaxPoint has no next grade to aim for, so it gets another
        // text, and the end of its bar comes from points instead of from the row.
        bool isTopGrade = row.maxPointForUI >= PvPActionGradeTBL.MaxPoint;
        int upper = isTopGrade ? Math.Max(rankPoint, rankPoint + gainPoint) : row.maxPointForUI;
        UIUtil.SetText(label_Title, rankPointsText);
        UIUtil.SetText(label_Rank, pointsText);
        UIUtil.SetText(label_Point, isTopGrade ? gradeText : pointsOfNextText, rankPoint, upper);

        // The gain is already in rankPoint, so taking it off gives the score before the game: 120
        // with a gain of 20 was 100, and 100 with a gain of -20 was 120. In both cases the front
        // slider gets 100 and the back one 120, so the back one reaches further by the size of the
        // change.
        int before = rankPoint - gainPoint;
        UIUtil.SetSlider(slider_Front, Math.Min(before, rankPoint), row.minPointForUI, upper);
        UIUtil.SetSlider(slider_Back, Math.Max(before, rankPoint), row.minPointForUI, upper);
        UIUtil.SetActive(slider_Back, gainPoint != 0);
        UIUtil.SetActive(label_Tag, gainPoint != 0 && !string.IsNullOrEmpty(tag));
        UIUtil.SetText(label_Tag, tag);
        // The sign picks the look: 1 for a gain, -1 for a loss, 0 for no change.
        UIUtil.UpdateState(label_Tag, Math.Sign(gainPoint));
        // The back slider is optional, and its transform can't be read when there is none.
        if (slider_Back != null)
            UIUtil.UpdateChildState(slider_Back.transform, Math.Sign(gainPoint), true);
    }

    /// <summary>Where a game's rank points came from.</summary>
    public static string GetRankPointTag(int matchPoint, int bonusPoint)
    {
        // The text carries the direction, so the number goes in without its sign: -8 gives
        // lostText with 8. Zero counts as lost. A bonus of 5 adds streakText with 5, and a bonus
        // of 0 or less adds nothing.
        string result = GetStringFormat(matchPoint < 1 ? lostText : gainedText, Math.Abs(matchPoint));
        return $"( {result}{(bonusPoint > 0 ? GetStringFormat(streakText, bonusPoint) : "")} )";
    }
}
