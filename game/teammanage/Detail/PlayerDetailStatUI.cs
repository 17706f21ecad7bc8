/*
 * Lays out a card's ratings as rows, with a column for the total and one for each layer.
 * PlayerDetailStatUI picks which ratings to list and pairs them with its rows, and each
 * DetailStatUI row then fills its own cells, bars and penalty text. The cells do the arithmetic
 * through StatUI.ValueOf, and the row only decides which of them bears the position penalty.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The six ratings of a card, layer by layer.</summary>
public sealed class PlayerDetailStatUI : UIBase
{
    const int totalText = 1911027,
        baseText = 1911028,
        upgradeText = 1911029,
        trainingText = 1911030,
        potentialText = 1911031,
        deckText = 1911032,
        boostText = 1911033,
        penaltyText = 1911034,
        boostOfText = 1911035,
        noneText = 1911037,
        boostsAreAddedToTotalText = 1911063;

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
            (label_Total, totalText),
            (label_Base, baseText),
            (label_Enchant, upgradeText),
            (label_Training, trainingText),
            (label_Potential, potentialText),
            (label_TeamDack, deckText),
            (label_BuffStat, boostText),
            (label_Panalty, penaltyText),
            (label_BuffDesc, boostsAreAddedToTotalText)
        );
        // Done once, as the boost text doesn't depend on the card.
        SetBuff();
    }

    public void Apply(PlayerBase pb, bool isBatter)
    {
        // StatsOf asks whether the card counts as a pitcher, hence the negation. Zip pairs by
        // order and stops at the shorter list, so the order of the rows decides which rating each
        // one shows.
        foreach (var (row, stat) in statUIs.Zip(GrowthRules.StatsOf(!isBatter)))
            row.Apply(stat, pb, isBatter);
    }

    /// <summary>No card has a boost outside a game.</summary>
    void SetBuff() => SetText(label_Buff, boostOfText, GetString(noneText));
}

/// <summary>One rating: its total, then what each layer adds and what the position costs.</summary>
public sealed class DetailStatUI : UIBase
{
    const int lostText = 1911026;

    public Image sprite_Icon = null!;
    public Text label_Name = null!;
    public Text? label_Penalty;

    /// <summary>The total comes first.</summary>
    public List<StatUI> statUIs = [];
    public Slider bar_Total = null!,
        bar_Base = null!;

    public void Apply(PlayerStat type, PlayerBase pb, bool isBatter)
    {
        int penalty = StatUI.PenaltyOf(pb, isBatter);
        Controls.SetStatName(label_Name, sprite_Icon, type);
        // Only the total bears the penalty; the layer cells get 0 and show their full share.
        foreach (var (i, cell) in statUIs.Index())
            cell.Apply(cell.ValueOf(type, pb, i == 0 ? penalty : 0));

        // The loss is the total without the penalty minus the total with it: 80 without and 72
        // with give 8.
        int total = statUIs[0].ValueOf(type, pb, penalty),
            lost = statUIs[0].ValueOf(type, pb) - total;
        int basic = pb.playerStats.GetStat(type, PlayerBase.StatFlags.TableStat, 0, 0, 1, false);
        statUIs[0].label_Stat.color = Manage.Stat.Utility.GetStatColor(total);
        bar_Total.value = Manage.Stat.Utility.GetStatRate(total);
        // The base bar is capped at the total, or a heavy penalty would let it stick out: a base
        // of 70 with a total of 65 draws both bars at 65.
        bar_Base.value = Manage.Stat.Utility.GetStatRate(Math.Min(basic, total));
        SetText(label_Penalty, lost == 0 ? "-" : GetStringFormat(lostText, lost));
        SetColor(label_Penalty, lost == 0 ? Controls.faintColor : Controls.badColor);
    }
}
