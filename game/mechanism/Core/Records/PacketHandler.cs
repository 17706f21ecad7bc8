/*
 * Takes a record's type and body, decodes the body into the matching struct and passes it to
 * MPlaySetter, which decides whether it is played. Runner states, moves and motions share one type
 * and one layout, and OnRunnerChangeToBase sorts them by their second byte. TryRead does the
 * decoding for all of them and reports a short body as false instead of throwing.
 */
using Net;

namespace Tarq.Mechanism;

/// <summary>Decodes the play records of the other client. A body that is too short is dropped.</summary>
public static class PacketHandler
{
    public static void OnReceive(MECHANISM_PACKET_TYPE type, PacketRead reader)
    {
        // The body is decoded in the case guard, so a short one matches no case and is dropped
        // without a log line. Types that have no case here end the same way.
        switch (type)
        {
            case MECHANISM_PACKET_TYPE.RUNNER_BASE_REACH when TryRead(reader, out EventRunnerBaseReach reach, out _):
                MPlaySetter.OnRunnerBaseReach(reach);
                break;
            case MECHANISM_PACKET_TYPE.RUNNER_CHANGE_TO_BASE:
                OnRunnerChangeToBase(reader);
                break;
            case MECHANISM_PACKET_TYPE.DEFENDER_RUN_TO_BASE when TryRead(reader, out EventDefenderRunToBase run, out _):
                MPlaySetter.OnDefenderRunToBase(run);
                break;
            case MECHANISM_PACKET_TYPE.DEFENDER_THROW when TryRead(reader, out EventDefenderThrow thrown, out _):
                MPlaySetter.OnDefenderThrow(thrown);
                break;
            case MECHANISM_PACKET_TYPE.DEFENDER_TAG when TryRead(reader, out EventDefenderTag tag, out _):
                MPlaySetter.OnDefenderTag(tag);
                break;
            case MECHANISM_PACKET_TYPE.DEFENDER_FORMATION_BEHAV when TryRead(reader, out EventFormationBehav behav, out _):
                MPlaySetter.OnDefenderFormationBehaviour(behav);
                break;
        }
    }

    static void OnRunnerChangeToBase(PacketRead reader)
    {
        bool whole = TryRead(reader, out OChangeToBaseInfo record, out string error);
        // Chosen before the result is checked, because the log names the kind. A short body keeps
        // the fields read before it ended; if it stopped before the second byte, runState is still
        // 0 and counts as a state.
        string? kind = record.runState switch
        {
            < OChangeToBaseInfo.MoveMark => "RunnerState",
            OChangeToBaseInfo.MoveMark => "RunnerMove",
            OChangeToBaseInfo.MotionMark => "RunnerMotion",
            _ => null,
        };
        if (kind == null)
            return;

        // A motion has its two whole numbers in Y and Z as floats. They must be finite before
        // AsMotion casts them to int; X, the play time, is checked later by IsValid.
        if (!whole)
            Engine.Log.Error($"{kind} Packet Exception : {error}");
        else if (record.runState < OChangeToBaseInfo.MoveMark)
            MPlaySetter.OnRunnerChangeState(record.AsState(), (RunDirection)record.runState);
        else if (record.runState == OChangeToBaseInfo.MoveMark)
            MPlaySetter.OnRunnerMoveEvent(record.AsMove());
        else if (RecordFields.AreFinite(record.runnerPos.Y, record.runnerPos.Z))
            MPlaySetter.OnRunnerMotionEvent(record.AsMotion());
    }

    static bool TryRead<T>(PacketRead reader, out T record, out string error)
        where T : struct, IFields
    {
        (record, error) = (default, "");
        // Only the end of the data is caught here. Any other exception goes on to the caller.
        try
        {
            record.Fields(new Wire(reader));
            return true;
        }
        catch (EndOfStreamException e)
        {
            error = e.Message;
            return false;
        }
    }
}
