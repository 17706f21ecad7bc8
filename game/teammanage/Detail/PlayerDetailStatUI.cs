using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The six ratings of a card, layer by layer.</summary>
public sealed class PlayerDetailStatUI : UIBase
{
    public Text label_Total = null!,
        label_Base = null!,
        label_Enchant = null!,
        label_Training = null!,
        label_Potential = null!,
        label_TeamDack = null!,
        label_BuffStat = null!,
        label_Panalty = null!,
        label_Buff = null!,
        label_BuffDesc = null!;
    public List<DetailStatUI> statUIs = [];

    public override void Init()
    {
        Controls.SetTexts(
            (label_Total, 1911027),
            (label_Base, 1911028),
            (label_Enchant, 1911029),
            (label_Training, 1911030),
            (label_Potential, 1911031),
            (label_TeamDack, 1911032),
            (label_BuffStat, 1911033),
            (label_Panalty, 1911034),
            (label_BuffDesc, 1911063)
        );
        SetBuff();
    }

    public void Apply(PlayerBase pb, bool isBatter)
    {
        foreach (var (row, stat) in statUIs.Zip(GrowthRules.StatsOf(!isBatter)))
            row.Apply(stat, pb, isBatter);
    }

    /// <summary>No card has a boost outside a game.</summary>
    void SetBuff() => SetText(label_Buff, 1911035, GetString(1911037));
}

/// <summary>One rating: its total, then what each layer adds and what the position costs.</summary>
public sealed class DetailStatUI : UIBase
{
    public Image sprite_Icon = null!;
    public Text label_Name = null!;
    public Text? label_Penalty;

    /// <summary>The total comes first.</summary>
    public List<StatUI> statUIs = [];
    public Slider bar_Total = null!,
        bar_Base = null!;

    public void Apply(PlayerStat type, PlayerBase pb, bool isBatter)
    {
        int penalty = pb.isIncludeRoster ? pb.competence.GetPenalty(isBatter ? pb.batterPosition : pb.pitcherPosition) : 0;
        Controls.SetStatName(label_Name, sprite_Icon, type);
        foreach (var (i, cell) in statUIs.Index())
            cell.Apply(cell.ValueOf(type, pb, i == 0 ? penalty : 0));

        int total = statUIs[0].ValueOf(type, pb, penalty),
            lost = statUIs[0].ValueOf(type, pb) - total;
        int basic = pb.playerStats.GetStat(type, PlayerBase.StatFlags.TableStat, 0, 0, 1, false);
        statUIs[0].label_Stat.color = Manage.Stat.Utility.GetStatColor(total);
        bar_Total.value = Manage.Stat.Utility.GetStatRate(total);
        bar_Base.value = Manage.Stat.Utility.GetStatRate(Math.Min(basic, total));
        SetText(label_Penalty, lost == 0 ? "-" : GetStringFormat(1911026, lost));
        SetColor(label_Penalty, lost == 0 ? Controls.faintColor : Controls.badColor);
    }
}
