/*
 * Runs a league season from the first load to its pay-out. Loading ends a season whose term has
 * passed and starts one with three drawn opponents. A match start checks the slot, spends tickets
 * and opens a game against one of them, and Finish passes its end to Book, which enters it into
 * the season, the opponent's row and the missions. The tables league and league_opponent carry the
 * state between requests, and MatchResult.max in an opponent's row stands for a game not yet
 * played. Loading has to come first: rerolls and match starts refuse without a season of the
 * current term.
 */
using Net;
using Versus;
using static Net.GProtocol;
using static PvPSimulDefineType;
using RewardType = PvPSimulGameResultRewardData.RewardType;

namespace Server;

/// <summary>League play: seasons of simulated games against three computer managers at a time.</summary>
sealed class League : RelayMode
{
    /// <summary>The pass points that each stronger opponent adds to a win.</summary>
    const int bonusPerSlot = 5;

    /// <summary>The opponents' strengths as shares of the player's, so far apart that he sees who is worth the bonus.</summary>
    static readonly float[] strengths = [0.98f, 1, 1.02f];

    internal override GameMode mode => GameMode.NetworkMatch_Simul;
    internal override TicketRule? ticket => TicketRule.league;

    public A_PVPSIMUL_LOAD R_PVPSIMUL_LOAD(R_PVPSIMUL_LOAD m)
    {
        // Stands before the season is read: a game booked after that would be missing from the
        // numbers answered here and from what End pays.
        Feature<Matches>().CatchUp(me);
        var season = LeagueSeason.Find(db, me.id);
        if (season != null && season.term < Calendar.term)
        {
            End(season);
            season = null;
        }
        // DrawOpponents also saves, so the new season gets its row there.
        if (season == null)
            DrawOpponents(season = new() { account = me.id, term = Calendar.term });
        return new()
        {
            season = season.number,
            passExp = season.points,
            win = season.wins,
            lose = season.losses,
            draw = season.draws,
            passBuy = (byte)(season.premium ? 1 : 0),
            passTerm = season.passTerm,
            seasonSec = Calendar.secondsToNextTerm,
            refillSec = Feature<TicketRefills>().SecondsToNext(me, TicketRule.league),
            freeRefreshSec = SecondsToFreeReroll(season),
            opponents = Opponents(me),
            missions = Feature<RecordMissions>().All(me.id),
            received = Feature<SeasonPass>().Received(season),
        };
    }

    /// <summary>Mails what was earned and not claimed, and forgets the season.</summary>
    void End(LeagueSeason season)
    {
        // Collected while the season's row and records still exist; both are cleared below.
        List<ItemUnit> rest = [.. Feature<SeasonPass>().TakeRest(season), .. Feature<RecordMissions>().Unclaimed(me.id)];
        Mail(me.id, MailKind.Versus, SeasonPass.Merged(Rows(rest)));
        Feature<VersusRecords>().Clear(me, mode);
        // Saving over an existing row does not update its term, so the old row has to go before
        // the next season is stored.
        db.Run($"DELETE FROM league WHERE account = {me.id}");
        // Numbers count from 1, and terms may have been skipped: a player who left in term 3 and
        // returns in term 6 sees season 4 end and season 7 begin.
        Push(new E_PVPSIMUL_END { endSeasonNo = season.number, newSeasonNo = Calendar.term + 1 });
    }

    public A_PVPSIMUL_REROLLENEMY R_PVPSIMUL_REROLLENEMY(R_PVPSIMUL_REROLLENEMY m)
    {
        RefuseDuringMatch();
        var season = CurrentSeason();
        switch (m.reRollType)
        {
            // A new season has 0 here, so its first free reroll is open at once. The table's value
            // is multiplied by 60 to get seconds: 30 closes it for 1800. The new time is stored by
            // DrawOpponents, not here.
            case RerollEnemy.Free when now >= season.freeRerollAt:
                season.freeRerollAt = now + PvPSimulDefineTBL.GetData(eVersusDefine_FreeRefreshCoolTime) * 60;
                break;
            case RerollEnemy.Paid:
                me.Pay(db, PvPSimulDefineTBL.GetData(eVersusDefine_RefreshItem), PvPSimulDefineTBL.GetData(eVersusDefine_RefreshItemCount));
                break;
            // Open once no opponent is left at MatchResult.max, that is, when all have been
            // played.
            case RerollEnemy.MatchFinish when Opponents(me).TrueForAll(static row => row.result != MatchResult.max):
                break;
            // Also reached when the condition of a case above fails, such as a free reroll asked
            // for too early.
            default:
                throw Refuse(Reason.NotNow);
        }
        DrawOpponents(season);
        return new()
        {
            reRollType = m.reRollType,
            freeRefreshSec = SecondsToFreeReroll(season),
            gold = me.gold,
            cash = me.cash,
            opponents = Opponents(me),
        };
    }

    static int SecondsToFreeReroll(LeagueSeason season) => (int)Math.Max(0, season.freeRerollAt - now);

    /// <summary>A weaker manager, an even one and a stronger one, each of another team, and none of the last three. Saves the season.</summary>
    void DrawOpponents(LeagueSeason season)
    {
        // The count is part of the dice's seed, so it goes up before the throw and is saved;
        // otherwise the next draw would start from the same seed.
        season.rerolls++;
        season.Save(db);
        // Read before the DELETE below, while the old opponents are still in the table.
        var used = Opponents(me).ConvertAll(static row => row.accountID);
        var dice = Managers.Dice(me.id, $"league {season.term}", season.rerolls);
        int power = UserData.Power(db, me);
        List<Manager> drawn = [];
        foreach (float strength in strengths)
        {
            // A player of power 10000 gets candidates around 9800, 10000 and 10200. Everyone drawn
            // joins the used list, so that the next strength does not bring him again.
            var near = Managers.Near(db, (int)(power * strength), Players.MaxSlot, dice, used);
            // When every candidate shares a team with somebody already drawn, the first is taken
            // all the same: a full set of three matters more than different teams.
            var next = near.Find(manager => !drawn.Exists(other => other.team == manager.team)) ?? near[0];
            drawn.Add(next);
            used.Add(next.id);
        }
        db.Run($"DELETE FROM league_opponent WHERE account = {me.id}");
        // Slots follow the managers' real power, not the order of drawing, because the win bonus
        // is computed from the slot: 0, 5 and 10 points from weakest to strongest.
        foreach (var (slot, manager) in drawn.OrderBy(static manager => manager.power).Index())
            db.Run($"INSERT INTO league_opponent VALUES ({me.id}, {slot}, {manager.id}, {manager.power}, {MatchResult.max})");
    }

    /// <summary>
    /// The reader takes the columns one after another, so the initializers must stay in the order
    /// of the SELECT.
    /// </summary>
    List<OpponentRow> Opponents(Account who) =>
        db.All(
            $"""
            SELECT slot, id, name, team, power, nation, exp, slot * {bonusPerSlot}, result
            FROM league_opponent JOIN account ON id = opponent WHERE account = {who.id} ORDER BY slot
            """,
            r => new OpponentRow
            {
                slotIndex = r.Int(),
                accountID = r.Int(),
                accountName = r.Text(),
                teamTID = r.Int(),
                power = r.Int(),
                nationTID = r.Int(),
                expPoint = r.Long(),
                winBonusPoint = r.Int(),
                result = (MatchResult)r.Int(),
            }
        );

    public A_PVPSIMUL_MATCHSTART R_PVPSIMUL_MATCHSTART(R_PVPSIMUL_MATCHSTART m)
    {
        RefuseDuringMatch();
        var opponent = Opponents(me).Find(row => row.slotIndex == m.slotNo) ?? throw Refuse(Reason.Wrong);
        // Called for its refusal alone: opponents of a season that is over are still in the table
        // and must not be played.
        CurrentSeason();
        if (opponent.result != MatchResult.max)
            throw Refuse(Reason.NotNow);
        // Comes after all the checks above, so that a refused start costs no tickets.
        var tickets = Feature<TicketRefills>().Spend(me, TicketRule.league);
        var rival = Who(opponent.accountID);
        var (away, home) = Chance.Play.value < 0.5 ? (me, rival) : (rival, me);
        Feature<Matches>().Open(mode, away, home);
        return new() { slotNo = m.slotNo, usedTickets = tickets };
    }

    /// <summary>One that is over has no opponents any more: the hub's next load ends it.</summary>
    LeagueSeason CurrentSeason() =>
        LeagueSeason.Of(db, me) is var season && season.term == Calendar.term ? season : throw Refuse(Reason.NotNow);

    /// <summary>
    /// Rerolling during a game would delete the opponent's row, and Book would then find neither
    /// his bonus nor a place for the result.
    /// </summary>
    void RefuseDuringMatch()
    {
        if (KeptMatches.Find(db, me.id, mode) != null)
            throw Refuse(Reason.NotNow);
    }

    internal override EventWithResult Finish(Account who, MatchEnd end)
    {
        var message = Book(who, VersusGame.Of(end));
        message.final = end.ToResult();
        return message;
    }

    /// <summary>Enters a game into the player's season.</summary>
    internal AX.E_PVPSIMUL_MATCHEND Book(Account who, VersusGame game)
    {
        // Takes the stored season even if its term has passed, so a game that ends late still
        // counts there until the next load closes it.
        var season = LeagueSeason.Of(db, who);
        var end = new AX.E_PVPSIMUL_MATCHEND();
        // A forfeited game brings no points and no mission progress, but its result still enters
        // the tallies below.
        if (!game.isForfeit)
        {
            var opponent = Opponents(who).Find(row => row.accountID == game.opponent);
            end.playPoint = PassPoints(RewardType.GamePlay);
            // A draw pays the mean of win and defeat, rounded down: 30 and 15 give 22.
            end.matchPoint = game.result switch
            {
                MatchResult.Win => PassPoints(RewardType.Win),
                MatchResult.Lose => PassPoints(RewardType.Lose),
                _ => (PassPoints(RewardType.Win) + PassPoints(RewardType.Lose)) / 2,
            };
            end.bonusPoint = game.isWon ? opponent?.winBonusPoint ?? 0 : 0;
            end.missions = Feature<RecordMissions>().Count(who.id, game.stats);
        }
        int gained = end.playPoint + end.matchPoint + end.bonusPoint;
        end.passPoint = season.points += gained;
        season.wins += game.isWon ? 1 : 0;
        season.losses += game.result == MatchResult.Lose ? 1 : 0;
        season.draws += game.result == MatchResult.Draw ? 1 : 0;
        season.Save(db);
        // Replaces MatchResult.max, which bars a second game against this opponent and counts
        // toward the reroll after all games.
        db.Run($"UPDATE league_opponent SET result = {game.result} WHERE account = {who.id} AND opponent = {game.opponent}");
        end.gains = Feature<VersusRecords>().Close(who, mode, game, gained);
        return end;
    }

    /// <summary>
    /// A type without a row in the table is worth 0.
    /// </summary>
    static int PassPoints(RewardType type) => PvPSimulSeasonPassPointTBL.Inst.GetData(type)?.itemValue ?? 0;

    protected internal override void Summarize(A_MAINMENU_LOAD summary)
    {
        var card = summary.container.simulData;
        card.remainSec = Calendar.secondsToNextTerm;
        var season = LeagueSeason.Find(db, me.id);
        // The menu shows an outdated or missing season as a fresh one with 0 points. This one is
        // not saved; ending the old season is left to the hub's load.
        if (season?.term != Calendar.term)
            season = new() { term = Calendar.term };
        (card.score, card.passTerm) = (season.points, season.passTerm);
    }
}
