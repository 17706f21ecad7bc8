namespace Option;

/// <summary>Which messages may reach the user while the game is closed.</summary>
public static class Push
{
    static readonly Units.Boolean isSendAll_ = new("Push.IsSendAll", true);
    static readonly Units.Boolean isSendNotice_ = new("Push.IsSendNotice", true);
    static readonly Units.Boolean isSendAuction_ = new("Push.IsSendAuction", true);
    static readonly Units.Boolean isSendShop_ = new("Push.IsSendShop", true);
    static readonly Units.Boolean isSendNight_ = new("Push.IsSendNight", true);

    public static bool isSendNotice
    {
        get => isSendNotice_.val;
        set => isSendNotice_.Set(value);
    }
    public static bool isSendAuction
    {
        get => isSendAuction_.val;
        set => isSendAuction_.Set(value);
    }
    public static bool isSendNight
    {
        get => isSendNight_.val;
        set => isSendNight_.Set(value);
    }

    // Nothing in the game uses these.
    public static bool isSendAll
    {
        get => isSendAll_.val;
        set => isSendAll_.Set(value);
    }

    public static bool isSendShop
    {
        get => isSendShop_.val;
        set => isSendShop_.Set(value);
    }
}
