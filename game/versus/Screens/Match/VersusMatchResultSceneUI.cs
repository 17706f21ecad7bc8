namespace Versus;

/// <summary>The two pages after a match against another manager: its result, and the reward page that the layout names.</summary>
public sealed class VersusMatchResultSceneUI : MatchResultPagesUI
{
    public void Apply(Match.DataManager dataMgr)
    {
        uiResult?.Apply(dataMgr);
        uiReward.Apply(dataMgr.gameReward);
    }
}
