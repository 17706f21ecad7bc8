namespace Versus;

/// <summary>The badge of a ranked player.</summary>
public sealed class ActionRankGradeUI : Component
{
    /// <summary>An effect that only one grade has.</summary>
    public sealed class FxUnit
    {
        public int fxCode;
        public GameObject? fxRoot;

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
        UIUtil.SetText(text_Grade, 2005101, Manage.Utility.GetString(row.gradeStringID));
        if (isAppendPoint)
            UIUtil.SetText(text_RankPoint, 2005117, rankPoint);
        else
            UIUtil.SetText(text_RankPoint, rankPoint.ToString());
        UIUtil.SetText(text_PointName, isShortPointName ? 2005034 : 2005015);
        UIUtil.SetText(text_Ranking, 2005005, ranking);
        list_FxUnit.ForEach(unit => unit.SetActive(row.fxCode));
    }
}
