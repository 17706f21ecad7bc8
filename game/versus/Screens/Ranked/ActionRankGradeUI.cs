/*
 * Fills a badge from the grade row that PvPActionGradeTBL finds for a score and a ranking. Apply
 * is the way in: without a row it hides the whole object and stops, otherwise it sets the picture
 * and the texts and hands the row's fxCode to the effect units. It keeps nothing of its arguments,
 * so a caller must call it again after a change.
 */
namespace Versus;

/// <summary>The badge of a ranked player.</summary>
public sealed class ActionRankGradeUI : Component
{
    const int rankOfText = 2005005,
        rankPointsInFullText = 2005015,
        rankPointsText = 2005034,
        gradeText = 2005101,
        pointsText = 2005117;

    /// <summary>An effect that only one grade has. No layout has any.</summary>
    public sealed class FxUnit
    {
        public int fxCode;
        public GameObject? fxRoot;

        /// <summary>
        /// Switches the effect off when the codes differ, so one pass over a list leaves on just
        /// the units that match.
        /// </summary>
        public void SetActive(int code) => UIUtil.SetActive(fxRoot, code == fxCode);
    }

    public Image? image_Grade;
    public Text? text_Grade,
        text_RankPoint,
        text_PointName,
        text_Ranking;
    List<FxUnit> list_FxUnit = [];

    public void Apply(int rankPoint, bool isAppendPoint, int ranking, bool isShortPointName)
    {
        var row = PvPActionGradeTBL.GetData(rankPoint, ranking);
        UIUtil.SetActive(gameObject, row != null);
        if (row == null)
            return;
        UIUtil.SetImage(image_Grade, SpriteAtlasType.Versus, row.imageName);
        UIUtil.SetText(text_Grade, gradeText, Manage.Utility.GetString(row.gradeStringID));
        // The score goes either into the pointsText format or into the label as a bare number.
        if (isAppendPoint)
            UIUtil.SetText(text_RankPoint, pointsText, rankPoint);
        else
            UIUtil.SetText(text_RankPoint, rankPoint.ToString());
        UIUtil.SetText(text_PointName, isShortPointName ? rankPointsText : rankPointsInFullText);
        UIUtil.SetText(text_Ranking, rankOfText, ranking);
        list_FxUnit.ForEach(unit => unit.SetActive(row.fxCode));
    }
}
