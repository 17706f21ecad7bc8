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

/// <summary>Answers GET requests from this machine.</summary>
public sealed class HttpServer : IDisposable
{
    const int maxPortAttempts = 10;

    readonly HttpListener listener;
    readonly Func<string, IPAddress, Page?> answer;

    /// <param name="wanted">The port to take when it is free; otherwise any.</param>
    public HttpServer(Func<string, IPAddress, Page?> answer, int wanted = 0)
    {
        this.answer = answer;
        (listener, port) = Listen(wanted);
        _ = Task.Run(Accept);
    }

    public int port { get; }

    /// <summary>HttpListener can't choose a port itself, and another process may take the one that was just found free.</summary>
    static (HttpListener, int port) Listen(int wanted)
    {
        for (int attempt = 1; ; attempt++)
        {
            int port = attempt == 1 && wanted != 0 ? wanted : FindFreePort();
            var listener = new HttpListener { Prefixes = { $"http://{IPAddress.Loopback}:{port}/" } };
            try
            {
                listener.Start();
                return (listener, port);
            }
            catch (HttpListenerException) when (attempt < maxPortAttempts)
            {
                listener.Close();
            }
        }
    }

    static int FindFreePort()
    {
        using var probe = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        probe.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)probe.LocalEndPoint!).Port;
    }

    async Task Accept()
    {
        while (listener.IsListening)
        {
            try
            {
                _ = Serve(await listener.GetContextAsync());
            }
            catch (Exception e) when (e is HttpListenerException or InvalidOperationException)
            {
                if (listener.IsListening)
                    Log.Warning($"content request failed : {e.Message}");
            }
        }
    }

    async Task Serve(HttpListenerContext context)
    {
        var response = context.Response;
        try
        {
            var (status, page) = Route(context.Request);
            response.StatusCode = (int)status;
            response.ContentType = page.type;
            response.ContentLength64 = page.body.Length;
            response.KeepAlive = false;
            await response.OutputStream.WriteAsync(page.body);
            response.Close();
        }
        catch (Exception e) when (e is IOException or HttpListenerException or ObjectDisposedException)
        {
            // The client has gone.
            response.Abort();
        }
    }

    (HttpStatusCode, Page) Route(HttpListenerRequest request)
    {
        if (request.HttpMethod != "GET" || request.Url == null)
            return (HttpStatusCode.BadRequest, Page.Text("Only GET is answered here."));
        return answer(Uri.UnescapeDataString(request.Url.AbsolutePath), request.RemoteEndPoint.Address) is { } page
            ? (HttpStatusCode.OK, page)
            : (HttpStatusCode.NotFound, Page.Text("There is nothing here."));
    }

    public void Dispose() => listener.Close();
}
