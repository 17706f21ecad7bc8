namespace Match;

/// <summary>The season's home-run derby: a knock-out of batters, one timed contest for each pairing.</summary>
public sealed class HRDerby(int noMaxRound, int difficulty)
{
    /// <summary>A simulated hitter's rating is this much contact, the rest power.</summary>
    const float contactWeight = 0.4f,
        powerWeight = 0.6f;

    /// <summary>Meters for a simulated home run.</summary>
    const float minDistance = 120,
        maxDistance = 150;

    public readonly HRDerbyInfo info = new(noMaxRound);
    public readonly HRDerbyRounds rounds = new(noMaxRound);
    public readonly HRDerbyPlayers players = new(1 << noMaxRound);
    public readonly int difficulty = difficulty;

    int noMaxRound => info.noMaxRound;
    public int roundNumber => info.roundNumber;
    public int roundIndex => info.roundIndex;
    public bool isRoundEnd => rounds.IsRoundEnd(roundNumber);

    /// <summary>The user's pairing of the current round.</summary>
    public HRDerbyRound? GetPlayerRound() => GetPlayerRound(roundNumber);

    public HRDerbyRound? GetPlayerRound(int noRound) => rounds.rounds.Find(round => round.noRound == noRound && round.isUserCtrl);

    public HRDerbyRound? GetNonResultRound() => GetNonResultRound(roundNumber);

    HRDerbyRound? GetNonResultRound(int noRound) => rounds.rounds.Find(round => round.noRound == noRound && !round.isResult);

    public HRDerbyRound? GetRoundFromMatchNo(int noMatch) => GetRoundFromMatchNo(roundNumber, noMatch);

    HRDerbyRound? GetRoundFromMatchNo(int noRound, int noMatch) => rounds.GetRound(noRound, noMatch);

    /// <summary>Null until the final is decided.</summary>
    public HRDerbyPlayer? GetChampion() => rounds.GetRound(noMaxRound, 1) is { isResult: true } final ? final.GetWinner()?.player : null;

    /// <summary>The meters that the user has hit in each of his rounds, by the server's count where it has given one.</summary>
    public List<int> GetUserDistances() =>
        [
            .. rounds
                .rounds.Where(round => round is { isUserCtrl: true, isValid: true })
                .Select(round => round.GetUserPlayer()!)
                .Select(user => user.completeDistance >= 1 ? user.completeDistance : (int)user.totalDistance),
        ];

    /// <summary>Puts the user's opponent of a round into the home team of the running match.</summary>
    public bool AdjustAIPlayer(GameManager? gameMgr, int noRound)
    {
        if (gameMgr?.homeTeam is not { } team || GetPlayerRound(noRound)?.GetAIPlayer()?.player is not { } entrant)
            return false;
        int slot = Array.FindIndex(team.batters, batter => batter?.cardTID == entrant.cardTID);
        if (slot < 0)
            slot = Array.FindIndex(team.batters, batter => batter?.batterIdx == 0);
        if (slot >= 0)
            team.ReplaceBatter(slot, entrant.player);
        return true;
    }

    /// <summary>In percent, for one swing of a simulated hitter.</summary>
    public static int HomerunChance(int difficulty, HRDerbyPlayer player)
    {
        var card = player.player;
        float rating = card.GetStat(PlayerStat.B_Contact) * contactWeight + card.GetStat(PlayerStat.B_Power) * powerWeight;
        return HomerunDerbyAITBL.GetData(difficulty)?.randoms.Find(band => band.min <= rating && rating <= band.max)?.value ?? 0;
    }

    public static bool GetSimulResult(int difficulty, HRDerbyPlayer player, out int count, out float distance, bool rematch)
    {
        int swings = SeasonModeDefineTBL.GetValue(
            rematch ? SeasonModeDefineType.Homerun_AI_HitChance_Rematch : SeasonModeDefineType.Homerun_AI_HitChance
        );
        int chance = HomerunChance(difficulty, player);
        count = Enumerable.Range(0, swings).Count(_ => MatchUtility.CheckRandomPer100(chance));
        distance = Chance.Play.Float(minDistance, maxDistance) * count;
        return true;
    }

    /// <summary>Gives both sides of a pairing a result, never less than they have already. The home side wins a tie.</summary>
    public bool Simulate(HRDerbyRound pairing)
    {
        if (pairing is not { awayPlayer: { } away, homePlayer: { } home })
            return false;
        Simulate(away, -1);
        Simulate(home, away.totalCount);
        return true;
    }

    void Simulate(HRDerbyPlayerEx side, int rivalCount)
    {
        GetSimulResult(difficulty, side.player, out int count, out float distance, false);
        count = Math.Max(count, side.totalCount);
        distance = Math.Max(distance, side.totalDistance);
        if (count == rivalCount)
            count++;
        side.SetSimul(count, distance);
        side.SetHomerun(count, distance, 0, 0);
    }

    // Nothing in the game uses these.

    /// <summary>The computer's pairings of the current round; null when there are none.</summary>
    public List<HRDerbyRound>? GetOhterRounds() => rounds.GetRounds(roundNumber, true) is { Count: > 0 } others ? others : null;

    /// <summary>The round that was played last.</summary>
    public int GetRoundNumber()
    {
        if (roundNumber > noMaxRound)
            return noMaxRound;
        return info.isEnding || info.isDrawRound ? roundNumber : roundNumber - 1;
    }
}
