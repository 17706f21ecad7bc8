using System.Net.Sockets;

namespace Tests.Driver;

public static class LostLine
{
    /// <summary>How long the system keeps this connection when the other machine no longer answers.</summary>
    public static int SecondsUntilNoticed(Socket socket)
    {
        bool isAsked = (int)socket.GetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive)! != 0;
        return isAsked
            ? Option(SocketOptionName.TcpKeepAliveTime)
                + Option(SocketOptionName.TcpKeepAliveInterval) * Option(SocketOptionName.TcpKeepAliveRetryCount)
            : int.MaxValue;

        int Option(SocketOptionName name) => (int)socket.GetSocketOption(SocketOptionLevel.Tcp, name)!;
    }
}
