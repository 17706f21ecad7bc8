using Match;
using Net;
using static Net.GProtocol.AX;

namespace Server;

// Pauses, and the substitutions that are made in them.
partial class Referee
{
    bool hasChanged;

    static int pauseLimit => (int)IngameCommonTBL.GetData(IngameCommonData.VsUser_SubstituteCount);

    E_MATCH_PAUSE pauseFlags =>
        new()
        {
            isAwayPause = this[FieldType.Away].isPausing,
            isHomePause = this[FieldType.Home].isPausing,
            awayPauseCount = this[FieldType.Away].pauseCount,
            homePauseCount = this[FieldType.Home].pauseCount,
        };

    void OnPause(Client from, FieldType side, bool pause)
    {
        if (side is not (FieldType.Away or FieldType.Home))
            return;
        var owner = this[side];
        bool isComputers = owner.status != MatchPlayerStatus.Play && Decides(from, side);
        bool isOwners = from == owner;
        bool mayAsk = isComputers || isOwners;
        if (!pause)
        {
            if (mayAsk)
                SetPause(owner, false);
            return;
        }
        if (owner.isPausing)
            return;
        bool isBetweenPitches = step is Step.BatterAdmission or Step.Ready2Hit or Step.Pause;
        // The client of a user who watches asks for him and for the computer that plays his side. Only a substitution shows which of them
        // it was, so one more is granted, and the computer's is given back. While the other side pauses, only a user asks.
        int limit = pauseLimit + (isComputers && step != Step.Pause ? 1 : 0);
        if (!mayAsk || !isBetweenPitches || (isOwners && owner.pauseCount >= limit))
        {
            Tell(from, pauseFlags);
            return;
        }
        owner.hasPaidPause = isOwners;
        if (isOwners)
            owner.pauseCount++;
        if (step != Step.Pause)
            Begin(Step.Pause);
        SetPause(owner, true);
    }

    void SetPause(Client owner, bool pause)
    {
        if (owner.isPausing == pause)
            return;
        owner.isPausing = pause;
        TellAll(pauseFlags);
    }

    void EndPause()
    {
        foreach (var client in clients)
            SetPause(client, false);
        if (hasChanged)
            Begin(Step.ChangePlayer, new E_MATCH_CHANGEPLAYER());
        else
            BeginPitch();
        hasChanged = false;
    }

    void OnPlayerChange(Client from, WantedChanges wanted)
    {
        var side = wanted.fieldType;
        if (side is not (FieldType.Away or FieldType.Home) || !this[side].isPausing || !Decides(from, side))
            return;
        var team = record.Side(side);
        if (
            team.changes.Count + wanted.changes.Count > Keeper.mostChanges
            || !Lineup.Allows(team, wanted.changes, isBatting: side == battingSide)
        )
        {
            // Its client would end the pause when it hears of the change.
            SetPause(this[side], false);
            return;
        }
        if (this[side] is { hasPaidPause: true, status: not MatchPlayerStatus.Play } watcher)
            (watcher.pauseCount, watcher.hasPaidPause) = (watcher.pauseCount - 1, false);
        hasChanged = true;
        int pitchers = MatchRecord.Pitchers(team).Count;
        TellAll(new E_MATCH_PLAYER_CHANGE { row = new Keeper(record).ChangePlayers(wanted) });
        if (MatchRecord.Pitchers(team).Count > pitchers)
            scorer.ChangePitcher(side);
    }
}
