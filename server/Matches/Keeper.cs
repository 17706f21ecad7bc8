using Match;
using Net;

namespace Server;

/// <summary>Enters a client's reports into the record of its match. It knows no sockets and no database.</summary>
public sealed class Keeper(MatchRecord record)
{
    // A save candidate needs a whole inning for a hold when he came in with this lead, else one out.
    const int safeLead = 3,
        inningHoldOuts = 3,
        closeHoldOuts = 1;

    internal const int outsOfHalf = 3;

    /// <summary>A side's list of substitutions has a count of one byte, and an exchange of positions can be made any number of times.</summary>
    internal const int mostChanges = 200;

    KeptMatch match => record.match;
    int homeLead => record.Score(FieldType.Home) - record.Score(FieldType.Away);

    /// <summary>The figures are totals, so a report that comes twice changes nothing. Refuses one that can't follow the match so far.</summary>
    public void EndTurn(TurnReport turn)
    {
        if (TurnRules.FindFault(record, turn) is { } fault)
        {
            Log.Warning($"a turn of match {record.matchNo} is refused: {fault}");
            throw new Refusal(Reason.Wrong);
        }
        int leadBefore = homeLead;
        var side = match.playInningType == InningType.Top ? FieldType.Away : FieldType.Home;
        match.scores.RemoveAll(row => row.inning == match.playInning && row.side == side);
        match.scores.Add(
            new()
            {
                inning = match.playInning,
                side = side,
                runs = turn.playInningScore,
            }
        );
        (match.outCount, match.strikeCount, match.ballCount) = (turn.outCount, turn.strikeCount, turn.ballCount);
        match.runners = turn.runners;
        record.batting.batterIndex = turn.batterIndex;
        record.fielding.pitchCount = turn.pitchCount;
        MatchRecord.Pitcher(record.fielding)?.staminaScale = turn.staminaScale;
        SetTotals(match.away, turn.awayPitching, turn.awayBatting);
        SetTotals(match.home, turn.homePitching, turn.homeBatting);
        SetHoldCondition(turn.savePitcherTID, leadBefore);
        (match.winPitcherID, match.losePitcherID, match.savePitcherID) = (turn.winPitcherTID, turn.losePitcherTID, turn.savePitcherTID);
    }

    static void SetTotals(KeptTeam team, List<TurnReport.Total> pitching, List<TurnReport.Total> batting)
    {
        foreach (var total in pitching)
            if (total.type < (int)PitcherRecord.Type.RecordMax && MatchRecord.Find(team, total.cardTID) is { } player)
                player.SetRecord((PitcherRecord.Type)total.type, total.value);
        foreach (var total in batting)
            if (total.type < (int)BatterRecord.Type.RecordMax && MatchRecord.Find(team, total.cardTID) is { } player)
                player.SetRecord((BatterRecord.Type)total.type, total.value);
    }

    // Clients don't report it, and without it a resumed save candidate would get a hold at once.
    void SetHoldCondition(int candidate, int leadBefore)
    {
        if (candidate == 0 || candidate == match.savePitcherID || homeLead == 0)
            return;
        var leading = homeLead > 0 ? match.home : match.away;
        int lead = leading == record.fielding ? leadBefore : homeLead;
        leading.holdCondition = Math.Abs(lead) >= safeLead ? inningHoldOuts : closeHoldOuts;
    }

    /// <summary>Answers the half inning that is now in play: the same, or after three outs the next.</summary>
    public HalfInning ChangeInning(InningReport report)
    {
        var (half, inning) = (report.half.inningType, report.half.inning);
        bool isRepeated = (half, inning) == (match.playInningType, match.playInning);
        bool isNext =
            match.playInningType == InningType.Top
                ? (half, inning) == (InningType.Bottom, match.playInning)
                : (half, inning) == (InningType.Top, match.playInning + 1);
        if (!isRepeated && (!isNext || match.outCount < outsOfHalf || inning > match.maxInning))
            throw new Refusal(Reason.Wrong);
        if (isNext)
        {
            (match.playInning, match.playInningType, match.runners) = (inning, half, default);
            match.outCount = match.strikeCount = match.ballCount = 0;
        }
        MatchRecord.Pitcher(record.fielding)?.staminaScale = report.staminaScale;
        return report.half;
    }

    /// <summary>Numbers and dates the substitutions. Refuses them all when one names a card that the side doesn't have, or when there are too many.</summary>
    public GrantedChanges ChangePlayers(WantedChanges wanted)
    {
        var team = wanted.fieldType switch
        {
            FieldType.Away => match.away,
            FieldType.Home => match.home,
            _ => throw new Refusal(Reason.Wrong),
        };
        if (team.changes.Count + wanted.changes.Count > mostChanges)
            throw new Refusal(Reason.Wrong);
        var pairs = wanted.changes.ConvertAll(change => (leaving: Member(change.outCardTID), entering: Member(change.inCardTID)));
        var granted = new GrantedChanges { fieldType = wanted.fieldType };
        foreach (var (leaving, entering) in pairs)
        {
            Substitute(team, leaving, entering);
            var row = new SubstitutionRow
            {
                seqNO = match.away.changes.Count + match.home.changes.Count + 1,
                inning = match.playInning,
                inningType = match.playInningType,
                outCardTID = leaving.cardTID,
                inCardTID = entering.cardTID,
            };
            team.changes.Add(row);
            granted.changes.Add(row);
        }
        return granted;

        KeptPlayer Member(int cardTID) => MatchRecord.Find(team, cardTID) ?? throw new Refusal(Reason.Wrong);
    }

    void Substitute(KeptTeam team, KeptPlayer leaving, KeptPlayer entering)
    {
        if (leaving.batting.Count > 0)
            entering.SetRecord(BatterRecord.Type.Game, 1);
        if (leaving == MatchRecord.Pitcher(team))
        {
            entering.SetRecord(PitcherRecord.Type.Game, 1);
            team.pitchCount = 0;
        }
        if (team != record.batting)
            return;
        TakeBase(ref match.runners.first);
        TakeBase(ref match.runners.second);
        TakeBase(ref match.runners.third);

        void TakeBase(ref xRunnerData runner)
        {
            if (runner.cardTID == leaving.cardTID)
                runner.cardTID = entering.cardTID;
        }
    }
}
