/*
 * Asks the user to confirm a season at one difficulty. Apply keeps the difficulty and the
 * callback, compares the team's power with that difficulty's range and shows the rewards.
 * Confirming invokes the callback and hides the popup, while cancelling goes through OnClose,
 * which drops the callback.
 */
using static Manage.Utility;
using static Season.SeasonView;

namespace Season;

/// <summary>Says how the user's team fits a difficulty, and starts the season.</summary>
public sealed class SeasonCreatePopupUI : PopupUI
{
    const int titleText = 2110003,
        fitsText = 2110005,
        asStrongText = 2110006,
        hardText = 2110007,
        othersStrongerText = 2110008,
        easyText = 2110009,
        othersWeakerText = 2110010,
        recommendedText = 2110011,
        hardLinesText = 2110012,
        easyLinesText = 2110013,
        fitsLinesText = 2110014;

    public SeasonDifficultyUI unit_difficulty = null!;
    public SeasonTopRewardsUI unit_Rewards = null!;
    public Text text_desc = null!;

    Action<int>? onCreate;
    int selDiff;

    protected override int titleTID => titleText;

    public bool Apply(int selDiff, DifficultyList list, Action<int>? onCreate)
    {
        (this.selDiff, this.onCreate) = (selDiff, onCreate);
        SetDifficulty(selDiff, list.myTeamPower, list.recommendDifficulty);
        unit_Rewards.SetReward(selDiff);
        return true;
    }

    void SetDifficulty(int difficulty, int myTeamPower, int recommend)
    {
        if (SeasonDifficultyTBL.GetData(difficulty) is not { } row)
            return;
        unit_difficulty.SetDifficulty(row);
        // A recommendation below 1 means there is none, and the line stays empty.
        string advice = recommend < 1 ? "" : GetStringFormat(recommendedText, Utility.GetDifficultyName(recommend));
        // Both limits belong to the fitting range: with 100 to 200, a power of 99 is too weak, 100
        // and 200 fit, and 201 is too strong. A fitting team gets no advice.
        if (myTeamPower < row.minTeamPower)
            UIUtil.SetText(text_desc, hardLinesText, GetString(hardText), GetString(othersStrongerText), advice);
        else if (myTeamPower > row.maxTeamPower)
            UIUtil.SetText(text_desc, easyLinesText, GetString(easyText), GetString(othersWeakerText), advice);
        else
            UIUtil.SetText(text_desc, fitsLinesText, GetString(fitsText), GetString(asStrongText));
    }

    public void OnClickCreate()
    {
        Play(UIEffectSound.Ok);
        if (selDiff > 0)
            onCreate?.Invoke(selDiff);
        // Hides the popup directly, as OnClose would play the cancel sound after the one for OK.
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
