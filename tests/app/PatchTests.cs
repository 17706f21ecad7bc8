/*
 * Checks how the game gets its bundles: a list of patches is downloaded, what the cache holds is
 * loaded, the rest is fetched, and failures are reported. Real servers on the loopback address
 * supply the content, and Start plays one start of the game against them. Listener turns the
 * callbacks of BundlePatchCaching into lines in the shared list heard, whose order the tests
 * compare. The last tests cover helpers nearby: sizes as text, the way from a path to a bundle,
 * the plain downloader and the caller's address.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;
using Server.Content;
using Tarq.Asset;
using Tarq.Build;
using Bundle = Engine.Bundle;

namespace Tests.App;

public sealed class PatchTests : EngineTest
{
    /// <summary>
    /// Lines in the order of the callbacks. Start clears them first, so after it they tell of that
    /// start alone.
    /// </summary>
    readonly List<string> heard = [];

    /// <summary>
    /// Cache and assets both lie under the test's home. The one table here is what the server
    /// offers as the bundle 'tbl'.
    /// </summary>
    public PatchTests()
    {
        BundleCache.folder = Path.Combine(home, "cache");
        Directory.CreateDirectory(Path.Combine(home, "assets/TBL"));
        File.WriteAllText(Path.Combine(home, "assets/TBL/Some.csv"), "1,one");
    }

    /// <summary>
    /// Writes each callback as one line into the list it is given; progress is only recorded where
    /// a test passes a list for it.
    /// </summary>
    sealed class Listener(List<string> heard, List<long>? progress = null) : BundlePatchCaching.IAction
    {
        /// <summary>
        /// AddAssetBundle answers false when it doesn't take the bundle, and the line then ends in
        /// " again". An exact match with "cached tbl" thus also proves that it was taken.
        /// </summary>
        public void OnCaching(string name, Bundle bundle) =>
            heard.Add("cached " + name + (AssetManager.AddAssetBundle(name, bundle) ? "" : " again"));

        // The last bytes may arrive long before the bundle is kept: what counts is that all came before the end.
        bool isFull;

        /// <summary>
        /// Each report overwrites isFull, so the last one before the end decides.
        /// </summary>
        public void OnProgress(long doneBytes, long total)
        {
            progress?.Add(doneBytes);
            isFull = doneBytes == total;
        }

        public void OnError(string error) => heard.Add(error);

        /// <summary>
        /// "full" has to come before "done", because Start stops waiting as soon as it sees "done".
        /// </summary>
        public void OnDone()
        {
            if (isFull)
                heard.Add("full");
            heard.Add("done");
        }
    }

    /// <summary>What a start does: reads the list, loads what the cache holds, downloads the rest.</summary>
    PatchInfos Start(string address)
    {
        // Needs frames to pass, so each step is started and then waited for with Until. If the
        // list can't be downloaded, text stays null and an empty PatchInfos is returned, whose
        // totalCount is 0.
        heard.Clear();
        string? text = null;
        bool ended = false;
        var caching = new GameObject("patch").AddComponent<BundlePatchCaching>();
        caching.Setup(5, 0.1f);
        caching.StartRoutine(Utility.DownloadTextFile(address, t => text = t, () => ended = true));
        Until(() => ended);
        var infos = new PatchInfos();
        if (text == null)
            return infos;
        Assert.True(infos.AnalysePatches(JsonLoader.Load<PatchDatas>(text)));
        // The cached part goes first, then the downloads, each with a Listener of its own.
        foreach (var part in new[] { infos.GetCachedPatches(), infos.GetDownloadPatches() })
        {
            // An empty part is not applied, and no end is awaited for it.
            if (part.totalCount == 0)
                continue;
            // The "done" of the first part would end the wait for the second at once. Removing it
            // also leaves a single "done" in the result, however many parts ran.
            heard.RemoveAll(h => h == "done");
            caching.Apply(part, new Listener(heard));
            Until(() => heard.Any(h => h == "done" || h.Contains("error")));
        }
        return infos;
    }

    ContentServer Serve() => new(Path.Combine(home, "assets"));

    static string List(ContentServer server) => $"http://127.0.0.1:{server.port}/RnD/VRX3_T/Bundles/aOS/PatchList.json";

    [Fact]
    public void A_first_start_downloads_the_tables_and_a_second_finds_them()
    {
        using (var server = Serve())
        {
            Assert.Equal(1, Start(List(server)).downloadCount);
            Assert.Equal(["cached tbl", "full", "done"], heard);
            Assert.Equal("1,one", AssetManager.LoadAsset<TextAsset>("TBL/Some", true)!.text);
        }
        // Forgets the loaded bundles but not the files in the cache, as a new process would. The
        // second start therefore has to load 'tbl' from the cache.
        Bundles.Clear();
        // Another server of the same files: the hash is the same.
        using var again = Serve();
        Assert.Equal(0, Start(List(again)).downloadCount);
        Assert.Equal(["cached tbl", "full", "done"], heard);
        Assert.True(Bundles.Contains("tbl"));
    }

    [Fact]
    public void A_damaged_copy_is_downloaded_again()
    {
        using var server = Serve();
        Start(List(server));
        // Single also checks that one bundle leaves exactly one file in the cache.
        string file = Directory.GetFiles(BundleCache.folder, "*", SearchOption.AllDirectories).Single();
        File.WriteAllText(file, "damaged");
        Start(List(server));
        // The start that meets the damaged copy only reports it; the one after it fetches the
        // bundle anew.
        Assert.Equal(["'tbl' caching error : load failed"], heard);
        Assert.Contains("bundle 'tbl'", Assert.Single(TakeErrors()));
        // Without this the bundle from the first start would still be loaded when the new copy
        // arrives.
        Bundles.Clear();
        Start(List(server));
        Assert.Equal(["cached tbl", "full", "done"], heard);
    }

    /// <summary>
    /// Without a given hash the row gets the true hash of the content. The two names with a slash
    /// would lead to another folder and are refused as names; 'gone' is a good name for which the
    /// server has nothing.
    /// </summary>
    [Theory]
    [InlineData("tbl", "0123456789abcdef0123456789abcdef", "load failed")]
    [InlineData("../tbl", null, "not a name for a bundle")]
    [InlineData("a/b", null, "not a name for a bundle")]
    [InlineData("gone", null, "HTTP 404 Not Found")]
    public void A_bad_row_is_told_and_leaves_nothing_behind(string name, string? hash, string error)
    {
        byte[] content = [1, 2, 3];
        // The server needs the list for its answer and the list needs the server's port, so the
        // variable is declared first and filled once the port is known. The lambda reads it only
        // on a request.
        PatchDatas list = null!;
        using var http = new HttpServer(
            (path, _) =>
                path == "/list" ? Page.Json(JsonLoader.Write(list))
                : path.Contains("gone") ? null
                : new Page("", content)
        );
        list = new PatchDatas(1) { urlRoot = $"http://127.0.0.1:{http.port}", extension = "b" };
        list.AddData(
            new PatchData
            {
                url = "d",
                name = name,
                hash = hash ?? Hash128.Of(content).ToString(),
                bytes = 3,
            }
        );
        Start($"http://127.0.0.1:{http.port}/list");
        Assert.Equal([$"'{name}' caching error : {error}"], heard);
        // Only the row with a given hash, whose download reaches the loading of the bundle, logs
        // an error as well; the others are told through the listener alone.
        Assert.Equal(hash != null, TakeErrors().Length == 1);
        // Searches the whole home and not just the cache, since '../tbl' would land beside the
        // cache folder. The .csv is the table from the constructor.
        Assert.Empty(
            Directory.Exists(BundleCache.folder)
                ? Directory.GetFiles(home, "*", SearchOption.AllDirectories).Where(f => !f.EndsWith(".csv"))
                : []
        );
    }

    [Fact]
    public void Without_a_server_the_list_is_just_missing()
    {
        // Nothing is expected to listen on port 9: the download fails, and Start returns its empty
        // infos.
        Assert.Equal(0, Start("http://127.0.0.1:9/list").totalCount);
        Assert.Contains("Web request error", Assert.Single(TakeErrors()));
    }

    /// <summary>Answers a request with half of a bundle, and when that was seen with the rest, or not at all.</summary>
    static async Task ServeHalf(TcpListener listener, byte[] content, Task seen, bool goesOn)
    {
        using var client = await listener.AcceptTcpClientAsync();
        var stream = client.GetStream();
        _ = await stream.ReadAsync(new byte[4096]);
        // The header promises the full length. If the rest never comes, the client is disposed at
        // the end of the method and the connection closes with half of the bytes missing.
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {content.Length}\r\n\r\n"));
        await stream.WriteAsync(content.AsMemory(0, content.Length / 2));
        await seen;
        if (goesOn)
            await stream.WriteAsync(content.AsMemory(content.Length / 2));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_slow_download_moves_and_one_cut_short_is_told(bool goesOn)
    {
        byte[] content = new byte[100_000];
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var seen = new TaskCompletionSource();
        // Not awaited: it runs beside the test and stops halfway until seen is completed.
        _ = ServeHalf(listener, content, seen.Task, goesOn);
        var list = new PatchDatas(1) { urlRoot = $"http://{listener.LocalEndpoint}", extension = "b" };
        list.AddData(
            new PatchData
            {
                url = "d",
                name = "slow",
                hash = Hash128.Of(content).ToString(),
                bytes = content.Length,
            }
        );
        var infos = new PatchInfos();
        infos.AnalysePatches(list);
        var progress = new List<long>();
        var caching = new GameObject("patch").AddComponent<BundlePatchCaching>();
        caching.Setup(5, 0.1f);
        caching.Apply(infos, new Listener(heard, progress));
        // Half of 100,000 bytes is 50,000. The server holds back the rest until this is seen, so
        // the report must come in the middle of the download.
        Until(() => progress.Contains(content.Length / 2));
        seen.SetResult();
        Until(() => heard.Any(h => h.Contains("error")));
        // Zeros are no bundle, so the whole file fails too, but as what it is.
        Assert.Equal((goesOn, goesOn), (heard[^1].EndsWith("load failed"), TakeErrors().Length == 1));
        // Neither the whole file that is no bundle nor the half one may stay in the cache.
        Assert.False(BundleCache.IsCached("slow", Hash128.Of(content)));
    }

    [Fact]
    public void A_full_disk_costs_the_copy_not_the_game()
    {
        using var server = Serve();
        // A file where the folder should be: nothing can be written there.
        File.WriteAllText(BundleCache.folder, "");
        Start(List(server));
        // The same lines as on a healthy disk: the bundle is used from the download, and only the
        // log tells that it wasn't kept.
        Assert.Equal(["cached tbl", "full", "done"], heard);
        Assert.Contains("'tbl' is not kept", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Lists_are_counted_and_sorted()
    {
        var datas = new PatchDatas(3);
        // Three times int.MaxValue is 6,442,450,941, which overflows an int; the sum has to be a
        // long.
        foreach (string name in new[] { "a", "b", "c" })
            datas.AddData(new PatchData { name = name, bytes = int.MaxValue });
        var infos = new PatchInfos();
        // No list, a null list and a list with a null row are each turned down with false, not
        // with an exception.
        foreach (string broken in new[] { "{}", """{"lstData":null}""", """{"lstData":[null]}""" })
            Assert.False(infos.AnalysePatches(JsonLoader.Load<PatchDatas>(broken)));
        infos.AnalysePatches(datas);
        Assert.Equal((3L * int.MaxValue, 3, null), (infos.downloadBytes, infos.downloadCount, infos[3]));
        // 'c' comes first as the special one; 'a' with phase 2 falls behind 'b', whose phase was
        // left alone.
        infos[0]!.SetPhase(2);
        infos[2]!.SetSpecial(true);
        infos.Sort();
        Assert.Equal(["c", "b", "a"], infos.lstInfo.Select(i => i.name));
    }

    /// <summary>
    /// The unit changes above 1000, but the division is by 1024: 1001 / 1024 gives 0.98KB. 1000 *
    /// 1024 bytes are exactly 1000KB and stay KB, while 1 &lt;&lt; 20 are 1024KB and become 1.00MB.
    /// </summary>
    [Theory]
    [InlineData(0, "0bytes")]
    [InlineData(1000, "1000bytes")]
    [InlineData(1001, "0.98KB")]
    [InlineData(1_000_000, "976.56KB")]
    [InlineData(1 << 20, "1.00MB")]
    [InlineData(1000 * 1024, "1,000.00KB")]
    public void Sizes_read_short(long bytes, string text) => Assert.Equal(text, Utility.GetDataSize(bytes));

    /// <summary>
    /// The asset is the last part of the path. The bundle is found from the folders in lower case,
    /// joined by an underscore, and the rest of the folder path may go beyond its name. Without a
    /// folder, or without a bundle for it, both are null.
    /// </summary>
    [Theory]
    [InlineData("UI/UIAtlas/Common", "ui", "Common")]
    [InlineData("Sound/BGM.Main/Theme_A", "sound_bgm", "Theme_A")]
    [InlineData("Common", null, null)]
    [InlineData("Other/Common", null, null)]
    public void A_path_leads_to_the_bundle_of_its_folder(string path, string? bundle, string? asset)
    {
        using var zip = new MemoryStream();
        // Disposing the archive writes the end record of an empty zip, which makes it a valid
        // file. It closes the stream too, but ToArray still works on a closed MemoryStream.
        new System.IO.Compression.ZipArchive(zip, System.IO.Compression.ZipArchiveMode.Create).Dispose();
        foreach (string name in new[] { "ui", "sound_bgm" })
            Bundles.Add(name, new Bundle(name, zip.ToArray()));
        var info = Resources.GetABInfo(path);
        Assert.Equal((bundle, asset), (info.abName, info.rcName));
    }

    [Fact]
    public void A_list_of_files_is_downloaded_side_by_side_until_one_fails()
    {
        using var http = new HttpServer((path, _) => path == "/gone" ? null : Page.Text(path + "!"));
        var downloader = Tarqworks.Service.Patch.Downloader.Instance;
        downloader.onComplete = (name, content) => heard.Add($"{name} {Encoding.UTF8.GetString(content)}");
        downloader.onError = heard.Add;
        void Download(params string[] names)
        {
            var run = new GameObject("patch")
                .AddComponent<BundlePatchCaching>()
                .StartRoutine(downloader.Download([.. names.Select(n => $"http://127.0.0.1:{http.port}/{n}")], 2));
            Until(() => run.isDone);
        }

        Download("a", "d/b", "c");
        // Sorted, because downloads that run together may end in any order. The name is the last
        // part of the address, the content shows the full path: 'd/b' arrives as 'b' with '/d/b!'.
        Assert.Equal(["a /a!", "b /d/b!", "c /c!"], heard.Order());
        Assert.Equal(3, downloader.downloadComplete);
        heard.Clear();
        Download("gone", "a", "b", "c");
        // The error is the last line: no file is reported complete after it.
        Assert.Equal("HTTP 404 Not Found", heard[^1]);
        Assert.True(downloader.downloadComplete < 4);
    }

    [Fact]
    public void The_server_tells_a_caller_where_he_is()
    {
        using var server = Serve();
        // The last of the four ports is that of the content server, which answers with the
        // caller's address.
        ServerPorts.current = new(0, 0, 0, server.port);
        Assert.Equal("127.0.0.1", Manage.Utility.GetClientIP());
        Config.OnProjectType(Config.ProjectType.VRX);
        var asked = new GameObject("asks").AddComponent<BundlePatchCaching>().StartRoutine(Tarqworks.Analytics.GetClientIP());
        Until(() => asked.isDone);
        Assert.Equal(("127.0.0.1", Machine.region), (Tarqworks.Analytics.ClientIP, Tarqworks.Analytics.ClientCountry));
        ServerPorts.current = new(0, 0, 0, 9);
        Assert.Equal("", Manage.Utility.GetClientIP());
        // One that takes the call and never answers.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        ServerPorts.current = new(0, 0, 0, ((IPEndPoint)silent.LocalEndpoint).Port);
        long start = Environment.TickCount64;
        Assert.Equal("", Manage.Utility.GetClientIP());
        // The call blocks until it gives up by itself: not before two seconds, and within the time
        // limit of the tests.
        Assert.InRange(Environment.TickCount64 - start, 2000, timeoutSeconds * 1000);
        // One error for the port without a server and one for the server that stays silent.
        Assert.Equal(2, TakeErrors().Length);
    }
}
