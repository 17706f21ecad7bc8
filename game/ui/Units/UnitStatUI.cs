/*
 * Fills stat slots with a name, an icon, a value, a bar and a colour. The Apply overloads work out
 * a value for each slot from one player or a list and pass it to Fill; SetStat does the same for
 * one slot by index, after storing its type. Fill shows a stat itself, FillPlus only what is added
 * to it, without touching name or icon. ApplyNames and ApplyIcons write those two alone, so values
 * can then be renewed with skipName.
 */
using Manage.Stat;
using Type = UnitS.Stat.Type;

namespace Unit;

/// <summary>Shows stats of a card, or of many, with bars and colours.</summary>
public class UnitStatUI : UnitUI
{
    /// <summary>
    /// Ids for ColorRegister: the first for an addition of 1 or more, the second for 0 and below.
    /// </summary>
    const int plusColor = 1,
        noPlusColor = 8;

    public List<UnitS.Stat> mStats = [];
    public List<UnitS.Stat> stats => mStats;
    /// <summary>
    /// Read whenever a name is written; after a change the names on show stay until ApplyNames or a
    /// fill that includes names.
    /// </summary>
    public bool hasShortNames;

    public void Apply(PlayerBase? pBase, bool skipName = false) =>
        mStats.ForEach(s => Fill(s, Utility.GetStatValue(s.type, pBase), skipName));

    public void Apply(PlayerBase? pBase, bool skipName, PlayerBase.StatFlags statFlags) =>
        mStats.ForEach(s => Fill(s, Utility.GetStatValue(s.type, pBase, statFlags), skipName));

    public void Apply(List<PlayerBase>? lstPb, bool skipName) =>
        mStats.ForEach(s => Fill(s, Utility.GetStatValue(s.type, lstPb), skipName));

    public void ApplyNames() => mStats.ForEach(SetName);

    public void ApplyIcons() => mStats.ForEach(SetIcon);

    void SetName(UnitS.Stat s) =>
        UIUtil.SetText(s.text_Name, hasShortNames ? Utility.GetShortStatName(s.type) : Utility.GetStatName(s.type));

    static void SetIcon(UnitS.Stat s) => UIUtil.SetImage(s.img_Icon, SpriteAtlasType.TeamManage, Utility.GetStatIcon(s.type));

    public void SetActive(int index, bool bActive) => At(mStats, index, s => UIUtil.SetActive(s.root, bActive));

    /// <summary>
    /// Only stores the type; the slot shows it from the next fill on.
    /// </summary>
    public void SetType(int index, Type type) => At(mStats, index, s => s.type = type);

    public void SetStat(int index, Type type, int value) => SetStat(index, type, value, false);

    public void SetStat(int index, Type type, PlayerBase? pBase) => SetStat(index, type, Utility.GetStatValue(type, pBase));

    public void SetStat(int index, Type type, PlayerBase? pBase, PlayerBase.StatFlags statFlags) =>
        SetStat(index, type, Utility.GetStatValue(type, pBase, statFlags));

    public void SetStat(int index, Type type, int value, bool usePlusFormat) =>
        At(
            mStats,
            index,
            s =>
            {
                // Stored before the fill, which reads it for name and icon. The plus format writes
                // neither, so there a changed type shows only after ApplyNames and ApplyIcons.
                s.type = type;
                if (usePlusFormat)
                    FillPlus(s, value);
                else
                    Fill(s, value, false);
            }
        );

    /// <summary>
    /// The id belongs to ContentsColorTBL, unlike the two constants above. The colour lasts until
    /// the next fill, which sets its own.
    /// </summary>
    public void SetColor(int index, int colorTID) => At(mStats, index, s => UIUtil.SetColor(s.color, ContentsColorTBL.GetColor(colorTID)));

    void Fill(UnitS.Stat s, int value, bool skipName)
    {
        if (!skipName)
        {
            SetName(s);
            SetIcon(s);
        }
        // Below 1 there is no value: a dash, an empty bar and a clear colour, without asking for a
        // rate or a stat colour.
        bool has = value >= 1;
        UIUtil.SetText(s.text_Value, has ? Digits.Text(value) : "-");
        UIUtil.SetSlider(s.slider, has ? Utility.GetStatRate(value) : 0);
        // The sums of a line-up lie beyond all colours, and are shown without.
        if (s.color != null)
            UIUtil.SetColor(s.color, has ? Utility.GetStatColor(value) : Color.clear);
    }

    /// <summary>
    /// A loss is not shown as one: 4 gives "+ 4", while 0 and -3 both give "+ 0".
    /// </summary>
    public static string PlusText(int value) => $"+ {Math.Max(0, value)}";

    /// <summary>What something adds to a stat.</summary>
    static void FillPlus(UnitS.Stat s, int value)
    {
        bool has = value >= 1;
        UIUtil.SetText(s.text_Value, PlusText(value));
        UIUtil.SetSlider(s.slider, has ? Utility.GetStatRate(value) : 0);
        UIUtil.SetColor(s.color, has ? plusColor : noPlusColor);
    }
}
