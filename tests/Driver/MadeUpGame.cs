using System.Text;
using Bench;
using Net;
using Server;

namespace Tests.Driver;

/// <summary>
/// A baseball game that nobody played, told to the servers in bytes that are laid out here by the messages' format. It uses nothing
/// of the game's own reports. All batters strike out, but for one home run in the first inning of the side that wins.
/// </summary>
public sealed class MadeUpGame
{
    public const int visitors = 0,
        hosts = 1;

    // The numbers of the counters.
    const int game = 0,
        bat = 1,
        homeRun = 6,
        battedIn = 7,
        run = 8,
        strikeOut = 9,
        outs = 1,
        win = 2,
        lose = 3,
        faced = 5,
        hitAllowed = 7,
        homeRunAllowed = 8,
        runAllowed = 9,
        struckOut = 10;

    /// <summary>A pitcher or one of the nine batters.</summary>
    public sealed class Man(long uid, int card)
    {
        public long uid = uid;
        public readonly int card = card;
        public readonly int[] counters = new int[18];
    }

    public sealed class Nine(int id, Man pitcher, params Man[] batters)
    {
        public readonly int id = id;
        public readonly Man pitcher = pitcher;
        public readonly Man[] batters = batters;
        public int next,
            score;
    }

    /// <summary>What a turn report says. Change it to tell a lie.</summary>
    public sealed class Turn
    {
        public int inning,
            half,
            inningScore,
            outs,
            nextBatter,
            winner,
            loser;

        /// <summary>The counters that the turn has changed, for the away pitcher, the away batters and the same of the home side.</summary>
        public List<(int card, int type, int value)>[] totals =
        [
            [],
            [],
            [],
            [],
        ];

        public byte[] Bytes() =>
            Fill(w =>
            {
                w.Write((ushort)inningScore);
                w.Write([(byte)nextBatter, (byte)outs, 0, 0]);
                w.Write((ushort)0);
                foreach (int number in new[] { 1000, winner, loser, 0, 0, 0, 0, 0, 0, 0 })
                    w.Write(number);
                foreach (var list in totals)
                {
                    w.Write((byte)list.Count);
                    foreach (var (card, type, value) in list)
                    {
                        w.Write(card);
                        w.Write([(byte)type, (byte)value]);
                    }
                }
            });
    }

    public readonly Nine[] teams;
    readonly int winner;

    public MadeUpGame(Nine away, Nine home, int winner)
    {
        (teams, this.winner) = ([away, home], winner);
        foreach (var man in teams.SelectMany(static team => team.batters.Append(team.pitcher)))
            man.counters[game] = 1;
    }

    /// <summary>The user's side wins the match that a server has opened.</summary>
    public static MadeUpGame Of(KeptMatch match)
    {
        return new(Side(match.away), Side(match.home), (int)match.myFieldType);

        static Nine Side(KeptTeam team)
        {
            var lineup = new Server.Lineup(team);
            return new(team.teamTID, Man(lineup.pitcher), [.. lineup.batters.Select(Man)]);
        }

        static Man Man(KeptPlayer card) => new(card.cardUID, card.cardTID);
    }

    /// <summary>A game of an account's season. The user's side wins, or else the visitors.</summary>
    internal static MadeUpGame Of(Db db, int account, Fixture game)
    {
        var season = StoredSeason.Find(db, account)!;
        return new(Side(game.away), Side(game.home), game.home == season.team ? hosts : visitors);

        Nine Side(int team)
        {
            var roster =
                team == season.team
                    ? UserData.Team(db, Account.Load(db, account)!).roster
                    : SeasonLineupTBL.GetTeam(season.difficulty, team)!.roster;
            var batters = roster.lineupBattersDHo.Take(LineupCountDefine.BatterLineupCount);
            return new(team, Man(roster.lineupPitchers[0].playerBase!), [.. batters.Select(static slot => Man(slot.playerBase!))]);
        }

        static Man Man(PlayerBase card) => new(card.cardUID > 0 ? card.cardUID : card.cardTID, card.cardTID);
    }

    /// <summary>Tells the server that keeps the match how it went, until the given half inning.</summary>
    public void Tell(
        BareClient server,
        IEnumerator<Turn> turns,
        ushort turnEnd,
        ushort inningChange,
        (int inning, int half) until = default
    )
    {
        var last = turns.Current is { } told ? (told.inning, told.half) : (1, visitors);
        while (last != until && turns.MoveNext())
        {
            var now = (turns.Current.inning, turns.Current.half);
            if (now != last)
            {
                Send(server, inningChange, Inning(now.inning, now.half));
                Assert.Equal(0, server.Next((ushort)(inningChange + 1)).ReadByte());
            }
            last = now;
            Send(server, turnEnd, turns.Current.Bytes(), isEnciphered: true);
        }
    }

    public static byte[] Inning(int inning, int half) =>
        Fill(w =>
        {
            w.Write((byte)half);
            w.Write((ushort)inning);
            w.Write(1000);
        });

    /// <summary>Plays it to the end, turn by turn. The visitors' half comes first.</summary>
    public IEnumerable<Turn> Play()
    {
        for (int inning = 1; inning <= 9; inning++)
        for (int half = visitors; half <= hosts; half++)
        {
            if (inning == 9 && half == hosts && winner == hosts)
                yield break;
            var turn = new Turn { inning = inning, half = half };
            if (inning == 1 && half == winner)
                yield return Bat(turn, isHomeRun: true);
            while (turn.outs < 3)
                yield return Bat(turn, isHomeRun: false);
        }
    }

    Turn Bat(Turn turn, bool isHomeRun)
    {
        var (batting, fielding) = (teams[turn.half], teams[1 - turn.half]);
        var batter = batting.batters[batting.next];
        turn.totals =
        [
            [],
            [],
            [],
            [],
        ];
        int ofBatter = turn.half == visitors ? 1 : 3,
            ofPitcher = turn.half == visitors ? 2 : 0;
        foreach (int type in isHomeRun ? (int[])[bat, homeRun, battedIn, run] : [bat, strikeOut])
            turn.totals[ofBatter].Add((batter.card, type, ++batter.counters[type]));
        foreach (int type in isHomeRun ? (int[])[faced, hitAllowed, homeRunAllowed, runAllowed] : [faced, struckOut, outs])
            turn.totals[ofPitcher].Add((fielding.pitcher.card, type, ++fielding.pitcher.counters[type]));
        batting.next = turn.nextBatter = (batting.next + 1) % batting.batters.Length;
        (batting.score, turn.inningScore, turn.outs) = isHomeRun
            ? (batting.score + 1, turn.inningScore + 1, turn.outs)
            : (batting.score, turn.inningScore, turn.outs + 1);
        (turn.winner, turn.loser) = (teams[winner].pitcher.card, teams[1 - winner].pitcher.card);
        return turn;
    }

    /// <summary>The whole game as a quick one is reported.</summary>
    public byte[] Report(int number, bool isUsers)
    {
        foreach (var _ in Play()) { }
        teams[winner].pitcher.counters[win] = teams[1 - winner].pitcher.counters[lose] = 1;
        return WriteReport(number, isUsers);
    }

    public byte[] WriteReport(int number, bool isUsers) =>
        Fill(w =>
        {
            w.Write(number);
            if (isUsers)
                w.Write(teams[winner].batters[0].uid);
            foreach (var team in teams)
            {
                w.Write(team.id);
                w.Write(team.score);
                w.Write(team.pitcher.card);
            }
            // Nobody's stamina.
            if (isUsers)
                w.Write((byte)0);
            foreach (
                var men in (Man[][])
                    [
                        [teams[visitors].pitcher],
                        [teams[hosts].pitcher],
                        teams[visitors].batters,
                        teams[hosts].batters,
                    ]
            )
            {
                w.Write((byte)men.Length);
                foreach (var man in men)
                {
                    w.Write(man.uid);
                    Array.ForEach(man.counters, count => w.Write((ushort)count));
                }
            }
        });

    public static byte[] Fill(Action<BinaryWriter> write)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes, Encoding.ASCII);
        write(writer);
        return bytes.ToArray();
    }

    /// <summary>Sends bytes under a message's number.</summary>
    public static void Send(BareClient to, ushort type, byte[] body, bool isEnciphered = false) =>
        to.SendRaw(to.Frame(type, isEnciphered ? PACKET_ENCRYPT_TYPE.pET_AES : PACKET_ENCRYPT_TYPE.pET_NONE, body));
}
