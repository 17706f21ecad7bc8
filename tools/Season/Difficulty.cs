namespace Tools;

/// <summary>How strong the other clubs of a season are, and how long it lasts.</summary>
public sealed record Difficulty(int id, Languages name, int games, int gameLevel, int enchant, int potential, int training)
{
    /// <summary>Season lengths in series of three games, so that a longer season comes with better opponents.</summary>
    public static readonly IReadOnlyList<Difficulty> all =
    [
        new(1, new("동네 야구", "Sandlot", "Barrio", "草野球", "社區棒球"), 30, 1, 0, 0, 0),
        new(2, new("마이너", "Minors", "Menores", "マイナー", "小聯盟"), 60, 2, 2, 0, 1),
        new(3, new("메이저", "Majors", "Mayores", "メジャー", "大聯盟"), 90, 3, 4, 0, 3),
        new(4, new("엘리트", "Elite", "Élite", "エリート", "精英"), 120, 4, 6, 1, 5),
        new(5, new("레전드", "Legends", "Leyendas", "レジェンド", "傳奇"), 162, 5, 8, 2, 8),
    ];

    public string schedule => $"SeasonSchedule{games}";

    /// <summary>What the club's players come to: six stats each, with what the difficulty adds. An enchant level is worth about a point a stat.</summary>
    public int Power(Club club) => Lineups.Of(club).Sum(p => p.person.overall * 6 + 6 * (enchant + training));
}

sealed class SeasonTables : Topic
{
    public override void Write(Output output)
    {
        CsvTable table = output.Table("SeasonDifficulty", 15),
            training = output.Table("SeasonDifficultyUpStat", 14);
        int[] powers = [.. Difficulty.all.Select(d => (int)Clubs.all.Average(d.Power) / 50 * 50)];
        for (int i = 0; i < Difficulty.all.Count; i++)
        {
            var d = Difficulty.all[i];
            // Who is as strong as the next one's clubs is advised to go there. No new team is, as only the first is open to it.
            int from = i == 0 ? 0 : powers[i],
                to = i == powers.Length - 1 ? 99_999 : powers[i + 1] - 1;
            table.Row(
                d.id,
                d.schedule,
                output.Name(TextId.difficulty + d.id, d.name),
                $"difficulty_{d.id}",
                d.games,
                d.gameLevel,
                0,
                i + 1 < powers.Length ? d.id + 1 : 0,
                output.Name(TextId.difficultyLocked + d.id, Locked(i)),
                powers[i],
                d.enchant,
                d.potential,
                from,
                to,
                1
            );
            foreach (var place in Enum.GetValues<Place>())
                training.Row(d.id, (int)place, Enumerable.Range(0, 12).Select(s => s < 6 == place >= Place.SP ? d.training : 0));
        }
        foreach (var d in Difficulty.all)
            Schedule.Write(output.Table(d.schedule, 8), d.games / 3);
    }

    static Languages Locked(int i)
    {
        var before = Difficulty.all[Math.Max(0, i - 1)].name;
        return new(
            $"먼저 {before.korean} 시즌을 끝까지 치르세요.",
            $"Finish {(before.english[0] == 'E' ? "an" : "a")} {before.english} season first.",
            $"Termina antes una temporada de {before.spanish}.",
            $"先に{before.japanese}のシーズンを最後まで戦いましょう。",
            $"請先打完一個{before.chinese}賽季。"
        );
    }
}
