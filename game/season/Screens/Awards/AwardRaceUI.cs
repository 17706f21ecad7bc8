/*
 * Fills an award page from the season's ranking. AwardRaceUI holds the shared work, and its sealed
 * subclasses only choose who competes and which reward is shown. Apply finds the race, fills the
 * ranked places, then shows the best player of the user's team or a label in his stead. Each place
 * is drawn by SeasonAwardPlayerRankUI.
 */
using Reward = SeasonAwardRewardData.Type;

namespace Season;

/// <summary>The first three in the race for an award, the best of the user's team, and the reward.</summary>
/// <param name="positions">Those who compete; null for the closers.</param>
public abstract class AwardRaceUI(PlayerPosFlag? positions, Reward reward) : AwardPageUI
{
    /// <summary>
    /// Its length decides how many ranked players are asked for.
    /// </summary>
    public List<SeasonAwardPlayerRankUI> unit_RankPlayer = [];
    public SeasonAwardPlayerRankUI unit_MyTeamPlayer = null!;
    public GameObject label_Empty = null!;
    public SeasonRewardUI unit_ExpectReward = null!;

    public override void Apply(SeasonManager sMgr)
    {
        var ranking = sMgr.playerPosRanking;
        // Closers are looked up by the position CP instead of a flag. Without a ranking the race
        // is null, and the page still opens, with no ranked players and the empty label.
        PlayerPosPTs? race = positions is { } flag ? ranking?.FindPlayerPosInfo(flag) : ranking?.FindPlayerPosInfo(PlayerPosition.CP);
        unit_RankPlayer.Fill(race?.GetRankPlayerList(unit_RankPlayer.Count) ?? [], (place, rank) => place.Apply(rank));
        var mine = race?.GetTeamFirstPlayer(sMgr.userTeamTID);
        // The label and the row exclude each other: exactly one of the two is switched on.
        UIUtil.SetActive(label_Empty, mine == null);
        UIUtil.SetActive(unit_MyTeamPlayer, mine != null);
        if (mine != null)
            unit_MyTeamPlayer.Apply(mine);
        unit_ExpectReward.SetAwardReward(sMgr.difficulty, reward);
    }
}

public sealed class SeasonMVPAwardUI() : AwardRaceUI(PlayerPosFlag.All, Reward.Season_MVP);

public sealed class BestPitcherAwardUI() : AwardRaceUI(PlayerPosFlag.Pitcher, Reward.Best_Pitcher);

public sealed class BestBatterAwardUI() : AwardRaceUI(PlayerPosFlag.Batter, Reward.Best_Batter);

/// <summary>
/// The null sends Apply to its lookup by position.
/// </summary>
public sealed class BestCloserAwardUI() : AwardRaceUI(null, Reward.Best_Closer);

/// <summary>A player with his place and his points.</summary>
public sealed class SeasonAwardPlayerRankUI : Component
{
    const int rankText = 2102073,
        pointsText = 2102077;

    public PlayerCard_Small playerCard = null!;
    public Tarq.UI.UILabel label_Rank = null!;
    public Text label_Point = null!;
    public GameObject? go_MyTeam;

    public void Apply(PlayerPosRank rank)
    {
        SeasonView.SetCard(playerCard, rank.data.record);
        UIUtil.SetText(label_Rank, rankText, rank.rank);
        // The place sets the colour as well as the text.
        label_Rank.SetColorOption(rank.rank);
        UIUtil.SetText(label_Point, pointsText, rank.data.point);
        UIUtil.SetActive(go_MyTeam, rank.data.userTeam);
    }
}
