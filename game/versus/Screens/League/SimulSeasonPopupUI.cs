namespace Versus;

/// <summary>A popup of the league: the season, its remaining time and the pass rank above a list.</summary>
public abstract class SimulSeasonPopupUI : PopupUI
{
    const int timeLeftText = 2000002;

    public Text label_Season = null!,
        label_RemainTime = null!;
    public SimulPassPointUI unit_PassPoint = null!;
    public RectTransform rt_ToolTip = null!;
    public ScrollRect scrollRect = null!;
    public GameObject goParent = null!,
        goItem = null!;

    GameObjectPool? goPool;

    protected static Simul simul => VersusManager.Inst.simul;
    protected static Pass pass => simul.seasonPass;

    /// <summary>Fills the header and empties the list. False when the season has no pass.</summary>
    protected bool Begin(int seasonTID)
    {
        if (pass.currentRow == null)
        {
            Log.Error("Data is Null !! PvPSimulSeasonPassRewardTBL GetData - Season({0}), Exp({1})", pass.season, pass.exp);
            return false;
        }
        UIUtil.SetText(label_Season, seasonTID, pass.season);
        UIUtil.SetLiveText(label_RemainTime, static () => TimeLeft(pass));
        unit_PassPoint.Apply(pass.passTerm, pass.exp, 0, null);
        goPool ??= GameObjectPool.MakeComponent(gameObject, goItem, 1, 1);
        goPool!.Remove(goParent);
        (scrollRect.horizontalNormalizedPosition, scrollRect.verticalNormalizedPosition) = (0, 1);
        return true;
    }

    /// <summary>For the pass, the missions and the hub.</summary>
    public static string TimeLeft(Pass pass) => Manage.Utility.GetStringFormat(timeLeftText, Manage.Utility.GetExpireTime(pass.timer));

    protected T AddRow<T>()
        where T : UIBase
    {
        var row = goPool!.AddChild<T>(goParent)!;
        row.Init();
        return row;
    }

    public void OnClickToolTip() => SimulPassPointUI.ShowToolTip(rt_ToolTip, ToolTipUI.AlignType.Left);

    public override void OnClose()
    {
        goPool?.Remove(goParent);
        base.OnClose();
    }
}
