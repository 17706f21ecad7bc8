/// <summary>An amount of an item that may expire.</summary>
public class ItemUnitEx : ItemUnit
{
    ExpireTimer expireTimer;

    /// <summary>The lifetime from when it was made or last set; below 1 it never expires.</summary>
    int expireSec { get; set; }

    /// <summary>What it means is up to the code that fills it.</summary>
    public int extraValue { get; private set; }

    public ItemUnitEx() { }

    public ItemUnitEx(int itemTID, long itemCount)
        : base(itemTID, itemCount) { }

    public ItemUnitEx(int itemTID, long itemCount, int expireSec, int extraValue)
        : base(itemTID, itemCount)
    {
        this.extraValue = extraValue;
        SetExprie(expireSec);
    }

    public override bool isValid => base.isValid && (expireSec < 1 || !expireTimer.isExpire);

    public bool IsVaild() => isValid;

    public void SetExprie(int seconds)
    {
        expireSec = seconds;
        expireTimer.Active(seconds);
    }

    /// <summary>The clone's lifetime starts anew.</summary>
    public override ItemUnitEx Clone() => new(itemTID, itemCount, expireSec, extraValue);

    public override string ToString() => $"{base.ToString()}, {expireSec}, {expireTimer.isExpire}, {extraValue}";
}
