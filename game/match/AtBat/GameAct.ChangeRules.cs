using static BatterChangePointDataType;
using static DefenderChangePointDataType;
using static PitcherChangePointDataType;
using static RunnerChangePointDataType;
using P = PitcherRecord.Type;

namespace Match;

/// <summary>The computer's substitutions: points give a chance in percent, then the first candidate who fits a row of conditions comes in.</summary>
partial class GameAct
{
    const int any = -1;

    /// <summary>The condition rows count the staff from the fifth starter.</summary>
    const int staffOffset = 4;
    const int closerSlot = 11;

    static float Point(PitcherChangePointDataType type) => PitcherChangePointTBL.GetData(type);

    static float Point(BatterChangePointDataType type) => BatterChangePointTBL.GetData(type);

    static float Point(RunnerChangePointDataType type) => RunnerChangePointTBL.GetData(type);

    static float Point(DefenderChangePointDataType type) => DefenderChangePointTBL.GetData(type);

    static int FieldingLead(GameManager gm) => (gm.gameInfo.homeScore - gm.gameInfo.awayScore) * (gm.defenseTeam == gm.homeTeam ? 1 : -1);

    static Player? RunnerOn(GameManager gm, int baseNo) => gm.playerMgr.GetPlayer(RunnerRole.Of(baseNo));

    static float StatGain(Player candidate, Player current, PlayerStat stat) =>
        candidate.playerAttribute.GetStat(stat) - current.playerAttribute.GetStat(stat);

    static bool IsWithin(float gain, int maxLoss, int maxGain) =>
        (maxLoss == any || -gain <= maxLoss) && (maxGain == any || gain <= maxGain);

    /// <summary>The bench players in good enough condition who can play a position, when one is asked for.</summary>
    static IEnumerable<Player> Bench(Team team, int condition, PlayerPosition? position) =>
        team.batters[LineupCountDefine.BatterLineupCount..LineupCountDefine.TotalBatterCount]
            .OfType<Player>()
            .Where(player => player.isChangable && (int)player.playerBase.conditionState >= condition)
            .Where(player => position == null || player.playerBase.GetCompetence(position.Value) >= GameGlobal.minStatusLimit);

    /// <summary>Each table has three rising sums of points, followed by their three chances.</summary>
    static float ChanceOf(float points, Func<int, float> thresholdsAndChances)
    {
        for (int step = 2; step >= 0; step--)
            if (points >= thresholdsAndChances(step))
                return thresholdsAndChances(step + 3);
        return 0;
    }

    static bool IsEnabledMode(GameManager gm, int mode, int mode_sub)
    {
        bool isWatchedSeason = Instance.MatchInfo.gameMode == GameMode.Season && gm.isViewGame;
        if (mode != any && !(mode == 1 && isWatchedSeason))
            return false;
        var series = SeasonManager.Inst.seriesType;
        return mode_sub switch
        {
            1 => series == Season.Series.PennantRace,
            2 => series is >= Season.Series.PostSeason_C and <= Season.Series.PostSeason_A,
            3 => series == Season.Series.PostSeason_S,
            _ => true,
        };
    }

    // Both stages: the chance is rolled, then the player is picked.

    public static Player? DrawReliever(GameManager gm)
    {
        if (!MatchUtility.CheckRandomPer100(GetPitcherChangeProtage(gm)))
            return null;
        return gm.isAllStar ? GetPitcherChange_AllStar(gm) : GetPitcherChange(gm);
    }

    public static Player? DrawPinchHitter(GameManager gm) =>
        MatchUtility.CheckRandomPer100(GetBatterChangeProtage(gm)) ? GetBatterChange(gm) : null;

    public static Player? DrawPinchRunner(GameManager gm, out Player? outPlayer)
    {
        outPlayer = null;
        return MatchUtility.CheckRandomPer100(GetRunnerChangeProtage(gm)) ? GetRunnerChange(gm, out outPlayer) : null;
    }

    static float GetPitcherChangeProtage(GameManager gm)
    {
        const int allStarOuts = 5;
        if (gm.defenseTeam.pitcher is not { pitcherRec: { } record } pitcher)
            return 0;
        if (gm.isAllStar && record[P.Outs] > allStarOuts)
            return 100;
        var info = gm.gameInfo;
        var role = pitcher.playerBase.mainPosition;
        float points = role is >= PlayerPosition.SP and <= PlayerPosition.CP ? Point(P_ChangePoint_SP + (role - PlayerPosition.SP)) : 0;
        float innings = role == PlayerPosition.SP ? info.outCount / 3f + info.inning - 1 : record.Inning;
        points +=
            innings * Point(P_ChangePoint_Inn) + info.ballCount * Point(P_ChangePoint_Ball) + info.outCount * Point(P_ChangePoint_Out);
        points +=
            record[P.ER] * Point(P_ChangePoint_ER)
            + record[P.PHit] * Point(P_ChangePoint_HIT)
            + record[P.PHomerun] * Point(P_ChangePoint_HR);
        // Rules of three columns: inning, runs apart, points.
        for (var rule = P_ChangePoint_Inn1; rule <= P_ChangePoint_Inn3; rule += 3)
        {
            if (info.inning != Point(rule) || Math.Abs(FieldingLead(gm)) > Point(rule + 1))
                continue;
            points += Point(rule + 2);
            break;
        }
        for (int i = 0; i < 3; i++)
            if (RunnerOn(gm, i + 1) != null)
                points += Point(P_ChangePoint_1BaseRunner + i);
        return ChanceOf(points, static i => Point(P_ChangePoint_ChangePoint1 + i));
    }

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
        int lead = FieldingLead(gm) switch
        {
            0 => 0,
            > 0 => 1,
            _ => 2,
        };
        foreach (var row in PitcherChangeConditionTBL.GetData())
        {
            bool fitsTime = (row.inning == any || row.inning == gm.gameInfo.inning) && IsEnabledMode(gm, row.mode, row.mode_sub);
            bool fitsGap = (row.scoreGap_below == any || gap <= row.scoreGap_below) && gap >= row.scoreGap_above;
            if (!fitsTime || !fitsGap || (row.lead != any && row.lead != lead))
                continue;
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

    static Player? GetPitcherChange_AllStar(GameManager gm)
    {
        var team = gm.defenseTeam;
        if (team.pitcher?.pitcherRec is not { } record || (record.enterInning >= gm.gameInfo.inning && record[P.OpponentBat] == 0))
            return null;
        if (gm.gameInfo.inning == 9 && team.pitchers[closerSlot] is { isChangable: true } closer)
            return closer;
        return Array.Find(team.pitchers[1..closerSlot], static player => player is { isChangable: true });
    }

    static float GetBatterChangeProtage(GameManager gm)
    {
        if (gm.attackTeam.curBatter is not { batterRec: { } record } batter)
            return 0;
        float points = record[BatterRecord.Type.StrikeOut] * Point(B_ChangePoint_SO);
        for (var rule = B_ChangePoint_Inn1; rule <= B_ChangePoint_Inn3; rule += 2)
        {
            if (gm.gameInfo.inning != Point(rule))
                continue;
            points += Point(rule + 1);
            break;
        }
        if (record.HIT == 0)
        {
            if (record.AB == Point(B_ChangePoint_AB1))
                points += Point(B_ChangePoint_AB1Point);
            else if (record.AB == Point(B_ChangePoint_AB2))
                points += Point(B_ChangePoint_AB2Point);
            else if (record.AB >= Point(B_ChangePoint_AB3))
                points += Point(B_ChangePoint_AB3Point);
        }
        if (batter.playerBase.conditionState is >= 0 and < ConditionState.Max and var condition)
            points += Point(B_ChangePoint_Cond4 - (int)condition);
        return ChanceOf(points, static i => Point(B_ChangePoint_ChangePoint1 + i));
    }

    static Player? GetBatterChange(GameManager gm)
    {
        // A pinch hitter for a pitcher would have to take the mound.
        if (gm.attackTeam.curBatter is not { batterRec.AB: > 0, isLineupPitcher: false } batter)
            return null;
        bool? facesLefty = gm.defenseTeam.pitcher?.playerBase.isLeftThrowHand;
        foreach (var row in BatterChangeConditionTBL.GetData())
        {
            if (!IsEnabledMode(gm, row.mode, row.mode_sub))
                continue;
            foreach (var candidate in Bench(gm.attackTeam, row.condition, row.same_position ? batter.batterPos : null))
            {
                bool fitsHand = !row.diff_hand || candidate.playerBase.isLeftHit != facesLefty;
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
        var rule = R_ChangePoint_Inn1;
        while (rule <= R_ChangePoint_Inn4 && (gm.gameInfo.inning != Point(rule) || Math.Abs(FieldingLead(gm)) != Point(rule + 1)))
            rule += 3;
        if (rule > R_ChangePoint_Inn4 || Point(rule + 2) <= 0)
            return 0;
        var runners = Enumerable
            .Range(0, 3)
            .Where(i => RunnerOn(gm, i + 1) != null)
            .Select(static i => Point(R_ChangePoint_1BRunner + i))
            .ToList();
        return runners.Count == 0 ? 0 : ChanceOf(Point(rule + 2) + runners.Sum(), static i => Point(R_ChangePoint_ChangePoint1 + i));
    }

    static Player? GetRunnerChange(GameManager gm, out Player? outPlayer)
    {
        foreach (var row in RunnerChangeConditionTBL.GetData())
        {
            outPlayer = RunnerOn(gm, row.runner_base);
            if (outPlayer is not { isLineupPitcher: false } || !IsEnabledMode(gm, row.mode, row.mode_sub))
                continue;
            foreach (var candidate in Bench(gm.attackTeam, row.condition, row.same_position == 1 ? outPlayer.batterPos : null))
            {
                float gain = StatGain(candidate, outPlayer, PlayerStat.R_Steal);
                if (IsWithin(gain, 0, row.running_sense_gap_max) && IsWithin(gain, 0, row.steal_sense_gap_max))
                    return candidate;
            }
        }
        return outPlayer = null;
    }

    public static float GetDefenderChangeProtage(GameManager gm, out int changeCountMax)
    {
        // Rules of four columns: inning, lead, chance, most players.
        for (var rule = D_ChangePoint_Inn1; rule <= D_ChangePoint_Inn6; rule += 4)
        {
            if (gm.gameInfo.inning != Point(rule) || FieldingLead(gm) != Point(rule + 1))
                continue;
            changeCountMax = (int)Point(rule + 3);
            return Point(rule + 2);
        }
        return changeCountMax = 0;
    }

    /// <summary>Players who are already entered in the book are passed over.</summary>
    public static Player? GetDefenderChange(GameManager gm, out Player? outPlayer, ChangeManager? book = null)
    {
        foreach (var row in DefenderChangeConditionTBL.GetData().Where(row => IsEnabledMode(gm, row.mode, row.mode_sub)))
        foreach (PlayerPosition position in row.defenderType)
        {
            outPlayer = gm.defenseTeam.GetDefender(position);
            if (outPlayer is not { batterRec.AB: > 0 } || IsBooked(outPlayer))
                continue;
            foreach (var candidate in Bench(gm.defenseTeam, row.condition, row.same_position == 1 ? position : null))
                if (
                    !IsBooked(candidate)
                    && IsWithin(StatGain(candidate, outPlayer, PlayerStat.D_Defense), row.defense_gap_min, row.defense_gap_max)
                )
                    return candidate;
        }
        return outPlayer = null;

        bool IsBooked(Player player) => book?.IsChangedPlayer(player.cardTID) ?? false;
    }
}
