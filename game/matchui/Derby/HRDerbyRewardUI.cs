/*
 * Shows how far the user has hit and how near the total is to each distance reward. A state that
 * shows the panel runs Apply, which hands the user's total to the slider. The slider builds its
 * marks from the reward table on the first successful call and keeps them; later calls only move
 * the fill and pass the total on. Each mark remembers the total it saw last, which is how it tells
 * a reward just reached from an old one.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The distance that the user has hit in this round, and the rewards that it earns.</summary>
public sealed class HRDerbyRewardUI : DerbyPanel
{
    public GameObject group_OnHit = null!;
    public Text label_Distance = null!;
    public RewardSliderUI sliderUI = null!;

    public override void SetActive(GameStateType state)
    {
        base.SetActive(state);
        UIUtil.SetActive(group_OnHit, state == GameStateType.TurnEnd && gameInfo is { isHit: true, isFoul: false } && !isHomerun);
    }

    protected override void Apply(HRDerby derby)
    {
        if (derby.GetPlayerRound()?.GetUserPlayer() is not { } user)
        {
            Season.Log.Error("[HR] hrDerbyPlayer is Null");
            return;
        }
        UIUtil.SetText(label_Distance, MatchUtility.GetHomerunDistanceForUI(true));
        sliderUI.Apply(derby.difficulty, user.totalDistance);
    }
}

/// <summary>A track that fills with the distance, with a mark for each reward.</summary>
public sealed class RewardSliderUI : Component
{
    const float fillTime = 2;

    public Slider slider_Distance = null!;
    public GameObject root_ItemUI = null!;
    public HRDerbyRewardItemUI item_Source = null!;

    readonly List<HRDerbyRewardItemUI> listItemUI = [];
    Routine? filling;

    /// <summary>The meters of the whole track; 0 until its marks are made.</summary>
    float slider_Max;

    public void Apply(int difficulty, float distance)
    {
        // The difficulty counts only until the marks exist. Without reward rows the call ends
        // here, before the division by a slider_Max of 0, and the next call tries again.
        if (listItemUI.Count == 0 && !SetRewardItemUIs(difficulty))
            return;
        SetSliderVal(distance / slider_Max);
        listItemUI.ForEach(mark => mark.Apply(distance));
    }

    bool SetRewardItemUIs(int difficulty)
    {
        if (HomerunDerbyRewardTBL.GetDistanceRewardData(difficulty) is not { } rows)
            return false;
        // The track runs on past the last reward by the distance of the first: rows at 100, 200
        // and 300 give 400, with marks at 0.25, 0.5 and 0.75 of the width. The last row has to be
        // the farthest.
        slider_Max = rows[^1].distance + rows[0].distance;
        foreach (var row in rows)
        {
            var mark = UIUtil.AddRow(root_ItemUI, item_Source);
            mark.rectTransform.anchoredPosition = new(row.distance / slider_Max * root_ItemUI.rectTransform!.width, 0);
            mark.SetRewardData(row);
            listItemUI.Add(mark);
        }
        return true;
    }

    /// <summary>A new round starts from nothing at once.</summary>
    void SetSliderVal(float share)
    {
        float from = slider_Distance.value;
        // Otherwise two routines would write the slider at once.
        filling?.Stop();
        filling = Tween.Run(this, share > from ? fillTime : 0, t => slider_Distance.value = float.Lerp(from, share, t));
    }
}

/// <summary>A reward on the track.</summary>
public sealed class HRDerbyRewardItemUI : UIBase
{
    const int feetText = 9000065,
        meterText = 9000073;
    const int reachedColor = 1,
        aheadColor = 8;

    public Text label_Distance = null!,
        label_RewardVal = null!;
    public Image sprite_Reward = null!;
    public GameObject group_Complete = null!,
        fx_Rewarded = null!;

    int needDistance;
    float prevDistance;

    public void SetRewardData(HomerunDerbyRewardData row)
    {
        needDistance = row.distance;
        UIUtil.SetText(label_RewardVal, Manage.Utility.GetNumberString(row.value));
        UIUtil.SetImage(sprite_Reward, SpriteAtlasType.Common, Manage.Item.Utility.GetMoneyIconName(row.money, false));
    }

    public void Apply(float distance)
    {
        SetDistance();
        // With a need of 500, going from 450 to 520 is new; the next call with 520 is not, so the
        // effect goes off again. prevDistance must therefore be stored last.
        bool isReached = distance >= needDistance,
            isNew = isReached && prevDistance < needDistance;
        if (isNew)
            AppSound.PlayUISound(UIEffectSound.Reward);
        UIUtil.SetColor(label_Distance, isReached ? reachedColor : aheadColor);
        UIUtil.SetActive(group_Complete, isReached);
        UIUtil.SetActive(fx_Rewarded, isNew);
        prevDistance = distance;
    }

    /// <summary>The user may choose the other unit in a pause.</summary>
    void SetDistance()
    {
        if (Option.Match.unitDistance == Option.Match.Distance.Feet)
            UIUtil.SetText(label_Distance, feetText, (int)MatchUtility.ConvertMeterToFt(needDistance));
        else
            UIUtil.SetText(label_Distance, meterText, needDistance);
    }
}
