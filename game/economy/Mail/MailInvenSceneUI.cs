/*
 * Shows the loaded mails and asks for more as the user scrolls. Filling the last row calls
 * RequestNextPage, MailInvenScene sends the request, and Refresh or CancelRequest ends it.
 * isSendPacket is held in between, so one request runs at a time. When mails are taken or expire,
 * OnMailsRemoved sets the loaded page back so that the gap is loaded again. The page number is
 * shared with MailInvenScene as a static.
 */
namespace Inven;

/// <summary>The list of mails. Showing its last row asks for the next page.</summary>
public sealed class MailInvenSceneUI : UIBase
{
    const int sortTID = 3110001,
        recvAllTID = 3110002,
        emptyTID = 3110003;

    public RecyclingListView scroll = null!;
    public Text sortText = null!,
        recvAllText = null!,
        mailCountText = null!,
        emptyText = null!;
    public Button recvAllBtn = null!,
        sortBtn = null!;
    public GameObject goSortCheck = null!;
    public CanvasGroup recvAllBtnCanvasGroup = null!;
    public Action<User.Mail>? onRecvBtnClick;
    public Action? onRecvAllBtnClick;
    public Action<byte>? onSortMail;
    public Action<int, byte>? onNextPage;

    /// <summary>The mails that expire first come first, instead of the newest.</summary>
    bool isMag;

    /// <summary>A page has been asked for.</summary>
    bool isSendPacket;

    static User.Mails mails => UserInfo.Inst.mails;
    byte sortType => isMag ? (byte)1 : (byte)0;

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(sortText, sortTID);
        UIUtil.SetText(recvAllText, recvAllTID);
        UIUtil.SetText(emptyText, emptyTID);
        scroll.ItemCallback = UpdateItem;
    }

    public void Reset() => (isMag, isSendPacket) = (false, false);

    public void Apply()
    {
        isSendPacket = false;
        SettingUIs();
        SetItems();
    }

    /// <summary>After a page has come.</summary>
    public void Refresh()
    {
        // Cleared before the list is filled, because filling the last row may ask for the next
        // page, which a set flag would block.
        isSendPacket = false;
        bool hasMail = SettingUIs();
        // A first page or an empty list is built from the top; a later page extends the list and
        // keeps the scroll position.
        if (MailInvenScene.page <= 1 || scroll.Count == 0)
            SetItems();
        else if (hasMail)
            scroll.OnRefresh(mails.count);
    }

    /// <summary>
    /// The sort button flips isMag before the answer is known, so a failure hands back the order
    /// that is still in force.
    /// </summary>
    public void CancelRequest(bool isMag)
    {
        (this.isMag, isSendPacket) = (isMag, false);
        SettingUIs();
    }

    /// <summary>The mails behind those that went have moved up in the server's pages, so the last loaded page is no longer whole.</summary>
    public void OnMailsRemoved()
    {
        foreach (var (place, mail) in mails.GetMails().Index())
            mail.SetSortNum(place);
        // With 23 of 40 mails left, two pages are whole: page becomes 2, and the last row asks for
        // (22 + 1) / 10 + 1 = 3. With 23 of 23, page becomes 3, so that same request is skipped.
        int wholePages = mails.count / Define.pageCount;
        bool hasMore = mails.count < mails.totalCount;
        // Has to come before Apply, whose row filling compares the wanted page with this one.
        MailInvenScene.SetPage(hasMore ? wholePages : wholePages + 1);
        Apply();
        // With no mails left in the list there is no row to trigger loading, so page 1 is asked
        // for here. If a row has already asked, isSendPacket stops the second request.
        if (hasMore && wholePages == 0)
            RequestNextPage(1);
    }

    /// <summary>False when there is no mail to take.</summary>
    bool SettingUIs()
    {
        // Goes by the valid mails and not by mails.count, so the buttons are off when nothing can
        // be taken.
        bool hasMail = mails.GetValidCount() > 0;
        UIUtil.SetActive(emptyText, !hasMail);
        UIUtil.SetActive(goSortCheck, hasMail && isMag);
        UIUtil.SetButtonEnabled(sortBtn, hasMail);
        UIUtil.SetButtonEnabled(recvAllBtn, hasMail);
        UIUtil.SetAlpha(recvAllBtnCanvasGroup, hasMail ? 1 : 0);
        UIUtil.SetText(mailCountText, hasMail ? $"{mails.totalCount:N0}" : "0");
        return hasMail;
    }

    void SetItems()
    {
        scroll.Clear();
        scroll.Count = mails.count;
    }

    void UpdateItem(RecyclingListViewItem item, int index)
    {
        // Item 9 of 10 asks for 10 / 10 + 1 = page 2. This stands before the checks below, so it
        // runs even for a row that is not filled.
        if (index + 1 >= mails.count)
            RequestNextPage((index + 1) / Define.pageCount + 1);
        if (item is not MailInvenItemUI row || index >= mails.count)
            return;
        row.onExpire = OnExpire;
        row.onRecvBtnClick = OnRecvBtnClick;
        row.Apply(this, mails.GetMails()[index]);
    }

    void RequestNextPage(int page)
    {
        if (isSendPacket || page == MailInvenScene.page)
            return;
        // Set before the call, because a failed send comes back through CancelRequest within it.
        // Setting it afterwards would leave the flag on and block paging.
        isSendPacket = true;
        onNextPage?.Invoke(page, sortType);
    }

    void OnExpire(User.Mail mail)
    {
        // The mail is removed locally first, since OnMailsRemoved works from the counts that
        // remain.
        mails.DelMail(mail.uID);
        OnMailsRemoved();
    }

    void OnRecvBtnClick(User.Mail mail) => onRecvBtnClick?.Invoke(mail);

    public void OnRecvAllBtnClick() => onRecvAllBtnClick?.Invoke();

    public void OnSortBtnClick()
    {
        // A sort during a pending request is ignored, so that its answer is not taken for the new
        // order.
        if (isSendPacket || mails.GetValidCount() < 1)
            return;
        (isMag, isSendPacket) = (!isMag, true);
        // Calls the scene directly, because RequestNextPage would drop a request for page 1 while
        // page 1 is the last one loaded.
        onSortMail?.Invoke(sortType);
    }
}
