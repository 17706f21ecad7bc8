/*
 * Holds what tours of the team pages share: equipping an account on the server, going to a page,
 * pressing controls and choosing cards. Step, Confirm, Page and Choose end in Settle, so the next
 * action finds no request pending. Upgrade ends with the click, and its caller has to wait for the
 * result.
 */
using Server;
using TeamManage;

namespace Tests.TeamManagement;

/// <summary>The steps that all ways through team management are made of.</summary>
public abstract class TeamTour : Tour
{
    protected const int whetstone = 9000201,
        money = 9000;

    protected static User.Team team => UserInfo.Inst.team;

    /// <summary>Money, stones, a reserve, one card at +10 and one at +7.</summary>
    protected static void Equip(Probe p)
    {
        (p.me.cash, p.me.gold, p.me.training, p.me.potential) = (money, 10 * money, money, money);
        p.me.Give(p.db, whetstone, 20);
        // Takes every thirteenth row of the table (0, 13, 26 and so on), up to 60 cards.
        Cards.Add(p.db, p.me, [.. PlayerTBL.all.Values.Where((_, i) => i % 13 == 0).Take(60).Select(row => new NewCard(row.cardTID))]);
        var cards = Cards.All(p.db, p.me.id);
        // "with" makes a changed copy, so the level counts only once it is saved. At relies on
        // exactly one card having each of these levels.
        Cards.Save(p.db, cards[0] with { enchant = 10 });
        Cards.Save(p.db, cards[2] with { enchant = 7 });
    }

    protected static PlayerBase At(int level) => team.players.GetPlayers().Single(card => card.enchant == level);

    /// <summary>From the lobby to a page of the team.</summary>
    protected void Open(TeamManage.SceneType type)
    {
        user.Press("MainMenuSceneUI/Team");
        Page(type);
    }

    protected void Page(TeamManage.SceneType type)
    {
        user.WaitFor<TeamManageSceneUI>().OnChange((int)type);
        Settle();
    }

    protected void Settle()
    {
        user.WaitUntilGone("WaitingUI");
        user.Wait(0.6f);
    }

    /// <summary>
    /// Without an outcome the condition holds at once, and Settle is the only wait. Pass one
    /// wherever the next line depends on the server's answer.
    /// </summary>
    protected void Step(string control, Func<bool>? outcome = null)
    {
        user.Press(control);
        user.Until($"{control} has had its effect", outcome ?? (() => true));
        Settle();
    }

    protected void Confirm(Func<bool> outcome)
    {
        user.WaitFor<MessagePopupUI>().OnOk();
        user.Until("the request has had its effect", outcome);
        Settle();
    }

    protected List<PlayerBase> Listed() => [.. user.WaitFor<CardListUI>().cards];

    /// <summary>Clicks the first such card of the list, wherever it has been scrolled to.</summary>
    protected PlayerBase Choose(Func<PlayerBase, bool> match)
    {
        var card = Listed().First(match);
        user.Touch(user.WaitFor<CardListUI>().gameObject, () => user.WaitFor<CardListUI>().onClick!(card));
        Settle();
        return card;
    }

    /// <summary>With stones. The lower the roll, the better.</summary>
    protected void Upgrade(double roll)
    {
        Step("Growth/UseItem");
        Step("PlayerEnchantItemPopupUI/Ok");
        Step("Growth/Upgrade");
        // The roll has to be set before the click that uses it.
        Engine.Chance.Play.Script(roll);
        user.WaitFor<PlayerEnchantPopupUI>().OnClickOk();
    }

    protected void WaitForEnchantButtons() =>
        user.Until("the result can be answered", () => ScreenUser.Shown<PlayerEnchantResultBoxUI>()?.btn_OK.interactable == true);

    protected void WaitForTradeEffect()
    {
        user.WaitFor<TradeFxUI>();
        user.Until("the effect has ended", () => !FxUIBase.IsPlaying());
        Settle();
    }
}
