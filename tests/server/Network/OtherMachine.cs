using System.Net;
using System.Net.Sockets;

namespace Tests.ServerSide;

/// <summary>A second loopback address passes for another machine. Macs have only one, unless it is given to them.</summary>
static class OtherMachine
{
    public static readonly IPAddress address = IPAddress.Parse("127.0.0.2");

    public static bool exists
    {
        get
        {
            try
            {
                using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
                socket.Bind(new IPEndPoint(address, 0));
                return true;
            }
            catch (SocketException)
            {
                return false;
            }
        }
    }
}

sealed class OtherMachineFactAttribute : FactAttribute
{
    public OtherMachineFactAttribute() => Skip = OtherMachine.exists ? null! : $"this system has no address {OtherMachine.address}";
}
