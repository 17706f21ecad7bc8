using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>One card in full: its ratings by layer, its positions or pitches, and its record. Any scene may open it from <see cref="resc"/>.</summary>
public sealed class PlayerDetailPopupUI : PopupUI
{
    public enum TabType
    {
        DetailStat,
        Defence,
        Record,
    }

    public static readonly UIResc resc = new("UIs/TeamManage/Popup", nameof(PlayerDetailPopupUI));
    static readonly UnitS.Record.Type[] batterRecords = Records("B_AB B_SB B_Runs B_Balls B_HIT B_AVG B_Homerun B_OBP B_RBI B_SLG"),
        pitcherRecords = Records("P_Win P_Game P_Lose P_Inning P_Hold P_Balls P_Save P_PStrikeOut P_ERA P_WHIP");

    public PlayerCard_Small card = null!;
    public Unit.UnitTabUI tabs = null!;
    public Text label_FullName = null!,
        label_Hand = null!,
        label_Price = null!,
        label_Lock = null!,
        label_Year = null!,
        label_Legend = null!;
    public Text label_RunSpeed = null!,
        label_NA = null!;
    public Image sprite_Motion = null!;
    public GameObject go_Owner = null!;
    public List<DetailStatUI> statUIs = [];
    public Unit.UnitPitchUI pitchUI = null!;
    public Unit.UnitPositionUI positionUI = null!;
    public Unit.UnitRecordUI recordUI = null!;
    public Action<PlayerBase>? onClickLock;
    PlayerBase player = null!;

    protected override int titleTID => 1911001;

    static UnitS.Record.Type[] Records(string names) => [.. names.Split(' ').Select(Enum.Parse<UnitS.Record.Type>)];

    public override void Init()
    {
        base.Init();
        var grades = PlayerDefinePositionGradeTBL.GetData().OrderBy(static grade => grade.gradePenalty);
        SetText(
            label_Legend,
            1911039,
            string.Join("    ", grades.Select(static grade => $"{GetString(grade.gradeStringID)} {grade.gradePenalty}%"))
        );
    }

    public void Apply(PlayerBase? pb, bool isBatter, bool isMyCard)
    {
        if (pb == null)
            return;
        player = pb;
        ApplyLock();
        label_FullName.text = pb.fullName;
        label_Hand.text = Manage.Card.Utility.GetHandFullName(pb);
        label_Price.text = GetNumberString(CardPrice.Of(pb));
        UIUtil.SetActive(sprite_Motion, pb.isSpecialMotion);
        SetImage(sprite_Motion, SpriteAtlasType.TeamManage, pb.isPitcher ? "motion_pitcher" : "motion_batter");
        UIUtil.SetActive(label_NA, pb.isNACard);
        label_RunSpeed.text = pb.isPitcher ? "" : GetStringFormat(1911128, GetString(pb.playerStats.runSpeed));
        go_Owner.SetActive(isMyCard);
        foreach (var (row, stat) in statUIs.Zip(GrowthRules.StatsOf(!isBatter)))
            row.Apply(stat, pb, isBatter);
        pitchUI.gameObject.SetActive(pb.isPitcher);
        positionUI.gameObject.SetActive(!pb.isPitcher);
        pitchUI.Apply(pb);
        positionUI.Apply(pb);
        foreach (var (i, type) in (pb.isPitcher ? pitcherRecords : batterRecords).Index())
            recordUI.SetType(i, type);
        recordUI.Apply(pb.realRecord);
        SetText(label_Year, 1911040, pb.year);
        tabs.SetTab(0, (int)TabType.DetailStat, 1911043);
        tabs.SetTab(1, (int)TabType.Defence, pb.isPitcher ? 1911044 : 1911045);
        tabs.SetTab(2, (int)TabType.Record, 1911046);
        tabs.SelectTab((int)TabType.DetailStat);
    }

    public void ApplyLock()
    {
        card.SetPlayer(player, false, true);
        SetText(label_Lock, player.isLock ? 114000004 : 114000003);
    }

    public void OnClickLock() => onClickLock?.Invoke(player);

    public void OnClickGrow() => TeamManageScene.OnGrow(player);
}
