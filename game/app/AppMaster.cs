/// <summary>The application object.</summary>
public static class AppMaster
{
    /// <summary>The back key: main panels first.</summary>
    public static bool OnBack()
    {
        if (UIManager.uiMainMgr?.Shuts() == true) AppSound.PlayUISound(UIEffectSound.Cancel);
        return true;
    }
}
