/*
 * Shows progress towards a pass rank as text and sliders, and words the explanations of pass
 * points. Apply looks up the rank's row by term and points and fills the labels from it, while the
 * two static methods need no instance and serve callers that want the point breakdown or the
 * tooltip.
 */
using static Manage.Utility;
using RewardType = PvPSimulGameResultRewardData.RewardType;

namespace Versus;

/// <summary>The pass rank that is reached next, and the way there.</summary>
public sealed class SimulPassPointUI : Component
{
    const int rankText = 2000003,
        pointsText = 2000004,
        passRankText = 2000211,
        gameText = 2000212,
        winText = 2000213,
        defeatText = 2000214,
        tieText = 2000215,
        bonusText = 2000216,
        howPointsAreEarnedText = 2001423;

    public Text label_Title = null!,
        label_Rank = null!,
        label_Point = null!;
    public Text? label_Tag;
    public Slider slider_Now = null!;
    public Slider? slider_Prev;

    /// <param name="gainPoint">The part of <paramref name="passPoint"/> that has just been earned.</param>
    public void Apply(int passTerm, int passPoint, int gainPoint, string? tag)
    {
        // Without a row for these points there is no rank to aim for, and the whole component is
        // hidden.
        var row = PvPSimulSeasonPassRewardTBL.GetData(passTerm, passPoint);
        UIUtil.SetActive(this, row != null);
        if (row == null)
            return;
        UIUtil.SetText(label_Title, passRankText);
        UIUtil.SetText(label_Rank, rankText, row.rank);
        UIUtil.SetText(label_Point, pointsText, passPoint, row.point);
        UIUtil.SetText(label_Tag, tag ?? "");
        UIUtil.SetSlider(slider_Now, passPoint, 0, row.point);
        // The second slider marks where the points stood before the gain. With 120 points, 20 of
        // them new, and a rank at 150, slider_Now stands at 120 and slider_Prev at 100, both from
        // 0 to 150. Without a gain it is hidden.
        UIUtil.SetActive(slider_Prev, gainPoint > 0);
        UIUtil.SetSlider(slider_Prev, passPoint - gainPoint, 0, row.point);
    }

    /// <summary>Where a game's pass points came from.</summary>
    public static string GetRewardPointTag(int play, int win, int lose, int draw, int bonus)
    {
        (int text, int points)[] others = [(winText, win), (defeatText, lose), (tieText, draw), (bonusText, bonus)];
        // Sources that gave nothing are left out, while the game part is shown even at 0. Play 3,
        // win 2, lose 0, draw 1, bonus 0 gives the game, win and tie parts, separated by commas.
        var parts = others.Where(static part => part.points > 0).Select(static part => ", " + GetStringFormat(part.text, part.points));
        return $"( {GetStringFormat(gameText, play)}{string.Concat(parts)} )";
    }

    /// <summary>Tells how pass points are earned.</summary>
    public static void ShowToolTip(RectTransform at, ToolTipUI.AlignType align)
    {
        // The text needs three values, so one missing table row means no tooltip. A value of 0
        // still counts as present.
        if (Points(RewardType.GamePlay) is { } play && Points(RewardType.Win) is { } win && Points(RewardType.Lose) is { } lose)
            ToolTipUI.Active(at, GetStringFormat(howPointsAreEarnedText, play, win, lose), align);

        static int? Points(RewardType type) => PvPSimulSeasonPassPointTBL.Inst.GetData(type)?.itemValue;
    }
}
