/*
 * Answers content requests from pages held in memory. The constructor packs the tables into a zip,
 * reads the configuration files, starts the HTTP server and then adds the patch list, which has to
 * name the server's port. The server passes the path of each GET request to Answer, which builds
 * the two lookup replies itself and takes the rest from the pages. Files changed on disk later are
 * not noticed.
 */
using System.IO.Compression;
using System.IO.Hashing;
using System.Net;
using Engine;
using Tarq.Build;

namespace Server.Content;

/// <summary>Serves the patch list with its bundles, the configuration, and the address and country lookups.</summary>
public sealed class ContentServer : IDisposable
{
    const string bundles = "/RnD/VRX3_T/Bundles/aOS",
        extension = "bundle",
        folder = "data";

    readonly HttpServer http;
    readonly Dictionary<string, Page> pages = [];

    /// <param name="assets">The folder of the game's assets; its tables become a bundle.</param>
    /// <param name="port">The port to take when it is free.</param>
    public ContentServer(string assets, int port = 0)
    {
        var list = new PatchDatas(1) { extension = extension, revision = "1" };
        Add(list, "tbl", Path.Combine(assets, "TBL"));
        foreach (string file in Configuration(assets))
            pages["/vrx2/" + Path.GetFileName(file)] = Page.Json(File.ReadAllText(file));
        http = new HttpServer(Answer, port);
        // The port asked for may have been taken, so the address uses the one the server got.
        list.urlRoot = $"http://{ServerPorts.host}:{http.port}{bundles}";
        pages[bundles + "/PatchList.json"] = Page.Json(JsonLoader.Write(list));
    }

    public int port => http.port;

    static IEnumerable<string> Configuration(string assets)
    {
        string dir = Path.Combine(assets, "System");
        return Directory.Exists(dir) ? Directory.GetFiles(dir, "*.json") : [];
    }

    Page? Answer(string path, IPAddress caller)
    {
        if (path == "/ip")
            return Page.Text(caller.ToString());
        if (path == "/api/ip_country.php")
            return Page.Json($$"""{"ip":"{{caller}}","country":"{{Machine.region}}"}""");
        // Every version and store gets the same configuration.
        if (path.StartsWith("/vrx2/config/", StringComparison.Ordinal))
            path = "/vrx2/" + Path.GetFileName(path);
        // For example, /vrx2/config/7/x/a.json is looked up here as /vrx2/a.json. Null becomes a
        // 404.
        return pages.GetValueOrDefault(path);
    }

    void Add(PatchDatas list, string name, string from)
    {
        // The size and both checksums are taken from the same array that is served, so they match
        // what the client downloads.
        byte[] content = Pack(from);
        list.AddData(
            new PatchData
            {
                url = folder,
                name = name,
                hash = Hash128.Of(content).ToString(),
                crc = Crc32.HashToUInt32(content),
                bytes = content.Length,
            }
        );
        pages[$"{bundles}/{folder}/{name}.{extension}"] = new Page("application/octet-stream", content);
    }

    /// <summary>The same files give the same bytes, so that nobody downloads them twice.</summary>
    static byte[] Pack(string folder)
    {
        using var made = new MemoryStream();
        // The stream is left open for ToArray, which must wait until the archive is disposed,
        // because the zip's directory is written only then.
        using (var zip = new ZipArchive(made, ZipArchiveMode.Create, true))
        {
            // A missing folder gives an empty zip.
            if (Directory.Exists(folder))
                foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                {
                    var entry = zip.CreateEntry(Path.GetRelativePath(folder, file).Replace('\\', '/'), CompressionLevel.Fastest);
                    // Otherwise the entry would carry the current time and change the hash at
                    // every start. It must be set before the entry is opened.
                    entry.LastWriteTime = new DateTimeOffset(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);
                    using var to = entry.Open();
                    using var bytes = File.OpenRead(file);
                    bytes.CopyTo(to);
                }
        }
        return made.ToArray();
    }

    public void Dispose() => http.Dispose();
}
