/*
 * Groups the elements that show a position or a pitch with the options for filling them. Both hold
 * a Grade, whose elements are filled together by Set from the values of a grade row.
 */
namespace UnitS;

/// <summary>The elements that show a grade.</summary>
public sealed class Grade : Setting<Grade>
{
    public Text? text_Grade;
    public MaskableGraphic? color_Grade;
    public Image? sprite_GradeBG;

    /// <summary>
    /// One assigned element is enough. UnitPositionUI and UnitPitchUI ask this before they look up
    /// a grade row.
    /// </summary>
    public bool IsValid => text_Grade != null || color_Grade != null || sprite_GradeBG != null;

    public void Set(int gradeStringID, int gradeColorID, string gradeBGImage)
    {
        UIUtil.SetText(text_Grade, gradeStringID);
        UIUtil.SetColor(color_Grade, gradeColorID);
        UIUtil.SetImage(sprite_GradeBG, SpriteAtlasType.TeamManage, gradeBGImage);
    }
}

public sealed class Position : Setting<Position>
{
    public GameObject? root;
    public PlayerPosition type = PlayerPosition.None;
    public Text? text_Name;
    public bool isShortName = true;
    public Grade grade = new();

    public override Position Clone()
    {
        var copy = base.Clone();
        // The copy gets a grade of its own; otherwise a change to one setting's grade could show
        // in the other.
        copy.grade = grade.Clone();
        return copy;
    }
}

public sealed class Pitch : Setting<Pitch>
{
    public GameObject? root;
    public Grade grade = new();
    public Text? text_Name;
    public bool isShortName = true;
    public Text? text_Speed;

    public override Pitch Clone()
    {
        var copy = base.Clone();
        copy.grade = grade.Clone();
        return copy;
    }
}
