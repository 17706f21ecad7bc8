/*
 * Achievement progress is kept in Prefs as one list of names, parted by line breaks, and one
 * number per name. ShowAchievements needs the list to know which numbers to read. Signing in only
 * notes whether Auth has a player, and Report stores nothing while that note is false.
 */
using System.Globalization;
using Manage;

namespace Pylon;

/// <summary>Keeps achievements on this device.</summary>
public sealed class Games
{
    const int achievementsText = 101000064;

    const string key = "Platform.Achievement.",
        list = "Platform.Achievements";

    public bool isSignedIn { get; private set; }

    public void SignIn(Action<bool> answer)
    {
        isSignedIn = Auth.playerInfo != null;
        Setup.Answer(() => answer(isSignedIn));
    }

    public void SignOut() => isSignedIn = false;

    public void Report(string achievement, double progress, Action<bool> answer)
    {
        if (isSignedIn)
        {
            string known = Prefs.GetString(list);
            if (!known.Split('\n').Contains(achievement))
                Prefs.SetString(list, known.Length == 0 ? achievement : $"{known}\n{achievement}");
            Prefs.SetFloat(key + achievement, (float)progress);
        }
        // The flag is read when the answer runs, so a SignOut in between answers false although
        // the progress is stored.
        Setup.Answer(() => answer(isSignedIn));
    }

    public void ShowAchievements()
    {
        var lines = Prefs
            .GetString(list)
            .Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(a => string.Create(CultureInfo.InvariantCulture, $"{a}  {Prefs.GetFloat(key + a):n0}%"));
        View.Show(Utility.GetString(achievementsText), string.Join('\n', lines), static _ => { });
    }
}
