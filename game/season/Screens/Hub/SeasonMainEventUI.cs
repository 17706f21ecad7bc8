/*
 * Fills the hub's panel for a day off, the home run derby or the all-star game. Each public method
 * chooses a title, a picture and a reward and hands them to Show, which writes them to the shared
 * widgets. Show first puts both all-star effects out, so what an earlier day left running cannot
 * stay on a derby or a day off.
 */
namespace Season;

/// <summary>The hub on a day off, on derby day and on all-star day.</summary>
public sealed class SeasonMainEventUI : Component
{
    const int dayOffText = 2111010,
        derbyText = 2111011,
        championRewardText = 2111012,
        allStarText = 2111013,
        winRewardText = 2111014;

    public Text text_title = null!,
        text_reward = null!;
    public RawImage image_emblem = null!;
    public GameObject root_reward = null!,
        fx_once_AllStars = null!,
        fx_loop_AllStars = null!;
    public ItemUnitUI unit_reward = null!;

    public void ApplyBreakTime() => Show(dayOffText, "BG_REST", 0, null);

    public void ApplyHRDerby(int diff)
    {
        // Without a reward row for this difficulty the reward stays null, and Show hides the whole
        // reward area.
        var row = HomerunDerbyRewardTBL.GetWinReward(diff);
        Show(derbyText, "BG_HR_DERBY", championRewardText, row == null ? null : Manage.Item.Utility.MakeItemUnit(row.money, row.value));
    }

    public void ApplyAllStar(int diff, bool fx_once)
    {
        var row = AllStarRewardTBL.GetData(diff, (int)AllStarRewardData.Type.Win);
        Show(allStarText, "BG_ALLSTAR", winRewardText, row == null ? null : Manage.Item.Utility.MakeItemUnit(row.money, row.value));
        // The effects must come after Show, which switches both of them off.
        UIUtil.SetActive(fx_once_AllStars, fx_once);
        UIUtil.SetActive(fx_loop_AllStars, true);
    }

    void Show(int titleTID, string picture, int rewardTID, ItemUnit? reward)
    {
        HideEffects();
        UIUtil.SetText(text_title, titleTID);
        SeasonView.SetTexture(image_emblem, picture);
        UIUtil.SetActive(root_reward, reward != null);
        if (reward == null)
            return;
        UIUtil.SetText(text_reward, rewardTID);
        unit_reward.Apply(reward);
    }

    protected override void OnDisabled() => HideEffects();

    void HideEffects()
    {
        UIUtil.SetActive(fx_once_AllStars, false);
        UIUtil.SetActive(fx_loop_AllStars, false);
    }
}
