using System.Net;
using System.Net.Sockets;

namespace Bench.Relay;

/// <summary>Stands between a client and the relay, and holds their bytes back for some steps. Their order stays.</summary>
public sealed class LagProxy : IDisposable
{
    sealed class Direction(Socket from, Socket to)
    {
        public readonly Socket from = from,
            to = to;

        /// <summary>No bytes stand for the end of the stream.</summary>
        public readonly Queue<(long due, byte[] bytes)> held = new();
        public bool hasEnded;
    }

    readonly byte[] buffer = new byte[1 << 16];
    readonly List<Direction> directions = [];
    readonly Func<int> target;
    readonly Func<int> delaySteps;
    TcpListener listener = new(IPAddress.Loopback, 0);
    long step,
        upAgain;

    public int port { get; }

    public LagProxy(Func<int> target, Func<int> delaySteps)
    {
        (this.target, this.delaySteps) = (target, delaySteps);
        listener.Start();
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    public void Step()
    {
        step++;
        if (step < upAgain)
            return;
        if (!listener.Server.IsBound)
            (listener = new(IPAddress.Loopback, port)).Start();
        try
        {
            if (listener.Pending())
                Accept();
            if (!directions.TrueForAll(Pass))
                Cut();
        }
        catch (SocketException)
        {
            Cut();
        }
    }

    void Accept()
    {
        Cut();
        var client = listener.AcceptSocket();
        var server = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = client.NoDelay = true };
        directions.AddRange([new(client, server), new(server, client)]);
        server.Connect(IPAddress.Loopback, target());
    }

    /// <summary>False when the end of the stream has got through.</summary>
    bool Pass(Direction way)
    {
        if (!way.hasEnded && way.from.Poll(0, SelectMode.SelectRead))
        {
            int got = way.from.Receive(buffer);
            way.hasEnded = got == 0;
            way.held.Enqueue((step + delaySteps(), buffer[..got]));
        }
        while (way.held.TryPeek(out var next) && next.due <= step)
        {
            if (way.held.Dequeue().bytes.Length == 0)
                return false;
            way.to.Send(next.bytes);
        }
        return true;
    }

    /// <summary>Breaks the connection; what is on its way is lost.</summary>
    public void Cut()
    {
        directions.ForEach(static way => way.from.Dispose());
        directions.Clear();
    }

    /// <summary>Refuses each connection for so long.</summary>
    public void BreakDown(int steps)
    {
        Cut();
        listener.Stop();
        upAgain = step + steps;
    }

    public void Dispose()
    {
        Cut();
        listener.Dispose();
    }
}
