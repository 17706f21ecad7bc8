using System.Text;

namespace Engine;

/// <summary>A GET that a task can wait for. It fails when nothing arrives for a while.</summary>
public sealed class WebRequest : IOperation, IDisposable
{
    internal static readonly TimeSpan timeout = TimeSpan.FromSeconds(10);

    // The servers are on this machine: a proxy of the user's would not find them.
    static readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false, ConnectTimeout = timeout })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    static int fetching;

    /// <summary>Whether any request is in progress, bundle downloads included.</summary>
    internal static bool isFetching => Volatile.Read(ref fetching) > 0;

    readonly CancellationTokenSource stop = new();
    long bytesSoFar;
    volatile bool done;

    public WebRequest(string address)
    {
        this.address = address;
        Start(Run);
    }

    /// <summary>Runs a request on another thread. It counts as in progress from this call to its very end.</summary>
    internal static void Start(Func<Task> request)
    {
        Interlocked.Increment(ref fetching);
        Task.Run(request).ContinueWith(static _ => Interlocked.Decrement(ref fetching), TaskScheduler.Default);
    }

    public string address { get; }
    public bool isDone => done;

    /// <summary>Null unless the request failed.</summary>
    public string? error { get; private set; }
    public byte[] body { get; private set; } = [];
    public string text => Encoding.UTF8.GetString(body).TrimStart('\uFEFF');
    public long received => Interlocked.Read(ref bytesSoFar);

    async Task Run()
    {
        try
        {
            body = await Fetch(address, n => Interlocked.Exchange(ref bytesSoFar, n), timeout, stop.Token);
        }
        catch (Exception e)
        {
            error = e.Message;
        }
        done = true;
    }

    /// <summary>Waits for a short text on the calling thread; throws when it does not come in time.</summary>
    public static string GetNow(string address, TimeSpan limit)
    {
        using var stop = new CancellationTokenSource(limit);
        return Encoding.UTF8.GetString(Task.Run(() => Fetch(address, null, limit, stop.Token)).GetAwaiter().GetResult());
    }

    /// <summary>The whole answer. An answer that is cut short, refused or too slow throws, with a text that says so.</summary>
    internal static async Task<byte[]> Fetch(string address, Action<long>? progress, TimeSpan timeout, CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        try
        {
            limit.CancelAfter(timeout);
            using var answer = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            if (!answer.IsSuccessStatusCode)
                throw new HttpRequestException($"HTTP {(int)answer.StatusCode} {answer.ReasonPhrase}");
            using var body = await answer.Content.ReadAsStreamAsync(limit.Token);
            using var all = new MemoryStream();
            byte[] part = new byte[1 << 16];
            for (int n; (n = await body.ReadAsync(part, limit.Token)) > 0; )
            {
                all.Write(part, 0, n);
                progress?.Invoke(all.Length);
                limit.CancelAfter(timeout);
            }
            return all.ToArray();
        }
        catch (OperationCanceledException) when (!stop.IsCancellationRequested)
        {
            throw new TimeoutException("no answer");
        }
    }

    /// <summary>Ends the request, whether it is done or not.</summary>
    public void Dispose() => stop.Cancel();
}
