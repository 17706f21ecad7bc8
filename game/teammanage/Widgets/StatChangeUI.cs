/*
 * Writes a name, a value and a change for each rating that StatsOf gives for a pitcher or a
 * batter, taking the numbers from the caller's two functions. Entry i of names, values and diffs
 * belongs to the i-th rating, so the three lists need a place for every one.
 */
using static Manage.Utility;

namespace TeamManage;

/// <summary>Six ratings, each with what it has gained or lost.</summary>
public sealed class StatChangeUI : UIBase
{
    public List<Text> names = [],
        values = [];
    public List<StatDiff> diffs = [];

    public void Apply(bool isPitcher, Func<PlayerStat, int> value, Func<PlayerStat, int> change)
    {
        foreach (var (i, stat) in GrowthRules.StatsOf(isPitcher).Index())
        {
            names[i].text = Manage.Stat.Utility.GetStatName(stat);
            values[i].text = GetNumberString(value(stat));
            diffs[i].Apply(change(stat));
        }
    }
}
