using System.Text.RegularExpressions;
using Engine;
using Net;

namespace Bench.Hands;

/// <summary>Whatever the player did and whatever befell him, his client must have and show what a new start of the game gives.</summary>
partial class RandomHands
{
    /// <summary>A round through all screens loads much anew, which would hide what was wrong before.</summary>
    const int roundEvery = 4;

    /// <summary>Of each kind of difference so many are told.</summary>
    const int timesTold = 4;

    /// <summary>An errand is left alone for so many acts, or a season would never get on.</summary>
    const int errandPatience = 600;

    /// <summary>Acts between two comparisons; 0: only after troubles.</summary>
    const int lateAnswerFrames = 100;

    readonly int comparesEvery;
    readonly Dictionary<string, int> differences = [];
    int comparesAt,
        comparisons;

    [Command("fresh", "N [SEED [EVERY]]: random hands; every so many acts their client is compared with one that has just been started")]
    static int RunWithComparisons(string[] args) => Run(args[..Math.Min(args.Length, 3)], args.Length > 3 ? int.Parse(args[3]) : 100);

    static bool isIdle => IsAtHome(Target.FindAll()) && !Packet.IsDisorder(0) && !NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER);

    void Compare()
    {
        bool isDue = comparesEvery > 0 && acts >= comparesAt && !isInMatch && (errand == null || acts >= comparesAt + errandPatience);
        if (isDue)
            GoHome();
        if (!(isDue || doubtsClient) || isSilent || !isIdle)
            return;
        var news = NewsOfServers();
        // An answer that comes late may still open something.
        Frames(lateAnswerFrames);
        if (!isIdle)
            return;
        comparesAt = acts + comparesEvery;
        doubtsClient = false;
        comparisons++;
        Tell("his client is compared with a new start");
        bool isWhole = isDue && comparisons % roundEvery == 0;
        string[] held = isWhole ? ClientPicture.OfAllScreens(Frames) : ClientPicture.OfLobby(Frames);
        Prefs.Save();
        NetworkManager.Inst.Release();
        Frames(10);
        string[] fresh = PictureOfNewStart(isWhole);
        if (NewsOfServers() == news)
            foreach (var (path, what) in Differences.Find(held, fresh))
                Differ(path, what);
        StartAgain("the comparison is over");
    }

    (int, int, long, int) NewsOfServers()
    {
        int who = account;
        return servers.Get(() => SteppedServers.NewsOf(who));
    }

    string[] PictureOfNewStart(bool isWhole)
    {
        double seconds = 0;
        using var game = new SeparateGame($"new start {comparisons}", Clock.utcNow);
        string[] picture = TakePicture(game, Host.dataFolder, isWhole, StepServers, findings.Fault);
        Clock.Skip(TimeSpan.FromSeconds(seconds));
        return picture;

        void StepServers(float passed)
        {
            seconds += passed;
            stepServers(passed);
        }
    }

    /// <summary>A method of its own, since all that a lambda uses is taken to the other game.</summary>
    static string[] TakePicture(SeparateGame game, string home, bool isWhole, Action<float> stepServers, Action<string> onError) =>
        game.Get(() => NewStart.Picture(home, isWhole, stepServers, onError));

    void Differ(string path, string what)
    {
        string kind = Regex.Replace(path, @"\[.*?\]", "[]");
        int count = differences[kind] = differences.GetValueOrDefault(kind) + 1;
        if (count == 1)
            findings.Fault($"{path}: {what}");
        else if (count <= timesTold)
            print($"DIFFERENCE at {acts}: {path}: {what}");
    }
}
