/// <summary>What growth and team decks add to the stats, each in its own layer.</summary>
partial class PlayerBase
{
    /// <summary>The decks that his owner has equipped. They count on the roster only.</summary>
    IReadOnlyList<int> teamDecks = [];

    public void SetEnchant(int enchant)
    {
        this.enchant = enchant;
        training.Reset(enchant);
        if (enchant < 1)
            playerStats.Reset(StatCategory.Enchant);
        else if (EnchantBasicStatTBL.GetData(cardKindTID, cardTitleTID, enchant) is { } row)
        {
            playerStats.Need(StatCategory.Enchant);
            // Set overwrites the layer, so the gains of a new level replace those of the old one
            // and do not add to them.
            playerStats.Set(StatCategory.Enchant, row.GetAccrueStats(isPitcher));
        }
        // He may meet another deck now.
        SetTeamDecks(teamDecks);
    }

    /// <summary>
    /// A team deck needs the very team, an enchant deck at least its level: one that asks for 5
    /// counts at 5 and above. A null deck matches neither and gives false.
    /// </summary>
    public bool IsSatisfyTeamDeck(TeamDeckData? deck) =>
        deck?.teamDeckType switch
        {
            TeamDeckType.Team => deck.teamDeckCondition == teamTID,
            TeamDeckType.Enchant => enchant >= deck.teamDeckCondition,
            _ => false,
        };

    public void SetTeamDecks(IReadOnlyList<int>? decks)
    {
        // Kept even when no deck counts, because SetEnchant tests the same list again at the new
        // level.
        teamDecks = decks ?? [];
        // The layer is emptied before the decks are summed, so repeated calls do not pile up; two
        // decks with 3 and 2 for one stat give 5.
        playerStats.Reset(StatCategory.TeamDeck);
        if (teamDecks.Count == 0)
            return;
        var layer = playerStats.Need(StatCategory.TeamDeck);
        foreach (int tID in teamDecks)
        {
            var deck = TeamDeckTBL.GetData(tID);
            if (!IsSatisfyTeamDeck(deck))
                continue;
            for (int i = 0; i < deck!.addStat.Length; i++)
                if (deck.addStat[i] > 0)
                    layer.Add((PlayerStat)i, deck.addStat[i]);
        }
    }

    public void SetPotentialGrade(int grade)
    {
        potential.SetGrade(grade);
        // The grade change has dropped all steps, so what they added must go as well.
        playerStats.Reset(StatCategory.Potential);
    }

    public void SetPotentialStatUnit(PlayerStat type, int maxStep, int curStep)
    {
        potential.SetStat(type, maxStep, curStep);
        SetPlayerStatFromPotential(type, curStep);
    }

    public void SetPotentialStatStep(PlayerStat type, int curStep)
    {
        potential.SetStep(type, curStep);
        SetPlayerStatFromPotential(type, curStep);
    }

    /// <summary>
    /// A step's value is taken as the total so far: step 3 overwrites what step 2 gave. Below step
    /// 1, or without a row, the stat gets 0.
    /// </summary>
    void SetPlayerStatFromPotential(PlayerStat type, int curStep) =>
        playerStats.Need(StatCategory.Potential).Set(type, curStep < 1 ? 0 : PotentialStepTBL.GetData(curStep)?.accStat ?? 0);

    public void SetTrainingStepValue(int noStep, Training.State state, int[] stats)
    {
        var step = training.GetStep(noStep, true)!;
        if (step.isValid)
        {
            Log.Break("[TRAINING] It can be set after reset.");
            SetTrainingStepClear(noStep);
        }
        step.SetState(state);
        for (int i = 0; i < stats.Length; i++)
            if (stats[i] > 0)
                step.SetStat((PlayerStat)i, stats[i]);
        // Steps add up in one layer: 2 from one and 3 from another give 5, and clearing the first
        // leaves 3.
        var layer = playerStats.Need(StatCategory.Training);
        foreach (var stat in step.stats)
            layer.Add(stat.type, stat.value);
    }

    /// <summary>Takes the result of a step, and what it added, away again.</summary>
    public void SetTrainingStepClear(int noStep)
    {
        if (training.GetStep(noStep, false) is not { } step)
            return;
        // Must come before step.Reset, while the step still holds what it added.
        if (playerStats.Get(StatCategory.Training) is { } layer)
            foreach (var stat in step.stats)
                layer.Add(stat.type, -stat.value);
        step.Reset();
    }
}
