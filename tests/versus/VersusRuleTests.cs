/*
 * Checks the rules for rank points, streaks, pass rewards and missions, and the layout of the
 * versus messages. The rule tests bring a model into a known state, apply one step and compare
 * what it then holds. The layout tests hand a flat list of values to Read, which writes them to
 * bytes and lets a message read them back. The values are mostly distinct, so a swapped field
 * turns up under the wrong name.
 */
using Net;
using Server;
using Versus;
using static Net.GProtocol;
using static Versus.MatchResult;
using MatchResult = Versus.MatchResult;
using State = Versus.PassReward.State;

namespace Tests.VersusPlay;

/// <summary>The models' own rules, and the order and width of the messages' fields.</summary>
public class VersusRuleTests : EngineTest
{
    public VersusRuleTests()
    {
        ServerProcess.LoadTables();
        VersusManager.Inst.Initialize();
    }

    /// <summary>
    /// The week starts at 1000 points, so a rival of 1000 is an even match: a win brings 16, a loss
    /// costs 12. Beating one with 1400 brings 29, and one with 200 still 5. Wins add a bonus of 2
    /// after two in a row and 10 after twenty.
    /// </summary>
    [Theory]
    [InlineData(Win, 1000, 0, 16, 0)]
    [InlineData(Lose, 1000, 5, -12, 0)]
    [InlineData(Draw, 1000, 5, 2, 0)]
    [InlineData(Win, 1400, 2, 29, 2)]
    [InlineData(Win, 200, 20, 5, 10)]
    public void Rank_points_follow_the_odds_and_a_streak_adds_to_them(MatchResult result, int rival, int streak, int points, int bonus)
    {
        var week = new RankedWeek { streak = streak };
        // Count returns the points and the bonus and also books them, so the week can be compared
        // only after this call.
        Assert.Equal((points, bonus), week.Count(result, rival));
        Assert.Equal((1000 + points + bonus, result == Win ? streak + 1 : 0), (week.points, week.streak));
    }

    /// <summary>
    /// Two wins and a draw end at zero without a broken streak, because two are not yet one; a loss
    /// after three does break it.
    /// </summary>
    [Theory]
    [InlineData(3, Lose, 0, true, false)]
    [InlineData(2, Draw, 0, false, false)]
    [InlineData(2, Win, 3, false, true)]
    public void A_streak_counts_from_three(int before, MatchResult result, int after, bool isBroken, bool isStreak)
    {
        // The count before the game has to be in the model first, since the reward is built from
        // that model.
        VersusHands.ranked.SetStreakWinCount(before, before);
        var reward = new MatchReward(VersusHands.ranked).actionReward!;
        reward.SetStreakWinInfo(9, result);
        Assert.Equal((after, isBroken, isStreak), (reward.winStreakCount, reward.isBreakWinStreak, reward.isWinStreak));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Claim_all_leaves_what_is_claimed_and_the_final_free_reward(bool isBought)
    {
        var pass = new Pass();
        pass.SetSeason(1, 99_999, 1);
        pass.SetPassBuy(isBought);
        pass.rows!.ForEach(row => pass.AddPassReward(new(row.rank, row.rewardType)));
        pass.SetPassRewardState(1, 1, State.Complete, State.None);
        pass.MarkAll();
        // 99,999 points give rank 29 in a pass of thirty rewards (1 + 28 + 1), so the last free
        // side stays at Normal. The premium sides depend on the purchase alone: once bought, the
        // last one goes to Use as well.
        Assert.Equal(29, pass.rank);
        Assert.Equal([State.Complete, .. Enumerable.Repeat(State.Use, 28), State.Normal], pass.passRewards.Select(static r => r.stateFree));
        Assert.All(pass.passRewards, reward => Assert.Equal(isBought ? State.Use : State.Normal, reward.statePremium));
    }

    /// <summary>
    /// Home run goals lie at 10, 20 and so on. Ten reaches the first; once that is claimed, ten is
    /// measured against 20 and the mission is Doing again. With ten goals claimed none is left, so
    /// even a value of 0 gives Complete.
    /// </summary>
    [Theory]
    [InlineData(9, 0, Versus.Mission.State.Doing)]
    [InlineData(10, 0, Versus.Mission.State.Reward)]
    [InlineData(10, 1, Versus.Mission.State.Doing)]
    [InlineData(0, 10, Versus.Mission.State.Complete)]
    public void A_mission_looks_at_its_next_goal(int value, int claimed, Versus.Mission.State state)
    {
        var mission = new Versus.Mission(Versus.Mission.Type.Homerun);
        mission.SetMission(value, claimed);
        Assert.Equal(state, mission.state);
    }

    /// <summary>A byte stands for itself, an int for four bytes, and so on.</summary>
    static T Read<T>(params object[] fields)
        where T : Body, new()
    {
        var writer = new PacketWriter(null, 1024);
        // The Serialize overload is picked by the run-time type of the value, so that type decides
        // how many bytes are written.
        foreach (dynamic field in fields)
            writer.Serialize(field);
        var (body, reader) = (new T(), new PacketReader(writer.body.ToArray()));
        body.Fields(new Wire(reader));
        // Bytes left over would mean that the message reads fewer or narrower fields than were
        // written.
        Assert.Equal(0, reader.left);
        return body;
    }

    /// <summary>
    /// A bare literal such as 1 would be boxed as an int and take four bytes.
    /// </summary>
    static byte B(int value) => (byte)value;

    [Fact]
    public void The_league_load_has_its_fields_in_order()
    {
        object[] head = [1, 2, 3, 4, 5, 0, B(1), 6, 7, 8, 9, 0];
        // The leading B(1) is the number of rows that follow, as it is for the missions and the
        // received rewards. The closing 255 reads as max, the result of an opponent not yet
        // played.
        object[] opponents = [B(1), B(2), 11, B(0), "name", 12, 13, 14, 15L, 16, B(255)];
        var a = Read<A_PVPSIMUL_LOAD>([.. head, .. opponents, B(1), 3, 21, 22, B(1), 31, B(2), B(0), B(1)]);
        Assert.Equal(
            [1, 2, 3, 4, 5, 6, 7, 8, 9],
            new[] { a.season, a.passExp, a.win, a.lose, a.draw, a.passTerm, a.seasonSec, a.refillSec, a.freeRefreshSec }
        );
        var o = a.opponents[0];
        Assert.Equal(
            (2, 11, 12, 13, 14, 15L, 16, max),
            (o.slotIndex, o.accountID, o.teamTID, o.power, o.nationTID, o.expPoint, o.winBonusPoint, o.result)
        );
        Assert.Equal((new(Versus.Mission.Type.Homerun, 21, 22), new(31, 2, false, true)), (a.missions[0], a.received[0]));
    }

    [Fact]
    public void The_ranked_load_and_the_end_of_a_week_have_their_fields_in_order()
    {
        var a = Read<A_PVPACTION_LOAD>([.. Enumerable.Range(1, 15).Cast<object>(), B(1), 1, 2, 3, B(0), "name", 4, 5, 6, 7L, 8]);
        Assert.Equal(Enumerable.Range(1, 7), [a.season, a.rankPoint, a.win, a.lose, a.draw, a.streak, a.maxStreak]);
        Assert.Equal(
            Enumerable.Range(8, 8),
            [a.rank, a.streakRank, a.prevRank, a.prevStreakRank, a.seasonSec, a.refillSec, a.penaltySec, a.inQueue]
        );
        var r = a.rankers[0].ToRank();
        Assert.Equal(Enumerable.Range(1, 8), [r.rank, r.prevRank, r.gameIndex, r.teamID, r.power, r.nationID, (int)r.userExp, r.rankPoint]);

        var e = Read<E_PVPACTION_END>([.. Enumerable.Range(1, 11).Cast<object>(), B(1), 12, 13]);
        Assert.Equal(Enumerable.Range(1, 6), [e.endSeasonNo, e.newSeasonNo, e.prevScore, e.rankPoint, e.prevRank, e.prevStreakRank]);
        Assert.Equal((7, 8, 9, 10, new ItemRow(12, 13)), (e.prevWin, e.prevLose, e.prevDraw, e.prevMaxWinning, e.items[0]));
    }

    [Fact]
    public void The_ends_of_both_kinds_of_match_have_their_fields_in_order()
    {
        object[] gains = [11L, 12L, 0L, 13L, 14L, 15L, 16L];
        object[] noFigures = [(ushort)0, B(0), B(0), B(0), B(0)];
        var league = Read<AX.E_PVPSIMUL_MATCHEND>([1, 2, 3, 4, .. gains, B(1), 3, 9, .. noFigures]);
        Assert.Equal((1, 2, 3, 4), (league.playPoint, league.matchPoint, league.bonusPoint, league.passPoint));
        Assert.Equal([(Versus.Mission.Type.Homerun, 9)], league.missions);
        var game = Read<AX.E_PVPACTION_MATCHEND>([1, 2, 3, 4, 5, .. gains, .. noFigures]);
        Assert.Equal((1, 2, 3, 4, 5), (game.matchPoint, game.bonusPoint, game.rankPoint, game.maxStreak, game.rankNo));
        var g = game.gains;
        Assert.Equal([11, 12, 13, 14, 15, 16], new[] { g.gainMoney, g.gainRecMoney, g.gainExp, g.gold, g.cash, g.expPoint });
    }

    [Fact]
    public void A_record_answer_names_cards_by_the_low_half_of_their_key_and_keeps_eleven_games()
    {
        object[] counters = [.. Enumerable.Range(1, 18).Select(static value => (object)(ushort)value)];
        object[] game = [1, B(0), "name", 2, 3, 4L, B(1), 5, 6, 7];
        // The 36 team counters are 18 for pitching and then 18 for batting, so PError reads 18 and
        // Game 19. No pitcher and one batter follow, then twelve games.
        var a = Read<A_PVPSIMUL_RECORD>([
            .. Enumerable.Range(1, 36).Cast<object>(),
            (ushort)0,
            (ushort)1,
            (1L << 32) + 105,
            .. counters,
            B(12),
            .. Enumerable.Repeat(game, 12).SelectMany(static fields => fields),
        ]);
        var record = new Versus.Record();
        a.Apply(record, teamTID: 1);
        Assert.Equal((18, 19), (record.teamPitcherRecord![PitcherRecord.Type.PError], record.teamBatterRecord![BatterRecord.Type.Game]));
        // The key was (1L << 32) + 105, and only its low 32 bits name the card.
        Assert.Equal((105, 7), (record.batterRecords[0].cardTID, record.batterRecords[0][BatterRecord.Type.Homerun]));
        var m = record.recentTenMatches[^1];
        Assert.Equal(
            (11, 2, Lose, 5, 6, 7),
            (record.recentTenMatches.Count, m.userTeamID, m.matchResult, m.awayScore, m.homeScore, m.getPoint)
        );
    }
}
