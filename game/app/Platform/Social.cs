/*
 * Passes achievement calls on to whichever service SocialInit was given last. Until then the calls
 * do nothing and IsAuthenticated is false.
 */
namespace Tarqworks.Social;

/// <summary>A service that keeps a player's achievements.</summary>
public interface ISocial
{
    bool IsAuthenticated();
    void Authenticate(Action<bool>? answer);
    void SignOut();
    void ShowAchievementsUI();
    void ReportProgress(string achievementID, double progress, Action<bool>? answer);
}

public sealed class Social : Singleton<Social>
{
    ISocial? mSocial;

    Social() { }

    public ISocial? social => mSocial;

    public void SocialInit(ISocial social) => mSocial = social;

    public bool IsAuthenticated() => mSocial?.IsAuthenticated() ?? false;

    /// <summary>
    /// With no service the answer is never called, so a caller must not wait for it before
    /// SocialInit.
    /// </summary>
    public void Authenticate(Action<bool>? answer) => mSocial?.Authenticate(answer);

    public void SignOut() => mSocial?.SignOut();

    public void ShowAchievementsUI() => mSocial?.ShowAchievementsUI();

    public void ReportProgress(string achievementID, double progress, Action<bool>? answer) =>
        mSocial?.ReportProgress(achievementID, progress, answer);
}
