using Tarq.Build;

namespace Tarq.Asset;

/// <summary>A bundle as this device sees it.</summary>
public sealed class PatchInfo(PatchData data, string url, uint phase, bool special)
{
    public readonly string url = url,
        name = data.name;
    public readonly Hash128 hash = Hash128.Parse(data.hash);
    readonly uint crc = data.crc;
    public readonly int bytes = data.bytes;
    public uint phase { get; private set; } = phase;
    public bool special { get; private set; } = special;

    /// <summary>Whether the cache held this version when the list was read.</summary>
    public readonly bool cached = BundleCache.IsCached(data.name, Hash128.Parse(data.hash));

    /// <summary>0 asks for no check.</summary>
    public uint getCRC => cached && !special ? 0 : crc;

    public void SetPhase(uint value) => phase = value;

    public void SetSpecial(bool value) => special = value;
}

/// <summary>Bundles and how much of them is to be downloaded.</summary>
public sealed class PatchInfos
{
    public List<PatchInfo> lstInfo { get; private set; } = [];
    public long totalBytes { get; private set; }
    public int downloadCount { get; private set; }
    public long downloadBytes { get; private set; }
    public int totalCount => lstInfo.Count;

    public PatchInfos() { }

    PatchInfos(List<PatchInfo> infos) => SetInfos(infos);

    void SetInfos(List<PatchInfo> infos)
    {
        lstInfo = infos;
        (totalBytes, downloadCount, downloadBytes) = (0, 0, 0);
        foreach (var info in infos)
        {
            totalBytes += info.bytes;
            if (info.cached)
                continue;
            downloadCount++;
            downloadBytes += info.bytes;
        }
    }

    public PatchInfo? this[int index] => index >= 0 && index < totalCount ? lstInfo[index] : null;

    public bool AnalysePatches(PatchDatas? datas)
    {
        if (datas?.GetDatas() is not { } rows || rows.Any(static row => row is null))
            return false;
        SetInfos([.. rows.Select(row => new PatchInfo(row, datas.GetURL(row), 1, false))]);
        return true;
    }

    public PatchInfos GetCachedPatches() => new(lstInfo.FindAll(i => i.cached));

    public PatchInfos GetDownloadPatches() => new(lstInfo.FindAll(i => !i.cached));

    public PatchInfos GetDownloadPatches(uint phase) => new(lstInfo.FindAll(i => !i.cached && i.phase == phase));

    /// <summary>By phase; within one, what is to be downloaded and what is special come first.</summary>
    public void Sort() => lstInfo.Sort((a, b) => (a.phase, a.cached, !a.special).CompareTo((b.phase, b.cached, !b.special)));
}
