/*
 * Gives the game one way to ask the device for disk space, toasts, logging and a phone number.
 * Callers use the Utility singleton, which passes each call to the IUtil component that
 * InitPlugins creates. Until InitPlugins has run, calls that return something give 0 or an empty
 * string and the others do nothing.
 */
namespace Tarqworks.Plugins;

/// <summary>What only the device itself can answer.</summary>
public interface IUtil
{
    long _GetFreeDiskSize();
    void _ShowToastMsg(string msg);
    void _Log(string msg);
    void _LogWarning(string msg);
    void _LogError(string msg);
    string _GetPhoneNumber();
}

public sealed class Utility : Singleton<Utility>
{
    IUtil? mUtil;

    Utility() { }

    public void InitPlugins()
    {
        // A second call returns here, so there is one [PluginsUtility] object however often this
        // is called.
        if (mUtil != null)
            return;
        var owner = new GameObject("[PluginsUtility]");
        // The component must outlive scene changes, because mUtil is set once and not looked up
        // again.
        owner.KeepAcrossScenes();
        mUtil = owner.AddComponent<UtilityDesktop>();
    }

    public long _GetFreeDiskSize() => mUtil?._GetFreeDiskSize() ?? 0;

    public void _ShowToastMsg(string msg) => mUtil?._ShowToastMsg(msg);

    public string _GetPhoneNumber() => mUtil?._GetPhoneNumber() ?? "";

    // Nothing in the game uses these.
    public IUtil? util => mUtil;

    public void _Log(string msg) => mUtil?._Log(msg);

    public void _LogWarning(string msg) => mUtil?._LogWarning(msg);

    public void _LogError(string msg) => mUtil?._LogError(msg);
}

/// <summary>A desktop has a disk and a log, but no phone number.</summary>
public sealed class UtilityDesktop : Component, IUtil
{
    /// <summary>
    /// Counts the bytes on the drive that holds the data folder; a relative folder is made absolute
    /// first.
    /// </summary>
    public long _GetFreeDiskSize() => new DriveInfo(Path.GetFullPath(Host.dataFolder)).AvailableFreeSpace;

    public void _ShowToastMsg(string msg) => ToastPopupUI.Open(msg, 0, isActiveBlock: false, isSkip: true);

    public void _Log(string msg) => Log.Info(msg);

    public void _LogWarning(string msg) => Log.Warning(msg);

    public void _LogError(string msg) => Log.Error(msg);

    public string _GetPhoneNumber() => "";
}

/// <summary>For tools that run without a device.</summary>
public sealed class UtilityEditor : Component, IUtil
{
    public long _GetFreeDiskSize() => 0;

    public void _ShowToastMsg(string msg) { }

    public void _Log(string msg) { }

    public void _LogWarning(string msg) { }

    public void _LogError(string msg) { }

    public string _GetPhoneNumber() => "";
}
