using System.Diagnostics;
using Net;
using static Net.GProtocol;

namespace Bench;

/// <summary>Many clients that ask at a steady pace; counts the answers and how long they took.</summary>
public sealed class Load(int port, int clients, double perSecond)
{
    sealed class Player(BareClient client, int number, double next)
    {
        public readonly BareClient client = client;
        public readonly int number = number;
        public readonly Queue<double> asked = new();
        public double next = next;
        public int count;
    }

    /// <summary>Seconds by which the run may take longer before it is given up.</summary>
    const double patience = 30;

    readonly List<double> times = [];

    /// <summary>0: each client founds another team.</summary>
    public int team { get; init; }

    public int asked { get; private set; }
    public int answered => times.Count;
    public int refused { get; private set; }

    /// <summary>The time in milliseconds within which this percentage of the answers came.</summary>
    public double Percentile(double part) => times.Count == 0 ? 0 : times.Order().ElementAt((int)(part / 100 * (times.Count - 1)));

    /// <summary>Each client asks as many things as its pace allows in this time; on a slow machine the run takes longer.</summary>
    /// <param name="meanwhile">Steps servers that live on this thread.</param>
    public void Run(double seconds, Action? meanwhile = null)
    {
        var players = Enumerable.Range(1, clients).Select(n => Enter(n, meanwhile)).ToList();
        var time = Stopwatch.StartNew();
        int each = (int)(seconds * perSecond);
        bool isOver = false;
        while (!isOver && time.Elapsed.TotalSeconds < seconds + patience)
        {
            isOver = true;
            foreach (var player in players)
            {
                double now = time.Elapsed.TotalSeconds;
                if (now >= player.next && player.count < each)
                    Ask(player, now);
                player.client.Pump();
                while (player.client.TryNext(out var packet))
                    Take(player, packet, time.Elapsed.TotalSeconds);
                isOver &= player.count == each && player.asked.Count == 0;
            }
            if (meanwhile == null)
                Thread.Sleep(0);
        }
        players.ForEach(static p => p.client.Dispose());
    }

    Player Enter(int n, Action? meanwhile)
    {
        var client = new BareClient(SERVER_TYPE.GSERVER, port, meanwhile);
        client.Greet();
        if (client.Ask(new R_ACCOUNT_LOGIN { playerID = $"load{n}", deviceTime = DateTime.UnixEpoch }).result == newAccount)
            client.Ask(new R_ACCOUNT_CREATE { teamTID = team > 0 ? team : n % 30 + 1 });
        client.Get<E_LOAD_CRMDATA>();
        // Not all at the same moment.
        return new(client, n, n / perSecond / clients);
    }

    /// <summary>A mixture: looking at others, checks, and changes that are written.</summary>
    void Ask(Player player, double now)
    {
        player.next += 1 / perSecond;
        player.asked.Enqueue(now);
        asked++;
        switch (player.count++ % 5)
        {
            case 0:
                player.client.Send(new R_USER_ROSTER_INFO { nUserKey = player.number });
                break;
            case 1:
                player.client.Send(new R_USER_NAME_CHECK { accountName = $"Name{player.count}" });
                break;
            case 2:
                player.client.Send(new R_USER_NATION_UPDATE { nationID = player.count % 2 + 1 });
                break;
            case 3:
                player.client.Send(new R_MAINMENU_LOAD());
                break;
            default:
                player.client.Send(new R_USER_LOGIN());
                break;
        }
    }

    void Take(Player player, ReceivedPacket packet, double now)
    {
        if (!player.asked.TryDequeue(out double since))
            return;
        times.Add((now - since) * 1000);
        if (packet.body[0] != 0)
            refused++;
    }
}
