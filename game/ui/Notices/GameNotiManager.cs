public enum GameNotiType : byte
{
    None = 0,
    Mail_New = 1,
    Mission_Daily = 2,
    Achievement = 3,
    Friend_New = 4,
    Friend_Confirm = 5,
    Attend = 6,
    Trade_Sell = 7,
    Item_New = 8,

    /// <summary>Users who wait to be let into the club.</summary>
    Club_Request = 20,

    /// <summary>Goods in the shop that cost nothing and are still to be had.</summary>
    Shop_Free = 21,

    /// <summary>A friendly match that its user has left and can go on with.</summary>
    Friend_Match = 22,

    /// <summary>A league or ranked match that was lost while its user was away, and of which he has not been told.</summary>
    Match_Lost = 23,

    /// <summary>The season games that the user has played today. No badge: the season says when a game no longer pays.</summary>
    Season_Games = 24,

    /// <summary>The opponent in the user's latest ranked match has given up. No badge: who leaves that match is told that he has won.</summary>
    Match_Won = 25,
}

/// <summary>How much of one kind is new, and until when.</summary>
public sealed class GameNotiInfo(GameNotiType type)
{
    ExpireTimer expireTimer;

    public readonly GameNotiType notiType = type;

    /// <summary>The number of its last note.</summary>
    public int note;
    public int notiCount { get; private set; }

    /// <summary>Below 0: it doesn't expire.</summary>
    int remainSec { get; set; } = -1;
    public bool isActive => notiCount >= 1 && (remainSec < 0 || !expireTimer.isExpire);

    public void SetNotiInfo(int count, int remainSec)
    {
        (notiCount, this.remainSec) = (count, remainSec);
        if (remainSec >= 0)
            expireTimer.Active(remainSec);
    }

    public override string ToString() =>
        $"<color=yellow>{notiType}</color>, Count(<color=yellow>{notiCount}</color>), Remain.Sec(<color=yellow>{remainSec}</color>), Active(<color=yellow>{isActive}</color>)";
}

/// <summary>What the badges of the whole game show.</summary>
public sealed class GameNotiManager : Singleton<GameNotiManager>
{
    const int cardSoldText = 113000109,
        freeInShopText = 113000110;

    readonly List<GameNotiInfo> list = [];

    /// <summary>The last note that concerns every page.</summary>
    int noteForAll;

    /// <summary>Notes are numbered, so that an open page knows which have come since it was loaded.</summary>
    public int latest { get; private set; }

    GameNotiManager() { }

    public void Initialize() => list.Clear();

    public void Destroy() => list.Clear();

    public GameNotiInfo? GetNotiInfo(GameNotiType type) => list.Find(i => i.notiType == type);

    public GameNotiInfo SetNotiInfo(GameNotiType type, int count, int remainSec)
    {
        var info = GetNotiInfo(type);
        if (info == null)
            list.Add(info = new(type));
        int before = info.notiCount;
        info.SetNotiInfo(count, remainSec);
        if (count >= before || !FallsByUser(type))
            info.note = ++latest;
        if (count > before)
            Tell(type);
        return info;
    }

    /// <summary>These counts fall only when the user has opened or collected something: his page knows that without being loaded again.</summary>
    static bool FallsByUser(GameNotiType type) => type is GameNotiType.Mail_New or GameNotiType.Friend_New or GameNotiType.Trade_Sell;

    /// <summary>The last note of these kinds, or for every page.</summary>
    public int Latest(GameNotiType[] types)
    {
        int last = noteForAll;
        foreach (var info in list)
            if (types.Contains(info.notiType))
                last = Math.Max(last, info.note);
        return last;
    }

    /// <summary>Something has happened that may change whatever page is open.</summary>
    public void TellAll() => noteForAll = ++latest;

    /// <summary>Puts what is new into the news line, if the user wants to hear of it.</summary>
    static void Tell(GameNotiType type)
    {
        int text = type switch
        {
            GameNotiType.Trade_Sell when Option.Push.isSendAuction => cardSoldText,
            GameNotiType.Shop_Free when Option.Push.isSendShop => freeInShopText,
            _ => 0,
        };
        if (text != 0 && !Option.Push.isQuiet)
            BroadCastManager.Push(Manage.Utility.GetString(text));
    }

    // Nothing in the game uses this.
    public void LogOutput()
    {
        foreach (var info in list)
            Log.Info(LogLine.Make("<color=white>[[ NOTIFY ]]</color>", "{0}", info));
    }
}
