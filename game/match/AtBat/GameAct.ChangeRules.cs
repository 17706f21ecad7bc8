/*
 * Works out whether the computer should change a pitcher, batter, runner or fielders, and whom it
 * would bring in. Each kind has two stages: a Protage method turns the state of the match into a
 * percentage, and a Get method walks a condition table in order and returns the first bench player
 * who fits. The Draw methods join the two with a roll; for fielders the caller rolls and then asks
 * for one swap at a time. Nothing is stored here: the methods read the GameManager and the tables,
 * and a null player means no change.
 */
using static BatterChangePointDataType;
using static DefenderChangePointDataType;
using static PitcherChangePointDataType;
using static RunnerChangePointDataType;
using P = PitcherRecord.Type;

namespace Match;

/// <summary>
/// The computer's substitutions. What happens in the match earns points, and these give the chance of a change, in percent ("Protage" in the
/// names below). Then the first candidate who fits a row of conditions comes in. Points and conditions: <c>tools/Match/Substitutions.cs</c>.
/// </summary>
partial class GameAct
{
    /// <summary>
    /// Marks a table entry as no condition. It is honoured for the inning, mode, lead, stamina,
    /// upper score gap and stat gaps, but only where the code compares with it.
    /// </summary>
    const int any = -1;

    /// <summary>The condition rows count the staff from the fifth starter.</summary>
    const int staffOffset = 4;
    /// <summary>
    /// Index of the closer in the team's pitchers. It also ends the all-star search, whose range
    /// 1..11 covers indices 1 to 10 and so leaves him out.
    /// </summary>
    const int closerSlot = 11;

    /// <summary>The points that an inning adds while the sides are no more than so many runs apart.</summary>
    readonly record struct InningRule<T>(T inning, T runs, T points);

    /// <summary>
    /// The entries are keys and not amounts: each is looked up through Point when a rule is tested.
    /// The order counts, because the first rule that matches is the one that adds points.
    /// </summary>
    static readonly InningRule<PitcherChangePointDataType>[] pitcherInnings =
    [
        new(P_ChangePoint_Inn1, P_ChangePoint_Inn1Score, P_ChangePoint_Inn1Point),
        new(P_ChangePoint_Inn2, P_ChangePoint_Inn2Score, P_ChangePoint_Inn2Point),
        new(P_ChangePoint_Inn3, P_ChangePoint_Inn3Score, P_ChangePoint_Inn3Point),
    ];
    /// <summary>
    /// Unlike the other inning rules these carry no score condition.
    /// </summary>
    static readonly (BatterChangePointDataType inning, BatterChangePointDataType points)[] batterInnings =
    [
        (B_ChangePoint_Inn1, B_ChangePoint_Inn1Point),
        (B_ChangePoint_Inn2, B_ChangePoint_Inn2Point),
        (B_ChangePoint_Inn3, B_ChangePoint_Inn3Point),
    ];
    /// <summary>
    /// GetRunnerChangeProtage wants the difference in score to equal the runs entry, not merely to
    /// stay within it.
    /// </summary>
    static readonly InningRule<RunnerChangePointDataType>[] runnerInnings =
    [
        new(R_ChangePoint_Inn1, R_ChangePoint_Inn1Score, R_ChangePoint_Inn1Point),
        new(R_ChangePoint_Inn2, R_ChangePoint_Inn2Score, R_ChangePoint_Inn2Point),
        new(R_ChangePoint_Inn3, R_ChangePoint_Inn3Score, R_ChangePoint_Inn3Point),
        new(R_ChangePoint_Inn4, R_ChangePoint_Inn4Score, R_ChangePoint_Inn4Point),
    ];

    /// <summary>Here the points are the chance itself.</summary>
    static readonly (InningRule<DefenderChangePointDataType> rule, DefenderChangePointDataType mostPlayers)[] defenderInnings =
    [
        (new(D_ChangePoint_Inn1, D_ChangePoint_Inn1Score, D_ChangePoint_Inn1Point), D_ChangePoint_Inn1PlayerCount),
        (new(D_ChangePoint_Inn2, D_ChangePoint_Inn2Score, D_ChangePoint_Inn2Point), D_ChangePoint_Inn2PlayerCount),
        (new(D_ChangePoint_Inn3, D_ChangePoint_Inn3Score, D_ChangePoint_Inn3Point), D_ChangePoint_Inn3PlayerCount),
        (new(D_ChangePoint_Inn4, D_ChangePoint_Inn4Score, D_ChangePoint_Inn4Point), D_ChangePoint_Inn4PlayerCount),
        (new(D_ChangePoint_Inn5, D_ChangePoint_Inn5Score, D_ChangePoint_Inn5Point), D_ChangePoint_Inn5PlayerCount),
        (new(D_ChangePoint_Inn6, D_ChangePoint_Inn6Score, D_ChangePoint_Inn6Point), D_ChangePoint_Inn6PlayerCount),
    ];

    static float Point(PitcherChangePointDataType ruleValue) => PitcherChangePointTBL.GetData(ruleValue);

    static float Point(BatterChangePointDataType ruleValue) => BatterChangePointTBL.GetData(ruleValue);

    static float Point(RunnerChangePointDataType ruleValue) => RunnerChangePointTBL.GetData(ruleValue);

    static float Point(DefenderChangePointDataType ruleValue) => DefenderChangePointTBL.GetData(ruleValue);

    /// <summary>
    /// Positive when the fielding side is ahead. With home 5 and away 3, the result is 2 while the
    /// home team fields and -2 while the away team does.
    /// </summary>
    static int FieldingLead(GameManager gm) => (gm.gameInfo.homeScore - gm.gameInfo.awayScore) * (gm.defenseTeam == gm.homeTeam ? 1 : -1);

    static bool HasRunner(GameManager gm) => RunnerOn(gm, 1) != null || RunnerOn(gm, 2) != null || RunnerOn(gm, 3) != null;

    static Player? RunnerOn(GameManager gm, int baseNo) => gm.playerMgr.GetPlayer(RunnerRole.Of(baseNo));

    /// <summary>
    /// Positive when the candidate is the better man in that stat.
    /// </summary>
    static float StatGain(Player candidate, Player current, PlayerStat stat) =>
        candidate.playerAttribute.GetStat(stat) - current.playerAttribute.GetStat(stat);

    /// <summary>
    /// Both limits are written as positive sizes and are inclusive. With maxLoss 5 and maxGain any,
    /// a gain of -3 passes, -8 fails and 40 passes; maxLoss 0 demands somebody at least as good.
    /// </summary>
    static bool IsWithin(float gain, int maxLoss, int maxGain) =>
        (maxLoss == any || -gain <= maxLoss) && (maxGain == any || gain <= maxGain);

    /// <summary>The bench players in good enough condition who can play a position, when one is asked for.</summary>
    static IEnumerable<Player> Bench(Team team, int condition, PlayerPosition? position) =>
        team.batters[LineupCountDefine.BatterLineupCount..LineupCountDefine.TotalBatterCount]
            .OfType<Player>()
            .Where(player => player.isChangable && (int)player.playerBase.conditionState >= condition)
            .Where(player => position == null || player.playerBase.GetCompetence(position.Value) >= GameGlobal.minStatusLimit);

    /// <summary>The chance of the highest sum that the points reach.</summary>
    static float ChanceOf(float points, params ReadOnlySpan<(float sum, float chance)> highestFirst)
    {
        // The steps must come from the highest sum down, because the first one reached ends the
        // search. With sums 30, 20 and 10, 25 points give the chance of the 20 step, and 5 points
        // give 0.
        foreach (var (sum, chance) in highestFirst)
            if (points >= sum)
                return chance;
        return 0;
    }

    /// <summary>The points of those bases that have a runner.</summary>
    static float RunnerPoints(GameManager gm, float first, float second, float third) =>
        (RunnerOn(gm, 1) != null ? first : 0) + (RunnerOn(gm, 2) != null ? second : 0) + (RunnerOn(gm, 3) != null ? third : 0);

    /// <summary>Whether a row of conditions holds in this game: mode 1 is a season game that the user watches, the other number its part of the season.</summary>
    static bool IsEnabledMode(GameManager gm, int mode, int mode_sub)
    {
        // Only two mode values can pass: any, and 1 in a watched season game. A row with another
        // number is skipped everywhere.
        bool isWatchedSeason = Instance.MatchInfo.gameMode == GameMode.Season && gm.isViewGame;
        if (mode != any && !(mode == 1 && isWatchedSeason))
            return false;
        // Without a data manager the series is null, which matches none of the three parts of the
        // season, so only rows with another mode_sub hold.
        var series = Instance.dataMgr?.seriesType;
        return mode_sub switch
        {
            1 => series == Season.Series.PennantRace,
            2 => series is >= Season.Series.PostSeason_C and <= Season.Series.PostSeason_A,
            3 => series == Season.Series.PostSeason_S,
            _ => true,
        };
    }

    // Both stages: the chance is rolled, then the player is picked.

    public static Player? DrawReliever(GameManager gm) =>
        MatchUtility.CheckRandomPer100(GetPitcherChangeProtage(gm)) ? NextReliever(gm) : null;

    /// <summary>
    /// Skips the roll, which lets PrepareSubstitute learn the likely reliever without drawing a
    /// chance.
    /// </summary>
    static Player? NextReliever(GameManager gm) => gm.isAllStar ? GetPitcherChange_AllStar(gm) : GetPitcherChange(gm);

    public static Player? DrawPinchHitter(GameManager gm) =>
        MatchUtility.CheckRandomPer100(GetBatterChangeProtage(gm)) ? GetBatterChange(gm) : null;

    /// <summary>
    /// The runner to be replaced comes out as well, since the condition row picks the base. He is
    /// null whenever no substitute is returned.
    /// </summary>
    public static Player? DrawPinchRunner(GameManager gm, out Player? outPlayer)
    {
        outPlayer = null;
        return MatchUtility.CheckRandomPer100(GetRunnerChangeProtage(gm)) ? GetRunnerChange(gm, out outPlayer) : null;
    }

    static float GetPitcherChangeProtage(GameManager gm)
    {
        const int allStarOuts = 5;
        // No pitcher, or one without a record, means no chance of a change; the record is needed
        // for the sums below.
        if (gm.defenseTeam.pitcher is not { pitcherRec: { } record } pitcher)
            return 0;
        // In an all-star game the change is certain from the sixth out on, and the points are not
        // consulted.
        if (gm.isAllStar && record[P.Outs] > allStarOuts)
            return 100;
        var info = gm.gameInfo;
        var role = pitcher.playerBase.mainPosition;
        float points = role switch
        {
            PlayerPosition.SP => Point(P_ChangePoint_SP),
            PlayerPosition.RP => Point(P_ChangePoint_RP),
            PlayerPosition.CP => Point(P_ChangePoint_CP),
            _ => 0,
        };
        // A starter's innings come from the match clock: first inning 1, now inning 6 with two
        // outs, gives 2/3 + 6 - 1, about 5.67. Other pitchers use the innings in their own record,
        // since they entered later.
        float innings = role == PlayerPosition.SP ? info.outCount / 3f + info.inning - info.gameScore.firstInning : record.Inning;
        points +=
            innings * Point(P_ChangePoint_Inn) + info.ballCount * Point(P_ChangePoint_Ball) + info.outCount * Point(P_ChangePoint_Out);
        points +=
            record[P.ER] * Point(P_ChangePoint_ER)
            + record[P.PHit] * Point(P_ChangePoint_HIT)
            + record[P.PHomerun] * Point(P_ChangePoint_HR);
        // At most one rule adds points. The gap is taken without its sign, so a close lead and a
        // close deficit count alike.
        foreach (var rule in pitcherInnings)
        {
            if (info.inning != Point(rule.inning) || Math.Abs(FieldingLead(gm)) > Point(rule.runs))
                continue;
            points += Point(rule.points);
            break;
        }
        points += RunnerPoints(gm, Point(P_ChangePoint_1BaseRunner), Point(P_ChangePoint_2BaseRunner), Point(P_ChangePoint_3BaseRunner));
        return ChanceOf(
            points,
            (Point(P_ChangePoint_ChangePoint3), Point(P_ChangePoint_ChangeProtage3)),
            (Point(P_ChangePoint_ChangePoint2), Point(P_ChangePoint_ChangeProtage2)),
            (Point(P_ChangePoint_ChangePoint1), Point(P_ChangePoint_ChangeProtage1))
        );
    }

    /// <summary>
    /// Picks the reliever for an ordinary game. The man on the mound stays until he has thrown a
    /// pitch and faced three batters, even if the chance was rolled; PrepareSubstitute also gets
    /// null until then.
    /// </summary>
    public static Player? GetPitcherChange(GameManager gm)
    {
        const int minBattersFaced = 3;
        var team = gm.defenseTeam;
        if (
            team.pitcher is not { isLineupPitcher: true, pitchCount: > 0, pitcherRec: { } record }
            || record[P.OpponentBat] < minBattersFaced
        )
            return null;
        int gap = Math.Abs(FieldingLead(gm));
        // As the table has it: level, ahead, behind.
        int leadState = FieldingLead(gm) switch
        {
            0 => 0,
            > 0 => 1,
            _ => 2,
        };
        // Rows are tried in table order and, inside a row, pitchers in the order listed, so a row
        // further up wins over a better man further down.
        foreach (var row in PitcherChangeConditionTBL.GetData())
        {
            bool fitsTime = (row.inning == any || row.inning == gm.gameInfo.inning) && IsEnabledMode(gm, row.mode, row.mode_sub);
            // Both ends are inclusive: above 1 and below 3 accepts a gap of 1, 2 or 3. Only the
            // upper end tests for any, but as a gap is never negative, a lower end of -1 lets
            // everything through.
            bool fitsGap = (row.scoreGap_below == any || gap <= row.scoreGap_below) && gap >= row.scoreGap_above;
            if (!fitsTime || !fitsGap || (row.lead != any && row.lead != leadState))
                continue;
            // Entry 0 leads to index 4 and entry 1 to index 5. An index outside the staff gives
            // null, which the pattern skips like a man who cannot be changed.
            foreach (int place in row.pitcherType)
            {
                // The seventh entry names a starter, whom only an all-star game may bring in.
                if (team.pitchers.ElementAtOrDefault(place + staffOffset) is not { isChangable: true, isLineupSubPlayer: true } candidate)
                    continue;
                if ((row.stamina == any || candidate.stamina >= row.stamina) && (int)candidate.playerBase.conditionState >= row.condition)
                    return candidate;
            }
        }
        return null;
    }

    /// <summary>
    /// Chooses by place in the staff instead of by table. A pitcher who came in this inning stays
    /// until he has faced a batter, which keeps a newcomer from being replaced at once.
    /// </summary>
    static Player? GetPitcherChange_AllStar(GameManager gm)
    {
        var team = gm.defenseTeam;
        if (team.pitcher?.pitcherRec is not { } record || (record.enterInning >= gm.gameInfo.inning && record[P.OpponentBat] == 0))
            return null;
        // In the last inning the closer goes first; if he cannot be used, the ordinary search
        // below still runs.
        if (gm.gameInfo.inning == SetInfo.lastInning && team.pitchers[closerSlot] is { isChangable: true } closer)
            return closer;
        return Array.Find(team.pitchers[1..closerSlot], static player => player is { isChangable: true });
    }

    /// <summary>
    /// Adds up strikeouts, the inning, a hitless day and poor form, then reads the chance from the
    /// steps. Without a batter or his record the chance is 0.
    /// </summary>
    static float GetBatterChangeProtage(GameManager gm)
    {
        if (gm.attackTeam.curBatter is not { batterRec: { } record } batter)
            return 0;
        float points = record[BatterRecord.Type.StrikeOut] * Point(B_ChangePoint_SO);
        foreach (var rule in batterInnings)
        {
            if (gm.gameInfo.inning != Point(rule.inning))
                continue;
            points += Point(rule.points);
            break;
        }
        // Only a hitless batter earns these. The first two steps need the exact number of at-bats,
        // and the third also takes more: with steps at 2, 3 and 4, five at-bats count as the third
        // and one adds nothing.
        if (record.HIT == 0)
        {
            if (record.AB == Point(B_ChangePoint_AB1))
                points += Point(B_ChangePoint_AB1Point);
            else if (record.AB == Point(B_ChangePoint_AB2))
                points += Point(B_ChangePoint_AB2Point);
            else if (record.AB >= Point(B_ChangePoint_AB3))
                points += Point(B_ChangePoint_AB3Point);
        }
        points += ConditionPoints(batter.playerBase.conditionState);
        return ChanceOf(
            points,
            (Point(B_ChangePoint_ChangePoint3), Point(B_ChangePoint_ChangeProtage3)),
            (Point(B_ChangePoint_ChangePoint2), Point(B_ChangePoint_ChangeProtage2)),
            (Point(B_ChangePoint_ChangePoint1), Point(B_ChangePoint_ChangeProtage1))
        );
    }

    /// <summary>
    /// The table numbers run against the form, from 4 for the worst to 0 for the best. A state not
    /// listed adds nothing.
    /// </summary>
    static float ConditionPoints(ConditionState condition) =>
        condition switch
        {
            ConditionState.Worst => Point(B_ChangePoint_Cond4),
            ConditionState.Bad => Point(B_ChangePoint_Cond3),
            ConditionState.Normal => Point(B_ChangePoint_Cond2),
            ConditionState.Good => Point(B_ChangePoint_Cond1),
            ConditionState.Best => Point(B_ChangePoint_Cond0),
            _ => 0,
        };

    static Player? GetBatterChange(GameManager gm)
    {
        // A pinch hitter for a pitcher would have to take the mound.
        if (gm.attackTeam.curBatter is not { batterRec.AB: > 0, isLineupPitcher: false } batter)
            return null;
        // Null when nobody is pitching. A comparison with null counts as different, so every
        // candidate then meets a row that asks for the opposite hand.
        bool? facesLefty = gm.defenseTeam.pitcher?.playerBase.isLeftThrowHand;
        foreach (var row in BatterChangeConditionTBL.GetData())
        {
            if (!IsEnabledMode(gm, row.mode, row.mode_sub))
                continue;
            // A null position drops the test of competence, so a row that does not ask for the
            // same position considers the whole fit bench.
            foreach (var candidate in Bench(gm.attackTeam, row.condition, row.same_position ? batter.batterPos : null))
            {
                bool fitsHand = !row.diff_hand || candidate.playerBase.isLeftHit != facesLefty;
                // The min column limits how much worse the candidate may be and the max column how
                // much better. With a min of 5 and a max of 20, gains from -5 to 20 pass.
                bool fitsContact = IsWithin(StatGain(candidate, batter, PlayerStat.B_Contact), row.contact_gap_min, row.contact_gap_max);
                if (
                    fitsHand
                    && fitsContact
                    && IsWithin(StatGain(candidate, batter, PlayerStat.B_Power), row.power_gap_min, row.power_gap_max)
                )
                    return candidate;
            }
        }
        return null;
    }

    static float GetRunnerChangeProtage(GameManager gm)
    {
        int lead = Math.Abs(FieldingLead(gm));
        // Both the inning and the difference in score must match exactly. The difference has no
        // sign here, so being one run ahead or one behind finds the same rule.
        int index = Array.FindIndex(runnerInnings, rule => gm.gameInfo.inning == Point(rule.inning) && lead == Point(rule.runs));
        float points = index < 0 ? 0 : Point(runnerInnings[index].points);
        // Runners alone never cause a change: the inning must give points first, and somebody must
        // be on base.
        if (points <= 0 || !HasRunner(gm))
            return 0;
        points += RunnerPoints(gm, Point(R_ChangePoint_1BRunner), Point(R_ChangePoint_2BRunner), Point(R_ChangePoint_3BRunner));
        return ChanceOf(
            points,
            (Point(R_ChangePoint_ChangePoint3), Point(R_ChangePoint_ChangeProtage3)),
            (Point(R_ChangePoint_ChangePoint2), Point(R_ChangePoint_ChangeProtage2)),
            (Point(R_ChangePoint_ChangePoint1), Point(R_ChangePoint_ChangeProtage1))
        );
    }

    static Player? GetRunnerChange(GameManager gm, out Player? outPlayer)
    {
        foreach (var row in RunnerChangeConditionTBL.GetData())
        {
            // Each row speaks of one base. If it is empty or a pitcher stands on it, the row is
            // passed over.
            outPlayer = RunnerOn(gm, row.runner_base);
            if (outPlayer is not { isLineupPitcher: false } || !IsEnabledMode(gm, row.mode, row.mode_sub))
                continue;
            foreach (var candidate in Bench(gm.attackTeam, row.condition, row.same_position == 1 ? outPlayer.batterPos : null))
            {
                float gain = StatGain(candidate, outPlayer, PlayerStat.R_Steal);
                // A loss of 0 demands a man at least as good. One gain is held against both caps,
                // so the smaller decides: with caps of 10 and 20, a gain of 15 is refused.
                if (IsWithin(gain, 0, row.running_sense_gap_max) && IsWithin(gain, 0, row.steal_sense_gap_max))
                    return candidate;
            }
        }
        // Clears the runner left by the last row tried, so the caller never gets a man to take out
        // without one to bring in.
        return outPlayer = null;
    }

    /// <summary>
    /// The chance comes straight from the first rule whose inning and lead match, without adding
    /// anything up. The lead keeps its sign here, so the same margin behind does not match; with no
    /// rule both results are 0.
    /// </summary>
    public static float GetDefenderChangeProtage(GameManager gm, out int changeCountMax)
    {
        foreach (var (rule, mostPlayers) in defenderInnings)
        {
            if (gm.gameInfo.inning != Point(rule.inning) || FieldingLead(gm) != Point(rule.runs))
                continue;
            changeCountMax = (int)Point(mostPlayers);
            return Point(rule.points);
        }
        return changeCountMax = 0;
    }

    /// <summary>Players who are already part of a change are passed over.</summary>
    public static Player? GetDefenderChange(GameManager gm, out Player? outPlayer, ChangeManager? changes = null)
    {
        // A row is tried at all its positions before the next row is looked at, so the order of
        // the table outranks the order of the field.
        foreach (var row in DefenderChangeConditionTBL.GetData().Where(row => IsEnabledMode(gm, row.mode, row.mode_sub)))
        foreach (PlayerPosition position in row.defenderType)
        {
            outPlayer = gm.defenseTeam.GetDefender(position);
            // A fielder without an at-bat on his record is left in, and so is one already in the
            // pending list.
            if (outPlayer is not { batterRec.AB: > 0 } || IsChanging(outPlayer))
                continue;
            // A candidate must be able to play the position being filled when the row asks for it;
            // otherwise anybody fit on the bench may come in.
            foreach (var candidate in Bench(gm.defenseTeam, row.condition, row.same_position == 1 ? position : null))
                if (
                    !IsChanging(candidate)
                    && IsWithin(StatGain(candidate, outPlayer, PlayerStat.D_Defense), row.defense_gap_min, row.defense_gap_max)
                )
                    return candidate;
        }
        return outPlayer = null;

        // Compares by card, and with no manager given nobody counts as changing. CheckDefender
        // relies on this to get a new pair each round.
        bool IsChanging(Player player) => changes?.IsChangedPlayer(player.cardTID) ?? false;
    }
}
