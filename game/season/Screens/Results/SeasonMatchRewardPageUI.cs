/*
 * Fills the reward page after a season game with up to three gains of money and the experience
 * earned. The base class handles the reward first; if it answers false, or the reward is not a
 * MatchReward with a user's game, Apply stops there and answers false.
 */
namespace Season;

/// <summary>What a season game has paid.</summary>
public sealed class SeasonMatchRewardPageUI : MatchRewardUI
{
    const int gameText = 2102501,
        statsText = 2102514,
        bestPlayerText = 2102502;

    public override bool Apply(Match.GameReward? reward)
    {
        if (!base.Apply(reward) || reward!.grInfo is not MatchReward { userMatch: { } game } gains)
            return false;
        bool isGame = game.matchInfo.matchType is MatchInfo.Type.RS or MatchInfo.Type.AS or MatchInfo.Type.PS;
        unit_title.SetTitle(isGame ? Utility.GetMatchTitleText() : "");
        unit_title.SetLeftTitle(isGame ? Utility.GetMatchSubTitleText() : "");
        unit_title.SetDifficulty(gains.difficulty);
        SetGain(0, gameText, gains.gainMoney);
        SetGain(1, statsText, gains.gainRecMoney);
        SetGain(2, bestPlayerText, gains.gainMvpMoney);
        SetUserExp(gains.userExpPoint, gains.gainExpPoint);
        OnValid();
        return true;
    }

    /// <summary>
    /// Each kind of gain has a fixed index. A missing, invalid or zero gain is left out without
    /// moving the others up.
    /// </summary>
    void SetGain(int index, int titleTID, ItemUnit? gain)
    {
        if (gain is { isValid: true, itemCount: > 0 })
            SetReward(index, titleTID, gain);
    }
}
