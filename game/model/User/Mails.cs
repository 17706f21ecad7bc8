namespace User;

/// <summary>A mail as the server sends it.</summary>
public sealed class MailData : Net.IFields
{
    const byte playerCard = 2;

    public long uID;
    public int mailType;
    public byte isInfinite;

    /// <summary>Seconds until it expires, from when it was received.</summary>
    public int remainSec;
    public byte mailItemType;

    /// <summary>The card or the item that comes with it.</summary>
    public int itemID;
    public int itemCount;

    public bool isCard => mailItemType == playerCard;

    public void Fields(Net.Wire w) =>
        w.Long(ref uID).Int(ref mailType).Byte(ref isInfinite).Int(ref remainSec).Byte(ref mailItemType).Int(ref itemID).Int(ref itemCount);
}

/// <summary>A mail with what it brings.</summary>
public sealed class Mail
{
    /// <summary>What comes with the mail, as it is shown.</summary>
    public sealed class Item
    {
        const int cardName = 3100007;

        public readonly string name = "";
        public readonly long count = 1;
        public readonly Texture? texture;

        public Item(MailData data)
        {
            if (data.isCard)
            {
                if (PlayerTBL.GetData(data.itemID) is not { } card)
                    return;
                name = Manage.Utility.GetStringFormat(cardName, card.name, data.itemCount);
                texture = Manage.Item.Utility.GetTextureItemIcon("icon_player");
            }
            else if (new ItemUnit(data.itemID, data.itemCount) is { itemData: { } row })
            {
                name = row.itemName;
                count = data.itemCount;
                texture = Manage.Item.Utility.GetTextureItemIcon(row.itemIcon_L);
            }
        }
    }

    public readonly MailData data;

    /// <summary>Its place in the server's list.</summary>
    public int sortNum { get; private set; }
    public readonly ExpireTimer remainTimer;
    public readonly Item item;

    public Mail(MailData data)
    {
        this.data = data;
        item = new(data);
        remainTimer = new(data.remainSec);
    }

    public long uID => data.uID;
    public string mailName => CommonMailTypeTBL.GetName(data.mailType) ?? "";
    public bool isInfinite => data.isInfinite == 1;
    public bool isValid => !remainTimer.isExpire;

    public void SetSortNum(int n) => sortNum = n;

    public override string ToString() => $"Mail({uID}/{item.name}/{item.count})";
}

/// <summary>The mailbox, as far as it was loaded.</summary>
public sealed class Mails
{
    List<Mail> list = new(32);

    /// <summary>How many mails the server has.</summary>
    public int totalCount { get; private set; }
    public int count => list.Count;
    public int validCount => GetValidCount();

    public void Reset() => list.Clear();

    public void SetTotalCount(int n) => totalCount = n;

    /// <summary>A mail that is loaded already only takes its new place.</summary>
    public void AddMail(Mail? mail)
    {
        if (mail == null)
            return;
        if (GetMailByUID(mail.uID) is { } loaded)
            loaded.SetSortNum(mail.sortNum);
        else
            list.Add(mail);
    }

    Mail? GetMailByUID(long uID) => list.Find(m => m.uID == uID);

    public void DelMail(long uID)
    {
        if (GetMailByUID(uID) is not { } mail)
            return;
        list.Remove(mail);
        totalCount--;
    }

    /// <summary>Makes a new list: whoever shows the old one is not disturbed.</summary>
    public void Sort() => list = [.. list.OrderBy(static m => m.sortNum)];

    public List<Mail> GetMails() => list;

    public int GetValidCount() => list.Count(static m => m.isValid);
}
