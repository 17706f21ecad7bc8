/*
 * Plays the scripts on the inherited match and then books them a second time, through a Keeper,
 * into a MatchRecord of its own. Start brings that record to the same score, bases and outs;
 * afterwards turns, pitching changes and half innings go over as reports drawn from the match.
 * Records reads the MatchRecord, so the checks see what the reports carried.
 */
using Bench.Matches;
using Match;
using Net;
using Server;

namespace Tests.Scoring;

/// <summary>A season or league game as its server has it: from the client's reports after each turn.</summary>
public sealed class KeptScoringTests : FieldScoringTests
{
    MatchRecord record = null!;

    /// <summary>
    /// Made anew on every access, so whatever must last between reports has to live in the record.
    /// </summary>
    Keeper keeper => new(record);

    public override void Start(Situation situation)
    {
        base.Start(situation);
        record = MatchRecord.Begin(1, new(), setUp.awayTeam!, setUp.homeTeam!);
        var (kept, client) = (record.match, match.gameKeeper!);
        (kept.playInning, kept.playInningType, kept.outCount) = (situation.inning, situation.half, situation.outs);
        kept.scores =
        [
            new()
            {
                inning = situation.inning,
                side = FieldType.Away,
                runs = situation.awayScore,
            },
            new()
            {
                inning = situation.inning,
                side = FieldType.Home,
                runs = situation.homeScore,
            },
        ];
        kept.runners = new()
        {
            first = client.runner_01Base,
            second = client.runner_02Base,
            third = client.runner_03Base,
        };
        foreach (var team in (KeptTeam[])[kept.away, kept.home])
            MatchRecord.Pitcher(team)!.SetRecord(PitcherRecord.Type.Outs, 3 * (situation.inning - situation.firstInning));
    }

    void Report()
    {
        keeper.EndTurn(TurnReport.Of(match.gameKeeper!));
        // The report is read from the same gameKeeper, so clearing it must come second.
        match.gameKeeper!.Reset();
    }

    public override void Play(PlayScript script)
    {
        base.Play(script);
        Report();
    }

    public override void Relieve()
    {
        // Read before the change, because afterwards defenseTeam.pitcher is the new man.
        int leaving = match.defenseTeam.pitcher!.cardTID;
        base.Relieve();
        keeper.ChangePlayers(WantedChanges.Of(match.defenseTeam.fieldType, [new(1, match.defenseTeam.pitcher!.cardTID, leaving)]));
    }

    public override void ChangeSides()
    {
        // Asked beforehand, since changing sides moves the state that the question is judged by. A
        // finished game sends no inning report.
        bool isOver = info.IsGameEnd();
        base.ChangeSides();
        if (!isOver)
            keeper.ChangeInning(InningReport.Of(match.gameKeeper!));
    }

    public override void EndGame()
    {
        base.EndGame();
        Report();
    }

    public override TeamRecord Records(FieldType side) => record.Records(side);
}
