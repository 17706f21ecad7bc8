/*
 * Exchanges the home run derby with the game server, from the seeding through the single pairings
 * to the prize. Loading rebuilds the whole state in seasonMgr.hrDerbyMgr: the entrants first, then
 * the decided pairings in order, then the one still open. During play, a pairing is started,
 * reported on and ended by its match number, and the client's own result is compared with the
 * server's winner. A tie sends the same pairing into a rematch. Rows shared by these messages
 * stand at the top; the messages and handlers are in GX.
 */
using Match;
using Season;

namespace Net;

partial class GProtocol
{
    /// <summary>The sides of a derby pairing on the wire.</summary>
    public const int derbyAway = 1,
        derbyHome = 2;

    /// <summary>A seed of the derby: the user's card, or another team's card by its table id.</summary>
    public class DerbySeedRow : IFields
    {
        /// <summary>
        /// Kept as int but sent as one byte, so a seed must lie within 0 to 255.
        /// </summary>
        public int seed,
            teamTID;
        /// <summary>
        /// Holds a table id instead when the card has no id of its own; OnSend_R_HR_START makes
        /// that choice.
        /// </summary>
        public long cardUID;

        public virtual void Fields(Wire w) => w.Byte(ref seed).Int(ref teamTID).Long(ref cardUID);
    }

    public sealed class DerbyRankerRow : DerbySeedRow
    {
        public int cardTID,
            enchant,
            potential;
        public AddedStats addedStats = new();

        public override void Fields(Wire w)
        {
            // The seed's three fields come first on the wire, so this call has to stay ahead of
            // the others.
            base.Fields(w);
            w.Int(ref cardTID).Byte(ref enchant).Byte(ref potential).Row(ref addedStats);
        }

        /// <summary>
        /// Makes a playable card from the row alone, without looking among the user's cards.
        /// Returns null when no player can be built from the data, which ends the loading with
        /// unknownCard.
        /// </summary>
        public PlayerBase? BuildPlayer()
        {
            var data = new xPlayerData();
            data.SetUID(cardUID);
            data.SetCardTID(cardTID);
            data.SetEnchant(enchant);
            data.SetPotential(potential);
            // The row says nothing of condition or stamina, so every entrant gets the same fixed
            // values.
            data.SetCondition((int)ConditionState.Normal);
            data.SetStaminaScale((int)PlayerBase.Stamina.scaleUnit);
            addedStats.Apply(data);
            return data.BuildPlayer();
        }
    }

    public sealed class DerbyResultRow : IFields
    {
        /// <summary>
        /// Round and match number together find the pairing. A winner below 1 means that it is not
        /// decided yet.
        /// </summary>
        public int roundNumber,
            matchNumber,
            winnerSeedNo;

        public void Fields(Wire w) => w.Int(ref roundNumber).Int(ref matchNumber).Byte(ref winnerSeedNo);
    }

    /// <summary>One hitter in one pairing. Each message carries its own choice of these fields.</summary>
    public sealed class DerbySide
    {
        public int roundNumber,
            matchNumber,
            side,
            number,
            homeruns,
            distance,
            concentrate;

        /// <summary>
        /// Away first, then home. Both hitters must be seated already: an empty seat would fail
        /// with a null reference here.
        /// </summary>
        public static List<DerbySide> Of(HRDerbyRound pairing) => [Of(derbyAway, pairing.awayPlayer!), Of(derbyHome, pairing.homePlayer!)];

        /// <summary>
        /// Leaves round and match number at 0, as the messages sent from here do not carry them.
        /// The casts cut off fractions: a distance of 412.9 is sent as 412.
        /// </summary>
        static DerbySide Of(int side, HRDerbyPlayerEx hitter) =>
            new()
            {
                side = side,
                number = hitter.number,
                homeruns = hitter.totalCount,
                distance = (int)hitter.totalDistance,
                concentrate = (int)hitter.concentrate,
            };

        /// <summary>
        /// Every value other than derbyAway is taken as home. Gives null if there is no pairing or
        /// nobody sits on that side, so callers use it with a null check.
        /// </summary>
        public HRDerbyPlayerEx? In(HRDerbyRound? pairing) => side == derbyAway ? pairing?.awayPlayer : pairing?.homePlayer;

        /// <summary>
        /// For pairings listed in A_HR_LOAD, hence the one layout with round and match number. It
        /// has no concentrate, which stays 0 after reading.
        /// </summary>
        public static void Progress(Wire w, ref DerbySide s)
        {
            // An empty slot gets its object here, before its fields are passed by reference. The
            // other three layouts do the same.
            s ??= new();
            w.Int(ref s.roundNumber).Int(ref s.matchNumber).Byte(ref s.side).Byte(ref s.number).Int(ref s.homeruns).Int(ref s.distance);
        }

        /// <summary>
        /// For the pairing in play; which one it is stands once in the message, not in the rows.
        /// </summary>
        public static void Open(Wire w, ref DerbySide s)
        {
            s ??= new();
            w.Byte(ref s.side).Byte(ref s.number).Int(ref s.homeruns).Int(ref s.distance).Int(ref s.concentrate);
        }

        /// <summary>
        /// Leaves out the hitter's number; the side alone tells the two apart.
        /// </summary>
        public static void Report(Wire w, ref DerbySide s)
        {
            s ??= new();
            w.Byte(ref s.side).Int(ref s.homeruns).Int(ref s.distance).Int(ref s.concentrate);
        }

        /// <summary>
        /// Sends home runs but neither distance nor concentrate, though Of has filled those in too.
        /// </summary>
        public static void End(Wire w, ref DerbySide s)
        {
            s ??= new();
            w.Byte(ref s.side).Byte(ref s.number).Int(ref s.homeruns);
        }
    }

    partial class GX
    {
        // What the derby's readers can find wrong with an answer.
        const short noRankers = 1001,
            wrongWinner = 1001,
            noDerby = 1002,
            noResult = 1002,
            unknownCard = 1003,
            unknownPairing = 1004,
            wrongOpenPairing = 1005;

        /// <summary>Stands in for the distances of decided pairings, which are not loaded.</summary>
        const float loadedDistance = 100;

        /// <summary>
        /// Logs the fault and turns the answer into a failure. The code has a meaning only along
        /// with its packet: 1001 is noRankers after A_HR_LOAD but wrongWinner after A_HR_MATCHEND.
        /// </summary>
        static Result BrokenDerby(PacketReader reader, short code)
        {
            Season.Log.Broken();
            return new(reader, 0, code);
        }

        public sealed class R_HR_LOAD : SafeRequest<A_HR_LOAD>;

        public sealed class A_HR_LOAD : Answer
        {
            /// <summary>0 before the derby has begun.</summary>
            public int roundNumber;
            /// <summary>
            /// The two open values are on the wire only when hasOpenMatch is set; otherwise they
            /// stay 0.
            /// </summary>
            public int unused,
                openMatchNo,
                openSeconds;
            public bool hasOpenMatch;
            public List<DerbyRankerRow> rankers = [];
            public List<DerbyResultRow> results = [];
            public List<DerbySide> progress = [],
                openSides = [];

            /// <summary>
            /// The length of the message depends on its own first values, so the order of reading
            /// and testing cannot be changed. Round 0 ends it after two fields, and the lists then
            /// stay empty.
            /// </summary>
            public override void Fields(Wire w)
            {
                w.Int(ref roundNumber).Byte(ref unused);
                if (roundNumber == 0)
                    return;
                w.List(ref rankers).List(ref results).List(ref progress, DerbySide.Progress).Bool(ref hasOpenMatch);
                // The number of rows is fixed at two, one for each side, and given here in the
                // code.
                if (hasOpenMatch)
                    w.Int(ref openMatchNo).Int(ref openSeconds).Rows(ref openSides, 2, DerbySide.Open);
            }
        }

        public static Result OnSend_R_HR_LOAD() => Send(new R_HR_LOAD());

        /// <summary>
        /// Each step needs the one before: the derby must exist before it gets a round, the
        /// entrants must be in before pairings are replayed, and the open pairing may have its
        /// hitters from decided ones.
        /// </summary>
        public static Result OnRecv_A_HR_LOAD(PacketReader reader)
        {
            var result = Recv(reader, out A_HR_LOAD a);
            if (result.isFailed)
                return result;
            // The old derby goes before anything is rebuilt. A failure further down therefore does
            // not bring it back.
            seasonMgr.ClearHomerunDerby();
            if (a.roundNumber == 0)
            {
                // Before the start there are no pairings, just the entrants, which the client
                // works out itself; the answer brings none.
                if (!seasonMgr.ApplyHomerunRankers())
                    return BrokenDerby(reader, noRankers);
                seasonMgr.OnStatus(Status.HRDerbyStart);
                seasonMgr.OnMatchStatus(false);
                return result;
            }
            if (!seasonMgr.ApplyHomerunDerby())
                return BrokenDerby(reader, noDerby);
            var derby = seasonMgr.hrDerbyMgr!;
            derby.ApplyInfo(a.roundNumber, false);
            seasonMgr.OnStatus(Status.HRDerbyPlaying);
            foreach (var row in a.rankers)
            {
                if (row.BuildPlayer() is not { } card)
                    return BrokenDerby(reader, unknownCard);
                // The user's own card gets his team decks, which the row does not carry. Other
                // teams' cards stay as built.
                bool isOwn = seasonMgr.IsUserSeasonTeam(row.teamTID);
                if (isOwn)
                    card.SetTeamDecks(UserInfo.Inst.team.roster.teamDecks);
                derby.ApplyRanker(card, row.seed, row.teamTID, isOwn);
            }
            if (!LoadPairings(derby, a))
                return BrokenDerby(reader, unknownPairing);
            // Without an open pairing the loading is complete here; with one, it succeeds only if
            // LoadOpenPairing finds it.
            return !a.hasOpenMatch || LoadOpenPairing(derby, a) ? result : BrokenDerby(reader, wrongOpenPairing);
        }

        /// <summary>Round by round, since each seats the hitters of the next.</summary>
        static bool LoadPairings(HRDerbyManager derby, A_HR_LOAD a)
        {
            // Tuples compare by round first, then by match: (1, 2) comes before (2, 1). A pairing
            // of round 2 would otherwise be replayed before its hitters were known.
            foreach (var row in a.results.OrderBy(static row => (row.roundNumber, row.matchNumber)))
            {
                if (derby.rounds.GetRound(row.roundNumber, row.matchNumber) is not { } pairing)
                    return false;
                // An undecided pairing must exist as well, but has no result to replay.
                if (row.winnerSeedNo < 1)
                    continue;
                foreach (var side in a.progress.Where(side => (side.roundNumber, side.matchNumber) == (row.roundNumber, row.matchNumber)))
                {
                    var hitter = side.In(pairing);
                    // The home runs are the real ones, the distance a constant. The user's own
                    // hitter gets his true distance right after, from the same row.
                    hitter?.SetHomerun(side.homeruns, loadedDistance, 0, 0);
                    if (hitter is { isUserCtrl: true })
                        hitter.SetCompleteDistance(side.distance);
                }
                // The result has to stand before SetPlayer, which takes the finished pairing and
                // seats its winner in the next round.
                pairing.OnResult();
                derby.rounds.SetPlayer(pairing);
            }
            return true;
        }

        static bool LoadOpenPairing(HRDerbyManager derby, A_HR_LOAD a)
        {
            // The next pairing the client expects the user to play must be the one the server
            // calls open. If they differ, the saved score would go to the wrong hitters, so the
            // loading fails.
            if (derby.GetUserPlayRound() is not { } pairing || pairing.noMatch != a.openMatchNo)
                return false;
            foreach (var side in a.openSides)
            {
                var hitter = side.In(pairing);
                hitter?.SetHomerun(side.homeruns, side.distance, 0, 0);
                hitter?.SetPlaying(a.openSeconds, side.concentrate);
                // A different number is logged but does not stop the loading. An empty seat is
                // logged too, since null equals no number.
                if (hitter?.number != side.number)
                    Season.Log.Broken();
            }
            // Play resumes only after both sides have their score, time and concentrate back.
            pairing.OnPlaying();
            return true;
        }

        public sealed class R_HR_START : SafeRequest<A_HR_START>
        {
            public List<DerbySeedRow> seeds = [];

            public override void Fields(Wire w) => w.List(ref seeds);
        }

        public sealed class A_HR_START : Answer
        {
            public int roundNumber,
                unused;

            public override void Fields(Wire w) => w.Int(ref roundNumber).Byte(ref unused);
        }

        public static Result OnSend_R_HR_START()
        {
            // Covers both a missing and an invalid list of entrants; nothing is sent in either
            // case.
            if (seasonMgr.hrRankers is not { isValid: true } entrants)
            {
                Season.Log.Break("!!!--ERROR--!!! : [HR] rankers failed!");
                return Result.Failed;
            }
            var request = new R_HR_START();
            foreach (var (index, record) in entrants.rankers.Index())
            {
                // A card without a unique id goes by its table id: uniqueID 0 with cardTID 5001
                // sends 5001, while uniqueID 77 sends 77. The seed is the place in the list
                // counted from 1, so the first entrant is seed 1.
                long uid = record.uniqueID < 1 ? record.cardTID : record.uniqueID;
                request.seeds.Add(
                    new()
                    {
                        seed = index + 1,
                        teamTID = record.teamTID,
                        cardUID = uid,
                    }
                );
            }
            return Send(request);
        }

        public static Result OnRecv_A_HR_START(PacketReader reader)
        {
            var result = Recv<A_HR_START>(reader);
            // A failed answer returns before ApplyHomerunDerby is called, as the right side of the
            // condition is then not evaluated. After a good one the derby is set up, and only if
            // that fails does the last line report it.
            if (result.isFailed || seasonMgr.ApplyHomerunDerby())
                return result;
            return new(reader, Season.Log.Broken("!!!--ERROR--!!! : [HR] apply failed!"));
        }

        public sealed class R_HR_MATCHSTART : SafeRequest<A_HR_MATCHSTART>
        {
            public int matchNo;

            public override void Fields(Wire w) => w.Int(ref matchNo);
        }

        public sealed class A_HR_MATCHSTART : Answer
        {
            public int matchNo,
                userMatchCount;

            public override void Fields(Wire w) => w.Int(ref matchNo).Int(ref userMatchCount);
        }

        public static Result OnSend_R_HR_MATCHSTART(HRDerbyRound derby) => Send(new R_HR_MATCHSTART { matchNo = derby.noMatch });

        public static Result OnRecv_A_HR_MATCHSTART(PacketReader reader)
        {
            var result = Recv(reader, out A_HR_MATCHSTART a);
            if (result.isFailed)
                return result;
            var pairing = seasonMgr.hrDerbyMgr?.GetUserPlayRound();
            // A missing pairing fails the pattern too. If the client and the server mean different
            // pairings, this is logged and nothing is started, but the result stays that of the
            // answer.
            if (pairing is { isValid: true } && pairing.noMatch == a.matchNo)
            {
                // Must precede ApplyRound, which reads the count to tell a rematch from a first
                // match.
                pairing.SetUserMatchCount(a.userMatchCount);
                pairing.OnPlaying();
                ApplyRound(seasonMgr.hrDerbyMgr!, pairing.noRound);
            }
            else
                Season.Log.Break("!!!--ERROR--!!! {0}, {1}", a.matchNo, pairing);
            return result;
        }

        public sealed class N_HR_MATCHPLAY : Notice
        {
            public int playSec;
            public List<DerbySide> sides = [];

            public override void Fields(Wire w) => w.Int(ref playSec).List(ref sides, DerbySide.Report);
        }

        /// <summary>
        /// The seconds are cut to whole ones: 12.8 is sent as 12.
        /// </summary>
        public static Result OnSend_N_HR_MATCHPLAY(float playSec, HRDerbyRound derby) =>
            Send(new N_HR_MATCHPLAY { playSec = (int)playSec, sides = DerbySide.Of(derby) });

        public sealed class R_HR_MATCHEND : SafeRequest<A_HR_MATCHEND>
        {
            public int matchNo;
            public List<DerbySide> sides = [];

            public override void Fields(Wire w) => w.Int(ref matchNo).List(ref sides, DerbySide.End);
        }

        public sealed class A_HR_MATCHEND : Answer
        {
            public int roundNumber,
                matchNo;

            /// <summary>0 after a tie, which is played again.</summary>
            public int winnerNumber;
            public long unused;

            /// <summary>
            /// Two values that nobody needs go through the same field, the second overwriting the
            /// first. Both calls are required, because each moves past eight bytes of the message.
            /// </summary>
            public override void Fields(Wire w) =>
                w.Int(ref roundNumber).Int(ref matchNo).Byte(ref winnerNumber).Long(ref unused).Long(ref unused);
        }

        public static Result OnSend_R_HR_MATCHEND(HRDerbyRound derby) =>
            Send(new R_HR_MATCHEND { matchNo = derby.noMatch, sides = DerbySide.Of(derby) });

        /// <summary>
        /// Settles a finished pairing by winnerNumber: 0 starts a rematch, the number of the
        /// client's own winner moves him on, and any other number is an error.
        /// </summary>
        public static Result OnRecv_A_HR_MATCHEND(PacketReader reader)
        {
            var result = Recv(reader, out A_HR_MATCHEND a);
            if (result.isFailed)
                return result;
            var derby = seasonMgr.hrDerbyMgr;
            var pairing = derby?.GetRoundFromMatchNo(a.matchNo);
            // The client must have closed the pairing itself before the answer comes, since its
            // winner is compared below.
            if (derby == null || pairing is not { isResult: true })
            {
                Season.Log.Break("!!!--ERROR--!!! : {0}", pairing?.ToString() ?? "null");
                return new(reader, 0, noResult);
            }
            if (a.winnerNumber == 0)
            {
                // Counts the rematch before ApplyRound looks: after a first match the count goes
                // from 1 to 2, and an undecided pairing above 1 is treated as a rematch.
                pairing.SetUserMatchCount(pairing.userMatchCnt + 1);
                pairing.OnRematch();
                pairing.GetUserPlayer()?.SetRemainTime(HomerunDerbyModule.REMATCH_TIME);
            }
            else if (pairing.GetWinner()?.number == a.winnerNumber)
                derby.rounds.SetPlayer(pairing);
            else
                return BrokenDerby(reader, wrongWinner);
            ApplyRound(derby, a.roundNumber);
            return result;
        }

        /// <summary>After a tie the user's pairing is a rematch until it has a winner, whatever becomes of the others.</summary>
        static void ApplyRound(HRDerbyManager derby, int round) =>
            derby.ApplyInfo(round, derby.hrDerby.GetPlayerRound(round) is { isResult: false, userMatchCnt: > 1 });

        public sealed class R_HR_END : Request<A_HR_END>;

        public sealed class A_HR_END() : NextRoundAnswer(isPostSeason: false)
        {
            public long gold,
                cash;

            public override void Fields(Wire w)
            {
                // The fields of the next round come first on the wire, then the balances.
                base.Fields(w);
                w.Long(ref gold).Long(ref cash);
            }
        }

        public static Result OnSend_R_HR_END() => Send(new R_HR_END());

        public static Result OnRecv_A_HR_END(PacketReader reader)
        {
            var result = Recv(reader, out A_HR_END a);
            if (result.isFailed)
                return result;
            // Moves the season on to what follows the derby, by way of the shared NextRoundAnswer.
            a.Apply();
            // There is gold in every prize.
            seasonMgr.hrDerbyMgr?.isUnpaid = a.gold == UserInfo.Inst.gold;
            // Has to follow the comparison above, which needs the gold from before the prize. With
            // 5000 in hand, an answer of 5000 marks the prize as unpaid, while 5300 marks it as
            // paid.
            SetGoldCash(a.gold, a.cash);
            return result;
        }
    }
}
