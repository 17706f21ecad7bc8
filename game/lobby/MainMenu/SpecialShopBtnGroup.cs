/*
 * Shows a button for each of two shop categories while an offer of that category is found, with a
 * text that counts its time down. Apply looks the offers up and starts one CountDown routine for
 * each that it finds. A countdown that ends calls Apply again, which takes the next offer or hides
 * the button.
 */
using System.Collections;
using Shop;

namespace MainMenu;

/// <summary>The buttons of offers that end soon, with the time that is left.</summary>
public sealed class SpecialShopBtnGroup
{
    const float interval = 0.5f;
    const int daysTID = 3000033,
        hoursTID = 3000034;

    public GameObject? group_SpecialShop,
        group_ConditionShop,
        group_SpecialPriceShop,
        group_ConditionShop_RemainTime,
        group_SpecialPriceShop_RemainTime;
    public Text? label_ConditionShop_RemainTime,
        label_SpecialPriceShop_RemainTime;
    UIBase? mono;
    Routine? i_SpecialPriceShop,
        i_ConditionShop;

    public void Apply(UIBase mono)
    {
        this.mono = mono;
        // Both routines stop first, since Apply also runs when just one offer ends; otherwise the
        // other offer would get a second countdown on the same label.
        i_ConditionShop?.Stop();
        i_SpecialPriceShop?.Stop();
        var condition = ShopManager.Inst.GetAnyGoodsByCategory(CategoryType.Condition, true);
        UIUtil.SetActive(group_ConditionShop, condition != null);
        if (condition != null)
            i_ConditionShop = mono.StartRoutine(
                CountDown(condition, group_ConditionShop_RemainTime, label_ConditionShop_RemainTime, () => Apply(mono))
            );
        var special = ShopManager.Inst.GetAnyGoodsByCategory(CategoryType.SpecialPrice, false);
        UIUtil.SetActive(group_SpecialPriceShop, special != null);
        if (special != null)
            i_SpecialPriceShop = mono.StartRoutine(
                CountDown(special, group_SpecialPriceShop_RemainTime, label_SpecialPriceShop_RemainTime, () => Apply(mono))
            );
    }

    static IEnumerator CountDown(GoodsData goods, GameObject? group, Text? label, Action onOver)
    {
        while (!goods.remainTimer.isExpire && !goods.IsComplete)
        {
            UIUtil.SetActive(group, true);
            var timer = goods.remainTimer;
            // From 24 hours on the text gives days and hours, below that hours and minutes: 24
            // hours left take the first form, 23 hours and 59 minutes the second.
            if (timer.totalHours >= 24)
                UIUtil.SetText(label, daysTID, timer.days, timer.hours);
            else
                UIUtil.SetText(label, hoursTID, timer.hours, timer.minutes);
            yield return Wait.Seconds(interval);
        }
        onOver();
    }
}
