/*
 * Holds one Point for each MoneyType with its current and its previous amount. SetValue moves only
 * the current one, so InitPrevExchange has to be called before a change that is to be measured: at
 * 100, then SetValue to 130, GetChangedValue gives 30.
 */
namespace User;

/// <summary>Every kind of money, with its amount before the latest change.</summary>
public sealed class GameMoney
{
    sealed class Point(MoneyType type)
    {
        public readonly MoneyType type = type;
        public long current { get; private set; }
        public long previous { get; private set; }

        public void Reset() => current = previous = 0;

        public void SetValue(long value) => current = value;

        public void AddValue(long value) => current += value;

        public void SetPreviousValue() => previous = current;

        public long GetChangedValue() => current - previous;
    }

    readonly List<Point> moneys = [];

    public GameMoney()
    {
        // Adds the points in the order of the enum, since GetMoney uses the type as index. This
        // relies on Gold being 0.
        for (var type = MoneyType.Gold; type < MoneyType.Max; type++)
            moneys.Add(new(type));
    }

    Point? GetMoney(MoneyType type)
    {
        if (type is >= 0 and < MoneyType.Max)
            return moneys[(int)type];
        // Max and anything outside the range is logged; callers then return 0 or false, or change
        // nothing.
        Log.Break(" >> Money Type erorr : {0}", type);
        return null;
    }

    public long GetValue(MoneyType type) => GetMoney(type)?.current ?? 0;

    public void SetValue(MoneyType type, long value) => GetMoney(type)?.SetValue(value);

    public long GetChangedValue(MoneyType type) => GetMoney(type)?.GetChangedValue() ?? 0;

    public bool InitPrevExchange(MoneyType type)
    {
        if (GetMoney(type) is not { } money)
            return false;
        money.SetPreviousValue();
        return true;
    }

    /// <summary>
    /// Clears both amounts, so no change is reported afterwards.
    /// </summary>
    public void Reset() => moneys.ForEach(static m => m.Reset());

    // Nothing in the game uses these.
    public void AddValue(MoneyType type, long value) => GetMoney(type)?.AddValue(value);

    public long GetPreviousValue(MoneyType type) => GetMoney(type)?.previous ?? 0;
}
