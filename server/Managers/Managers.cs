using System.IO.Hashing;
using System.Text;

namespace Server;

/// <summary>A computer manager; <c>Who(id)</c> gives his account.</summary>
public sealed record Manager(int id, string name, int team, int power);

/// <summary>
/// The accounts that the server plays: opponents, rankers, friends, traders and club members. Nothing runs for them: what they do
/// is worked out from <see cref="Dice"/> and the time when somebody looks.
/// </summary>
public static class Managers
{
    public const int count = 300;
    public const string namePrefix = "CPU-";

    /// <summary><see cref="Near"/> draws from this many times as many managers as it returns.</summary>
    const int choiceFactor = 4;
    const int secondsPerHour = 60 * 60;

    /// <summary>From the weakest to the strongest.</summary>
    public static List<Manager> All(Db db) =>
        db.All(
            $"SELECT id, name, team, power FROM manager JOIN account ON id = account ORDER BY power, id",
            r => new Manager(r.Int(), r.Text(), r.Int(), r.Int())
        );

    /// <summary>Managers of about a given team power, the weakest first. Two have the same team only when there are too few teams.</summary>
    public static List<Manager> Near(Db db, int power, int count, ChanceSource dice, params IReadOnlyCollection<int> except)
    {
        var others = All(db).Where(m => !except.Contains(m.id));
        var nearest = others.OrderBy(m => Math.Abs(m.power - power)).Take(count * choiceFactor).OrderBy(_ => dice.value).ToList();
        return [.. nearest.DistinctBy(static m => m.team).Union(nearest).Take(count).OrderBy(static m => m.power)];
    }

    /// <summary>Every hour another third of them is online.</summary>
    public static bool IsOnline(int id) => IsOnline(id, Calendar.now / secondsPerHour);

    /// <summary>For one who is not online: since the end of the last hour in which he was.</summary>
    public static int SecondsAway(int id)
    {
        long hour = Calendar.now / secondsPerHour;
        while (!IsOnline(id, hour - 1))
            hour--;
        return (int)Math.Max(1, Calendar.now - hour * secondsPerHour);
    }

    static bool IsOnline(int id, long hour) => Dice(id, "online", hour).Int(0, 3) == 0;

    /// <summary>The same arguments give the same draws, for as long as the home exists.</summary>
    public static ChanceSource Dice(long id, string topic, long period = 0)
    {
        var dice = new ChanceSource();
        dice.Seed((int)XxHash32.HashToUInt32(Encoding.UTF8.GetBytes($"{id} {topic} {period}"), Calendar.seed));
        return dice;
    }

    /// <summary>Creates them at a home's first login. Those of an older home have no power yet, and get their line-ups anew.</summary>
    internal static void CreateIfMissing(Db db)
    {
        if (!Cards.hasStats)
            return;
        if (!db.Any($"SELECT 1 FROM manager"))
            new ManagerFactory(db).CreateAll();
        db.All($"SELECT account FROM manager WHERE power = 0", static r => r.Int()).ForEach(id => Arrange(db, id));
    }

    /// <summary>
    /// After a damage of the database. Managers who have lost their power's row would be in the way of new ones with their names, and the
    /// others' power is that of their new line-ups.
    /// </summary>
    internal static void Mend(Db db)
    {
        if (!Cards.hasStats)
            return;
        db.InTransaction(() =>
        {
            db.Run($"DELETE FROM account WHERE computer AND id NOT IN (SELECT account FROM manager)");
            var refilled = Lineups.Refill(db);
            refilled.ForEach(id => db.Run($"UPDATE manager SET power = 0 WHERE account = {id}"));
            return refilled.Count;
        });
    }

    /// <summary>Gives a manager the best line-ups that his cards can make, and stores the power of his team wherever it is shown.</summary>
    internal static void Arrange(Db db, int id)
    {
        var manager = Account.Load(db, id)!;
        Lineups.TrySetBest(db, manager);
        int power = UserData.Power(db, manager);
        db.Run($"UPDATE manager SET power = {power} WHERE account = {id}");
        db.Run($"UPDATE clubMember SET power = {power} WHERE account = {id}");
        db.Run($"UPDATE league_opponent SET power = {power} WHERE opponent = {id}");
    }
}
