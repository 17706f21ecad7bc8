/*
 * Holds the widgets that show a card's ratings: whole panels for a card, a cell for the difference
 * between two values, and a cell for chosen layers of one rating. The panels first set which
 * rating each slot stands for and then apply the card, so the numbers land in slots of the right
 * kind. None of the widgets remembers the card; a change in it shows only after the caller applies
 * it again.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>A card's hand, or how well he knows his position, and his six ratings.</summary>
public sealed class PlayerStatUI : UIBase
{
    const string noGradeImage = "lv_p_5_d";

    public GameObject go_Hand = null!,
        go_Position = null!;
    public Text label_Hand = null!,
        label_Pos = null!,
        label_Value = null!;
    public Image img_Icon = null!;
    public Unit.UnitStatUI stats = null!;

    public void Apply(bool isBatter, bool isPosition, PlayerBase? pBase, bool isEnglish, bool skipName)
    {
        ApplyUI(isPosition, pBase, isEnglish);
        ApplyStats(isBatter, pBase, skipName);
    }

    /// <summary>
    /// Fills only the hand or position part, so it can be called alone when the ratings are to stay
    /// as they are.
    /// </summary>
    public void ApplyUI(bool isPosition, PlayerBase? pBase, bool isEnglish)
    {
        if (isPosition)
            SetPosition(pBase, isEnglish);
        else
            SetHandLabel(pBase);
        go_Position.SetActive(isPosition);
        go_Hand.SetActive(!isPosition);
    }

    void ApplyStats(bool isBatter, PlayerBase? pBase, bool skipName)
    {
        // The kind comes from the caller and not from the card, because pBase may be null and the
        // empty slots still need their rating types.
        stats.SetTypes(isBatter);
        stats.Apply(pBase, skipName);
    }

    void SetHandLabel(PlayerBase? pBase) => label_Hand.text = Manage.Card.Utility.GetHandName(pBase);

    void SetPosition(PlayerBase? pBase, bool isEnglish)
    {
        if (pBase == null)
        {
            SetImage(img_Icon, SpriteAtlasType.TeamManage, noGradeImage);
            label_Pos.text = label_Value.text = "-";
            return;
        }
        // A card in the roster is judged at the place it holds now; one outside it, or whose
        // position is Max, is judged at its main position.
        var position = pBase is { isIncludeRoster: true, position: not PlayerPosition.Max } ? pBase.position : pBase.mainPosition;
        if (PlayerDefinePositionGradeTBL.GetDataByRateValue(pBase.GetCompetence(position)) is not { } grade)
            return;
        // label_Pos takes the text of the grade, while the name of the position goes to
        // label_Value.
        SetText(label_Pos, grade.gradeStringID);
        SetColor(label_Pos, grade.gradeColorID);
        SetImage(img_Icon, SpriteAtlasType.TeamManage, grade.gradeBGImage);
        label_Value.text = GetPositionName(position, isEnglish);
    }
}

/// <summary>A gain in green, a loss in red, a dash for no difference.</summary>
public sealed class StatDiff : UIBase
{
    public Image sprite_UpArrow = null!,
        sprite_DownArrow = null!;
    public Text label_Diff = null!,
        label_Empty = null!;

    /// <summary>
    /// Takes the size of the change without its sign; the direction comes only from isUp.
    /// </summary>
    void Apply(bool isUp, int diff)
    {
        bool isExist = diff >= 1;
        sprite_UpArrow.Show(isExist && isUp);
        sprite_DownArrow.Show(isExist && !isUp);
        label_Diff.Show(isExist);
        label_Empty.Show(!isExist);
        label_Diff.text = GetNumberString(diff);
        SetColor(label_Diff, isUp ? Controls.goodColor : Controls.badColor);
    }

    /// <summary>
    /// From 70 to 66 gives isUp false and 4, so the down arrow and a 4 in badColor appear. Equal
    /// values give 0, which shows only label_Empty.
    /// </summary>
    public void Apply(int before, int after) => Apply(after > before, Math.Abs(after - before));
}

/// <summary>A cell that adds up some layers of a rating.</summary>
public sealed class StatUI : Component
{
    public Text label_Stat = null!;
    /// <summary>
    /// The layers that ValueOf adds up for this cell; they also decide how Apply writes the number.
    /// </summary>
    public PlayerBase.StatFlags statFlags;

    /// <summary>A layer on top of the base is shown as a gain.</summary>
    public void Apply(int value)
    {
        // Flags that include TableStat, alone or with others, make the cell a plain total in its
        // own colour. Without it, 5 is written as +5 in goodColor, and zero or less as a faint
        // dash.
        bool isGain = !statFlags.HasFlag(PlayerBase.StatFlags.TableStat);
        label_Stat.text =
            !isGain ? $"{value}"
            : value > 0 ? $"+{value}"
            : "-";
        if (isGain)
            SetColor(label_Stat, value > 0 ? Controls.goodColor : Controls.faintColor);
    }

    /// <summary>What the card loses at its present place, in percent.</summary>
    public static int PenaltyOf(PlayerBase pb, bool isBatter) =>
        pb.isIncludeRoster ? pb.competence.GetPenalty(isBatter ? pb.batterPosition : pb.pitcherPosition) : 0;

    /// <summary>
    /// Condition and stamina are fixed, so the result depends only on the rating, the card, the
    /// cell's flags and the penalty. The penalty is a percentage, as PenaltyOf returns it, and is
    /// left out unless the caller passes it.
    /// </summary>
    public int ValueOf(PlayerStat type, PlayerBase pb, int penalty = 0) =>
        pb.playerStats.GetStat(type, statFlags, penalty, condition: 0, staminaRate: 1, optimize: false);
}

/// <summary>The chosen card's name and ratings beside a page, or a hint while none is chosen.</summary>
public sealed class ChosenCardUI : UIBase
{
    public GameObject go_Card = null!;
    public Text label_Name = null!,
        label_Role = null!,
        label_Overall = null!,
        label_Hint = null!;
    public Unit.UnitStatUI stats = null!;

    public void Apply(PlayerBase? card)
    {
        go_Card.SetActive(card != null);
        label_Hint.Show(card == null);
        if (card == null)
            return;
        label_Name.text = card.fullName;
        label_Role.text = $"{GetPlayerCardPositionText(card.mainPosition, true)} · {Manage.Card.Utility.GetHandFullName(card)}";
        label_Overall.text = GetNumberString(card.overall);
        // The card itself says whether it is a pitcher, so the caller has no kind to pass as it
        // does for PlayerStatUI.
        stats.SetTypes(!card.isPitcher);
        stats.Apply(card);
    }
}
