using Bench.Relay;
using Engine;
using Match;
using Server;
using Versus;
using MatchResult = Versus.MatchResult;
using Player = Tests.Driver.Player;

namespace Tests.Driver;

/// <summary>The ways to both hubs and through a match, and games that were never played.</summary>
static class VersusHands
{
    public static Simul simul => VersusManager.Inst.simul;
    public static ActionInfo ranked => VersusManager.Inst.action.actionInfo;

    public static GameManager? match => AppScene.scene is GamePlayScene { isLoading: false, isDestroyed: false } ? Instance.gameMgr : null;

    public static void OpenLeague(this ScreenUser user) => user.OpenHub("League", "VersusSimulSceneUI");

    public static void OpenRanked(this ScreenUser user) => user.OpenHub("Ranked", "VersusActionSceneUI");

    static void OpenHub(this ScreenUser user, string card, string hub)
    {
        if (!user.Sees("MainMenuSceneUI"))
            AppScene.Load(global::SceneType.MainMenuScene, true);
        user.WaitFor("MainMenuSceneUI");
        user.Settle();
        if (!user.Sees("GameMode/" + card))
            user.Press("MainMenuSceneUI/Play");
        user.Press("GameMode/" + card);
        user.WaitFor(hub);
        user.Settle();
    }

    /// <summary>Until no request waits, and none follows.</summary>
    public static void Settle(this ScreenUser user)
    {
        for (int i = 0; i < 2; i++)
        {
            user.Wait(0.1f);
            user.WaitUntilGone("WaitingUI");
        }
    }

    public static void LetBotPlay(int seed)
    {
        var seat = new GameObject("Bot").AddComponent<BotSeat>();
        seat.bot = new(seed);
        seat.gameObject.KeepAcrossScenes();
    }

    /// <summary>Ends with the world, or the bot would play on in the next test that gets this copy of the game.</summary>
    sealed class BotSeat : Component
    {
        public LiveBot bot = null!;

        protected override void OnWake() => World.onFixedStepped += Step;

        protected override void OnDestroyed() => World.onFixedStepped -= Step;

        void Step()
        {
            if (match is { } running)
                bot.Step(running);
            else
                bot.LetGo();
        }
    }

    /// <summary>For what takes innings.</summary>
    public static void Await(this ScreenUser user, string what, Func<bool> holds)
    {
        user.timeoutSeconds = 3000;
        user.Until(what, holds);
        user.timeoutSeconds = 10;
    }

    /// <summary>Leaves a watched game just as it ends a half-inning. It runs until its scene has gone, and still asks for the next half.</summary>
    public static void LeaveAsHalfEnds(this ScreenUser user)
    {
        var send = GameKeeper.onSendInningChange!;
        bool isAsked = false;
        GameKeeper.onSendInningChange = () =>
        {
            match!.gameInterface.OnGameExit();
            MessagePopupUI.main!.OnOk();
            var sent = send();
            isAsked = sent.isOK;
            return sent;
        };
        user.Await("the game has been left", static () => match == null);
        Assert.True(isAsked);
    }

    public static void AwaitResult(this TestWorld world, Player player) =>
        world.Hurry(() =>
            player.Do(static () =>
                OtherSide.user.Await("the result shows", static () => match == null && OtherSide.user.Sees("MatchResultUI"))
            )
        );

    /// <summary>A game in which every regular had a home run in four times at bat, and one pitcher struck out nine.</summary>
    public static VersusGame Game(Db db, Account who, int opponent, MatchResult result)
    {
        var roster = UserData.Team(db, who).roster;
        var records = new TeamRecord(who.id, who.team, false);
        foreach (var card in roster.GetLineupBatters().Take(9))
        {
            var batted = records.MakeBatterRecord(card!.cardUID, card.cardTID, who.team);
            (batted[BatterRecord.Type.Game], batted[BatterRecord.Type.Bat]) = (1, 4);
            (batted[BatterRecord.Type.Homerun], batted[BatterRecord.Type.RBI]) = (1, 1);
        }
        var starter = roster.GetLineupPitchers()[0]!;
        var pitched = records.MakePitcherRecord(starter.cardUID, starter.cardTID, who.team);
        (pitched[PitcherRecord.Type.Game], pitched[PitcherRecord.Type.Outs]) = (1, 27);
        (pitched[PitcherRecord.Type.PStrikeOut], pitched[PitcherRecord.Type.PHit]) = (9, 5);
        return new(
            opponent,
            result switch
            {
                MatchResult.Win => 3,
                MatchResult.Lose => 12,
                _ => 9,
            },
            9,
            result,
            records
        );
    }

    /// <summary>Books league games against one opponent.</summary>
    public static void BookLeague(this Servers servers, int account, int opponent, params MatchResult[] results) =>
        servers.Run(
            (League league) =>
            {
                var (db, who) = (league.call.db, league.call.me);
                foreach (var result in results)
                    league.Book(who, Game(db, who, opponent, result));
            },
            account
        );

    /// <summary>A league game that he has left before its end.</summary>
    public static void BookForfeit(this Servers servers, int account, int opponent) =>
        servers.Run(
            (League league) =>
            {
                var game = Game(league.call.db, league.call.me, opponent, MatchResult.Lose);
                league.Book(league.call.me, game with { awayScore = 0, homeScore = 0, isForfeit = true });
            },
            account
        );

    /// <summary>Books ranked games against a manager with 1,200 points.</summary>
    public static void BookRanked(this Servers servers, int account, params MatchResult[] results) =>
        servers.Run(
            (Ranked mode) =>
            {
                var (db, who) = (mode.call.db, mode.call.me);
                foreach (var result in results)
                    mode.Book(who, Game(db, who, Managers.All(db)[0].id, result), 1200);
            },
            account
        );
}
