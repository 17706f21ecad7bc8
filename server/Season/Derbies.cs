/*
 * Runs a knockout bracket that lives as JSON in the season. R_HR_START records the entrants and
 * opens round one; R_HR_MATCHSTART begins the user's pairing, N_HR_MATCHPLAY stores its running
 * score, and R_HR_MATCHEND settles any pairing and opens the next round after the last one.
 * R_HR_END then pays and moves the season on. The handlers share one Derby object, loaded on first
 * use, and changes to it last only if Save follows. Scores come from the client, so CanFollow
 * bounds each against the stored one.
 */
using System.Text.Json;
using Match;
using Mission;
using Net;
using Season;
using static Net.GProtocol;
using static Net.GProtocol.GX;

namespace Server;

/// <summary>Keeps the season's home-run derby and pays its prizes.</summary>
sealed class Derbies : SeasonHandlers
{
    /// <summary>
    /// Each round halves the field, so n rounds need 2 to the power of n entrants.
    /// </summary>
    const int entrantCount = 1 << HRDerbyManager.roundCount;

    /// <summary>In meters. A simulated home run is never so long.</summary>
    const int longestHit = 250;

    /// <summary>
    /// The derby's state is in public fields, which the serializer leaves out by default; without
    /// this option it would be lost on saving.
    /// </summary>
    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    /// <summary>Stored as JSON with its season.</summary>
    sealed class Derby
    {
        /// <summary>As they were at the start, whatever becomes of the user's card.</summary>
        public List<DerbyRankerRow> entrants = [];

        /// <summary>Those whose hitters are known.</summary>
        public List<Pairing> pairings = [];
        /// <summary>
        /// 0 until the entrants are recorded.
        /// </summary>
        public int round;
    }

    sealed class Pairing
    {
        /// <summary>
        /// The winner is a seed number, 0 while undecided. Tries counts the first start and each
        /// rematch.
        /// </summary>
        public int round,
            match,
            winner,
            tries,
            secondsLeft;
        public List<DerbySide> sides = [];
    }

    /// <summary>
    /// Read once and then kept, so the handlers change this same object.
    /// </summary>
    Derby derby => field ??= season.derby == "" ? new() : JsonSerializer.Deserialize<Derby>(season.derby, json)!;
    int userSeed => derby.entrants.Find(entrant => entrant.teamTID == season.team)?.seed ?? 0;

    /// <summary>The pairing that the user still has to finish in this round.</summary>
    Pairing? userPairing => derby.pairings.Find(pairing => pairing.winner == 0 && pairing.sides.Exists(side => side.number == userSeed));

    void RequireDerbyDay() => Require(season.day == SeasonScheduleData.Type.Homerun);

    void Save()
    {
        season.derby = JsonSerializer.Serialize(derby, json);
        season.Save();
    }

    public A_HR_LOAD R_HR_LOAD(R_HR_LOAD m)
    {
        RequireDerbyDay();
        // A pairing that is drawn but not started isn't reported as open.
        var open = userPairing is { tries: > 0 } started ? started : null;
        return new()
        {
            roundNumber = derby.round,
            rankers = derby.entrants,
            results = derby.pairings.ConvertAll(static p => new DerbyResultRow
            {
                roundNumber = p.round,
                matchNumber = p.match,
                winnerSeedNo = p.winner,
            }),
            progress = [.. derby.pairings.SelectMany(static pairing => pairing.sides)],
            hasOpenMatch = open != null,
            openMatchNo = open?.match ?? 0,
            openSeconds = open?.secondsLeft ?? 0,
            openSides = open?.sides ?? [],
        };
    }

    public A_HR_START R_HR_START(R_HR_START m)
    {
        RequireDerbyDay();
        // Entrants are taken only once; a repeated start just returns the current round.
        if (derby.round == 0)
        {
            // Seeds must arrive in order from 1, which leaves 0 free to mean "no winner" and "no
            // seed".
            Require(m.seeds.Select(static row => row.seed).SequenceEqual(Enumerable.Range(1, entrantCount)), Reason.Wrong);
            // The user's seed is looked up by team, so his team has to appear exactly once.
            Require(m.seeds.Count(row => row.teamTID == season.team) == 1, Reason.Wrong);
            derby.entrants = m.seeds.ConvertAll(Entrant);
            BeginNextRound();
            Save();
        }
        return new() { roundNumber = derby.round };
    }

    DerbyRankerRow Entrant(DerbySeedRow row)
    {
        // A rival's card must be in that team's lineup; the user's own card is looked up through
        // OwnCard instead.
        if (row.teamTID != season.team)
            RequireInLineup(row.teamTID, row.cardUID);
        var card =
            row.teamTID == season.team ? OwnCard(row.cardUID) : Factory.Player.BuildSeasonPlayer((int)row.cardUID, season.difficulty);
        return new()
        {
            seed = row.seed,
            teamTID = row.teamTID,
            cardUID = row.cardUID,
            cardTID = card.cardTID,
            enchant = card.enchant,
            potential = card.potential.grade,
            addedStats = AddedStats.Of(card),
        };
    }

    /// <summary>
    /// Call only when each pairing of the round before has its winner, since the new sides are
    /// filled from those.
    /// </summary>
    void BeginNextRound()
    {
        derby.round++;
        foreach (var (round, match, away, home) in HRDerbyManager.bracket.Where(entry => entry.round == derby.round))
        {
            derby.pairings.Add(
                new()
                {
                    round = round,
                    match = match,
                    sides = [Side(derbyAway, away), Side(derbyHome, home)],
                }
            );

            // In round 1 the bracket's index is a seed. Later it is a match of the round before:
            // index 3 in round 2 brings in the winner of match 3 of round 1.
            DerbySide Side(int side, int index) =>
                new()
                {
                    roundNumber = round,
                    matchNumber = match,
                    side = side,
                    number = round == 1 ? index : derby.pairings.Single(p => p.round == round - 1 && p.match == index).winner,
                };
        }
    }

    public A_HR_MATCHSTART R_HR_MATCHSTART(R_HR_MATCHSTART m)
    {
        RequireDerbyDay();
        var pairing = userPairing is { } own && own.match == m.matchNo ? own : throw Refuse(Reason.Wrong);
        // Starting again after an interruption keeps the score and the clock.
        if (pairing.tries == 0)
            BeginTry(pairing, HomerunDerbyModule.PLAY_TIME);
        Save();
        return new() { matchNo = pairing.match, userMatchCount = pairing.tries };
    }

    /// <summary>
    /// Distance isn't reset, so what was reached before a tie still counts towards the prizes.
    /// </summary>
    static void BeginTry(Pairing pairing, int seconds)
    {
        pairing.tries++;
        pairing.secondsLeft = seconds;
        foreach (var side in pairing.sides)
            (side.homeruns, side.concentrate) = (0, HomerunDerbyModule.FOCUS_DEFAULT);
    }

    public void N_HR_MATCHPLAY(N_HR_MATCHPLAY m)
    {
        // A report without a started pairing is dropped silently; an implausible one is refused
        // below.
        if (userPairing is not { tries: > 0 } pairing || m.sides.Count != pairing.sides.Count)
            return;
        if (pairing.sides.Zip(m.sides).Any(static pair => !CanFollow(pair.First, pair.Second)))
            throw Refuse(Reason.Wrong);
        pairing.secondsLeft = m.playSec;
        foreach (var (side, told) in pairing.sides.Zip(m.sides))
            (side.homeruns, side.distance, side.concentrate) = (told.homeruns, told.distance, told.concentrate);
        Save();
    }

    /// <summary>A report adds one hit, or gives the result of a pairing that was simulated whole.</summary>
    static bool CanFollow(DerbySide before, DerbySide told)
    {
        int chances = SeasonModeDefineTBL.GetValue(SeasonModeDefineType.Homerun_AI_HitChance);
        // With 10 chances, a stored 4 home runs allows up to 11, and 12 allows 13. Distance works
        // alike: the bound is 2750 up to a stored 2500, and 250 above the stored value after that.
        return told.homeruns >= 0
            && told.homeruns <= Math.Max(before.homeruns, chances) + 1
            && told.distance <= Math.Max(before.distance, chances * longestHit) + longestHit;
    }

    /// <summary>The round number moves on with the last pairing of a round. A decided pairing keeps its winner.</summary>
    public A_HR_MATCHEND R_HR_MATCHEND(R_HR_MATCHEND m)
    {
        RequireDerbyDay();
        // The hitters must match in order too, which also ensures that the message has exactly two
        // sides for the indexing below.
        var hitters = m.sides.Select(static side => side.number);
        var pairing =
            derby.pairings.Find(p => p.match == m.matchNo && p.sides.Select(static side => side.number).SequenceEqual(hitters))
            ?? throw Refuse(Reason.Wrong);
        if (pairing.winner == 0)
        {
            var (away, home) = (pairing.sides[0], pairing.sides[1]);
            // The final distance is checked but not stored; the prizes use the one from the last
            // play report.
            Require(CanFollow(away, m.sides[0]) && CanFollow(home, m.sides[1]), Reason.Wrong);
            (away.homeruns, home.homeruns) = (m.sides[0].homeruns, m.sides[1].homeruns);
            // A tie leaves the winner at 0, so the round can't advance until a rematch decides it.
            if (away.homeruns == home.homeruns)
                BeginTry(pairing, HomerunDerbyModule.REMATCH_TIME);
            else
                pairing.winner = away.homeruns > home.homeruns ? away.number : home.number;
            // Looks at all rounds, but the earlier ones were decided before this one opened.
            if (derby.pairings.TrueForAll(static p => p.winner > 0))
                BeginNextRound();
            Save();
        }
        return new()
        {
            roundNumber = derby.round,
            matchNo = pairing.match,
            winnerNumber = pairing.winner,
        };
    }

    /// <summary>
    /// A season has one derby. Who leaves it after that and begins another season is paid no sooner, on the same day, than if he had played it to
    /// its end.
    /// </summary>
    bool TakePay()
    {
        long played = Progress.Today(me, MissionKind.SeasonGame);
        long lastSeasonEnd = db.One($"SELECT seasonEnd FROM paid_derby WHERE account = {me.id} AND day = {Calendar.day}", r => r.Long());
        // Say 20 games were played today when the derby of round index 14 in a 30-round season
        // paid: 20 + 15 = 35 is stored. A new season's derby at index 14 then pays from 35 + 14 =
        // 49 games on. The query reads only today's row, so the limit ends with the day.
        if (lastSeasonEnd > 0 && played < lastSeasonEnd + season.round)
            return false;
        int roundsLeft = season.schedule.dicRounds.Count - season.round - 1;
        db.Run($"INSERT OR REPLACE INTO paid_derby VALUES ({me.id}, {Calendar.day}, {played + roundsLeft})");
        return true;
    }

    /// <summary>Pays once: the distance steps that each of the user's pairings reached, and the title.</summary>
    public A_HR_END R_HR_END(R_HR_END m)
    {
        Require(derby.round > 0);
        // On another day nothing is paid or moved, and the answer just gives the present position.
        if (season.day == SeasonScheduleData.Type.Homerun)
        {
            var steps = HomerunDerbyRewardTBL.GetDistanceRewardData(season.difficulty) ?? [];
            var own = derby.pairings.SelectMany(static pairing => pairing.sides).Where(side => side.number == userSeed);
            // Steps add up: with steps at 500 and 1000, a distance of 1200 earns both, and each
            // pairing earns its own.
            var prizes = own.SelectMany(side => steps.Where(step => side.distance >= step.distance)).ToList();
            bool isChampion = derby.pairings.Exists(pairing => pairing.round == HRDerbyManager.roundCount && pairing.winner == userSeed);
            if (isChampion && HomerunDerbyRewardTBL.GetWinReward(season.difficulty) is { } title)
                prizes.Add(title);
            // TakePay writes its record, so it is asked only when there is something to pay.
            if (prizes.Count > 0 && TakePay())
                foreach (var money in prizes.GroupBy(static prize => prize.money))
                    Pay(money.Key, money.Sum(static prize => prize.value));
            // The season moves on even when TakePay refuses the prizes.
            season.MoveTo(season.Next());
        }
        return new()
        {
            nextSeriesType = season.series,
            nextRoundIndex = season.round,
            gold = me.gold,
            cash = me.cash,
        };
    }
}
