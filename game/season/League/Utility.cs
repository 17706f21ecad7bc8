/*
 * Holds season rules that read or change the user's team, the cards, stamina and records around a
 * match. Before a match, BuildSeasonPlayerRecords hands a side its players' records, and
 * BuildUserStreakRecords can add streaks; both reach the loading data through NeedLoadInfo. A
 * match without a scene goes through ApplySimulationEx, which either simulates it or draws a
 * score. CalcuateRecoveryStamina then completes a result with the pitchers who rested. Everything
 * works on the singletons behind seasonMgr and userTeam, so these must be ready first.
 */
using Match;

namespace Season;

/// <summary>Rules of the season that its engine, its messages and its screens share.</summary>
public static partial class Utility
{
    static SeasonManager seasonMgr => SeasonManager.Inst;
    static User.Team userTeam => UserInfo.Inst.team;

    /// <summary>The team plays in that difficulty's schedule.</summary>
    public static bool IsVaildSeason(int difficulty, int selTeamTID) =>
        SeasonDifficultyTBL.GetMatchList(difficulty) is { } games
            ? games.Exists(game => game.awayTeamTID == selTeamTID || game.homeTeamTID == selTeamTID)
            : Log.Broken("season({0}) isn't open!", difficulty);

    public static bool IsUserSeasonTeam(int teamTID) => seasonMgr.IsUserSeasonTeam(teamTID);

    /// <summary>
    /// False when either team has no row: a missing left fails the pattern, and a missing right
    /// compares as null.
    /// </summary>
    public static bool IsSameLeague(int leftTeamTID, int rightTeamTID) =>
        TeamInfoTBL.GetData(leftTeamTID) is { } left && left.leagueID == TeamInfoTBL.GetData(rightTeamTID)?.leagueID;

    /// <summary>
    /// No row means Normal, and a table value at or above Max is held to VeryHard. Null has to be
    /// matched apart, as it fails the &gt;= test.
    /// </summary>
    public static GameLevel GetSeasonGameLevel(int difficulty) =>
        (GameLevel?)SeasonDifficultyTBL.GetData(difficulty)?.gameLevel switch
        {
            null => GameLevel.Normal,
            >= GameLevel.Max => GameLevel.VeryHard,
            { } level => level,
        };

    public static PlayModuleType GetModuleType(PlayStyle style) =>
        style is PlayStyle.Simul or PlayStyle.Quick ? PlayModuleType.SingleSimulation : PlayModuleType.SinglePlay;

    /// <summary>
    /// A match's own stadium counts only in the regular season and only when its id is above 0;
    /// otherwise the home team's stadium is used. Without a match given, the home team's game of
    /// the current round is looked up.
    /// </summary>
    public static int GetSeasonMatchStadiumTID(int homeTeamTID, MatchInfo? match = null)
    {
        match ??= seasonMgr.GetMatchPlaying()?.FindMatchPlayByTeamTID(homeTeamTID)?.matchInfo;
        return seasonMgr.isPennantRace && match is { stadiumTID: > 0 }
            ? match.stadiumTID
            : Manage.Utility.GetStadiumTIDFromTeamTID(homeTeamTID);
    }

    /// <summary>The item id of the ticket for a quick game; not a count.</summary>
    public static int GetQuickTicketCount() => SeasonModeDefineTBL.GetValue(SeasonModeDefineType.Complete_ItemTID);

    /// <summary>
    /// The item id comes from GetQuickTicketCount; an item the user does not hold counts as 0.
    /// </summary>
    public static int GetHoldingQuickTicketCount() => UserInfo.Inst.items.GetItemByTID(GetQuickTicketCount())?.count ?? 0;

    /// <summary>
    /// Null when the user has no such card. Without clone the caller gets the user's own object,
    /// and changes to it are changes to the team.
    /// </summary>
    public static PlayerBase? GetPlayerFromUserTeam(long cardUID, bool clone)
    {
        var card = userTeam.players.FindCard(cardUID);
        return clone ? card?.Clone() : card;
    }

    /// <summary>The user's own card while he has it; else that card as the computer's teams field it.</summary>
    public static PlayerBase GetPlayerFromRecord(IRecord record, bool clone) =>
        (IsUserSeasonTeam(record.teamTID) ? GetPlayerFromUserTeam(record.uniqueID, clone) : null)
        ?? Factory.Player.BuildSeasonPlayer(record.cardTID, seasonMgr.difficulty);

    public static PlayerBase? GetPlayerFromObject(PlayerPosPoint? obj, bool clone) =>
        obj == null ? null : GetPlayerFromRecord(obj.record, clone);

    /// <summary>The record is that of a card which the user no longer has.</summary>
    public static bool IsUnExistsCard(IRecord record) =>
        IsUserSeasonTeam(record.teamTID) && userTeam.players.FindCard(record.uniqueID) == null;

    public static void ResetStaminaAtUserPlayers() => userTeam.players.GetPlayers().ForEach(static card => card.SetStaminaFull());

    /// <summary>Adds the user's tired pitchers who sat the game out, with the stamina that the rest gives them.</summary>
    public static void CalcuateRecoveryStamina(GameResult gResult)
    {
        // The list is handed to the result before the loop fills it, so the new rows count only
        // while the result holds this same list.
        var rows = gResult.userPitcherHPs ?? [];
        gResult.SetUserPitcherHPs(rows);
        // A pitcher with a row is skipped, so one who played keeps the match's value, and a second
        // call adds no duplicates.
        foreach (var pitcher in userTeam.roster.GetLineupPitchers())
            if (pitcher.stamina.rate < 1 && !rows.Exists(row => row.cardUID == pitcher.cardUID))
                rows.Add(new(pitcher.cardUID, GetRestedStaminaScale(pitcher)));
    }

    /// <summary>A pitcher's stamina after a game without him.</summary>
    public static int GetRestedStaminaScale(PlayerBase pitcher)
    {
        // The recovery stat picks the gain between these two table values.
        float least = IngameCommonTBL.GetData(IngameCommonData.NotPlay_Recovery_40);
        float most = IngameCommonTBL.GetData(IngameCommonData.NotPlay_Recovery_150);
        // The sum is made on a scratch copy and returned as a scale; storing it is left to the
        // caller.
        var rested = new PlayerBase.Stamina();
        rested.CopyBy(pitcher.stamina);
        rested.AddValue(MatchUtility.LerpByStat(least, most, pitcher.GetStat(PlayerStat.P_Recovery)), pitcher);
        return rested.scale;
    }

    /// <summary>Gives one side of a game its players' season records, for the match's screens.</summary>
    public static bool BuildSeasonPlayerRecords(DataManager matchMgr, FieldType fieldType, bool isSimul, bool isClone)
    {
        if (matchMgr.teamMgr.GetTeam(fieldType) is not { } side)
            return false;
        var team = seasonMgr.teamMgr.FindTeam(side.teamTID);
        // Only an all-star side may lack a season team, because its records are found card by card
        // below.
        if (team == null && !matchMgr.isAllStar)
            return false;
        // Regular and post-season records are kept apart; the stage decides which set is shown.
        var season = seasonMgr.isPennantRace ? team?.recordInfo : team?.recordInfoPS;
        var records = new List<IRecord>();
        foreach (var card in side.players.OfType<PlayerBase>())
        {
            // An all-star side mixes players of several teams, so the source of the records
            // changes with each card.
            if (matchMgr.isAllStar)
                season = FindOwnTeam(card)?.recordInfo ?? season;
            if (season?.FindBatterRecord(card.cardUID, 0) is { } batting)
                records.Add(isClone ? batting.Clone() : batting);
            if (season?.FindPitcherRecord(card.cardUID, 0) is { } pitching)
                records.Add(isClone ? pitching.Clone() : pitching);
        }
        side.seasonRecords = records;
        // A match with a scene also gets the list through its loader. Both places share one list,
        // so a change to it shows in both.
        if (!isSimul)
            NeedLoadInfo(matchMgr, fieldType).seasonRecords = records;
        return true;
    }

    /// <summary>The team that an all-star comes from.</summary>
    static Team? FindOwnTeam(PlayerBase card)
    {
        // Both ids must agree for the card to be the user's: the same cardTID alone may also stand
        // in a computer team's lineup, which is searched next.
        if (userTeam.players.FindCard(card.cardUID)?.cardTID == card.cardTID)
            return seasonMgr.userTeam;
        var lineup = SeasonLineupTBL
            .GetData(seasonMgr.difficulty)
            ?.teams.Find(team => team.players.Exists(player => player.cardTID == card.cardTID));
        return lineup == null ? null : seasonMgr.teamMgr.FindTeam(lineup.teamTID);
    }

    /// <summary>
    /// Reuses the match's loader when there is one, so filling one side keeps what the other side
    /// was given. Any side but Home gets the away data.
    /// </summary>
    static xTeamLoadInfo NeedLoadInfo(DataManager matchMgr, FieldType side)
    {
        var loader = matchMgr.gameLoader ?? new();
        matchMgr.ApplyGameLoader(loader);
        return side == FieldType.Home ? loader.homeTeamInfo : loader.awayTeamInfo;
    }

    /// <summary>Plays a whole game without a scene. False when that fails.</summary>
    public static bool ApplySimulation(DataManager matchMgr) => Instance.Simulate(matchMgr);

    /// <summary>
    /// With isRandom no play is simulated: the score is drawn and the call always succeeds.
    /// Otherwise the answer is that of the simulation.
    /// </summary>
    public static bool ApplySimulationEx(DataManager matchMgr, bool isRandom)
    {
        if (!isRandom)
            return ApplySimulation(matchMgr);
        var result = matchMgr.gameResult;
        result.SetGameScore(DrawHomeWin());
        result.SetAwayTeamRecord(new(matchMgr.awayTeamTID, matchMgr.awayTeamTID, false));
        result.SetHomeTeamRecord(new(matchMgr.homeTeamTID, matchMgr.homeTeamTID, false));
        // The home starter gets the win because DrawHomeWin lets only the hosts win; a change
        // there must be matched here. A missing team gives pitcher 0.
        result.SetWinPitcherTID(matchMgr.homeTeam?.startPitcherTID ?? 0);
        result.SetLosePitcherTID(matchMgr.awayTeam?.startPitcherTID ?? 0);
        return true;
    }

    /// <summary>A score for a game that nobody sees: 1 to 4 runs for the visitors, 4 to 7 for the hosts, who always win.</summary>
    static GameScoreboard DrawHomeWin()
    {
        const int inningLimit = 12;
        var board = new GameScoreboard();
        board.Reset(1, Config.gamePlayInning, inningLimit);
        board.SetInning(Chance.Play.Int(2, 6));
        board.SetInningType((InningType)Chance.Play.Int(0, 2));
        // Both scores hang on this one number, which rules out a draw. The upper bounds are
        // exclusive: a middle of 3 gives the visitors 1 to 3 runs and the hosts 4 to 6.
        int middle = Chance.Play.Int(3, 5);
        board.AddScore(middle - Chance.Play.Int(0, 3), InningType.Top);
        board.ChangeInning();
        board.AddScore(middle + Chance.Play.Int(1, 4), InningType.Bottom);
        board.SetInning(Config.gamePlayInning);
        board.SetInningType(InningType.Top);
        return board;
    }

    // Nothing in the game uses this.

    /// <summary>Carries the running streaks of the user's players into his game.</summary>
    public static bool BuildUserStreakRecords(DataManager matchMgr)
    {
        var season = seasonMgr.userTeam?.recordInfo;
        // Streaks run only in the regular season; any other stage, or a match without a user side,
        // returns false and leaves the loader untouched.
        if (seasonMgr.seriesType != Series.PennantRace || season?.streakRecords == null || matchMgr.userTeamInfo is not { } side)
            return false;
        // Having no streaks is a success, not a failure.
        if (season.streakRecords.Count == 0)
            return true;
        // A new list replaces the old one, so a repeated call does not double the streaks.
        var streaks = NeedLoadInfo(matchMgr, side.fieldType).streakRecords = [];
        // Each player can add several entries, one for each type from Game_Hit up to but not
        // including RecordMax that is still running.
        foreach (var card in side.players.OfType<PlayerBase>())
            if (season.FindStreakRecord(card.cardUID, card.cardTID) is { } record)
                for (var type = StreakRecord.Type.Game_Hit; type < StreakRecord.Type.RecordMax; type++)
                    if (record[type].ongoing > 0)
                        streaks.Add(new(card.cardTID, type, record[type].ongoing));
        return true;
    }
}
