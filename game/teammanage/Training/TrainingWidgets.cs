/*
 * Small views that draw the state of training steps: the numbered steps and legend of the page,
 * its rating rows, and the pips under small cards. They hold no training data and are filled anew
 * by an Apply or SetPlayer call. A null step means closed throughout, and is drawn apart from an
 * open step that is still untrained. GetStepBg and GetGradeStringID are static because the reset
 * popup uses them too.
 */
using static Manage.Utility;
using static UIUtil;
using State = PlayerBase.Training.State;

namespace TeamManage;

/// <summary>One step on the training page.</summary>
public sealed class TrainingInfoUI : UIBase
{
    const int darkColor = 27,
        lineColor = 4;

    public Text laebl_Num = null!;
    public Image sprite_Bg = null!,
        sprite_Select = null!,
        sprite_Line = null!;
    public Action<int>? onClick;
    /// <summary>
    /// Matches no step until Apply sets it, not even the 0 that stands for no selection.
    /// </summary>
    int stepNo = -1;

    /// <summary>
    /// A null state, from a step that is not open, falls to the last arm and gets the lock.
    /// </summary>
    public static string GetStepBg(State? state) =>
        state switch
        {
            State.None => "training_play",
            State.Good => "training_a",
            State.Perfect => "training_s",
            _ => "training_lock",
        };

    public void Apply(int no, PlayerBase.Training.Step? step, int enchant)
    {
        stepNo = no;
        laebl_Num.text = $"{no}";
        // Three cases: closed is faint, trained is dark, open but untrained is light.
        SetColor(
            laebl_Num,
            step == null ? Controls.faintColor
                : step.isValid ? darkColor
                : Controls.lightColor
        );
        // The line leads on to the next step, so it is lit when that one is within the upgrade
        // level. With enchant 3 the lines of steps 1 and 2 are lit, and that of step 3 is not.
        SetColor(sprite_Line, no < enchant ? Controls.lightColor : lineColor);
        SetImage(sprite_Bg, SpriteAtlasType.TeamManage, GetStepBg(step?.state));
    }

    public void SetSelectImg(int no) => sprite_Select.Show(no == stepNo);

    public void OnClickSelect() => onClick?.Invoke(stepNo);
}

/// <summary>An entry of the legend of results.</summary>
public sealed class TrainingGrade
{
    /// <summary>The texts of the grades stand before this one.</summary>
    const int afterGradesText = 1910068;

    public Image gradeColor = null!;
    public Text grade = null!;

    /// <summary>
    /// Counts back from the constant: a state of value 2 gives 1910068 - 2 = 1910066.
    /// </summary>
    public static int GetGradeStringID(State state) => afterGradesText - (int)state;

    public void Apply(State state)
    {
        SetText(grade, GetGradeStringID(state));
        UIUtil.SetColor(gradeColor, GetTrainingColorID(state));
    }
}

/// <summary>
/// One rating with its value, shown either as it stands or as a gain from a step.
/// </summary>
public sealed class TrainingStat
{
    public Text label_Name = null!,
        label_Stat = null!;

    public void Apply(PlayerStat stat, int value, bool isAdd)
    {
        label_Name.text = Manage.Stat.Utility.GetStatName(stat);
        // A gain has the plus sign even at zero, as \"+0\", and the colour below then turns faint.
        label_Stat.text = isAdd ? $"+{value}" : $"{value}";
        SetColor(
            label_Stat,
            !isAdd ? Controls.lightColor
                : value > 0 ? Controls.goodColor
                : Controls.faintColor
        );
    }
}

/// <summary>A pip for each training step, under a small card.</summary>
public sealed class TrainingPlayerCard : UIBase
{
    const float closedAlpha = 0.4f;

    public List<Image> trainings = [];

    static int GetColorID(PlayerBase.Training.Step? step) => step == null ? Controls.faintColor : GetTrainingColorID(step.state);

    public void SetPlayer(PlayerBase pb)
    {
        foreach (var (i, pip) in trainings.Index())
        {
            // Pips count from 0 and steps from 1, so the first pip shows step 1.
            var step = pb.training.GetStep(i + 1, false);
            SetColor(pip, GetColorID(step));
            // Set in both cases, so a pip that was faded for an earlier card becomes opaque again.
            SetAlpha(pip, step == null ? closedAlpha : 1);
        }
    }
}

/// <summary>A row of small cards with their training steps.</summary>
public sealed class RecycleCardItem_Training : RecycleCardItem
{
    public GameObject go_Prefab = null!;

    protected override GameObject template => go_Prefab;

    public override void Apply(IReadOnlyList<PlayerBase> lstPb, bool isGrow, bool isLock)
    {
        base.Apply(lstPb, isGrow, isLock);
        // Follows the base call, which gets the cards first. Views and cards pair by position, and
        // each paired view must carry a TrainingPlayerCard, or this throws.
        foreach (var (view, pb) in lstCard.Zip(lstPb))
            view.GetComponent<TrainingPlayerCard>()!.SetPlayer(pb);
    }
}
