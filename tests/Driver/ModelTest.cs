/*
 * Lets tests build player cards from tables small enough to calculate by hand. The constructor
 * writes the tables that are the same for all cards; Cards then writes one line per CardRow into
 * each player table and loads everything together. Only after that can a PlayerBase be made from
 * its tid, which Card does for a single row.
 */
namespace Tests.Driver;

/// <summary>A card of the test: all stats the same unless said otherwise, at home where it plays.</summary>
public sealed record CardRow(int tid, PlayerPosition place, int stat = 60)
{
    /// <summary>
    /// Give two rows the same person to have two cards of one man. A copy made by "with" keeps the
    /// old person even if its tid changes.
    /// </summary>
    public int person { get; init; } = tid;
    public int team { get; init; } = 3;
    /// <summary>
    /// Replaces stat altogether when set, and needs 12 values, or the cell behind them moves to
    /// another column.
    /// </summary>
    public int[]? stats { get; init; }

    /// <summary>How well he plays elsewhere.</summary>
    public (PlayerPosition place, int value)[] also { get; init; } = [];
}

/// <summary>Cards from small tables: stats from 1 to 120, growth in round numbers.</summary>
public abstract class ModelTest : TableTest
{
    /// <summary>
    /// Only writes; nothing is loaded before Cards is called.
    /// </summary>
    protected ModelTest()
    {
        // A row's index is the enum's number, so the rows must stay in order and without gaps; all
        // but the two limits are 0.
        Write(
            "DefaultCommon",
            [
                .. Enumerable
                    .Range(0, 38)
                    .Select(i =>
                        (DefaultCommonData)i switch
                        {
                            DefaultCommonData.Stat_Min => "1",
                            DefaultCommonData.Stat_Max => "120",
                            _ => "0",
                        }
                    ),
            ]
        );
        // Again one row per enum number. The value stands in three equal cells, such as
        // "4.9,4.9,4.9", so it makes no difference which of them is read.
        string[] levels =
        [
            .. Enumerable
                .Range(0, 148)
                .Select(i =>
                    (GameConfigType)i switch
                    {
                        GameConfigType.ConditionEffectBest => "4.9",
                        GameConfigType.ConditionEffectGood => "2",
                        GameConfigType.ConditionEffectBad => "-2.9",
                        GameConfigType.ConditionEffectWorst => "-4",
                        GameConfigType.StaminaEffect1st => "1",
                        GameConfigType.StaminaEffect2nd => "0.9",
                        GameConfigType.StaminaEffect3rd => "0.85",
                        GameConfigType.StaminaEffect4th => "0.8",
                        GameConfigType.StaminaEffect5th => "0.75",
                        _ => "0",
                    }
                )
                .Select(cell => $"{cell},{cell},{cell}"),
        ];
        Write("GameConfig", levels);
        Write("PlayerDefineCardGrade", "1,0,59,1,1,1,1", "2,60,999,1,1,1,1");
        Write("PlayerDefinePositionGrade", "1,90,100,1,1,s,0", "2,50,89,1,1,b,10", "3,0,49,1,1,f,50");
        Write("PlayerParts", "0,1,,,,,,,0,0,0,0" + string.Concat(Enumerable.Repeat(",0", 37)));
        // Levels 0 to 10: level 0 has 0 in all twelve stat cells, every other level has 1.
        Write(
            "EnchantBasicStat",
            [
                .. Enumerable
                    .Range(0, 11)
                    .Select(level => $"1,1,{level}" + string.Concat(Enumerable.Repeat(level == 0 ? ",0" : ",1", 12)) + ",0"),
            ]
        );
        Write("TrainingStep", "1,1,10,0", "2,3,20,0", "3,5,30,0");
        Write("PotentialStep", "1,1000000,2,10", "2,1000000,3,20", "3,1000000,5,30");
        Write("TeamDeck", "11,1,0,3,2,icon,0,0,0,0,0,0,4,0,0,0,0,0", "12,1,1,5,2,icon,0,0,0,0,0,0,2,1,0,0,0,0");
        Write("SeasonDifficulty", "1,Schedule,1,icon,30,1,0,2,5,100,4,2,0,999,2");
        Write("SeasonDifficultyUpStat", $"1,{(int)PlayerPosition.SS},0,0,0,0,0,0,7,0,0,0,0,-3");
    }

    /// <summary>
    /// Pass all cards of a test in one call, since each table is written from these rows alone.
    /// </summary>
    protected void Cards(params CardRow[] rows)
    {
        // Home counts 100, places in "also" get their own value, and the rest stay 0. An entry for
        // the home place would overwrite the 100.
        int[] Competence(CardRow row)
        {
            var values = new int[(int)PlayerPosition.Max];
            values[(int)row.place] = 100;
            foreach (var (place, value) in row.also)
                values[(int)place] = value;
            // The table has no cells for positions 0 and 1. Position 5 thus lands at index 3 here,
            // and in column 4 of the line, behind the tid.
            return values[2..];
        }
        // Both branches give 21 cells, so the 14 zeros that follow keep their columns for pitchers
        // and batters alike.
        string Pitches(CardRow row) =>
            PlayerBase.Utility.IsPitcherPosition(row.place)
                ? "5,60,70,50,80,85,90,0,0,0,0,0,0,0,8,40,40,40,60,65,70"
                : string.Join(',', new int[21]);

        Write("Player", [.. rows.Select(r => PlayerLine(r.tid, r.person, (int)r.place, r.team, parts: 0))]);
        Write("PlayerStat", [.. rows.Select(r => $"{r.tid},x,{string.Join(',', r.stats ?? [.. Enumerable.Repeat(r.stat, 12)])},70")]);
        Write("PlayerBallStat", [.. rows.Select(r => $"{r.tid},{Pitches(r)},{string.Join(',', new int[14])}")]);
        Write("PlayerBaseRecord", [.. rows.Select(r => $"{r.tid},{string.Join(',', new int[20])}")]);
        Write("PlayerPosition", [.. rows.Select(r => $"{r.tid},{string.Join(',', Competence(r))}")]);
        // Comes after all writing, as the tables take their rows from what was written.
        Load(
            PlayerTBL.Inst,
            PlayerBallStatTBL.Inst,
            PlayerBaseRecordTBL.Inst,
            PlayerStatTBL.Inst,
            PlayerPositionTBL.Inst,
            PlayerDefinePositionGradeTBL.Inst,
            DefaultCommonTBL.Inst,
            PlayerPartsTBL.Inst,
            GameConfigTBL.Inst,
            PlayerDefineCardGradeTBL.Inst,
            EnchantBasicStatTBL.Inst,
            TrainingStepTBL.Inst,
            PotentialStepTBL.Inst,
            TeamDeckTBL.Inst,
            SeasonDifficultyTBL.Inst,
            SeasonDifficultyUpStatTBL.Inst
        );
    }

    /// <summary>
    /// For one card only; with several, call Cards once and make each PlayerBase from its tid.
    /// </summary>
    protected PlayerBase Card(CardRow row)
    {
        Cards(row);
        return new(row.tid);
    }
}
