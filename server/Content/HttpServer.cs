using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Server.Content;

/// <summary>What a path is answered with; null for a path that there is not.</summary>
public sealed record Page(string type, byte[] body)
{
    public static Page Text(string text) => new("text/plain; charset=utf-8", Encoding.UTF8.GetBytes(text));

    public static Page Json(string text) => new("application/json", Encoding.UTF8.GetBytes(text));
}

/// <summary>Answers GET on this machine, one request a connection.</summary>
public sealed class HttpServer : IDisposable
{
    const int longestHead = 8192;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    readonly TcpListener listener;
    readonly CancellationTokenSource stop = new();
    readonly Func<string, IPAddress, Page?> answer;

    /// <param name="wanted">The port to take when it is free; otherwise any.</param>
    public HttpServer(Func<string, IPAddress, Page?> answer, int wanted = 0)
    {
        this.answer = answer;
        listener = new(IPAddress.Loopback, wanted);
        try
        {
            listener.Start();
        }
        catch (SocketException) when (wanted != 0)
        {
            listener = new(IPAddress.Loopback, 0);
            listener.Start();
        }
        port = ((IPEndPoint)listener.LocalEndpoint).Port;
        _ = Accept();
    }

    public int port { get; }

    async Task Accept()
    {
        while (!stop.IsCancellationRequested)
        {
            try
            {
                _ = Serve(await listener.AcceptTcpClientAsync(stop.Token));
            }
            catch (Exception e) when (e is OperationCanceledException or ObjectDisposedException)
            {
                return;
            }
            catch (SocketException e)
            {
                // Mostly too many open files: some are closed in a moment.
                if (stop.IsCancellationRequested)
                    return;
                Log.Warning($"no content for a client : {e.Message}");
                await Task.Delay(100);
            }
        }
    }

    async Task Serve(TcpClient client)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        limit.CancelAfter(patience);
        using (client)
        {
            try
            {
                var stream = client.GetStream();
                string[] request = (await ReadHead(stream, limit.Token)).Split(' ');
                if (request.Length != 3 || request[0] != "GET")
                {
                    await Send(stream, "400 Bad Request", Page.Text("Only GET is answered here."), limit.Token);
                    return;
                }
                string path = Uri.UnescapeDataString(request[1].Split('?')[0]);
                var page = answer(path, ((IPEndPoint)client.Client.RemoteEndPoint!).Address);
                await Send(stream, page == null ? "404 Not Found" : "200 OK", page ?? Page.Text("There is nothing here."), limit.Token);
            }
            // A client that goes away or says nothing is no fault of ours.
            catch (Exception e) when (e is IOException or OperationCanceledException or SocketException) { }
        }
    }

    /// <summary>The first line; the headers after it change nothing.</summary>
    static async Task<string> ReadHead(NetworkStream stream, CancellationToken limit)
    {
        byte[] head = new byte[longestHead];
        for (int length = 0; length < head.Length; )
        {
            int n = await stream.ReadAsync(head.AsMemory(length), limit);
            if (n == 0)
                break;
            length += n;
            string text = Encoding.ASCII.GetString(head, 0, length);
            if (text.Contains("\r\n\r\n", StringComparison.Ordinal))
                return text[..text.IndexOf("\r\n", StringComparison.Ordinal)];
        }
        return "";
    }

    static async Task Send(NetworkStream stream, string status, Page page, CancellationToken limit)
    {
        await stream.WriteAsync(
            Encoding.ASCII.GetBytes(
                $"HTTP/1.1 {status}\r\nContent-Type: {page.type}\r\nContent-Length: {page.body.Length}\r\nConnection: close\r\n\r\n"
            ),
            limit
        );
        await stream.WriteAsync(page.body, limit);
    }

    public void Dispose()
    {
        stop.Cancel();
        listener.Stop();
    }
}
