/*
 * Defines the messages of a friendly match and turns the received ones into changes of the match
 * data. A message names its values in Fields, and the order of the calls there is their order on
 * the wire. The path runs from the invitation, whose Accept selects the match server, through
 * starters, rules and readiness to the start and the end. The client's choices leave as notices,
 * and the handlers write starters and rules into Match.Info.matchDataMgr when the matching event
 * arrives. That shared object must exist by then; if it doesn't, those two handlers log the
 * problem and still return the successful result.
 */
using Match;

namespace Net;

// Friendly matches: the invitation on the game server, the set-up and the end on the match server.
partial class GProtocol
{
    /// <summary>An invitation keeps its own match server, so that it doesn't disturb a match in progress.</summary>
    public struct InviteInfo : IFields
    {
        public int userKey;
        /// <summary>
        /// Null in a default InviteInfo, as is svrAdress, because the struct has no initializers;
        /// the message classes that hold strings start them as empty ones.
        /// </summary>
        public string userName;
        public int teamTID;
        public PlayStyle playStyle;
        public BallCountRule countRule;

        /// <summary>The number of innings to play.</summary>
        public int playInning;
        public int matchUID,
            matchServerIndex;
        public string svrAdress;
        public ushort svrPort;

        /// <summary>
        /// The order of these calls is the layout of the message, and it differs from the order of
        /// the declarations: teamTID goes before userName. Moving or dropping one call shifts the
        /// values behind it, so both ends have to change together.
        /// </summary>
        public void Fields(Wire w)
        {
            w.Int(ref userKey).Int(ref teamTID).Text(ref userName).Byte(ref playStyle).Int(ref playInning).Byte(ref countRule);
            // The server index is the last value here, but the second argument in Accept.
            w.Int(ref matchUID).Ascii(ref svrAdress).UShort(ref svrPort).Int(ref matchServerIndex);
        }

        /// <summary>Makes its match the one that the client connects to.</summary>
        public readonly void Accept() => serverInfo.Set(matchUID, matchServerIndex, svrAdress, svrPort);
    }

    /// <summary>Why an invitation was refused.</summary>
    public const byte refusedByUser = 0,
        refusedAutomatically = 1;

    partial class GX
    {
        public sealed class R_EXERCISE_MATCH_CREATE : SafeRequest<A_EXERCISE_MATCH_CREATE>
        {
            public int nUserKey;

            public override void Fields(Wire w) => w.Int(ref nUserKey);
        }

        public sealed class A_EXERCISE_MATCH_CREATE : Answer;

        public sealed class N_EXERCISE_MATCH_CONTINUE : Notice;

        public sealed class E_EXERCISE_INVITE : Event
        {
            public InviteInfo invite;

            public override void Fields(Wire w) => w.Row(ref invite);
        }

        public sealed class E_EXERCISE_INVITE_CANCEL : EventWithResult;

        public sealed class N_EXERCISE_INVITE_REFUSE : Notice
        {
            public int matchUID,
                dwMatchServerIndex;
            public byte btRefuseType;

            public override void Fields(Wire w) => w.Int(ref matchUID).Int(ref dwMatchServerIndex).Byte(ref btRefuseType);
        }

        public static Result OnSend_R_EXERCISE_MATCH_CREATE(int nUserKey) => Send(new R_EXERCISE_MATCH_CREATE { nUserKey = nUserKey });

        public static Result OnRecv_A_EXERCISE_MATCH_CREATE(PacketReader reader) => Recv<A_EXERCISE_MATCH_CREATE>(reader);

        public static Result OnSend_N_EXERCISE_MATCH_CONTINUE() => Send(new N_EXERCISE_MATCH_CONTINUE());

        public static Result OnRecv_E_EXERCISE_INVITE(PacketReader reader, out InviteInfo invite)
        {
            // The invitation is handed out before anyone has looked at the result, so the caller
            // must check that first. Receiving it doesn't touch serverInfo; only a call of Accept
            // does, which leaves a match in progress connected as it was.
            var result = Recv(reader, out E_EXERCISE_INVITE e);
            invite = e.invite;
            return result;
        }

        public static Result OnRecv_E_EXERCISE_INVITE_CANCEL(PacketReader reader) => Recv<E_EXERCISE_INVITE_CANCEL>(reader);

        /// <summary>
        /// The two ids are both ints, and swapping them would still compile. Callers outside the
        /// class use the overload below, which takes both from one invitation, so that they belong
        /// together.
        /// </summary>
        static Result OnSend_N_EXERCISE_INVITE_REFUSE(int matchUID, int dwMatchServerIndex, byte btRefuseType) =>
            Send(
                new N_EXERCISE_INVITE_REFUSE
                {
                    matchUID = matchUID,
                    dwMatchServerIndex = dwMatchServerIndex,
                    btRefuseType = btRefuseType,
                }
            );

        /// <summary>
        /// With auto true the server gets 1, refusedAutomatically; with false it gets 0,
        /// refusedByUser.
        /// </summary>
        public static Result OnSend_N_EXERCISE_INVITE_REFUSE(InviteInfo invite, bool auto) =>
            OnSend_N_EXERCISE_INVITE_REFUSE(invite.matchUID, invite.matchServerIndex, auto ? refusedAutomatically : refusedByUser);
    }

    partial class AX
    {
        public sealed class R_EXERCISE_INVITE : Request<A_EXERCISE_INVITE>;

        public sealed class A_EXERCISE_INVITE : Answer
        {
            /// <summary>The result when the friend has gone offline.</summary>
            public const byte guestIsOffline = 2;
        }

        public sealed class N_EXERCISE_INVITE_CANCEL : Notice;

        public sealed class E_EXERCISE_INVITE_REFUSE : Event
        {
            /// <summary>
            /// An int in memory, but it travels through Byte, so it can't be more than 255.
            /// </summary>
            public int refuseType;

            public override void Fields(Wire w) => w.Byte(ref refuseType);
        }

        public sealed class N_EXERCISE_PITCHER_SELECT : Notice
        {
            public int nPitcherID;

            public override void Fields(Wire w) => w.Int(ref nPitcherID);
        }

        public sealed class E_EXERCISE_PITCHER_SELECT : EventWithResult
        {
            /// <summary>
            /// Read through Byte, although the notice sends its nPitcherID as an Int. The event
            /// names both starters, so one message settles the two teams.
            /// </summary>
            public int awayStarter,
                homeStarter;

            public override void Fields(Wire w) => w.Byte(ref awayStarter).Byte(ref homeStarter);
        }

        public sealed class N_EXERCISE_MATCHSTYLE : Notice
        {
            public PlayStyle ePlayerStyle;

            /// <summary>The number of innings to play.</summary>
            public byte btPlayInning;
            public BallCountRule eBallCountRule;

            /// <summary>
            /// The innings go as a single byte here but as an Int in InviteInfo, so the two layouts
            /// can't be exchanged for each other.
            /// </summary>
            public override void Fields(Wire w) => w.Byte(ref ePlayerStyle).Byte(ref btPlayInning).Byte(ref eBallCountRule);
        }

        /// <summary>The rules of a friendly match. Unlike the host's wish they name the inning in which it starts.</summary>
        public abstract class StyleEvent : EventWithResult
        {
            public PlayStyle playStyle;
            public int startInning;
            public BallCountRule gameRule;

            /// <summary>
            /// Sealed, so that the style event and the start event can't drift apart in their
            /// layout. The inning is an int in memory and one byte in the message.
            /// </summary>
            public sealed override void Fields(Wire w) => w.Byte(ref playStyle).Byte(ref startInning).Byte(ref gameRule);
        }

        public sealed class E_EXERCISE_MATCHSTYLE : StyleEvent;

        public sealed class N_EXERCISE_MATCHREADY : Notice
        {
            public byte btReadyState;

            public override void Fields(Wire w) => w.Byte(ref btReadyState);
        }

        public sealed class E_EXERCISE_MATCHREADY : EventWithResult
        {
            /// <summary>
            /// The state that the server reports, read as a Bool, while the client's own notice
            /// sends a byte.
            /// </summary>
            public bool isReady;

            public override void Fields(Wire w) => w.Bool(ref isReady);
        }

        public sealed class N_EXERCISE_MATCHSTART : Notice;

        public sealed class E_EXERCISE_MATCHSTART : StyleEvent;

        public sealed class E_EXERCISE_MATCHEND : EventWithResult
        {
            /// <summary>
            /// What this match brought, as opposed to the totals below. Mixing the two up would
            /// still compile, since they are all longs.
            /// </summary>
            public long gainMoney,
                gainExpPoint;

            // The user's totals after the match.
            public long gold,
                cash,
                expPoint;
            public KeptResult final = new();

            public override void Fields(Wire w)
            {
                // One local takes both values that the client doesn't need. They must still be
                // read, since gainExpPoint is the fourth value: without these two calls it would
                // get the second one, and everything behind it would be wrong as well.
                long unused = 0;
                w.Long(ref gainMoney).Long(ref unused).Long(ref unused).Long(ref gainExpPoint);
                w.Long(ref gold).Long(ref cash).Long(ref expPoint).Row(ref final);
            }
        }

        public static Result OnSend_R_EXERCISE_INVITE() => Send(new R_EXERCISE_INVITE());

        public static Result OnRecv_A_EXERCISE_INVITE(PacketReader reader) => Recv<A_EXERCISE_INVITE>(reader);

        public static Result OnSend_N_EXERCISE_INVITE_CANCEL() => Send(new N_EXERCISE_INVITE_CANCEL());

        public static Result OnRecv_E_EXERCISE_INVITE_REFUSE(PacketReader reader, out int refuseType)
        {
            var result = Recv(reader, out E_EXERCISE_INVITE_REFUSE e);
            refuseType = e.refuseType;
            return result;
        }

        public static Result OnSend_N_EXERCISE_PITCHER_SELECT(int nPitcherID) =>
            Send(new N_EXERCISE_PITCHER_SELECT { nPitcherID = nPitcherID });

        public static Result OnRecv_E_EXERCISE_PITCHER_SELECT(PacketReader reader)
        {
            var result = Recv(reader, out E_EXERCISE_PITCHER_SELECT e);
            // On a failure the teams keep the starters they had.
            if (result.isFailed)
                return result;
            // Both teams must be there before either starter is set, so a half-loaded match never
            // gets just one of them. If one is missing, the log tells of it, and the caller still
            // gets the successful result.
            if (Match.Info.matchDataMgr is { awayTeam: { } away, homeTeam: { } home })
                (away.starter, home.starter) = (e.awayStarter, e.homeStarter);
            else
                TagLog<Log>.Break("[MATCH] match stater change failed!");
            return result;
        }

        /// <summary>
        /// This only states the wish. The settings of the match change when E_EXERCISE_MATCHSTYLE
        /// arrives, so don't write them to setInfo at this point.
        /// </summary>
        public static Result OnSend_N_EXERCISE_MATCHSTYLE(PlayStyle ePlayerStyle, byte btPlayInning, BallCountRule eBallCountRule) =>
            Send(
                new N_EXERCISE_MATCHSTYLE
                {
                    ePlayerStyle = ePlayerStyle,
                    btPlayInning = btPlayInning,
                    eBallCountRule = eBallCountRule,
                }
            );

        public static Result OnRecv_E_EXERCISE_MATCHSTYLE(PacketReader reader)
        {
            var result = Recv(reader, out E_EXERCISE_MATCHSTYLE e);
            if (result.isFailed)
                return result;
            // The pattern fails both when there is no match data and when it has no setInfo. The
            // three rules are replaced together, so they always come from one event.
            if (Match.Info.matchDataMgr?.setInfo is { } setInfo)
                (setInfo.playStyle, setInfo.startInning, setInfo.gameRule) = (e.playStyle, e.startInning, e.gameRule);
            else
                TagLog<Log>.Break("[MATCH] match style change failed!");
            return result;
        }

        public static Result OnSend_N_EXERCISE_MATCHREADY(byte btReadyState) =>
            Send(new N_EXERCISE_MATCHREADY { btReadyState = btReadyState });

        public static Result OnRecv_E_EXERCISE_MATCHREADY(PacketReader reader, out bool isReady)
        {
            var result = Recv(reader, out E_EXERCISE_MATCHREADY e);
            // Set even when the result is a failure, so it counts only after a check of the
            // result.
            isReady = e.isReady;
            return result;
        }

        public static Result OnSend_N_EXERCISE_MATCHSTART() => Send(new N_EXERCISE_MATCHSTART());

        /// <summary>
        /// Only the result is passed on. The rules in this event aren't copied to setInfo; the
        /// handler of E_EXERCISE_MATCHSTYLE does that.
        /// </summary>
        public static Result OnRecv_E_EXERCISE_MATCHSTART(PacketReader reader) => Recv<E_EXERCISE_MATCHSTART>(reader);

        public static Result OnRecv_E_EXERCISE_MATCHEND(PacketReader reader)
        {
            var result = Recv(reader, out E_EXERCISE_MATCHEND e);
            // Without match data there is nothing to hang the reward on, so the whole block is
            // skipped, the new gold, cash and experience included.
            if (result.isOK && Match.Info.matchDataMgr is { } dataMgr)
            {
                // The user gets the totals that the server worked out, not his old values plus the
                // gains, so handling them doesn't depend on what the client had before.
                SetGoldCash(e.gold, e.cash);
                userInfo.ChangeExpPoint(e.expPoint, false);
                // The reward shows the gains. SetGainUserExp takes the total first and the gain
                // second: with a total of 1200 and a gain of 200 it gets (1200, 200). Both are
                // longs, so the compiler won't notice a swap.
                var reward = new Friend.MatchReward(dataMgr);
                reward.SetGainMoney(MoneyType.Gold, e.gainMoney);
                reward.SetGainUserExp(e.expPoint, e.gainExpPoint);
                dataMgr.gameReward.SetReward(reward);
                OnRecv_PVPMatchResult(e.final);
            }
            // Outside the block on purpose of order: it runs after the reward is stored, and also
            // when the result is a failure or the match data is gone, so that the game manager
            // hears of the end either way.
            gameMgr?.OnMatchEnd();
            return result;
        }
    }
}
