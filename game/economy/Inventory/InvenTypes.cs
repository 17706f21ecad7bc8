namespace Inven;

public enum SceneType
{
    MailInven,
    ItemInven,
    Max,
}

/// <summary>The slots of the scene's panel after those of its pages.</summary>
public enum PopupType
{
    ReceiveItem = SceneType.Max,
    DeleteItem,
    Max,
}

public enum RefreshID
{
    MAIL_LIST,
    MAIL_RECV,
    ITEM_USE,
    ITEM_DELETE,
    Max,
}

public static class Define
{
    public const string uiPath = "UIs/Inven";

    /// <summary>Items in a row of the list.</summary>
    public const int invenScrollUnit = 2;

    /// <summary>Mails on a page.</summary>
    public const int pageCount = 10;
    public static readonly UIResc uiSceneRC = new(uiPath, nameof(InvenSceneUI));

    /// <summary>The amounts of the three use buttons.</summary>
    public static readonly IReadOnlyList<int> useBtnValues = [1, 5, 10];
}
