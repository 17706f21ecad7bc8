namespace Tarqworks.Social
{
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

        public void Authenticate(Action<bool>? answer) => mSocial?.Authenticate(answer);

        public void SignOut() => mSocial?.SignOut();

        public void ShowAchievementsUI() => mSocial?.ShowAchievementsUI();

        public void ReportProgress(string achievementID, double progress, Action<bool>? answer) =>
            mSocial?.ReportProgress(achievementID, progress, answer);
    }
}

public static partial class PylonManager
{
    /// <summary>The games service of the platform.</summary>
    public sealed class GooglePlay : Tarqworks.Social.ISocial
    {
        readonly Pylon.Games? mPlatform = new();
        Action<bool>? onReportProgress;

        Pylon.Games platform => mPlatform ?? throw new InvalidOperationException("[SOCIAL] there is no games service");

        public bool IsAuthenticated()
        {
            Log.Info($"[SOCIAL] IsAuthenticated : {platform.isSignedIn}");
            return platform.isSignedIn;
        }

        public void Authenticate(Action<bool>? answer) =>
            platform.SignIn(ok =>
            {
                Log.Info($"[SOCIAL] OnAuth {ok}!!!");
                answer?.Invoke(ok);
            });

        public void SignOut() => platform.SignOut();

        public void ShowAchievementsUI() => platform.ShowAchievements();

        public void ReportProgress(string achievementID, double progress, Action<bool>? answer)
        {
            Log.Info($"[SOCIAL] ReportProgress achievementID : {achievementID}, progress : {progress}");
            onReportProgress = answer;
            platform.Report(
                achievementID,
                progress,
                ok =>
                {
                    Log.Info($"[SOCIAL] OnReportProgress {ok}!!!");
                    var report = onReportProgress;
                    onReportProgress = null;
                    report?.Invoke(ok);
                }
            );
        }
    }
}
