/*
 * Holds a user's public identity and level, and follows experience that may run ahead of that
 * level. LevelUp.accuLevel takes each new total first. The account catches up at once when the
 * change is forced, and otherwise through OnLevelUp or OnApplying. Until then isLevelUp and
 * isBuildUp show the gap between the two.
 */
using System.Globalization;

namespace User;

/// <summary>A level and the experience that gives it.</summary>
public readonly record struct Level(int value, long expPoint)
{
    /// <summary>
    /// Looks the level up in the table, so it fits the experience; the constructor with two values
    /// takes them as they are.
    /// </summary>
    public Level(long expPoint)
        : this(UserLevelTBL.GetLevelFromExp(expPoint), expPoint) { }

    /// <summary>
    /// The type of the cast decides which number comes out: int gives the level, long the
    /// experience.
    /// </summary>
    public static explicit operator int(Level level) => level.value;

    public static explicit operator long(Level level) => level.expPoint;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{value}, exp {expPoint:n0}");
}

/// <summary>What others see of a user.</summary>
public sealed class Account
{
    public int accountID { get; private set; }
    public string accountName { get; private set; } = "";
    public int accountNationTID { get; private set; }

    /// <summary>The level that the user was shown and rewarded for.</summary>
    public Level accountLevel { get; private set; }

    public Account() { }

    public Account(int accountID, string accountName, int nationTID, long expPoint)
    {
        Set(accountID, accountName, nationTID);
        SetExpPoint(expPoint);
    }

    public void Reset()
    {
        Set(0, "", 0);
        // Sets level 0 and experience 0 without asking the table, unlike SetExpPoint(0).
        accountLevel = default;
    }

    public void Set(int accountID, string name, int nationTID) =>
        (this.accountID, accountName, accountNationTID) = (accountID, name, nationTID);

    public void SetName(string name) => accountName = name;

    public void SetNationTID(int nationTID) => accountNationTID = nationTID;

    public void SetExpPoint(long expPoint) => accountLevel = new(expPoint);

    public void SetLevel(Level level) => accountLevel = level;

    /// <summary>
    /// A shallow copy is enough: the fields are numbers, an immutable string and a Level, which is
    /// a value, so later changes to one account do not reach the other.
    /// </summary>
    public Account Clone() => (Account)MemberwiseClone();

    public override string ToString() =>
        $"{GetType().Name} ID({accountID}), {accountName}, LV({accountLevel.value}), {Manage.Utility.GetNationIconName(accountNationTID)}";

    // Nothing in the game uses this.
    public void SetUID(int accountID) => this.accountID = accountID;
}

/// <summary>Follows the experience that the server reports. The account's level comes after, reward by reward.</summary>
public sealed class LevelUp(Account account)
{
    /// <summary>
    /// Starts level with the account, so no reward is waiting at first.
    /// </summary>
    public Level accuLevel { get; private set; } = account.accountLevel;
    public Level userLevel => account.accountLevel;

    /// <summary>A reward is waiting.</summary>
    public bool isLevelUp => userLevel.value < accuLevel.value;
    /// <summary>
    /// Can be true together with isLevelUp, which is why ToString asks for the level first.
    /// </summary>
    public bool isBuildUp => userLevel.expPoint < accuLevel.expPoint;

    public void Reset() => accuLevel = default;

    /// <summary>
    /// Takes the new total, not a gain. Without force the account stays behind until OnLevelUp or
    /// OnApplying.
    /// </summary>
    public void SetExpPoint(long expPoint, bool force)
    {
        accuLevel = new(expPoint);
        if (force)
            OnApplying();
    }

    /// <summary>
    /// Adds to the accumulated total and not to the account's, so gains that are not yet applied
    /// are kept.
    /// </summary>
    public void AddExpPoint(long expPoint, bool force) => SetExpPoint(accuLevel.expPoint + expPoint, force);

    public void OnApplying() => account.SetLevel(accuLevel);

    /// <summary>The reward of a level was given.</summary>
    public void OnLevelUp(int level)
    {
        // With accuLevel at 7, OnLevelUp(6) moves the account only to the startPoint of row 6.
        // OnLevelUp(7) then copies accuLevel with all its experience, and nothing is waiting any
        // more. A level below accuLevel without a row leaves the account as it was.
        if (accuLevel.value <= level)
            OnApplying();
        else if (UserLevelTBL.GetData(level) is { } row)
            account.SetExpPoint(row.startPoint);
    }

    public override string ToString()
    {
        string state =
            isLevelUp ? "<color=red>level up</color>"
            : isBuildUp ? "<color=yellow>build up</color>"
            : "none";
        return $"User Level( <color=white>{userLevel}</color> ), Accumulated Level( <color=yellow>{accuLevel}</color> ), State( {state} )";
    }
}
