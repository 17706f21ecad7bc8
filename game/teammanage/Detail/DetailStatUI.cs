/*
 * Breaks one rating of a player into its parts by asking GetStat for it repeatedly with different
 * flags and showing the differences.
 */
using static UIUtil;

namespace TeamManage;

/// <summary>One rating: its total, then what each layer adds and what the position costs.</summary>
public sealed class DetailStatUI : UIBase
{
    /// <summary>
    /// The order must match labels_Layer, because Zip pairs the two by position; it stops at the
    /// shorter, so surplus labels keep their text.
    /// </summary>
    static readonly PlayerBase.StatFlags[] layers =
    [
        PlayerBase.StatFlags.EnchantStat,
        PlayerBase.StatFlags.TrainingStat,
        PlayerBase.StatFlags.PotentialStat,
        PlayerBase.StatFlags.TeamDeckStat,
        PlayerBase.StatFlags.BuffStat,
    ];

    public Image sprite_Icon = null!;
    public Text label_Name = null!,
        label_Total = null!,
        label_Base = null!,
        label_Penalty = null!;
    public Slider bar = null!;
    public List<Text> labels_Layer = [];

    public void Apply(PlayerStat type, PlayerBase pb, bool isBatter)
    {
        // Only a player on the roster is charged for his position; for others the percentage is 0
        // and no loss is shown.
        int penalty = pb.isIncludeRoster ? pb.competence.GetPenalty(isBatter ? pb.batterPosition : pb.pitcherPosition) : 0;
        // The loss is the overall rating without the penalty minus the one with it: 80 against 72
        // shows as -8.
        int total = Value(PlayerBase.StatFlags.OverallStat, penalty),
            basic = Value(PlayerBase.StatFlags.TableStat, 0),
            lost = Value(PlayerBase.StatFlags.OverallStat, 0) - total;
        SetImage(sprite_Icon, SpriteAtlasType.TeamManage, Manage.Stat.Utility.GetStatIcon(type));
        label_Name.text = Manage.Stat.Utility.GetStatName(type);
        label_Total.text = $"{total}";
        label_Total.color = Manage.Stat.Utility.GetStatColor(total);
        bar.value = Manage.Stat.Utility.GetStatRate(total);
        label_Base.text = $"{basic}";
        label_Penalty.text = lost > 0 ? $"-{lost}" : "";
        // Each layer is measured alone on top of the table rating: a base of 60 that becomes 64
        // with training shows +4. No gain, or a negative one, shows a dash.
        foreach (var (label, layer) in labels_Layer.Zip(layers))
            label.text = Value(PlayerBase.StatFlags.TableStat | layer, 0) - basic is > 0 and var gain ? $"+{gain}" : "-";

        int Value(PlayerBase.StatFlags flags, int lessPercent) => pb.playerStats.GetStat(type, flags, lessPercent, 0, 1, false);
    }
}
