/*
 * Lays out the bodies of the live match messages: each class holds one message's values, and its
 * Fields method hands them to a Wire in the order they travel. Notices leave through Notify, and
 * events come in through Read, which returns them filled. Fields passes its values by reference,
 * so one list of calls serves both directions, and the order of those calls is the format itself.
 * Most play messages come in pairs: a Decision notice from one client and the event that ToEvent
 * makes of it for the other.
 */
using Match;

namespace Net;

// The messages of a live match. Match.MatchProtocol sends and reads them.
partial class GProtocol
{
    partial class AX
    {
        /// <summary>
        /// Returns nothing, so a caller can't learn here how the sending went.
        /// </summary>
        internal static void Notify(Notice notice) => Send(notice);

        /// <summary>
        /// The caller must name the event type that the packet holds, since E alone decides how the
        /// bytes are read. The result of Recv is dropped and only the event goes back.
        /// </summary>
        internal static E Read<E>(PacketReader reader)
            where E : Event, new()
        {
            Recv(reader, out E e);
            return e;
        }

        // The steps of the match

        /// <summary>Where the match stands, for a client that enters it.</summary>
        public sealed class E_MATCH_INFO : Event
        {
            public MatchNetStatus state;
            /// <summary>
            /// Kept as int but sent through UShort, so it must stay within 0 to 65535; the counts
            /// and batter indexes go through Byte and must stay within 0 to 255.
            /// </summary>
            public int inning;
            public InningType inningType;
            public int outCount,
                strikeCount,
                ballCount;
            public int winPitcherID,
                losePitcherID,
                savePitcherID;
            public int awayBatterIndex,
                homeBatterIndex;
            public int awayPitchCount,
                homePitchCount;
            public List<InningScoreRow> scores = [];
            public int awayPauseCount,
                homePauseCount;

            /// <summary>
            /// No call carries a name or tag, so position alone tells the values apart. Moving,
            /// adding or dropping one call shifts everything after it, and the other end must
            /// change with it.
            /// </summary>
            public override void Fields(Wire w)
            {
                w.Byte(ref state).UShort(ref inning).Byte(ref inningType).Byte(ref outCount).Byte(ref strikeCount).Byte(ref ballCount);
                w.Int(ref winPitcherID).Int(ref losePitcherID).Int(ref savePitcherID).Byte(ref awayBatterIndex).Byte(ref homeBatterIndex);
                w.UShort(ref awayPitchCount).UShort(ref homePitchCount).LongList(ref scores);
                // These two lists hold the places between the scores and the pause counts; without
                // them the pause counts would be taken from the wrong bytes.
                UnusedList(w);
                UnusedList(w);
                w.Byte(ref awayPauseCount).Byte(ref homePauseCount);
            }

            /// <summary>
            /// Steps over a list whose elements have three values each. All three go through the
            /// same int, so the last one wins, and the list is dropped on return: three elements
            /// mean nine values passed over. When writing, the list is empty and has no elements to
            /// send.
            /// </summary>
            static void UnusedList(Wire w)
            {
                List<int> unused = [];
                w.List(ref unused, static (w, ref value) => w.UShort(ref value).Int(ref value).Int(ref value));
            }
        }

        /// <summary>
        /// Adds no fields, so its arrival is the whole message. The same holds for E_MATCH_TURNEND,
        /// E_MATCH_WAIT, E_MATCH_CHANGEPLAYER and E_MATCH_HIT.
        /// </summary>
        public sealed class E_MATCH_PITCHER_ADMISSION : Event;

        public sealed class E_MATCH_BATTER_ADMISSION : Event
        {
            public int batterIndex;
            public int inning;
            public InningType inningType;
            public RunnerCards runners;
            public int batterTID;
            public List<CounterRow> batting = [];

            /// <summary>0 leaves his stamina to the clients.</summary>
            public int pitcherTID;
            public int staminaScale;

            public override void Fields(Wire w)
            {
                w.Byte(ref batterIndex).UShort(ref inning).Byte(ref inningType).Row(ref runners);
                w.Int(ref batterTID).List(ref batting).Int(ref pitcherTID).Int(ref staminaScale);
            }
        }

        public sealed class E_MATCH_RUNNER_INFO : Event
        {
            public int inning;
            public InningType inningType;
            public RunnerCards runners;

            public override void Fields(Wire w) => w.UShort(ref inning).Byte(ref inningType).Row(ref runners);
        }

        /// <summary>
        /// Sends strikes and balls but no outs; E_MATCH_BALL_COUNT carries the outs, along with the
        /// pitch count and the pitcher's counters.
        /// </summary>
        public sealed class N_MATCH_BALL_COUNT : Notice
        {
            public bool decreaseStamina;
            public int strikeCount,
                ballCount;

            public override void Fields(Wire w)
            {
                // Fills the last place of the body with a zero, so the message keeps its full
                // length.
                short unused = 0;
                w.Bool(ref decreaseStamina).Byte(ref strikeCount).Byte(ref ballCount).Short(ref unused);
            }
        }

        public sealed class E_MATCH_BALL_COUNT : Event
        {
            public int pitchCount;
            public int outCount,
                strikeCount,
                ballCount;
            public int pitcherTID;
            public List<CounterRow> pitching = [];

            public override void Fields(Wire w)
            {
                // Takes up the one place between the ball count and pitcherTID.
                byte unused = 0;
                w.UShort(ref pitchCount).Byte(ref outCount).Byte(ref strikeCount).Byte(ref ballCount).Byte(ref unused);
                w.Int(ref pitcherTID).List(ref pitching);
            }
        }

        public sealed class E_MATCH_READY2HIT : Event
        {
            const int unusedCount = 12;

            /// <summary>0 leaves his stamina to the clients.</summary>
            public int pitcherTID;
            public int staminaScale;

            public override void Fields(Wire w)
            {
                w.Int(ref pitcherTID).Int(ref staminaScale);
                // Runs through twelve more Ints after the two real ones, fourteen in all. Reading
                // overwrites the same local each time; writing sends twelve zeros.
                for (int i = 0, unused = 0; i < unusedCount; i++)
                    w.Int(ref unused);
            }
        }

        /// <summary>
        /// Carries only the runner orders, as N_MATCH_READY2HIT_PITCHER carries only the pitch.
        /// E_MATCH_THROW holds both, so one event gives a client the whole play.
        /// </summary>
        public sealed class N_MATCH_READY2HIT_BATTER : Notice
        {
            public RunnerOrders runners = new();

            public override void Fields(Wire w) => w.Row(ref runners);
        }

        public sealed class N_MATCH_READY2HIT_PITCHER : Notice
        {
            public PitchOrder pitch = new();

            /// <summary>
            /// Reads from the inside out: Ball goes first, then Target, then Kind, each passing on
            /// the Wire that it returns.
            /// </summary>
            public override void Fields(Wire w) => pitch.Kind(pitch.Target(pitch.Ball(w)));
        }

        public sealed class E_MATCH_THROW : Event
        {
            public PitchOrder pitch = new();
            public RunnerOrders runners = new();
            public int holdCount;

            public override void Fields(Wire w)
            {
                // The parts of the pitch can't be joined into one call here: two unused floats
                // follow Ball, and the runner orders stand between Target and Kind.
                float unused = 0;
                pitch.Ball(w).Float(ref unused).Float(ref unused);
                pitch.Target(w).Row(ref runners);
                pitch.Kind(w).Byte(ref holdCount);
            }
        }

        public sealed class E_MATCH_SCORE : Event
        {
            public int awayScore,
                homeScore;

            public override void Fields(Wire w) => w.Int(ref awayScore).Int(ref homeScore);
        }

        public sealed class E_MATCH_TURNEND : Event;

        public sealed class E_MATCH_INNING_CHANGE : Event
        {
            public HalfInning half;
            public int awayBatterIndex,
                homeBatterIndex;

            public override void Fields(Wire w) => w.Row(ref half).Byte(ref awayBatterIndex).Byte(ref homeBatterIndex);
        }

        public sealed class E_MATCH_WAIT : Event;

        // Pauses and substitutions

        public sealed class N_MATCH_PAUSE : Notice
        {
            public FieldType fieldType;
            public bool pause;

            public override void Fields(Wire w) => w.Byte(ref fieldType).Bool(ref pause);
        }

        /// <summary>
        /// Gives the state and count of both sides, where the notice names one side and whether it
        /// pauses. A client can therefore take over the values as they are, without tracking
        /// earlier notices.
        /// </summary>
        public sealed class E_MATCH_PAUSE : Event
        {
            public bool isAwayPause,
                isHomePause;
            public int awayPauseCount,
                homePauseCount;

            public override void Fields(Wire w) =>
                w.Bool(ref isAwayPause).Bool(ref isHomePause).Byte(ref awayPauseCount).Byte(ref homePauseCount);
        }

        public sealed class N_MATCH_PLAYER_CHANGE : Notice
        {
            public WantedChanges wanted = new();

            public override void Fields(Wire w) => w.Row(ref wanted);
        }

        /// <summary>
        /// Its row type differs from that of N_MATCH_PLAYER_CHANGE, which holds WantedChanges, so
        /// this pair can't be a Decision: there is no row to hand over unchanged.
        /// </summary>
        public sealed class E_MATCH_PLAYER_CHANGE : RowEvent<GrantedChanges>;

        public sealed class E_MATCH_CHANGEPLAYER : Event;

        // What one client decides and the other repeats

        /// <summary>An event whose body is one row.</summary>
        public abstract class RowEvent<T> : Event
            where T : IFields, new()
        {
            /// <summary>
            /// Created up front, so a row of a class type is not null when Fields passes it on.
            /// </summary>
            public T row = new();

            /// <summary>
            /// Sealed, so an event with anything beside its row must derive from Event directly.
            /// </summary>
            public sealed override void Fields(Wire w) => w.Row(ref row);
        }

        /// <summary>A notice that the relay passes to the other client as an event.</summary>
        public abstract class Decision : Notice
        {
            /// <summary>
            /// Lets the relay turn a notice into its event while knowing only this base type.
            /// </summary>
            public abstract Event ToEvent();
        }

        /// <summary>
        /// Writes the same body as RowEvent with the same T, so what one client sends and what the
        /// other gets have one layout.
        /// </summary>
        public abstract class Decision<T> : Decision
            where T : IFields, new()
        {
            public T row = new();

            public sealed override void Fields(Wire w) => w.Row(ref row);
        }

        /// <summary>
        /// The constraint on E ties both row types together: pairing a notice with an event of
        /// another row doesn't compile.
        /// </summary>
        public abstract class Decision<T, E> : Decision<T>
            where T : IFields, new()
            where E : RowEvent<T>, new()
        {
            /// <summary>
            /// Hands over the row itself, not a deep copy. If T is a class, notice and event share
            /// one object, and a later change to it shows in both.
            /// </summary>
            public sealed override Event ToEvent() => new E { row = row };
        }

        /// <summary>
        /// Shows the pattern of the pairs below: a bunt notice with row r becomes an E_MATCH_BUNT
        /// with the same r, and neither class needs code of its own.
        /// </summary>
        public sealed class N_MATCH_BUNT : Decision<BuntRow, E_MATCH_BUNT>;

        public sealed class E_MATCH_BUNT : RowEvent<BuntRow>;

        public sealed class N_MATCH_SWING : Decision<SwingRow, E_MATCH_SWING>;

        public sealed class E_MATCH_SWING : RowEvent<SwingRow>;

        /// <summary>
        /// Differs from the other decisions in that its value stops here: ToEvent makes an empty
        /// E_MATCH_HIT, so the other client learns of the hit but not of hitResult.
        /// </summary>
        public sealed class N_MATCH_HIT : Decision
        {
            public HitResult hitResult;

            public override void Fields(Wire w) => w.Byte(ref hitResult);

            public override Event ToEvent() => new E_MATCH_HIT();
        }

        public sealed class E_MATCH_HIT : Event;

        public sealed class N_MATCH_THROWEND : Decision<ThrowEndRow, E_MATCH_THROWEND>;

        public sealed class E_MATCH_THROWEND : RowEvent<ThrowEndRow>;

        public sealed class N_MATCH_SWITCH_DEFFORM : Decision<ShiftRow, E_MATCH_SWITCH_DEFFORM>;

        public sealed class E_MATCH_SWITCH_DEFFORM : RowEvent<ShiftRow>;

        /// <summary>
        /// Shares JudgementRow with the tag pair below, so the message type, not the row's type,
        /// tells a reached base from a tag.
        /// </summary>
        public sealed class N_MATCH_DEFENDER_BASE_REACH : Decision<JudgementRow, E_MATCH_DEFENDER_BASE_REACH>;

        public sealed class E_MATCH_DEFENDER_BASE_REACH : RowEvent<JudgementRow>;

        public sealed class N_MATCH_DEFENDER_BASE_TAG : Decision<JudgementRow, E_MATCH_DEFENDER_BASE_TAG>;

        public sealed class E_MATCH_DEFENDER_BASE_TAG : RowEvent<JudgementRow>;

        /// <summary>
        /// From here on the pairs carry a PlayRecord. Since their rows are alike, the compiler
        /// would accept any of these events as the second type argument, and a mix-up would deliver
        /// the play under the wrong message.
        /// </summary>
        public sealed class N_MATCH_ATTACKER_BASE_REACH : Decision<PlayRecord, E_MATCH_ATTACKER_BASE_REACH>;

        public sealed class E_MATCH_ATTACKER_BASE_REACH : RowEvent<PlayRecord>;

        public sealed class N_MATCH_ATTACKER_CHANGE_TOBASE : Decision<PlayRecord, E_MATCH_ATTACKER_CHANGE_TOBASE>;

        public sealed class E_MATCH_ATTACKER_CHANGE_TOBASE : RowEvent<PlayRecord>;

        public sealed class N_MATCH_DEFENDER_THROW : Decision<PlayRecord, E_MATCH_DEFENDER_THROW>;

        public sealed class E_MATCH_DEFENDER_THROW : RowEvent<PlayRecord>;

        public sealed class N_MATCH_DEFENDER_RUN_TO_BASE : Decision<PlayRecord, E_MATCH_DEFENDER_RUN_TO_BASE>;

        public sealed class E_MATCH_DEFENDER_RUN_TO_BASE : RowEvent<PlayRecord>;

        public sealed class N_MATCH_TAG : Decision<PlayRecord, E_MATCH_TAG>;

        public sealed class E_MATCH_TAG : RowEvent<PlayRecord>;

        public sealed class N_MATCH_FORMATION_BEHAV : Decision<PlayRecord, E_MATCH_FORMATION_BEHAV>;

        public sealed class E_MATCH_FORMATION_BEHAV : RowEvent<PlayRecord>;
    }
}
