namespace Tools;

/// <summary>Levels of an account, the price of a change of name, and words that no name may hold.</summary>
sealed class UserTables : Topic
{
    const int lastLevel = 100;

    // Tested as parts of a text: no word may hide in a harmless one, as in "disputa" or "Matsushita".
    static readonly string[] insults =
    [
        "idiot",
        "moron",
        "bastard",
        "asshole",
        "bitch",
        "fuck",
        "bullshit",
        "wanker",
        "병신",
        "씨발",
        "개새끼",
        "좆같",
        "미친놈",
        "미친년",
        "死ね",
        "ばか野郎",
        "クソ野郎",
        "傻逼",
        "操你",
        "王八蛋",
        "混蛋",
        "幹你娘",
        "hijoputa",
        "hijo de puta",
        "pendejo",
        "cabrón",
        "gilipollas",
    ];

    // A user must not pass for the staff.
    static readonly string[] staff = ["Admin", "ADMIN", "Moderator", "운영자", "관리자", "運営", "管理人", "管理員", "Moderador"];

    public override void Write(Output output)
    {
        var levels = output.Table("UserLevel", 12);
        for (int level = 1; level <= lastLevel; level++)
        {
            // A row holds what passing its level gives: a fifth of what the games on the way earned; every fifth and tenth one more.
            int reached = level + 1;
            double value = Economy.GamesToPass(level) * Economy.Game(3) / 5.0;
            var rewards = new List<int>();
            void Give(Item item, double share) => rewards.AddRange([item.id, Economy.Count(item, value * share)]);
            if (level < lastLevel)
            {
                Give(Items.gold, 0.6);
                Give(reached % 2 == 0 ? Items.training : Items.potential, 0.4);
                if (reached % 5 == 0)
                    Give(Items.freeCash, 2);
                if (reached % 10 == 0)
                    Give(Items.Pack(reached < 50 ? 3 : 4), 0);
            }
            levels.Row(
                level,
                level == lastLevel ? 0 : Economy.GamesToPass(level) * Economy.experienceAGame,
                0,
                0,
                rewards,
                new int[8 - rewards.Count]
            );
        }

        // The first change is free; another team changes the most.
        var changes = output.Table("UserInfoChange", 3);
        foreach (
            var (type, days) in new[]
            {
                (UserInfoChangeData.Type.TeamName, 6),
                (UserInfoChangeData.Type.Team, 10),
                (UserInfoChangeData.Type.Nation, 2),
            }
        )
            changes.Row(type.ToString(), Items.cash.id, Economy.Round(Economy.cashADay * days));

        WriteWords(output.Table("UserInfoNameSlang", 2), [.. insults, .. staff]);
        WriteWords(output.Table("CommonSlang", 2), insults);
    }

    static void WriteWords(CsvTable table, string[] words)
    {
        for (int i = 0; i < words.Length; i++)
            table.Row(i + 1, words[i]);
    }
}
