/*
 * Checks the rules of friendly matches and friend groups directly, without a client or server. It
 * covers the translation between a match mode and its settings, the pages on which an invitation
 * may appear, and the way a group replaces and sorts its members.
 */
using Friend;
using Match;
using Rules = Friend.Utility;

namespace Tests.FriendPlay;

public class FriendRuleTests
{
    [Theory]
    [InlineData(MatchMode._01_Action, 1, PlayStyle.PlayAll, BallCountRule.Normal)]
    [InlineData(MatchMode._03_Action, 3, PlayStyle.PlayAll, BallCountRule.Normal)]
    [InlineData(MatchMode._09_Action, 9, PlayStyle.PlayAll, BallCountRule.Normal)]
    [InlineData(MatchMode._09_FullCount, 9, PlayStyle.PlayAll, BallCountRule.FullCount)]
    [InlineData(MatchMode._09_Simulation, 9, PlayStyle.Simul, BallCountRule.Normal)]
    public void A_mode_and_its_settings_lead_to_each_other(MatchMode mode, int innings, PlayStyle style, BallCountRule rule)
    {
        Assert.Equal((innings, style, rule), (Rules.GetPlayInning(mode), Rules.GetPlayStyle(mode), Rules.GetBallCountRule(mode)));
        var setInfo = new SetInfo
        {
            playStyle = style,
            gameRule = rule,
            startInning = Rules.GetStartInning(mode),
        };
        // The way back gets the starting inning, not the number of innings: a game of three starts
        // in the seventh, and one of nine in the first.
        Assert.Equal(mode, Rules.GetMatchMode(setInfo));
    }

    /// <summary>
    /// The same page can give different answers: page 1 of the season lets the invitation through,
    /// but not while isAuto is set. In the friend scene it depends on the page, with 3 open and 4
    /// and 5 closed.
    /// </summary>
    [Theory]
    [InlineData(global::SceneType.MarketScene, 2, false, true)]
    [InlineData(global::SceneType.FriendScene, 3, false, true)]
    [InlineData(global::SceneType.FriendScene, 4, false, false)]
    [InlineData(global::SceneType.FriendScene, 5, false, false)]
    [InlineData(global::SceneType.SeasonScene, 1, false, true)]
    [InlineData(global::SceneType.SeasonScene, 1, true, false)]
    [InlineData(global::SceneType.SeasonScene, 7, false, false)]
    [InlineData(global::SceneType.SeasonScene, 13, false, true)]
    [InlineData(global::SceneType.ShopScene, 0, false, false)]
    [InlineData(global::SceneType.GamePlayScene, 0, false, false)]
    public void An_invitation_interrupts_only_where_nothing_is_under_way(global::SceneType scene, int page, bool isAuto, bool isShown) =>
        Assert.Equal(isShown, Rules.IsAbleFriendlyMatch(scene, page, isAuto));

    [Fact]
    public void A_group_holds_each_user_once_and_sorts_by_absence()
    {
        var group = new Group(4, Group.Type.Friend);
        // Key 1 comes twice, with 5 and then 300 seconds. It ends up first, ahead of the 60
        // seconds of key 2, so the later entry has replaced the earlier one. Zero seconds stand
        // for somebody who is online.
        foreach (var (key, seconds) in new[] { (1, 5), (2, 60), (4, 0), (3, 0), (1, 300) })
        {
            var friend = new User.Friend(key, "", 0, 0, 1);
            friend.SetLogoutSec(seconds == 0, seconds);
            group.Add(friend);
        }
        group.Sort(reverse: true);
        Assert.Equal([1, 2, 4, 3], group.friends.Select(static friend => friend.userKey));
    }
}
