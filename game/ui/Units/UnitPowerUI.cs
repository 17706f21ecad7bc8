/*
 * Fills power slots with a name, an icon, a grade, a bar and a number. The Apply overloads without
 * a slot fill all of mTotal; the SetPower overloads store the type, and in some the name form, in
 * one slot by index and then fill it. These paths run through Fill, which writes name and icon and
 * leaves the rest to FillValue. SetPowerUserInfo joins at FillValue with other names and without
 * an icon.
 */
using Manage.Power;
using Type = UnitS.TotalPower.Type;

namespace Unit;

/// <summary>Shows the power of cards with its grade.</summary>
public class UnitPowerUI : UnitUI
{
    public List<UnitS.TotalPower> mTotal = [];

    /// <summary>
    /// Each slot gets a value of its own, worked out from its type, so slots of different types
    /// show different powers of the same players.
    /// </summary>
    public void Apply(List<PlayerBase>? lstPb) => mTotal.ForEach(p => Fill(p, Utility.GetStatPower(p.type, lstPb)));

    public void Apply(PlayerBase[]? players) => mTotal.ForEach(p => Fill(p, Utility.GetStatPower(p.type, players)));

    public void Apply(int value) => mTotal.ForEach(p => Fill(p, value));

    /// <summary>
    /// Works on the slot it is handed, which need not be in mTotal.
    /// </summary>
    public void Apply(UnitS.TotalPower it, int value) => SetPowerUserInfo(it, value);

    void SetType(int index, Type type) => At(mTotal, index, p => p.type = type);

    void SetPower(int index, Type type, int value)
    {
        // The type must be stored before the fill, because Fill reads the name, icon and grade
        // scale from it; otherwise the new value would stand under the old type.
        SetType(index, type);
        At(mTotal, index, p => Fill(p, value));
    }

    void SetPower(int index, Type type, int value, bool shortName)
    {
        // The choice stays in the slot, so later fills keep this form of the name.
        At(mTotal, index, p => p.shortName = shortName);
        SetPower(index, type, value);
    }

    public void SetPower(int index, Type type, List<PlayerBase>? lstPb) => SetPower(index, type, Utility.GetStatPower(type, lstPb));

    public void SetPower(int index, Type type, List<PlayerBase>? lstPb, bool shortName) =>
        SetPower(index, type, Utility.GetStatPower(type, lstPb), shortName);

    static void Fill(UnitS.TotalPower p, int value)
    {
        UIUtil.SetText(p.name, Utility.GetStatName(p.type, p.shortName));
        UIUtil.SetImage(p.img_Icon, SpriteAtlasType.TeamManage, Utility.GetStatIconName(p.type));
        FillValue(p, value);
    }

    /// <summary>With the long names of the totals.</summary>
    void SetPowerUserInfo(UnitS.TotalPower p, int value)
    {
        UIUtil.SetText(p.name, Utility.GetTotalStatName(p.type));
        FillValue(p, value);
    }

    static void FillValue(UnitS.TotalPower p, int value)
    {
        // 0 and below count as no power: dashes for grade and number, and an empty bar.
        if (value <= 0)
        {
            UIUtil.SetText(p.grade, "-");
            UIUtil.SetText(p.value, "-");
            if (p.img_Progress != null)
                p.img_Progress.fillAmount = 0;
            return;
        }
        var gradeType = Utility.GetGradeType(p.type);
        // Max marks a type without a grade scale: only the number is written, and grade and bar
        // are left as they are.
        if (gradeType != PowerGradeType.Max)
        {
            UIUtil.SetText(p.grade, Utility.GetGradeStringID(gradeType, value));
            // A label may have a colour for each grade.
            (p.grade as Tarq.UI.UILabel)?.SetColorOption(ManageTeamPowerTBL.GetGrade(gradeType, value));
            if (p.img_Progress != null)
                p.img_Progress.fillAmount = Utility.GetPowerGradeRate(gradeType, value);
        }
        UIUtil.SetText(p.value, Manage.Utility.GetNumberString(value));
    }

    // Nothing in the game uses this.
    public List<UnitS.TotalPower> totalPowers => mTotal;
}
