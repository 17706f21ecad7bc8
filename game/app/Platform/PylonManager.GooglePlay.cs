public static partial class PylonManager
{
    /// <summary>The games service of the platform.</summary>
    public sealed class GooglePlay : Tarqworks.Social.ISocial
    {
        readonly Pylon.Games? mPlatform = new();
        /// <summary>
        /// Holds the caller's callback from ReportProgress until the platform answers; null when
        /// the caller wants no answer.
        /// </summary>
        Action<bool>? onReportProgress;

        Pylon.Games platform => mPlatform ?? throw new InvalidOperationException("[SOCIAL] there is no games service");

        public bool IsAuthenticated()
        {
            Log.Info($"[SOCIAL] IsAuthenticated : {platform.isSignedIn}");
            return platform.isSignedIn;
        }

        /// <summary>
        /// The outcome arrives through the callback given to SignIn, not on return. A null answer
        /// still signs in and logs the outcome.
        /// </summary>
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
                    // Cleared before the callback runs: the callback may call ReportProgress
                    // again, and clearing afterwards would wipe out the answer which that call had
                    // just stored.
                    onReportProgress = null;
                    report?.Invoke(ok);
                }
            );
        }
    }
}
