/*
 * Starts the user's regular, post-season and all-star games. Each request is checked against the
 * open round's fixtures, Rules and a builder for the two sides make a fresh MatchRecord, and Open
 * keeps it unless a match is kept already. The match itself reaches the client by Push, while the
 * answer only names it.
 */
using Match;
using Net;
using Season;
using static Net.GProtocol;

namespace Server;

/// <summary>Opens the user's game as a kept match, or hands back the one that he has left.</summary>
sealed class SeasonGameStarts : SeasonHandlers
{
    const int clearWeather = 1;

    /// <summary>
    /// Sends the kept match again without changing it; with none kept the request is refused.
    /// </summary>
    public A_SEASON_MATCHLOAD R_SEASON_MATCHLOAD(R_SEASON_MATCHLOAD m)
    {
        Push((KeptMatches.Find(db, me.id, GameMode.Season) ?? throw Refuse(Reason.NotNow)).ToMessage());
        return new();
    }

    /// <summary>
    /// The request names no round, so the game is looked for in the open one.
    /// </summary>
    public A_SEASON_MATCHSTART R_SEASON_MATCHSTART(R_SEASON_MATCHSTART m) =>
        Start<A_SEASON_MATCHSTART>(
            new(Series.PennantRace, season.round, m.matchNo, m.awayTeamTID, m.homeTeamTID),
            m.matchStyle,
            m.passInning
        );

    /// <summary>
    /// The client counts rounds from 1 and fixtures from 0: roundNo 1 is round 0. The series is the
    /// season's own.
    /// </summary>
    public A_POSTSEASON_MATCHSTART R_POSTSEASON_MATCHSTART(R_POSTSEASON_MATCHSTART m) =>
        Start<A_POSTSEASON_MATCHSTART>(
            new(season.series, m.roundNo - 1, m.matchNo, m.awayTeamTID, m.homeTeamTID),
            m.matchStyle,
            m.passInning
        );

    /// <summary>A season game is the client's alone, so nobody waits for its status.</summary>
    public void N_USER_STATUS(N_USER_STATUS m) { }

    A Start<A>(Fixture game, PlayStyle style, int passInning)
        where A : GameStartAnswer, new()
    {
        // The fixture is built from the client's numbers, so Contains needs Fixture to compare by
        // value. Number, round and both teams must all agree.
        Require(game.Has(season.team) && season.Fixtures().Contains(game), Reason.Wrong);
        // A game with a result can't be played again.
        Require(!season.GamesOfRound().Exists(played => played.fixture == game));
        var rules = Rules(style, passInning, game.home == season.team, game.home);
        rules.isWithDH = Manage.Utility.IsWithDHFromTeamTID(game.home);
        return Open<A>(MatchRecord.Begin(game.game, rules, Side(game.away, rules.isWithDH), Side(game.home, rules.isWithDH)));
    }

    public A_SEASON_MATCHSTART_ALLSTAR R_SEASON_MATCHSTART_ALLSTAR(R_SEASON_MATCHSTART_ALLSTAR m)
    {
        Require(season.day == SeasonScheduleData.Type.AllStar);
        var game = season.Fixtures().Find(fixture => fixture.game == m.matchNo) ?? throw Refuse(Reason.Wrong);
        bool isHome = Season.Utility.IsSameLeague(season.team, game.home);
        // The stadium is that of the all-star side in the user's league, even when that side is
        // away.
        var rules = Rules(m.matchStyle, m.passInning, isHome, isHome ? game.home : game.away);
        rules.isAllStar = true;
        // Batters go before pitchers, and AllStars uses this order as slot numbers.
        var away = AllStars(game.away, [.. m.awayBatters, .. m.awayPitchers]);
        var home = AllStars(game.home, [.. m.homeBatters, .. m.homePitchers]);
        return Open<A_SEASON_MATCHSTART_ALLSTAR>(MatchRecord.Begin(game.game, rules, away, home));
    }

    KeptMatch Rules(PlayStyle style, int passInning, bool isUserHome, int hostTID)
    {
        // Reads as "above None and up to AI, or Simul"; any other style is refused.
        Require(style is > PlayStyle.None and <= PlayStyle.AI or PlayStyle.Simul, Reason.Wrong);
        Require(passInning < Season.Config.maxPlayStartInning, Reason.Wrong);
        return new()
        {
            matchMode = GameMode.Season,
            myFieldType = isUserHome ? FieldType.Home : FieldType.Away,
            matchStyle = style,
            gameLevel = Season.Utility.GetSeasonGameLevel(season.difficulty),
            startInning = style == PlayStyle.Simul ? 0 : passInning,
            maxInning = Season.Config.gameExtendedInning,
            stadiumTID = Manage.Utility.GetStadiumTIDFromTeamTID(hostTID),
            weatherTID = clearWeather,
        };
    }

    /// <summary>A game that is under way already is not started over.</summary>
    A Open<A>(MatchRecord fresh)
        where A : GameStartAnswer, new()
    {
        // Set on the fresh record only; a match that is kept already goes out as it was stored.
        var own = fresh.match.myFieldType == FieldType.Home ? fresh.match.home : fresh.match.away;
        (own.userID, own.countryCode, own.experience) = (me.id, me.nation, me.exp);
        var record = KeptMatches.Find(db, me.id, GameMode.Season) ?? fresh;
        if (record == fresh)
        {
            // The daily bound holds for new games alone, so one that was left can be resumed after
            // it is reached.
            RequireGameLeft();
            KeptMatches.Begin(db, me.id, record);
        }
        // What is sent and answered comes from the record, which may be another game, style or
        // inning than the one asked for.
        Push(record.ToMessage());
        return new()
        {
            matchNo = record.matchNo,
            matchStyle = record.match.matchStyle,
            passInning = record.match.startInning,
        };
    }

    TeamInfo Side(int teamTID, bool isWithDH)
    {
        bool isUser = teamTID == season.team;
        // The user's side comes from his present roster, a computer team from the table for this
        // difficulty.
        var roster = isUser ? UserData.Team(db, me).roster : SeasonLineupTBL.GetTeam(season.difficulty, teamTID)!.roster;
        var side = Playable(Factory.Team._Build_Team(teamTID, roster, season.Starter(teamTID), isWithDH, 0, true));
        if (!isUser)
            return side;
        side.teamDecks = roster.teamDecks;
        var stamina = season.Stamina();
        // Cards without a stored value start at full stamina. Only the user's side gets here.
        foreach (var card in side.players.OfType<PlayerBase>())
            card.SetStaminaScale(stamina.GetValueOrDefault(card.cardUID, StoredSeason.fullStamina));
        return side;
    }

    TeamInfo AllStars(int teamTID, List<AllStarRow> rows)
    {
        Require(rows.Count == LineupCountDefine.TotalCount, Reason.Wrong);
        var stars = new AllStarTeam(teamTID);
        foreach (var row in rows)
        {
            Require(Season.Utility.IsSameLeague(row.ownTeamTID, teamTID), Reason.Wrong);
            // Computer players are checked against the table; the user's are checked by OwnCard,
            // which refuses a card that isn't his.
            if (row.ownTeamTID != season.team)
                RequireInLineup(row.ownTeamTID, row.uniqueID);
            // For the user's players uniqueID is the card's uid and must be looked up; for others
            // it is the cardTID itself.
            int cardTID = row.ownTeamTID == season.team ? OwnCard(row.uniqueID).cardTID : (int)row.uniqueID;
            stars.players.Add(
                new()
                {
                    playerTID = cardTID,
                    position = row.position,
                    lineup = row.lineup,
                }
            );
        }
        var side = Playable(Factory.Team._Build_AllStarTeam(stars, 0));
        // The user's own players come with their growth.
        foreach (var (slot, row) in rows.Index().Where(entry => entry.Item.ownTeamTID == season.team))
            side.players[slot] = Factory.Team.CloneLineupInfo(OwnCard(row.uniqueID), side.players[slot]!, true);
        // Comes after the replacement, so that the user's cloned cards are filled up too. Empty
        // slots are skipped.
        foreach (var card in side.players)
            card?.SetStaminaFull();
        return side;
    }

    /// <summary>
    /// Refuses a side that couldn't be built, or that lacks a starting pitcher or a batting order.
    /// </summary>
    static TeamInfo Playable(TeamInfo? side) =>
        side is { startPitcher: not null, hasBattingOrder: true } ? side : throw Refuse(Reason.Wrong);
}
