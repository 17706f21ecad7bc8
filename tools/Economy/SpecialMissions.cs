/*
 * Writes the step-by-step missions as three tables: one row for each mission, and for each of its
 * steps a row with the reward and a row with the task. The mission's id ties the first two
 * together, the step's code the last two. All ids and codes are computed from type, so it must be
 * unique.
 */
using Mission;

namespace Tools;

/// <summary>First steps for new users, and a way back in for those who return.</summary>
sealed class SpecialMissions : Topic
{
    /// <summary>
    /// Each kinds array needs at least this many entries: fewer throw, further ones are left out.
    /// </summary>
    const int steps = 5;

    /// <summary>A mission's id is this plus its type.</summary>
    const int firstID = 10_000;

    static readonly (int type, int days, Languages title, MissionKind[] kinds)[] missions =
    [
        (
            1,
            7,
            new("첫걸음", "First steps", "Primeros pasos", "最初の一歩", "第一步"),
            [MissionKind.SeasonGame, MissionKind.SeasonWin, MissionKind.Training, MissionKind.Enchant, MissionKind.VersusGame]
        ),
        (
            2,
            7,
            new("다시 그라운드로", "Back on the field", "De vuelta al campo", "再びグラウンドへ", "重返球場"),
            [MissionKind.SeasonGame, MissionKind.Training, MissionKind.CardDraft, MissionKind.SeasonWin, MissionKind.VersusWin]
        ),
    ];

    static readonly Languages stepText = new(
        "차례대로 따라 하며 보상을 받으세요.",
        "Follow the steps and collect the rewards.",
        "Sigue los pasos y recoge las recompensas.",
        "順番に進めて報酬を受け取りましょう。",
        "依序完成並領取獎勵。"
    );

    public override void Write(Output output)
    {
        CsvTable all = output.Table("SpecialMission", 8),
            list = output.Table("SpecialMissionList", 12),
            codes = output.Table("SpecialMissionCode", 5);
        // Takes the base id itself; titles follow at base + type, so a type of 0 would collide.
        int text = output.Name(EconomyText.specialMission, stepText);
        foreach (var (type, days, title, kinds) in missions)
        {
            int id = firstID + type;
            int name = output.Name(EconomyText.specialMission + type, title);
            all.Row(id, type, days, days, 0, 0, 0, name);
            for (int step = 1; step <= steps; step++)
            {
                // Type 2, step 3 gives 203; codes stay distinct while steps is below 100.
                int code = type * 100 + step;
                // Gold grows evenly, from 0.2 of Economy.day at step 1 to the whole at step 5.
                list.Row(id, step, code, step, name, text, 1, Items.gold.id, Economy.Count(Items.gold, Economy.day * 0.2 * step), 0, 0, 0);
                codes.Row(code, code, (int)kinds[step - 1], step, name);
            }
        }
    }
}
