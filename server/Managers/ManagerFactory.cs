using State = PlayerBase.Training.State;

namespace Server;

/// <summary>Creates the computer managers from the home's seed, evenly spread from the weakest cards to fully grown legends.</summary>
sealed class ManagerFactory(Db db)
{
    const int maxEnchant = 10,
        maxLevel = 60;

    /// <summary>How far a card may lie from its manager's strength, as a share of all cards for its position.</summary>
    const float spread = 0.08f;

    /// <summary>Managers below this strength have enchanted nothing.</summary>
    const float enchantsFrom = 0.1f;

    /// <summary>Likewise for training and for potential.</summary>
    const float trainsFrom = 0.6f,
        potentialFrom = 0.92f;
    const int statsPerRole = 6;

    /// <summary>The share of all cards that are weaker than the weakest manager's. A new team has better ones.</summary>
    const float weakestCards = 0.35f;

    static readonly string[] stems = "Ash Bel Cor Dun El Fen Gal Hol Ivy Jes Kes Lark Mar Nor Or Pell Quin Rook Sel Tam".Split(' ');
    static readonly string[] endings = "by dale den ford gate ham ley low mere mont ner ock ston wick wyn".Split(' ');

    /// <summary>The cards for each main position, the weakest first.</summary>
    readonly Dictionary<int, PlayerData[]> pools = PlayerTBL
        .GetDicData()
        .Values.Where(static card => !card.isExcluded)
        .OrderBy(static card => Manage.Power.Utility.GetTeamPower([Factory.Player.BuildNewCard(card.cardTID)]))
        .ThenBy(static card => card.cardTID)
        .GroupBy(static card => card.mainposition)
        .ToDictionary(static group => group.Key, static group => group.ToArray());

    readonly TeamCreateLineupData[] teams = [.. TeamCreateLineupTBL.all.Values.OrderBy(static team => team.teamTID)];

    public void CreateAll()
    {
        var dice = Managers.Dice(0, "managers");
        var names = stems.SelectMany(static stem => endings.Select(ending => stem + ending)).OrderBy(_ => dice.value).ToArray();
        // In random order, so that an id says nothing about strength.
        var ranks = Enumerable.Range(0, Managers.count).OrderBy(_ => dice.value).ToArray();
        for (int i = 0; i < Managers.count; i++)
            Create(Managers.namePrefix + names[i], ranks[i] / (Managers.count - 1f), dice);
    }

    /// <param name="strength">From 0 to 1.</param>
    void Create(string name, float strength, ChanceSource dice)
    {
        var team = teams[dice.Int(0, teams.Length)];
        int nation = UserInfoNationListTBL.all[dice.Int(0, UserInfoNationListTBL.all.Count)].nationID;
        int level = 1 + (int)(strength * strength * (maxLevel - 1));
        int id = (int)
            db.Insert(
                $"""
                INSERT INTO account (player, name, key, nation, team, exp, level, inventory, created, seen, computer)
                VALUES ({name}, {name}, {Account.KeyOf(name)}, {nation}, {team.teamTID}, {UserLevelTBL.GetMinExpFromLevel(level)}, {level},
                    {team.players.Count}, {Calendar.now}, {Calendar.now}, 1)
                """
            );
        HashSet<int> people = [];
        foreach (var entry in team.players)
        {
            var player = Pick(pools[PlayerTBL.GetData(entry.cardTID)!.mainposition], strength, people, dice);
            var card = Cards.Create(db, id, new(player.cardTID, Enchant(strength, dice)));
            Train(card, player, strength, dice);
            GrowPotential(card, player, strength);
        }
        db.Run($"INSERT INTO manager VALUES ({id}, 0)");
        Managers.Arrange(db, id);
    }

    /// <summary>The card nearest to the wanted strength whose player is not on the team yet.</summary>
    static PlayerData Pick(PlayerData[] pool, float strength, HashSet<int> people, ChanceSource dice)
    {
        float share = float.Lerp(weakestCards, 1 + spread, strength) + dice.Float(-spread, spread);
        int wanted = Math.Clamp((int)(share * pool.Length), 0, pool.Length - 1);
        for (int distance = 0; distance < pool.Length; distance++)
            foreach (int at in (ReadOnlySpan<int>)[wanted - distance, wanted + distance])
                if (at >= 0 && at < pool.Length && people.Add(pool[at].uPlayerID))
                    return pool[at];
        throw new InvalidOperationException("a position has too few players for one team");
    }

    void Train(Card card, PlayerData player, float strength, ChanceSource dice)
    {
        int reached = (int)MathF.Round(Share(strength, trainsFrom) * card.enchant);
        foreach (var row in TrainingStepTBL.GetDatas().Where(row => row.enchant <= reached))
        {
            var state = dice.value < strength ? State.Perfect : State.Good;
            var gain = ((byte)(FirstStat(player) + dice.Int(0, statsPerRole)), (byte)TrainingStepPerTBL.GetStat(row.step, (int)state));
            Cards.SetTraining(
                db,
                new()
                {
                    cardUID = card.uid,
                    noStep = row.step,
                    state = state,
                    stats = [gain],
                }
            );
        }
    }

    void GrowPotential(Card card, PlayerData player, float strength)
    {
        if (card.enchant < maxEnchant || strength < potentialFrom)
            return;
        var grades = PotentialGradeTBL.GetData(player.cardKindTID, player.cardTitleTID)!.lstGrade;
        var grade = grades[Math.Min(grades.Count - 1, (int)(Share(strength, potentialFrom) * grades.Count))];
        Cards.Save(db, card with { grade = (int)grade.grade });
        for (int i = 0; i < statsPerRole; i++)
            Cards.SetPotential(
                db,
                new()
                {
                    cardUID = card.uid,
                    type = FirstStat(player) + i,
                    curStep = grade.openStep,
                    maxStep = grade.openStep,
                }
            );
    }

    static PlayerStat FirstStat(PlayerData player) =>
        PlayerDefinePositionIdTBL.IsPitcher((PlayerPosition)player.mainposition) ? PlayerStat.P_Control : PlayerStat.B_Contact;

    /// <summary>0 up to a strength, then rising to 1.</summary>
    static float Share(float strength, float from) => Math.Max(0, (strength - from) / (1 - from));

    static int Enchant(float strength, ChanceSource dice) =>
        Math.Min(maxEnchant, (int)(Share(strength, enchantsFrom) * maxEnchant + dice.value));
}
