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

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly byte[] buffer = new byte[1 << 16];
    readonly List<Direction> directions = [];
    readonly Func<int> target;
    readonly Func<int> delaySteps;
    long step,
        upAgain;

    public int port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public LagProxy(Func<int> target, Func<int> delaySteps)
    {
        (this.target, this.delaySteps) = (target, delaySteps);
        listener.Start();
    }

    public void Step()
    {
        step++;
        try
        {
            if (listener.Pending() && step < upAgain)
                listener.AcceptSocket().Dispose();
            else if (listener.Pending())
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
    /// <param name="downSteps">For so long nobody gets through.</param>
    public void Cut(int downSteps = 0)
    {
        upAgain = Math.Max(upAgain, step + downSteps);
        directions.ForEach(static way => way.from.Dispose());
        directions.Clear();
    }

    public void Dispose()
    {
        Cut();
        listener.Dispose();
    }
}
