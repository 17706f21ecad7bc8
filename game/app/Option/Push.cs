namespace Option;

/// <summary>What the news line at the bottom of the lobby tells the user of.</summary>
public static class Push
{
    const int nightBegins = 21,
        nightEnds = 8;

    static readonly Units.Boolean isSendAll_ = new("Push.IsSendAll", true);
    static readonly Units.Boolean isSendNotice_ = new("Push.IsSendNotice", true);
    static readonly Units.Boolean isSendAuction_ = new("Push.IsSendAuction", true);
    static readonly Units.Boolean isSendShop_ = new("Push.IsSendShop", true);
    static readonly Units.Boolean isSendNight_ = new("Push.IsSendNight", true);

    /// <summary>On as long as any of the others is.</summary>
    public static bool isSendAll
    {
        get => isSendAll_.val;
        set => isSendAll_.Set(value);
    }

    /// <summary>What other managers do with their cards.</summary>
    public static bool isSendNotice
    {
        get => isSendNotice_.val;
        set => isSendNotice_.Set(value);
    }

    /// <summary>The user's own sales on the market.</summary>
    public static bool isSendAuction
    {
        get => isSendAuction_.val;
        set => isSendAuction_.Set(value);
    }

    /// <summary>Free goods in the shop.</summary>
    public static bool isSendShop
    {
        get => isSendShop_.val;
        set => isSendShop_.Set(value);
    }

    /// <summary>Off keeps all of them quiet from evening to morning.</summary>
    public static bool isSendNight
    {
        get => isSendNight_.val;
        set => isSendNight_.Set(value);
    }

    /// <summary>Whether it is too late, or too early, to tell anything.</summary>
    public static bool isQuiet => !isSendNight && Clock.now.Hour is (>= nightBegins or < nightEnds);
}
