/*
 * Draws one rating of a card as a name, a number and a row of pips, and adds choosing and a timed
 * result for the growth popup. Apply fills the row, and its pip part, ApplyStatUI, runs again in
 * the derived row once a result has been shown. The derived row keeps the entry that Apply gave it
 * and reports a click through onClickStat; the click itself doesn't mark the row, which is left to
 * whoever calls SetSelectUI.
 */
using System.Collections;
using Net;
using static UIUtil;

namespace TeamManage;

/// <summary>A rating with a pip for each step: reached, open, or beyond its potential.</summary>
public class PotentialStatUI : UIBase
{
    const float closedAlpha = 0.25f,
        openAlpha = 0.55f;

    public Image sprite_Icon = null!;
    public Text label_Name = null!,
        label_Stat = null!;
    public List<Image> sprite_Stats = [];

    public virtual void Apply(PlayerStat type, PlayerBase.Potential.Stat? entry, int value)
    {
        Controls.SetStatName(label_Name, sprite_Icon, type);
        ApplyStatUI(entry, value);
    }

    protected void ApplyStatUI(PlayerBase.Potential.Stat? entry, int value)
    {
        label_Stat.text = $"{value}";
        foreach (var (step, pip) in sprite_Stats.Index())
        {
            // With curStep 2, maxStep 4 and five pips, pips 0 and 1 are lit, 2 and 3 are open and
            // 4 is closed. Without an entry both comparisons are against null and so false, which
            // leaves every pip closed.
            var (color, alpha) =
                step < entry?.curStep ? (Controls.lightColor, 1f)
                : step < entry?.maxStep ? (Controls.quietColor, openAlpha)
                : (Controls.faintColor, closedAlpha);
            SetColor(pip, color);
            SetAlpha(pip, alpha);
        }
    }

    protected void SetAllLabelColor(int colorID)
    {
        SetColor(label_Name, colorID);
        SetColor(label_Stat, colorID);
    }
}

/// <summary>The same row in the growth popup, where it can be chosen and shows how a try went.</summary>
public sealed class PotentialStatEffUI : PotentialStatUI
{
    const int failedText = 1911095,
        successText = 1911096,
        lastStepIsReachedText = 1911102;

    const int successGround = 14,
        failGround = 13;

    public Image sprite_Select = null!,
        sprite_Check = null!,
        sprite_Result = null!;
    public GameObject go_Result = null!,
        go_Result_Success = null!,
        go_Result_Fail = null!;
    public Text label_Result = null!;
    public Action<PlayerStat>? onClickStat;

    public PlayerBase.Potential.Stat? stat { get; private set; }

    /// <summary>
    /// Selection and result are cleared as well, so a row that is filled again doesn't keep the
    /// look of its last use.
    /// </summary>
    public override void Apply(PlayerStat type, PlayerBase.Potential.Stat? entry, int value)
    {
        base.Apply(type, entry, value);
        stat = entry;
        SetSelectUI(false);
        go_Result.SetActive(false);
    }

    public void SetSelectUI(bool isSelect)
    {
        sprite_Select.Show(isSelect);
        sprite_Check.Show(isSelect);
        SetAllLabelColor(isSelect ? Controls.lightColor : Controls.quietColor);
    }

    /// <summary>
    /// The number and the pips change only after the wait, so the values from before the try stay
    /// while the result is shown.
    /// </summary>
    public IEnumerator StartResultEff(PotentialGrowUp result, float seconds)
    {
        ActiveResultUI(result);
        yield return Wait.Seconds(seconds);
        InActiveResultUI(result);
    }

    void ActiveResultUI(PotentialGrowUp result)
    {
        SetText(label_Result, result.isSuccess ? successText : failedText);
        SetColor(sprite_Result, result.isSuccess ? successGround : failGround);
        go_Result_Success.SetActive(result.isSuccess);
        go_Result_Fail.SetActive(!result.isSuccess);
        go_Result.SetActive(true);
        // The selection mark gives way to the result, and InActiveResultUI puts it back.
        sprite_Select.Show(false);
        AppSound.PlayUISound(result.isSuccess ? UIEffectSound.Contents : UIEffectSound.Cancel);
    }

    void InActiveResultUI(PotentialGrowUp result)
    {
        go_Result.SetActive(false);
        sprite_Select.Show(true);
        ApplyStatUI(result.stat, result.destCard.GetStat(result.stat.type));
    }

    /// <summary>
    /// A complete entry only brings a toast, and a row without an entry ignores the click.
    /// </summary>
    public void OnClickStat()
    {
        if (stat is { isComplete: true })
            ToastPopupUI.Open(lastStepIsReachedText);
        else if (stat != null)
        {
            onClickStat?.Invoke(stat.type);
            Sounds.Ok();
        }
    }
}
