/*
 * Plays the same month twice, without and with pocket money, and compares the strength gained. In
 * Play, each day alternates between two connections: AtDesk cuts off the real client and lets a
 * Desk act for the player, then PlaySeasonGames brings the client back through the login scene.
 * One ledger is shared by the client's games and the desks, and MonthReport reads it each evening.
 * Logged errors, the report's complaints and too strong an effect of money all count as faults.
 */
using Engine;
using Net;
using Season;
using Server;
using Tools;
using Page = Season.SceneType;

namespace Bench.Month;

/// <summary>
/// A keen player's first month. His season runs in the real client; all else he asks of the servers at a <see cref="Desk"/>, before and
/// after the day's games.
/// </summary>
sealed class MonthBench(Servers servers, bool spendsPocketMoney) : SeasonClient(servers)
{
    /// <summary>Pocket money makes a team stronger at most by this share of what a month of play does.</summary>
    const double mostForMoney = 1 / 3.0;

    static readonly DateTime firstEvening = new DateTime(2026, 4, 1, 18, 0, 0, DateTimeKind.Local).ToUniversalTime();

    /// <summary>
    /// Null until Play has entered the lobby, because it needs the account's id; AtDesk and the
    /// season's methods need it set.
    /// </summary>
    Ledger ledger = null!;
    string playerID = "";
    int firstPower;

    /// <summary>
    /// Reads the seed from args[1] and the days from args[2]; what is absent or not a number
    /// becomes 1 and 30. Returns 0 without faults, otherwise 1.
    /// </summary>
    [Command(
        "month",
        "[SEED] [DAYS]: a player's first month on the real servers, held against the economy sheet, and that of one who spends his pocket money"
    )]
    public static int Run(string[] args)
    {
        int Number(int at, int otherwise) => args.Length > at && int.TryParse(args[at], out int number) ? number : otherwise;
        List<string> faults = [];
        Engine.Log.written += (level, text) =>
        {
            if (level == LogLevel.Error)
                faults.Add(text);
        };
        int[] gains =
        [
            .. new[] { false, true }.Select(spends =>
            {
                // Both months start at the same time and with the same seed, so that their gains
                // can be compared.
                Clock.Reset(firstEvening);
                Chance.Play.Seed(Number(1, 1));
                int gain = 0;
                InHome(servers =>
                {
                    var month = new MonthBench(servers, spends);
                    faults.AddRange(month.Play(Number(2, 30)));
                    gain = month.ledger.power - month.firstPower;
                });
                return gain;
            }),
        ];
        Console.WriteLine($"strength gained: {gains[0]} without pocket money, {gains[1]} with it");
        // After a gain of 3,000 without money, 3,900 with it passes and 4,100 is a fault.
        if (gains[1] > gains[0] * (1 + mostForMoney))
            faults.Add("pocket money buys too much");
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"faults {faults.Count}");
        return faults.Count == 0 ? 0 : 1;
    }

    List<string> Play(int days)
    {
        StartSpeed.ReachPrompt(Frame);
        StartSpeed.EnterLobby(Frame);
        playerID = GameGlobal.GetPlayerID();
        ledger = new(servers.db, UserInfo.Inst.accountID);
        var report = new MonthReport(ledger);
        report.AddDay(0, 0);
        firstPower = ledger.power;
        for (int day = 1; day <= days; day++)
        {
            AtDesk(static desk => desk.BeforeSeasonGames());
            PlaySeasonGames();
            int difficulty = season.difficulty;
            if (spendsPocketMoney)
                AtDesk(static desk => desk.SpendPocketMoney());
            AtDesk(static desk => desk.AfterSeasonGames());
            report.AddDay(day, difficulty);
            // Goes to a fixed time, not by a fixed span, so that the time used by a day's play
            // doesn't add up: after 40 minutes, 23 hours and 20 minutes are skipped.
            Clock.Skip(firstEvening.AddDays(day) - Clock.utcNow);
        }
        return report.Finish();
    }

    void AtDesk(Action<Desk> work)
    {
        // Comes before the disconnection, so that no answer is still awaited when the connection
        // is cut.
        AwaitAnswers();
        NetworkManager.Inst.Disconnect(SERVER_TYPE.GSERVER);
        // The client has quit, so it must not greet the next day.
        AppTimer.Destroy();
        using var desk = new Desk(servers, playerID, ledger);
        work(desk);
    }

    /// <summary>As many of the day's games as he has tickets for.</summary>
    void PlaySeasonGames()
    {
        // AtDesk has disconnected the client, so it starts again from the login scene.
        AppScene.Load(global::SceneType.LoginScene, true);
        StartSpeed.AwaitPrompt(Frame);
        StartSpeed.EnterLobby(Frame);
        ledger.Book(Source.SeasonPrizes, OpenSeason);
        for (int game = 0; game < Economy.gamesADay && ledger.Has(Items.quickTicket); game++)
        {
            ledger.Book(Source.SeasonPrizes, ReachNextGame);
            // Read before the round, because playing it can move the season on to another stage.
            bool isRegular = season.isPennantRace && !season.isPlayAllStar;
            ledger.Book(isRegular ? Source.SeasonGames : Source.SeasonPrizes, PlayRound);
            if (isRegular)
                ledger.Promise(Source.SeasonGames, Economy.Game(season.difficulty) * Economy.gameGoldShare);
        }
        // Handles what the last game has led to, such as awards or a season's end, on the same
        // day.
        ledger.Book(Source.SeasonPrizes, ReachNextGame);
    }

    void OpenSeason()
    {
        AwaitAnswers();
        AppScene.Load(global::SceneType.SeasonScene);
        WaitFor(Page.SeasonMain, Page.SeasonCreate);
    }

    /// <summary>Goes through the derby, the awards, a season's end and the next one's start.</summary>
    void ReachNextGame()
    {
        // Each stage handled leads back to the wait; only a main page with no awards or derby due
        // ends the loop.
        while (true)
        {
            WaitFor(Page.SeasonMain, Page.SeasonCreate, Page.SeasonResult);
            AwaitAnswers();
            if (scene!.IsScene(Page.SeasonCreate))
                StartSeason(ChooseDifficulty());
            else if (scene.IsScene(Page.SeasonResult))
                EndSeason();
            else if (season.seriesType == Series.PennantResult)
                TakeAwards();
            else if (season.isPlayHRDerby)
                PlayDerby();
            else
                return;
        }
    }

    void AwaitAnswers() => Until(static () => !Packet.IsDisorder(0));

    /// <summary>The hardest that is open and recommended for his team.</summary>
    int ChooseDifficulty()
    {
        // With 3 as the highest finished, 4 is open, but a recommendation of 2 still gives 2. With
        // none finished, 0 + 1 leaves 1 as the limit.
        int finished = servers.db.One($"SELECT ifnull(max(difficulty), 0) FROM season_level WHERE finished > 0", static r => r.Int());
        return Math.Min(finished + 1, MonthReport.Recommended(ledger.power));
    }

    void TakeAwards()
    {
        var (wins, losses) = Season.Utility.GetUserMatchResult();
        ledger.seasons.Add($"{wins}-{losses} at difficulty {season.difficulty}");
        Season.Utility.GatherPennantRaceAwardPlayers(out var awards);
        scene!.sceneProtocol!.OnSend_R_SEASON_PENNENTRACE_END(awards);
        WaitFor(Page.SeasonAwards);
        scene.OnNextRound(true);
    }

    void EndSeason()
    {
        season.OnStatus(Status.Ending);
        scene!.sceneProtocol!.OnSend_R_SEASON_END();
        // Leaves the start of the next season to the next pass of ReachNextGame.
        WaitFor(Page.SeasonCreate);
    }
}
