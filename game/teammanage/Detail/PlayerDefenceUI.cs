/*
 * Shows a player's positions beside a legend of the position grades. Init fills the fixed texts
 * and creates the pool, so it must run before Apply, which rebuilds the legend from that pool.
 * Apply switches between the pitcher's and the batter's part and fills only the one on show.
 * CompentenceUI draws one grade of the legend.
 */
using static UIUtil;

namespace TeamManage;

/// <summary>How well a player knows each position; a pitcher's pitches, a batter's running.</summary>
public sealed class PlayerDefenceUI : UIBase
{
    const int whatGradesCostText = 1911039,
        gradeText = 1911057,
        lostText = 1911058,
        speedText = 1911128,
        rolesText = 1911129;

    public Text label_Desc = null!,
        label_Compentence = null!,
        label_Panalty = null!,
        label_RunSpeed = null!,
        label_RunSpeedValue = null!,
        label_PosCompentence = null!;
    public GameObject grid = null!,
        go_Prefab = null!,
        go_Pitcher = null!,
        go_Batter = null!;
    public Unit.UnitPitchUI pitcher_PitchUI = null!;
    public Unit.UnitPositionUI pitcher_PositionUI = null!,
        batter_PositionUI = null!;
    GameObjectPool? goPool;

    public override void Init()
    {
        // A second call of Init keeps the pool that already exists.
        goPool ??= GameObjectPool.MakeComponent(gameObject, go_Prefab, 7, 1);
        Controls.SetTexts(
            (label_Desc, whatGradesCostText),
            (label_Compentence, gradeText),
            (label_Panalty, lostText),
            (label_RunSpeed, speedText),
            (label_PosCompentence, rolesText)
        );
    }

    public void Apply(PlayerBase pb)
    {
        // The part that gets hidden isn't cleared and keeps the values of an earlier player, so
        // the switch has to happen on each call.
        SetActivePitcher(pb.isPitcher);
        if (pb.isPitcher)
        {
            pitcher_PitchUI.Apply(pb);
            pitcher_PositionUI.Apply(pb);
        }
        else
        {
            batter_PositionUI.Apply(pb);
            SetText(label_RunSpeedValue, pb.playerStats.runSpeed);
        }
        SetDefaultGrade();
    }

    void SetActivePitcher(bool isPitcher)
    {
        go_Pitcher.SetActive(isPitcher);
        go_Batter.SetActive(!isPitcher);
    }

    /// <summary>The legend, from the best grade down.</summary>
    void SetDefaultGrade()
    {
        // Apply runs again for another player, and without emptying the grid the legend would be
        // added once more.
        goPool!.Remove(grid);
        // The smallest penalty marks the best grade. OrderBy is stable, so grades with equal
        // penalties stay in table order.
        foreach (var grade in PlayerDefinePositionGradeTBL.GetData().OrderBy(static grade => grade.gradePenalty))
            goPool.AddChild<CompentenceUI>(grid)?.Apply(grade.gradeBGImage, grade.gradeStringID, grade.gradeColorID, grade.gradePenalty);
    }
}

/// <summary>A position grade and the share of his ratings that it costs a player.</summary>
public sealed class CompentenceUI : UIBase
{
    const int percentText = 1911099;

    public Image sprite_Compentence = null!;
    public Text label_Compentence = null!,
        label_Panalty = null!;

    /// <summary>
    /// Expects panalty as a whole number to put into the text, not as a fraction; colorID and
    /// stringID are looked up, not shown.
    /// </summary>
    public void Apply(string imageName, int stringID, int colorID, int panalty)
    {
        SetImage(sprite_Compentence, SpriteAtlasType.TeamManage, imageName);
        SetText(label_Compentence, stringID);
        SetColor(label_Compentence, colorID);
        SetText(label_Panalty, percentText, panalty);
    }
}
