/*
 * Describes a build's bundles and forms their addresses from a common root and extension.
 */
namespace Tarq.Build;

/// <summary>A bundle on the content server.</summary>
public sealed class PatchData
{
    public string url = "",
        name = "",
        hash = "";
    public uint crc;
    public int bytes;

    /// <summary>
    /// Compares content only: the same bundle under another name or url counts as equal.
    /// </summary>
    public bool Equals(PatchData other) => crc == other.crc && hash == other.hash;
}

/// <summary>All bundles of a build, and where they lie.</summary>
public sealed class PatchDatas
{
    public string revision = "",
        urlRoot = "",
        extension = "";
    public List<PatchData>? lstData;

    public PatchDatas() { }

    public PatchDatas(int capacity) => lstData = new(capacity);

    public void SetRootURL(string address) => urlRoot = address;

    public void AddData(PatchData data) => (lstData ??= []).Add(data);

    /// <summary>
    /// Hands out the list itself, so changes to it show here. It is null until a capacity is given
    /// or a bundle added.
    /// </summary>
    public List<PatchData>? GetDatas() => lstData;

    public void Clear() => lstData?.Clear();

    public PatchData? GetData(string name) => lstData?.Find(d => d.name == name);

    public string GetURL(PatchData data) => GetURL(data.url, data.name);

    /// <summary>
    /// Adds the slashes and the dot itself: "root", "a", "b" and extension "c" give "root/a/b.c".
    /// </summary>
    public string GetURL(string url, string name) => $"{urlRoot}/{url}/{name}.{extension}";

    // Nothing in the game uses these.
    public void SetRevision(string text) => revision = text;

    public void SetExtension(string text) => extension = text;
}
