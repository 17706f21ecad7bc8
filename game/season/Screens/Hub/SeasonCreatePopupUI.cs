using static Manage.Utility;
using static Season.SeasonView;

namespace Season;

/// <summary>Says how the user's team fits a difficulty, and starts the season.</summary>
public sealed class SeasonCreatePopupUI : PopupUI
{
    public SeasonDifficultyUI unit_difficulty = null!;
    public SeasonTopRewardsUI unit_Rewards = null!;
    public Text text_desc = null!;

    Action<int>? onCreate;
    int selDiff;

    protected override int titleTID => 2110003;

    public bool Apply(int selDiff, DifficultyList list, Action<int>? onCreate)
    {
        (this.selDiff, this.onCreate) = (selDiff, onCreate);
        SetDifficulty(selDiff, list.myTeamPower, list.setRecommendDifficulty);
        unit_Rewards.SetReward(selDiff);
        return true;
    }

    void SetDifficulty(int difficulty, int myTeamPower, int recommend)
    {
        if (SeasonDifficultyTBL.GetData(difficulty) is not { } row)
            return;
        unit_difficulty.SetDifficulty(row);
        string advice = recommend == difficulty ? "" : GetStringFormat(2110011, Utility.GetDifficultyName(recommend));
        if (myTeamPower < row.minTeamPower)
            UIUtil.SetText(text_desc, 2110012, GetString(2110007), GetString(2110008), advice);
        else if (myTeamPower > row.maxTeamPower)
            UIUtil.SetText(text_desc, 2110013, GetString(2110009), GetString(2110010), advice);
        else
            UIUtil.SetText(text_desc, 2110014, GetString(2110005), GetString(2110006));
    }

    public void OnClickCreate()
    {
        Play(UIEffectSound.Ok);
        if (selDiff > 0)
            onCreate?.Invoke(selDiff);
        SetActive(false);
    }

    public void OnClickCancel() => OnClose();

    public override void OnClose()
    {
        Play(UIEffectSound.Cancel);
        onCreate = null;
        base.OnClose();
    }
}
