using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Server.Content;

/// <summary>An HTTP response body with its content type.</summary>
public sealed record Page(string type, byte[] body)
{
    public static Page Text(string text) => new("text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));

    public static Page Json(string text) => new("application/json", Encoding.UTF8.GetBytes(text));
}

/// <summary>
/// Answers GET requests from this machine, one for each connection. HttpListener would do more, but on Windows it needs a driver that not
/// every system has.
/// </summary>
public sealed class HttpServer : IDisposable
{
    const int maxHeadBytes = 16 * 1024;
    const string endOfHead = "\r\n\r\n";
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(30);

    readonly TcpListener listener;
    readonly Func<string, IPAddress, Page?> answer;
    volatile bool isClosed;

    /// <param name="wanted">The port to take when it is free; otherwise any.</param>
    public HttpServer(Func<string, IPAddress, Page?> answer, int wanted = 0)
    {
        this.answer = answer;
        listener = Listen(wanted);
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
        _ = Task.Run(Accept);
    }

    public int port { get; }

    static TcpListener Listen(int wanted)
    {
        var listener = new TcpListener(IPAddress.Loopback, wanted);
        try
        {
            listener.Start();
            return listener;
        }
        catch (SocketException) when (wanted != 0)
        {
            listener.Dispose();
            return Listen(0);
        }
    }

    async Task Accept()
    {
        while (!isClosed)
        {
            try
            {
                _ = Serve(await listener.AcceptTcpClientAsync());
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                if (!isClosed)
                    Log.Warning($"content request failed : {e.Message}");
            }
        }
    }

    async Task Serve(TcpClient client)
    {
        using var _ = client;
        using var late = new CancellationTokenSource(timeout);
        try
        {
            var stream = client.GetStream();
            string head = await ReadHead(stream, late.Token);
            var (status, page) = Route(head, ((IPEndPoint)client.Client.RemoteEndPoint!).Address);
            string start = $"HTTP/1.1 {status}\r\nContent-Type: {page.type}\r\nContent-Length: {page.body.Length}\r\nConnection: close";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(start + endOfHead), late.Token);
            await stream.WriteAsync(page.body, late.Token);
            // Closed before the client has sent everything, the connection would break off and take the answer with it.
            client.Client.Shutdown(SocketShutdown.Send);
            await stream.CopyToAsync(Stream.Null, late.Token);
        }
        catch (Exception e) when (e is IOException or SocketException or OperationCanceledException)
        {
            // The client has gone, or sends nothing.
        }
    }

    /// <summary>The request's first line and headers; what arrived of them when they are too long or end early.</summary>
    static async Task<string> ReadHead(NetworkStream stream, CancellationToken late)
    {
        byte[] bytes = new byte[maxHeadBytes];
        int length = 0;
        while (length < bytes.Length && !Encoding.ASCII.GetString(bytes, 0, length).Contains(endOfHead))
        {
            int read = await stream.ReadAsync(bytes.AsMemory(length), late);
            if (read == 0)
                break;
            length += read;
        }
        return Encoding.ASCII.GetString(bytes, 0, length);
    }

    (string status, Page) Route(string head, IPAddress caller)
    {
        // "GET /path?query HTTP/1.1"
        if (!head.Contains(endOfHead) || head.Split('\r')[0].Split(' ') is not ["GET", var target, _])
            return ("400 Bad Request", Page.Text("Only GET is answered here."));
        return answer(Uri.UnescapeDataString(target.Split('?')[0]), caller) is { } page
            ? ("200 OK", page)
            : ("404 Not Found", Page.Text("There is nothing here."));
    }

    public void Dispose()
    {
        isClosed = true;
        listener.Dispose();
    }
}
