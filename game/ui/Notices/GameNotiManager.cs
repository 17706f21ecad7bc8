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
}

/// <summary>How much of one kind is new, and until when.</summary>
public sealed class GameNotiInfo(GameNotiType type)
{
    ExpireTimer expireTimer;

    public readonly GameNotiType notiType = type;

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
    const int cardSoldText = 113000109;

    readonly List<GameNotiInfo> list = [];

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
        if (count > before)
            Tell(type);
        return info;
    }

    /// <summary>Puts what is new into the news line, if the user wants to hear of it.</summary>
    static void Tell(GameNotiType type)
    {
        if (type == GameNotiType.Trade_Sell && Option.Push.isSendAuction && !Option.Push.isQuiet)
            BroadCastManager.Push(Manage.Utility.GetString(cardSoldText));
    }

    // Nothing in the game uses this.
    public void LogOutput()
    {
        foreach (var info in list)
            Log.Info(LogLine.Make("<color=white>[[ NOTIFY ]]</color>", "{0}", info));
    }
}
