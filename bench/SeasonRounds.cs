/*
 * Plays the longest season in the real scene and measures a round and the loading of a season.
 * Measure reaches the lobby, prepares the account and plays until the last round is reached but
 * not played, so that the loads happen with a full season stored. Time wraps the measured steps
 * and switches the frames to a window's pace for them alone.
 */
using System.Diagnostics;
using Net;
using Season;
using Server;
using Page = Season.SceneType;

namespace Bench;

/// <summary>The longest season, in the real scene without a window.</summary>
sealed class SeasonRounds(Servers servers) : SeasonClient(servers)
{
    /// <summary>
    /// In milliseconds, for a round as well as for a load.
    /// </summary>
    const double limit = 1000;
    /// <summary>
    /// Only every sixteenth round is timed; the others run as fast as they can.
    /// </summary>
    const int timedEvery = 16,
        loads = 5,
        tickets = 200;

    [Command("season-rounds", "a round of the season from a quick game to the hub, and loading a season in its last round")]
    public static int Run(string[] args)
    {
        InHome(static servers => new SeasonRounds(servers).Measure());
        return 0;
    }

    void Measure()
    {
        StartSpeed.ReachPrompt(Frame);
        StartSpeed.EnterLobby(Frame);
        StartLongestSeason();
        List<double> rounds = [];
        while (season.roundNumber < season.pennantRace.maxRoundNumber)
        {
            // The derby comes first in the choice, and neither it nor an all-star round is timed,
            // as they aren't ordinary rounds.
            if (season.isPlayHRDerby)
                PlayDerby();
            else if (season.roundNumber % timedEvery == 0 && !season.isPlayAllStar)
                rounds.Add(Time(PlayRound));
            else
                PlayRound();
        }
        long games = servers.db.One($"SELECT count(*) FROM season_game", static r => r.Long());
        var (wins, losses) = Season.Utility.GetUserMatchResult();
        Console.WriteLine($"{games} games stored; the user's team stands at {wins}-{losses}");
        Program.Report("ms-a-round", Program.Median(rounds), "ms", limit);
        Program.Report("  the slowest", rounds.Max(), "ms", 0);
        Program.Report("ms-to-load", Program.Median([.. Enumerable.Range(0, loads).Select(_ => Time(Load))]), "ms", limit);
    }

    /// <summary>
    /// Marks all levels as finished and hands out tickets, then starts the last level in the list.
    /// </summary>
    void StartLongestSeason()
    {
        var (db, account) = (servers.db, UserInfo.Inst.accountID);
        var levels = SeasonDifficultyTBL.GetList();
        int ticket = Season.Utility.GetQuickTicketCount();
        foreach (var level in levels)
            db.Run($"INSERT INTO season_level (account, difficulty, finished) VALUES ({account}, {level.difficulty}, 1)");
        db.Run($"INSERT OR REPLACE INTO item VALUES ({account}, {ticket}, {tickets})");
        // The tickets go into the database and into the running client, which has already loaded
        // its items, so that both hold the same count.
        UserInfo.Inst.items.AddItem(ticket, tickets);
        AppScene.Load(global::SceneType.SeasonScene);
        WaitFor(Page.SeasonCreate);
        StartSeason(levels[^1].difficulty);
    }

    void Load()
    {
        // Drops the season held by the client, so that AdjustScene has to load it again.
        season.Forget();
        scene!.AdjustScene();
        WaitFor(Page.SeasonMain);
    }

    double Time(Action work)
    {
        // The reward for a new level is not part of it.
        Until(static () => !Packet.IsDisorder(0));
        // Set only after the wait above, which therefore runs unpaced and stays out of the
        // measured time.
        isRealTime = true;
        long start = Stopwatch.GetTimestamp();
        work();
        isRealTime = false;
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
