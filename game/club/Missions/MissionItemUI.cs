/*
 * Draws one daily mission, either as a row of the list or as the end mission beside it. Init sets
 * the fixed button captions, Apply fills in the mission and picks the button, and SetHighlight
 * then colors the claim button. Clicks either pass the unit to onRecvBtnClick or move to the
 * linked content; the row changes no mission data itself.
 */
namespace Mission;

/// <summary>One daily mission: its goal, its reward and the one button that fits its state.</summary>
public sealed class MissionItemUI : UIBase
{
    const int moveText = 3130001,
        progressText = 3130002,
        recvText = 3130003,
        completeText = 3130004,
        countText = 3130005;
    const int plainColor = 1,
        goodColor = 17;
    const float completeAlpha = 0.35f;

    public Text label_Name = null!,
        label_Progress = null!,
        label_Btn_Progress = null!,
        label_Btn_Move = null!,
        label_Btn_Recv = null!,
        label_Btn_Complete = null!;
    public Text? label_Desc;
    public Slider bar_Progress = null!;
    public ItemUnitUI rewardUI = null!;
    public Button button_Progress = null!,
        button_Move = null!,
        button_Recv = null!,
        button_Complete = null!;
    public GameObject go_Complete = null!;
    public GameObject? go_Highlight;

    /// <summary>What fades once the reward is claimed.</summary>
    public CanvasGroup group_Info = null!;
    public Action<Daily.Unit>? onRecvBtnClick;
    (StateColors? ground, StateColors? label)? accent;

    public Daily.Unit? unit { get; private set; }

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_Btn_Move, moveText);
        UIUtil.SetText(label_Btn_Progress, progressText);
        UIUtil.SetText(label_Btn_Recv, recvText);
        UIUtil.SetText(label_Btn_Complete, completeText);
    }

    public void Apply(Daily.Unit? unit, bool isEnd)
    {
        this.unit = unit;
        if (unit == null)
            return;
        // The end mission goes without its description. The text is set below all the same, which
        // doesn't show while the label is hidden.
        UIUtil.SetActive(label_Desc, !isEnd);
        UIUtil.SetActive(go_Complete, unit.isRecv);
        UIUtil.SetAlpha(group_Info, unit.isRecv ? completeAlpha : 1);
        UIUtil.SetText(label_Name, unit.data.nameID);
        UIUtil.SetText(label_Desc, unit.data.descID);
        UIUtil.SetText(label_Progress, countText, unit.curValue, unit.endValue);
        UIUtil.SetSlider(bar_Progress, unit.curValue, 0, unit.endValue);
        // The good color marks only a reward waiting to be taken; once claimed, the mission is
        // plain again.
        int color = unit.GetState() == State.Clear ? goodColor : plainColor;
        UIUtil.SetColor(label_Progress, color);
        UIUtil.SetColor(bar_Progress.fillRect?.GetComponent<Image>(), color);
        SetRewards(unit);
        SetButtons(unit);
    }

    /// <summary>Only the first reward to take has the accent.</summary>
    public void SetHighlight(bool value)
    {
        // The claim button's own colors are kept on the first call only. The next line may
        // overwrite them with the move button's, and storing them again later would lose the
        // accent for good. The stored pair counts as set even if both its colors are null.
        accent ??= (button_Recv.colors, button_Recv.labelColors);
        (button_Recv.colors, button_Recv.labelColors) = value ? accent.Value : (button_Move.colors, button_Move.labelColors);
        UIUtil.SetActive(go_Highlight, value);
    }

    void SetRewards(Daily.Unit unit)
    {
        rewardUI.Apply(unit.data.reward, UnitS.Item.NameType.Name);
        rewardUI.SetLock(false);
        rewardUI.SetComplete(unit.GetState() == State.Complete);
    }

    void SetButtons(Daily.Unit unit)
    {
        var state = unit.GetState();
        // The four conditions exclude each other, so one button shows at a time. At 1 of 3 it is
        // Move for a mission with a link and Progress for one without; at 3 of 3 it is Recv, and
        // after the claim Complete.
        UIUtil.SetActive(button_Recv, state == State.Clear);
        UIUtil.SetActive(button_Complete, state == State.Complete);
        UIUtil.SetActive(button_Move, state == State.Progress && unit.isLink);
        UIUtil.SetActive(button_Progress, state == State.Progress && !unit.isLink);
    }

    public void OnRecvBtnClick()
    {
        if (unit != null)
            onRecvBtnClick?.Invoke(unit);
    }

    public void OnMoveBtnClick()
    {
        // Does nothing without a mission or a link, whichever way the click came.
        if (unit is { isLink: true })
            AppMove.Action(unit.data.link);
    }
}
