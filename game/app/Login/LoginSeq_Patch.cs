/*
 * Brings the asset bundles up to date during the login, in three states that run one after
 * another. The first reads the patch list and leaves the result in the scene's patchInfos, which
 * the other two need. The second opens the bundles already on the device, the third downloads the
 * rest, and both hand their work to the scene's one BundlePatchCaching and hear from it through
 * IAction. A state with nothing to do passes on at once, finally to the game entry. Errors end in
 * a message after which the application starts over.
 */
using System.Text.Json;
using Manage;
using Tarq.Asset;
using Tarq.Build;

/// <summary>Asks the content server which bundles there are.</summary>
public sealed class LoginSeq_PatchAnalisys(LoginScene? scene, int cachingBandWidth) : LoginSceneSequenceState(scene)
{
    const int checkingForUpdatesText = 101000010,
        listIsDamagedText = 101000015;

    const float refreshSec = 0.1f;
    Routine? download;

    /// <summary>
    /// Built anew on each read, because the content server's port is known only once the servers
    /// have reported it.
    /// </summary>
    static string ftpURL => ServerPorts.current.contentAddress + "/RnD/VRX3_T/Bundles/aOS/PatchList.json";

    public override void Enter()
    {
        SetStatus(checkingForUpdatesText);
        // Clears the result of an earlier pass, so that null in OnDonePatchList means this list
        // was no good.
        scene!.SetPatchInfos(null);
        if (isPatchMode)
            download = scene.StartRoutine(Tarq.Asset.Utility.DownloadTextFile(ftpURL, OnReadPatchList, OnDonePatchList));
        else
            ChangeState(LoginSequence.SEQ_GAME_ENTRY);
    }

    /// <summary>
    /// Failures are only logged here; patchInfos then stays null, and OnDonePatchList stops the
    /// login.
    /// </summary>
    void OnReadPatchList(string text)
    {
        PatchDatas? datas = null;
        try
        {
            datas = JsonLoader.Read<PatchDatas>(text);
        }
        catch (JsonException e)
        {
            LogError("{0}", e.Message);
        }
        // Covers both a parse error, caught above, and a document that yields nothing.
        if (datas == null)
        {
            LogError("Json file load failed! : url({0})", ftpURL);
            return;
        }
        var infos = new PatchInfos();
        if (infos.AnalysePatches(datas))
            scene!.SetPatchInfos(infos);
        else
            LogError("Caching data analisys failed! : url({0})", ftpURL);
    }

    void OnDonePatchList()
    {
        // Forgotten before the state changes, so that Exit has no finished routine to stop.
        download = null;
        if (scene!.patchInfos == null)
        {
            scene.OnStopSequence(listIsDamagedText);
            return;
        }
        // Has to come before the next states, which only call Apply.
        scene.GetBundlePatchCaching().Setup(cachingBandWidth, refreshSec);
        ChangeState(LoginSequence.SEQ_PATCH_CACHING);
    }

    public override void Exit()
    {
        download?.Stop();
        download = null;
    }
}

/// <summary>Opens the bundles that are already on this device.</summary>
public sealed class LoginSeq_PatchCaching(LoginScene? scene) : LoginSceneSequenceState(scene), BundlePatchCaching.IAction
{
    const int dataIsDamagedText = 101000016;

    BundlePatchCaching? gc;

    public override void Enter()
    {
        var infos = scene!.patchInfos!.GetCachedPatches();
        // Nothing is stored yet, as on a first run.
        if (infos.totalCount < 1)
        {
            ChangeState(LoginSequence.SEQ_PATCH_DOWNLOAD);
            return;
        }
        gc = scene.GetBundlePatchCaching();
        gc.Apply(infos, this);
    }

    public void OnCaching(string name, Bundle bundle) => AssetManager.AddAssetBundle(name, bundle);

    public void OnProgress(long doneBytes, long total)
    {
        // Avoids dividing by zero. With 512 of 2048 bytes the part is 0.25, shown as 25.0%.
        if (total < 1)
            return;
        float part = (float)doneBytes / total;
        sceneUI?.SetPatchStateUI(part, $"({part * 100:F1}%)");
    }

    public void OnError(string error) => scene!.OnStopSequence(Manage.Utility.GetStringFormat(dataIsDamagedText, error));

    public void OnDone() => ChangeState(LoginSequence.SEQ_PATCH_DOWNLOAD);

    /// <summary>
    /// Ends work still running when the state is left; gc is null if there was nothing to open.
    /// </summary>
    public override void Exit()
    {
        gc?.Abort();
        gc = null;
    }
}

/// <summary>Downloads what is new or changed, after asking the user.</summary>
public sealed class LoginSeq_PatchDownload(LoginScene? scene) : LoginSceneSequenceState(scene), BundlePatchCaching.IAction
{
    const int okText = 900951,
        cancelText = 900952,
        noticeText = 900958,
        needsDownloadText = 999060,
        downloadFailedText = 101000017;

    BundlePatchCaching? gc;
    /// <summary>
    /// The size named in the question, which OnProgress also uses as its whole.
    /// </summary>
    long totalBytes;

    public override void Enter()
    {
        totalBytes = scene!.patchInfos!.downloadBytes;
        if (totalBytes == 0)
        {
            ChangeState(LoginSequence.SEQ_GAME_ENTRY);
            return;
        }
        if (!LoginScene.asksFirst)
        {
            // Takes the same path as a press on OK.
            OnAnswer(MsgID.Ok);
            return;
        }
        MessagePopupUI.Open(
            MsgType.OkCancel,
            OnAnswer,
            Manage.Utility.GetString(noticeText),
            Manage.Utility.GetStringFormat(needsDownloadText, Size(totalBytes)),
            Manage.Utility.GetString(okText),
            Manage.Utility.GetString(cancelText)
        );
    }

    static string Size(long bytes) => Tarq.Asset.Utility.GetDataSize(bytes);

    void OnAnswer(MsgID answer)
    {
        // Declining starts the application over, since the game isn't entered without the
        // download.
        if (answer != MsgID.Ok)
        {
            AppScene.Load(SceneType.LogoScene, true);
            return;
        }
        // One empty bar stands here until the first progress report switches to two.
        sceneUI?.SetPatchStateUI(0, "");
        OnStart();
    }

    void OnStart()
    {
        var infos = scene!.patchInfos!.GetDownloadPatches();
        if (infos.totalCount < 1)
        {
            ChangeState(LoginSequence.SEQ_GAME_ENTRY);
            return;
        }
        gc ??= scene.GetBundlePatchCaching();
        gc.Apply(infos, this);
    }

    public void OnCaching(string name, Bundle bundle)
    {
        // An earlier login of this run may have loaded the version before.
        Bundles.Remove(name);
        // The old bundle of that name has to be gone before the new one is added.
        AssetManager.AddAssetBundle(name, bundle);
    }

    public void OnProgress(long doneBytes, long total)
    {
        if (totalBytes < 1)
            return;
        // Both bars show the same part. For 3 of 8 bytes it is 0.375, and the cast cuts 37.5 down
        // to 37%.
        float part = (float)doneBytes / totalBytes;
        sceneUI?.SetPatchStateUI(part, $"{(int)(part * 100)}%", part, $"{Size(doneBytes)} / {Size(totalBytes)}");
    }

    public void OnError(string error) => scene!.OnStopSequence(Manage.Utility.GetStringFormat(downloadFailedText, error));

    public void OnDone() => ChangeState(LoginSequence.SEQ_GAME_ENTRY);

    /// <summary>
    /// Also aborts a download that is cut short by leaving the state.
    /// </summary>
    public override void Exit()
    {
        gc?.Abort();
        gc = null;
    }
}
