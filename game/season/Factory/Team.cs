/*
 * Turns rosters, lineup tables and all-star picks into TeamInfo sides and registers them with a
 * match's DataManager. The Build methods have _Build_Team or _Build_AllStarTeam fill an empty side
 * from NewTeam, then pass it to Add, which marks its field side and whether the user plays it.
 * BuildHRDerby first registers a whole AI club and then swaps cards in it. Failure comes back as
 * false, and a side that can't be built leaves the DataManager untouched.
 */
using Match;

namespace Factory;

/// <summary>Builds the sides of season games, the all-star game and the home-run derby from copies of cards.</summary>
public static class Team
{
    const string myTeamError = "[TEAM] MyTeam build error!";
    const string aiTeamError = "[TEAM] AITeam build error!";
    const string allStarError = "[AS][TEAM] All-Star Team build error!";
    /// <summary>
    /// Difficulty of the lineup that fills a derby side; the level of the match itself is set
    /// separately, in HRDerbyManager.OnHRDerbyStart.
    /// </summary>
    const int derbyDifficulty = 1;

    /// <summary>The user's cards play with the stamina that they have.</summary>
    public static bool BuildSeasonMyTeam(
        DataManager? dataMgr,
        FieldType fieldType,
        int teamTID,
        int starter,
        bool isPlayTeam,
        int uniformTID = 0
    )
    {
        if (dataMgr == null)
            return Fail(myTeamError);
        if (UserInfo.Inst.team?.roster is not { } roster)
            return false;
        var team = _Build_Team(teamTID, roster, starter, dataMgr.isWithDH, uniformTID, false);
        // NewTeam has set userCode to the teamTID; the side that the user plays carries his
        // account instead. A null team is left for Add to report.
        if (isPlayTeam)
            team?.userCode = UserInfo.Inst.accountID;
        return Add(dataMgr, team, fieldType, teamTID, isPlayTeam, myTeamError);
    }

    public static bool BuildSeasonAITeam(
        DataManager? dataMgr,
        FieldType fieldType,
        int difficulty,
        int teamTID,
        int starter,
        bool isPlayTeam,
        int uniformTID = 0
    )
    {
        if (dataMgr == null)
            return Fail(aiTeamError);
        if (SeasonLineupTBL.GetTeam(difficulty, teamTID) is not { } lineup)
            return false;
        var team = _Build_Team(teamTID, lineup.roster, starter, dataMgr.isWithDH, uniformTID, true);
        return Add(dataMgr, team, fieldType, teamTID, isPlayTeam, aiTeamError);
    }

    public static bool BuildAllStarTeam(
        DataManager? dataMgr,
        FieldType fieldType,
        Season.AllStarTeam allStars,
        bool isPlayTeam,
        int uniformTID = 0
    ) =>
        dataMgr == null
            ? Fail(allStarError)
            : Add(dataMgr, _Build_AllStarTeam(allStars, uniformTID), fieldType, allStars.teamTID, isPlayTeam, allStarError);

    public static bool BuildHRDerbyEx(DataManager? dataMgr, FieldType fieldType, HRDerbyPlayer entry, int pitcherTID, int uniformTID = 0) =>
        BuildHRDerby(dataMgr, fieldType, entry.teamTID, entry.player, entry.isUserCtrl, pitcherTID, uniformTID);

    /// <summary>The batter's club with the derby's pitcher. The batter replaces his own card, or else the lead-off man.</summary>
    public static bool BuildHRDerby(
        DataManager? dataMgr,
        FieldType fieldType,
        int teamTID,
        PlayerBase batter,
        bool isPlay,
        int pitcherTID,
        int uniformTID = 0
    )
    {
        if (!BuildSeasonAITeam(dataMgr, fieldType, derbyDifficulty, teamTID, 0, isPlay, uniformTID))
            return false;
        // Both ! marks hold because the build above returns true only after Add has registered
        // this team.
        var cards = dataMgr!.teamMgr.GetTeam(teamTID)!.players;
        // The pitcher's card is new and can be used as it is; the batter belongs to the caller and
        // is cloned. Looking for the batter's uPlayerID first keeps him from standing beside his
        // own card in the lineup.
        Replace(static card => card.pitcherIndex == 0, Player.BuildNewCard(pitcherTID), false);
        if (!Replace(card => card.uPlayerID == batter.uPlayerID, batter, true))
            Replace(static card => card.batterIndex == 0, batter, true);
        return true;

        bool Replace(Predicate<PlayerBase> isReplaced, PlayerBase by, bool clone)
        {
            int slot = Array.FindIndex(cards, card => card != null && isReplaced(card));
            if (slot >= 0)
                cards[slot] = CloneLineupInfo(by, cards[slot]!, clone);
            return slot >= 0;
        }
    }

    public static TeamInfo? _Build_Team(
        int teamTID,
        User.Team.Roster roster,
        int starter,
        bool isWithDH,
        int uniformTID,
        bool isFullStamina
    )
    {
        // The uniform is the argument's, else the roster's, else the club's from NewTeam: with 0
        // and 12 it is 12, with 0 and 0 the club's.
        if (NewTeam(teamTID, uniformTID != 0 ? uniformTID : roster.uniformItemID) is not { } team)
            return null;
        team.starter = Math.Clamp(starter, 0, LineupCountDefine.TotalPitcherCount);
        int slot = 0;
        foreach (var source in isWithDH ? roster.GetLineupPlayers() : roster.GetLineupPlayers(starter))
        {
            // Match state and stamina are set on the clone, so the roster's card keeps its own.
            // The lineup may hold at most TotalCount cards, as the array doesn't grow.
            var card = team.players[slot++] = source.Clone();
            card.SetPlayMatch(true);
            if (isFullStamina)
                card.SetStaminaFull();
        }
        return team;
    }

    public static TeamInfo? _Build_AllStarTeam(Season.AllStarTeam allStars, int uniformTID)
    {
        if (NewTeam(allStars.teamTID, Math.Max(uniformTID, 0)) is not { } team)
            return null;
        int slot = 0;
        foreach (var star in allStars.players.Take(team.players.Length))
        {
            // A uniqueID below 1 names no card of the user's, so a fresh one is built from
            // playerTID.
            var card = star.uniqueID < 1 ? Player.BuildNewCard(star.playerTID) : Season.Utility.GetPlayerFromUserTeam(star.uniqueID, true);
            // The slot moves on only when a card is placed, so a skipped star leaves no gap;
            // unfilled places at the end stay null.
            if (card?.playerData == null)
            {
                LogLine.Break("!!!--ERROR--!!!");
                continue;
            }
            // A star gets a place in one order, and None with -1 in the other, so that places the
            // card brought along don't linger.
            bool isPitcher = Manage.Utility.IsPitcherPosition(star.position);
            card.SetPitcherPosition(isPitcher ? star.position : PlayerPosition.None);
            card.SetPitcherIndex(isPitcher ? star.lineup : -1);
            card.SetBatterPosition(isPitcher ? PlayerPosition.None : star.position);
            card.SetBatterIndex(isPitcher ? -1 : star.lineup);
            card.SetCondition(ConditionState.Normal);
            card.SetStaminaFull();
            team.players[slot++] = card;
        }
        return team;
    }

    /// <summary>The card, or a copy of it, in the places of another one.</summary>
    public static PlayerBase CloneLineupInfo(PlayerBase card, PlayerBase source, bool clone)
    {
        // Without clone, the caller's own card is changed and returned.
        if (clone)
            card = card.Clone();
        card.SetBatterPosition(source.batterPosition);
        card.SetBatterIndex(source.batterIndex);
        card.SetPitcherPosition(source.pitcherPosition);
        card.SetPitcherIndex(source.pitcherIndex);
        return card;
    }

    /// <summary>A side without cards. Uniform 0 is the club's own.</summary>
    static TeamInfo? NewTeam(int teamTID, int uniformTID)
    {
        if (TeamInfoTBL.GetData(teamTID) is not { } club)
            return null;
        uniformTID = uniformTID != 0 ? uniformTID : club.uniformTID;
        // A uniform missing from the table keeps its TID but gets 0 for away and home.
        var uniform = UniformListTBL.GetData(uniformTID);
        return new()
        {
            teamName = Manage.Utility.GetString(club.teamNameFullNo),
            teamTID = teamTID,
            userCode = teamTID,
            players = new PlayerBase?[LineupCountDefine.TotalCount],
            teamUniformTID = uniformTID,
            awayUniformTID = uniform?.awayTID ?? 0,
            homeUniformTID = uniform?.homeTID ?? 0,
        };
    }

    static bool Add(DataManager dataMgr, TeamInfo? team, FieldType fieldType, int teamTID, bool isPlayTeam, string error)
    {
        if (team == null)
            return Fail($"{error} : {dataMgr.gameMode}, {fieldType}, {teamTID}");
        (team.myTeam, team.fieldType) = (isPlayTeam, fieldType);
        dataMgr.teamMgr.AddTeam(team);
        return true;
    }

    static bool Fail(string error)
    {
        // The message goes in as an argument, so braces in it aren't read as placeholders.
        Season.Log.Error("{0}", error);
        return false;
    }
}
