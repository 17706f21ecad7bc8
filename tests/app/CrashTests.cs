/*
 * Checks how the game ends, by a crash and by force. A crash must reach the error log, the message
 * popup and GameLog.txt. For the forced end a second `Player` with a folder of his own connects to
 * a plain `TcpListener`, so that the test can watch the connection from the server's side while he
 * quits.
 */
using System.Net;
using System.Net.Sockets;
using Engine;

namespace Tests.App;

public sealed class CrashTests : GameTest
{
    /// <summary>
    /// Calls itself n times before it throws, so that Deep(10) leaves a trace longer than the six
    /// calls of the short form.
    /// </summary>
    static void Deep(int n)
    {
        if (n == 0)
            throw new InvalidOperationException("lost ball");
        Deep(n - 1);
    }

    [Fact]
    public void A_crash_is_shown_logged_and_written()
    {
        MainUI.SettingUI();
        var e = Assert.Throws<InvalidOperationException>(() => Deep(10));
        // Null is passed over: the single error taken below belongs to the real exception.
        AppCrash.CrashProcess(null);
        AppCrash.CrashProcess(e);
        string text = Assert.Single(TakeErrors());
        // The whole trace, then its first six calls in short.
        Assert.Equal(6, text[text.IndexOf("]\n")..].Split("( CrashTests.cs").Length - 1);
        Assert.Contains("( CrashTests.cs", MessagePopupUI.main!.label_Msg.text);
        GameGlobal.LogFile("second");
        string[] lines = File.ReadAllLines(Path.Combine(home, "GameLog.txt"));
        Assert.StartsWith($"{Engine.Clock.now:yyyy-MM-dd}", lines[0]);
        Assert.EndsWith(", second", lines[^1]);
    }

    /// <summary>
    /// Reads until the other side has closed, which is a read of 0 bytes. A reset counts as an end
    /// as well, while another failure, such as running out of time, gives false.
    /// </summary>
    static bool Ends(NetworkStream from)
    {
        try
        {
            while (from.Read(new byte[1000]) > 0) { }
        }
        catch (IOException e)
        {
            return e.InnerException is SocketException { SocketErrorCode: SocketError.ConnectionReset };
        }
        return true;
    }

    [Fact]
    public void A_forced_end_keeps_the_settings_and_leaves_the_server()
    {
        // Port 0 lets the system choose a free one, which is read back after the start.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var port = (ushort)((IPEndPoint)listener.LocalEndpoint).Port;
        string folder = Path.Combine(home, "other");
        using var other = new Player(folder, home, static () => { });
        other.Do(() =>
        {
            NetworkManager.Inst.UpdateAddress(SERVER_TYPE.GSERVER, "127.0.0.1", port);
            NetworkManager.Inst.ConnectToServerEx(null, SERVER_TYPE.GSERVER);
        });
        using var connection = listener.AcceptTcpClient();
        other.Do(static () => AppMaster.ForceQuit());
        // Without this limit a connection that stays open would block the read for good; now the
        // read fails after five seconds.
        connection.ReceiveTimeout = 5000;
        try
        {
            Assert.True(Ends(connection.GetStream()));
        }
        catch (IOException e) when (e.InnerException is SocketException { SocketErrorCode: SocketError.ConnectionReset })
        {
            // He has left too, only with something still on its way to him.
        }
        Assert.True(other.Get(static () => Host.isQuitting));
        Assert.True(File.Exists(Path.Combine(folder, "preferences.json")));
    }
}
