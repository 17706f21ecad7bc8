/*
 * Fetches files through a fixed number of slots, driven as a coroutine. Download fills free slots
 * from the list and polls them in turn; Complete hands over a finished file and frees its slot.
 * Files arrive in the order they finish, and the first error ends the run. Slots and counters
 * belong to the instance, so only one Download may run on it at a time.
 */
using System.Collections;

namespace Tarqworks.Service.Patch;

/// <summary>Downloads a list of files, several at once, and hands each one over. Only tests use it yet.</summary>
public sealed class Downloader
{
    static Downloader? inst;
    public static Downloader Instance => inst ??= new();

    public Action<ulong>? onUpdateProgress;
    public Action<string>? onError;

    /// <summary>The file's name and content.</summary>
    public Action<string, byte[]>? onComplete;

    WebRequest?[] requests = [];

    public int downloadComplete { get; private set; }
    ulong downloadedBytes { get; set; }

    public IEnumerator Download(List<string>? urls, int parallel)
    {
        if (urls == null)
        {
            OnError("[PatchManager - Download] patchURL list is null");
            yield break;
        }
        (downloadComplete, downloadedBytes, requests) = (0, 0, new WebRequest?[Math.Max(1, parallel)]);
        int next = 0;
        while (downloadComplete < urls.Count)
            for (int i = 0; i < requests.Length; i++)
            {
                if (requests[i] == null && next < urls.Count)
                    requests[i] = new WebRequest(urls[next++]);
                if (requests[i] is { } request)
                {
                    if (request is { isDone: true, error: { } error })
                    {
                        OnError(error);
                        yield break;
                    }
                    if (request.isDone)
                        Complete(i, request);
                    else
                        onUpdateProgress?.Invoke((ulong)request.received);
                }
                // Pauses after each slot, not each round: with 4 slots, one slot is looked at on
                // every fourth step.
                yield return null;
            }
    }

    void Complete(int slot, WebRequest request)
    {
        // "a/b/c.dat" gives "c.dat"; an address without a slash gives an empty name.
        int cut = request.address.LastIndexOf('/');
        onComplete?.Invoke(cut < 0 ? "" : request.address[(cut + 1)..], request.body);
        downloadedBytes += (ulong)request.body.Length;
        requests[slot] = null;
        downloadComplete++;
    }

    void OnError(string message)
    {
        foreach (var request in requests)
            request?.Dispose();
        requests = [];
        onError?.Invoke(message);
    }
}
