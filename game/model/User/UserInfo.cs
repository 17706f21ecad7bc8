/*
 * Holds the state of the signed-in user in one singleton and passes each change on to the part
 * that keeps it. The account object is shared with accountLevelUp, so level and experience work on
 * the same data. Initialize and Destroy both empty the existing instance. Money goes through
 * accountMoney: SetMoney calls InitPrevExchange before it writes, while SetMoneyWithoutSave writes
 * at once.
 */
using User;

/// <summary>The signed-in user: only answers and events of the servers change him.</summary>
public sealed class UserInfo : Singleton<UserInfo>
{
    /// <summary>The account has no team yet.</summary>
    public bool isAccountCreate { get; private set; }
    bool isWhiteListAccount { get; set; }
    public readonly Account account = new();
    public readonly LevelUp accountLevelUp;

    /// <summary>The number of changes made; the first is free.</summary>
    public int nameChangeCount { get; private set; }
    public int teamChangeCount { get; private set; }
    public int nationChangeCount { get; private set; }
    public int maxPlayerInvenCount { get; private set; }
    readonly GameMoney accountMoney = new();
    public readonly Team team = new();
    public readonly Items items = new();
    public readonly Mails mails = new();
    public readonly User.Club club = new();

    /// <summary>
    /// Field initialisers run before this body, so account exists when it is handed over.
    /// </summary>
    UserInfo() => accountLevelUp = new(account);

    public int accountID => account.accountID;
    public string accountName => account.accountName;
    public int accountNationTID => account.accountNationTID;
    public Level accountLevel => account.accountLevel;

    public long gold => GetMoney(MoneyType.Gold);
    public long cash => GetMoney(MoneyType.Cash);
    public long training => GetMoney(MoneyType.Training);
    public long potential => GetMoney(MoneyType.Potential);
    public long mileage => GetMoney(MoneyType.Mileage);

    public static void Initialize() => Inst.Reset();

    public static void Destroy() => Inst.Reset();

    /// <summary>
    /// The parts are readonly and emptied in place, so references held elsewhere see the reset. A
    /// new field needs its own line here, or its value lives on into the next session.
    /// </summary>
    void Reset()
    {
        account.Reset();
        accountLevelUp.Reset();
        accountMoney.Reset();
        team.Reset();
        items.Reset();
        mails.Reset();
        club.Reset();
        isAccountCreate = isWhiteListAccount = false;
        nameChangeCount = teamChangeCount = nationChangeCount = maxPlayerInvenCount = 0;
    }

    public void SetNewAccount(bool value) => isAccountCreate = value;

    /// <summary>
    /// The experience is set with force, so the shown level does not wait for rewards as it does
    /// after ChangeExpPoint without force.
    /// </summary>
    public void SetAccountInfo(int accountID, string name, int nationTID, long expPoint)
    {
        account.Set(accountID, name, nationTID);
        accountLevelUp.SetExpPoint(expPoint, true);
    }

    public void ChangeName(string name) => account.SetName(name);

    public void ChangeNationTID(int nationTID) => account.SetNationTID(nationTID);

    /// <summary>Without force the shown level waits for its rewards.</summary>
    public void ChangeExpPoint(long expPoint, bool force) => accountLevelUp.SetExpPoint(expPoint, force);

    public void SetNameChangeCount(int count) => nameChangeCount = count;

    public void SetTeamChangeCount(int count) => teamChangeCount = count;

    public void SetNationChangeCount(int count) => nationChangeCount = count;

    public void SetPlayerInvenMaxCount(int count) => maxPlayerInvenCount = count;

    public long GetMoney(MoneyType type) => accountMoney.GetValue(type);

    public void SetMoney(MoneyType type, long value)
    {
        // The value is written only when InitPrevExchange returns true; otherwise the money stays
        // as it was.
        if (accountMoney.InitPrevExchange(type))
            accountMoney.SetValue(type, value);
    }

    /// <summary>
    /// Turns a difference into a new total: with 500 gold, adding -200 calls SetMoney with 300. No
    /// limit is checked here.
    /// </summary>
    public void AddMoney(MoneyType type, long value) => SetMoney(type, GetMoney(type) + value);

    public void SetMoneyWithoutSave(MoneyType type, long value) => accountMoney.SetValue(type, value);

    /// <summary>There is one roster, whatever the number.</summary>
    public Team.Roster GetRoster(int rosterNo) => team.roster;

    // Nothing in the game uses these.
    public void SetWhiteListAccount(bool value) => isWhiteListAccount = value;

    /// <summary>
    /// Takes the amount as a positive number and negates it; a negative one would add money.
    /// </summary>
    public void UseMoney(MoneyType type, long value) => AddMoney(type, -value);

    public void SavePreviousMoney(MoneyType type) => accountMoney.InitPrevExchange(type);
}
