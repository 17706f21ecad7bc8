/*
 * Shows a card's potential and sends the requests that open it, redraw its grade or grow the
 * selected rating. A run is a function that sends one request and tells whether it did; StartRun
 * stores it and Continue calls it. Each answer comes back through OnAnswer, which redraws the page
 * and, while a run is set, plans the next Continue. The run ends when its function returns false
 * or StopRun clears it.
 */
using Net;
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>Potential: opening it, drawing its grade again, and growing a rating step by step; the last two also as runs that can be stopped.</summary>
public sealed class PlayerPotentialSceneUI : GrowthPageUI
{
    const float pauseSeconds = 1;

    public List<Text> names = [],
        steps = [];
    public List<Slider> bars = [];
    public List<Image> rings = [];
    public Unit.UnitTabUI tab_Target = null!;
    public Text label_Grade = null!,
        label_Desc = null!,
        label_Open = null!;
    public Button btn_Growth = null!,
        btn_Multi = null!;
    public GameObject go_Run = null!;
    /// <summary>
    /// selectRow counts from 0 in the order of GrowthRules.StatsOf. changeTarget is the code of the
    /// chosen tab, where 0 means a single try.
    /// </summary>
    int selectRow,
        changeTarget;

    /// <summary>Sends the next request of the run; false when it is over. Null without a run.</summary>
    Func<bool>? run;

    PlayerBase.Potential.Stat? entry => selectPb?.potential.GetStat(GrowthRules.StatsOf(selectPb.isPitcher).ElementAt(selectRow));
    /// <summary>
    /// Looks one step ahead: at curStep 3 it reads the row for step 4. Null without a card or stat,
    /// when the stat is complete, or when the table has no such row.
    /// </summary>
    PotentialStepData? nextStep => entry is { isComplete: false } open ? PotentialStepTBL.GetData(open.curStep + 1) : null;

    protected override bool CanGrow(PlayerBase pb) => pb.enchant >= EnchantBasicStatData.maxEnchant;

    public override void Init()
    {
        base.Init();
        SetText(picker.list.label_Empty, 1910113);
        tab_Target.SetTab(0, 0, 1910121);
        // Tabs 1 to 3 carry B and the two grade values after it, which lets the run compare the
        // code with gradeTID.
        foreach (var (i, textID) in new[] { 1910117, 1910118, 1910119 }.Index())
            tab_Target.SetTab(i + 1, (int)PotentialGradeData.Type.B + i, textID);
        tab_Target.onSelect = grade => changeTarget = grade;
        tab_Target.SelectTab(0);
    }

    protected override void ApplyInfo(PlayerBase pb)
    {
        label_Grade.text = pb.potential.isValid
            ? GetStringFormat(1910123, Manage.Card.Utility.GetPotentialGrade(pb.potential.gradeTID))
            : GetString(1910074);
        foreach (var (i, stat) in GrowthRules.StatsOf(pb.isPitcher).Index())
        {
            var own = pb.potential.GetStat(stat);
            names[i].text = Manage.Stat.Utility.GetStatName(stat);
            steps[i].text = own == null ? "-" : $"{own.curStep} / {own.maxStep}";
            // The cast keeps the fraction: step 3 of 8 gives 0.375, where whole-number division
            // would give 0 until the bar is full.
            bars[i].value = own == null ? 0 : (float)own.curStep / own.maxStep;
            UIUtil.SetActive(rings[i], own != null && i == selectRow);
        }
        var next = nextStep;
        label_Desc.text =
            next != null
                ? GetStringFormat(1911085, $"{next.probability:F1}", next.needPoint, GetNumberString(UserInfo.Inst.potential))
                : GetString(pb.potential.isValid ? 1911102 : 1910114);
        SetText(label_Open, pb.potential.isValid ? 1910129 : 1910111);
        btn_Growth.interactable = btn_Multi.interactable = next != null;
    }

    public void OnClickStat(int row)
    {
        selectRow = row;
        ApplyUI();
    }

    /// <summary>
    /// One button with two jobs: it opens a potential that is not yet valid, and otherwise redraws
    /// the grade.
    /// </summary>
    public void OnClickOpen()
    {
        var pb = selectPb!;
        if (!pb.potential.isValid)
        {
            GProtocol.OnSend_R_PLAYER_POTENTIAL_OPEN(pb);
            return;
        }
        int count = changeTarget == 0 ? 1 : GrowthRules.manyTries,
            sent = 0;
        long price = PotentialGradeTBL.GetData(pb.cardKindTID, pb.cardTitleTID)?.cost ?? 0;
        // The price covers the full count, though the run ends sooner if the target grade comes
        // up.
        Ask.Buy(1910129, GetStringFormat(1910124, count), MoneyType.Cash, price * count, () => StartRun(Change));

        bool Change()
        {
            // The first request goes out even if the grade already meets the target, because sent
            // is still 0. With tab 0 the count is 1, so the second call finds sent equal to count
            // and ends the run. The grade is read again on each call, after the last answer.
            bool isDone = sent > 0 && (sent == count || pb.potential.gradeTID >= changeTarget);
            sent++;
            return !isDone && GProtocol.OnSend_R_PLAYER_POTENTIAL_CHANGE(pb).isOK;
        }
    }

    public void OnClickGrowth() => Grow();

    public void OnClickMultiGrowth() => StartRun(Grow);

    /// <summary>
    /// Sends only if a next step exists and the points suffice; a false at any link also ends a
    /// run. A next step implies an entry, which is why entry!.type holds.
    /// </summary>
    bool Grow() =>
        nextStep is { } next
        && Shop.Utility.IsEnoughMoney(MoneyType.Potential, next.needPoint)
        && GProtocol.OnSend_R_PLAYER_POTENTIAL(selectPb!, entry!.type).isOK;

    void StartRun(Func<bool> step)
    {
        run = step;
        go_Run.SetActive(true);
        Continue();
    }

    void Continue()
    {
        // A missing run counts as finished too, so a call that comes after StopRun sends nothing.
        if (run?.Invoke() != true)
            StopRun();
    }

    public override void StopRun()
    {
        run = null;
        StopAllRoutines();
        go_Run.SetActive(false);
    }

    public override void OnAnswer(RefreshID id, object? record)
    {
        // Must come first: it rewrites label_Grade, which the growth result then overwrites and
        // the opening popup reads.
        ApplyUI();
        if (record is PotentialGrowUp growth)
            label_Grade.text = GetString(growth.isSuccess ? 1911096 : 1911095);
        if (id == RefreshID.PotentialOpen && record is PotentialGrade opened)
            GrowthResultPopupUI.Open(new(opened.destCard, opened.destCard, true, label_Grade.text, "", static _ => 0));
        // The next request waits for this answer and then for the pause, so a run never has two
        // requests under way.
        if (run != null)
            Delay(pauseSeconds, Continue);
    }
}
