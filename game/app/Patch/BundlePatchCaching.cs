/*
 * Works through a PatchInfos list with a fixed number of units, each loading one bundle at a time.
 * Setup creates the units and must come before Apply, which resets the counters and starts the
 * first loads. Each finished bundle goes to the receiver and frees its unit for the next entry,
 * until the count reaches totalCount and OnDone follows. The first error stops all units.
 */
using System.Collections;

namespace Tarq.Asset;

/// <summary>Loads bundles, several at once, from the cache or from the content server.</summary>
public sealed class BundlePatchCaching : Component
{
    const int dataCantBeSavedText = 101000021;

    /// <summary>Receives the progress.</summary>
    public interface IAction
    {
        void OnCaching(string name, Bundle bundle);
        void OnProgress(long doneBytes, long total);
        void OnError(string error);
        void OnDone();
    }

    sealed class Unit
    {
        public PatchInfo? info;
        public BundleRequest? request;
        public bool isBusy => info != null;

        /// <summary>Bytes received so far of the bundle that is being downloaded.</summary>
        public long dwBytes => request?.received ?? 0;

        public void Clear()
        {
            request?.Dispose();
            (info, request) = (null, null);
        }
    }

    float refreshSec = 0.1f;
    Unit[] cachingBand = [];
    PatchInfos? patchInfos;
    int cachingIndex,
        cachedCount;
    long cachedSizes;
    IAction? action;

    public void Setup(int bandWidth, float refresh)
    {
        cachingBand = [.. Enumerable.Range(0, bandWidth).Select(_ => new Unit())];
        refreshSec = refresh;
    }

    /// <summary>Starts with a list that holds at least one bundle.</summary>
    public void Apply(PatchInfos infos, IAction receiver)
    {
        (patchInfos, action, cachingIndex, cachedCount, cachedSizes) = (infos, receiver, 0, 0, 0);
        OnActive();
        // OnActive may already have led to an Abort or another Apply, and then this list needs no
        // progress routine. Nor does a list with nothing to download.
        if (patchInfos == infos && infos.downloadCount > 0 && refreshSec > 0)
            StartRoutine(Progress());
    }

    /// <summary>Stops without telling the listener.</summary>
    public void Abort()
    {
        (patchInfos, action, cachingIndex, cachedCount, cachedSizes) = (null, null, 0, 0, 0);
        StopAll();
    }

    void StopAll()
    {
        foreach (var unit in cachingBand)
            unit.Clear();
        StopAllRoutines();
    }

    protected override void OnDestroyed() => StopAll();

    void OnActive()
    {
        foreach (var unit in cachingBand)
        {
            // A missing entry means that all have been handed out; units still busy go on.
            if (patchInfos?[cachingIndex] is not { } next)
                return;
            if (unit.isBusy)
                continue;
            // Index and unit are marked before the routine starts, so a call that comes back here
            // can't hand out the same entry twice.
            cachingIndex++;
            unit.info = next;
            StartRoutine(Caching(unit, next));
        }
    }

    IEnumerator Progress()
    {
        for (; ; )
        {
            OnProgress();
            yield return Wait.RealSeconds(refreshSec);
        }
    }

    IEnumerator Caching(Unit unit, PatchInfo info)
    {
        if (!info.cached)
        {
            // Whatever the cache still holds under this name goes before the new download.
            BundleCache.Clear(info.name);
            yield return null;
        }
        var request = unit.request = new BundleRequest(info.url, info.name, info.hash, info.getCRC);
        yield return request;
        if (request.error is { } error)
        {
            // A copy that can't be read would stop every start.
            if (info.cached)
                BundleCache.Clear(info.name);
            OnError(info, error);
            yield break;
        }
        yield return null;
        if (request.bundle is { } bundle)
        {
            // Not a failure: the bundle can be used now, only the copy for later is missing.
            if (request.warning is { } warning)
            {
                Log.Error("'{0}' is not kept : {1}", info.name, warning);
                ToastPopupUI.Open(Manage.Utility.GetStringFormat(dataCantBeSavedText, warning), 0, isActiveBlock: false, isSkip: true);
            }
            OnCaching(unit, info, bundle);
            yield break;
        }
        // A damaged copy would fail again at every start.
        BundleCache.Clear(info.name);
        OnError(info, "load failed");
    }

    void OnCaching(Unit unit, PatchInfo info, Bundle bundle)
    {
        action?.OnCaching(info.name, bundle);
        cachedSizes += info.bytes;
        cachedCount++;
        // Has to come before OnProgress. A bundle of 100 bytes is already in cachedSizes, and its
        // request would add the 100 received bytes again.
        unit.Clear();
        OnProgress();
        // If the receiver has called Abort, patchInfos is null, the comparison is false and no
        // OnDone is sent.
        if (cachedCount < patchInfos?.totalCount)
        {
            OnActive();
            return;
        }
        StopAllRoutines();
        action?.OnDone();
    }

    void OnProgress() => action?.OnProgress(cachedSizes + cachingBand.Sum(u => u.dwBytes), patchInfos?.totalBytes ?? 0);

    void OnError(PatchInfo info, string error)
    {
        // Stops the other units first, so the error isn't followed by their results.
        StopAll();
        action?.OnError($"'{info.name}' caching error : {error}");
    }
}
