/*
 * Base for tests of live matches: Rig builds the relay rig, StartPair enters two people and opens
 * a friendly between them, and the waiting methods run the rig until a person's match has come far
 * enough.
 */
using Bench.Relay;
using Match;
using Person = Bench.Relay.LiveRig.Person;

namespace Tests.Driver;

/// <summary>Opens matches that real clients play through the relay, under the watcher. The bench's "live" command plays whole matches.</summary>
public abstract class LiveMatchTest
{
    protected static LiveRig Rig(int seed, int delay = 0) => new(seed, static (name, start) => new GameCopy(name, start)) { delay = delay };

    protected static (Person host, Person guest) StartPair(LiveRig rig, int innings)
    {
        var (host, guest) = (rig.Enter(), rig.Enter());
        rig.StartFriendly(host, guest.account, innings);
        return (host, guest);
    }

    protected static void WaitFor(LiveRig rig, Person person, GameStateType state) => rig.RunUntil($"{state}", () => person.state == state);

    /// <summary>
    /// Counts from the turns already played: at 5 turns, a count of 3 waits for turn 8, for 180
    /// seconds at most.
    /// </summary>
    protected static void PlayTurns(LiveRig rig, Person person, int count)
    {
        int wanted = person.turnCount + count;
        rig.RunUntil("more turns", () => person.turnCount >= wanted, mostSeconds: 60 * count);
    }

    protected static long Gold(Person person) => person.game.Get(static () => UserInfo.Inst.GetMoney(MoneyType.Gold));
}
