/*
 * Changes what an account holds, which lies in two stores: money is kept in fields of the Account
 * in memory and lasts once that is saved, while other items are rows of the item table, written at
 * once. Pay checks the balance through Held and then debits through Change. Give credits through
 * the same Change, except for experience, which it adds to the account directly.
 */
using Manage.Item;

namespace Server;

/// <summary>Debits and credits an account's money and items.</summary>
static class Wallet
{
    public static long Held(this Account who, Db db, int item) =>
        Utility.GetMoneyType(item) is var money and < MoneyType.Max
            ? who.Money(money)
            : db.One($"SELECT count FROM item WHERE account = {who.id} AND item = {item}", r => r.Long());

    /// <summary>Debits money or an item, or refuses the whole message.</summary>
    public static void Pay(this Account who, Db db, int item, long amount)
    {
        // A negative debit would pass the balance check and credit the account. Zero is let
        // through.
        if (amount < 0)
            throw new Refusal(Reason.Wrong);
        var money = Utility.GetMoneyType(item);
        // Change doesn't check the balance, so this has to come first; paying exactly what is held
        // is allowed.
        if (who.Held(db, item) < amount)
            throw new Refusal(money < MoneyType.Max ? Reason.NoMoney : Reason.NoItem);
        who.Change(db, item, -amount);
    }

    public static void Pay(this Account who, Db db, MoneyType money, long amount) => who.Pay(db, ItemOf(money), amount);

    /// <summary>The item that stands for a kind of money.</summary>
    public static int ItemOf(MoneyType money) => Utility.MakeItemUnit(money, 1)!.itemTID;

    /// <summary>Credits money, experience or an item.</summary>
    public static void Give(this Account who, Db db, int item, long count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        if (IsExperience(item))
            who.exp += count;
        else
            who.Change(db, item, count);
    }

    public static bool IsStoredAsItem(int item) => !Utility.IsMoneyType(item) && !IsExperience(item);

    static bool IsExperience(int item) => ItemTBL.Find(item)?.itemEffectType == ItemEffectType.Exp;

    static void Change(this Account who, Db db, int item, long count)
    {
        if (Utility.GetMoneyType(item) is var money and < MoneyType.Max)
        {
            who.AddMoney(money, count);
            return;
        }
        // Adds the signed count to the row: with 5 held, paying 3 leaves 2.
        db.Run($"INSERT INTO item VALUES ({who.id}, {item}, {count}) ON CONFLICT DO UPDATE SET count = count + excluded.count");
        // Paying all 5 leaves 0, and the row goes, so that only positive counts stay stored.
        db.Run($"DELETE FROM item WHERE account = {who.id} AND item = {item} AND count <= 0");
    }

    /// <summary>Changes a balance by a signed amount, unchecked.</summary>
    public static void AddMoney(this Account who, MoneyType type, long amount)
    {
        switch (type)
        {
            case MoneyType.Gold:
                who.gold += amount;
                break;
            case MoneyType.Cash:
                who.cash += amount;
                break;
            case MoneyType.Training:
                who.training += amount;
                break;
            case MoneyType.Potential:
                who.potential += amount;
                break;
            case MoneyType.Mileage:
                who.mileage += amount;
                break;
        }
    }

    /// <summary>
    /// Mileage is the default arm, so a new kind of money needs an arm here as well as a case in
    /// AddMoney.
    /// </summary>
    public static long Money(this Account who, MoneyType type) =>
        type switch
        {
            MoneyType.Gold => who.gold,
            MoneyType.Cash => who.cash,
            MoneyType.Training => who.training,
            MoneyType.Potential => who.potential,
            _ => who.mileage,
        };
}
