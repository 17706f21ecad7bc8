/*
 * Shows the user's club beside a small board, or a large board in place of the club's details.
 * Init links both boards to this page's callbacks; Apply opens the page for a club, and the
 * refresh methods redraw it later from the same Info. ShowClub works out the user's rights first,
 * because the boards need them for their delete buttons. One board is in use at a time, picked by
 * chatListType, and the typed text is carried over when the size changes.
 */
using static Manage.Utility;

namespace Club;

/// <summary>The first page of the club's lobby: the club with its rankings, and its board in one of two sizes.</summary>
public sealed class ClubInfoViewUI : UIBase
{
    public sealed class MyClubInfoUI
    {
        const int rankText = 6000035,
            pointsText = 6000129;

        public Text label_ClubName = null!,
            label_FavoriteTeam = null!,
            label_ActionRank = null!,
            label_SimulRank = null!,
            label_ActivityRank = null!,
            label_ActivityPoint = null!;
        public Image image_Emblem = null!;
        public RawImage image_FavoriteTeam = null!;
        public Unit.UnitPowerUI powerUI = null!;

        public void Apply(Info info)
        {
            UIUtil.SetText(label_ClubName, info.clubName);
            // A club without a ranking entry is shown with rank 0, and below with 0 points.
            UIUtil.SetText(label_ActionRank, rankText, info.actionRank?.rank ?? 0);
            UIUtil.SetText(label_SimulRank, rankText, info.simulRank?.rank ?? 0);
            UIUtil.SetText(label_ActivityRank, $"{info.activityRank?.rank ?? 0}");
            UIUtil.SetText(label_ActivityPoint, pointsText, GetNumberString(info.activityRank?.rankPoint ?? 0));
            // An emblem id of 0 or less means there is no picture to look up, so the image is
            // hidden.
            UIUtil.SetActive(image_Emblem, info.emblemTID > 0);
            if (info.emblemTID > 0)
                UIUtil.SetImage(image_Emblem, GetClubEmblem(info.emblemTID));
            ClubRowUI.ShowTeamMark(image_FavoriteTeam, info.favoriteTeamTID);
            UIUtil.SetText(label_FavoriteTeam, GetTeamNameString(info.favoriteTeamTID));
            powerUI.Apply(info.clubPower);
        }
    }

    public MyClubInfoUI myClubInfoUI = new();
    public ClubChatListViewUI chatListViewUI_L = null!,
        chatListViewUI_S = null!;
    public Button button_Manage = null!;

    /// <summary>The large board takes its place.</summary>
    public GameObject root_Info = null!;

    public Action<string>? onClickInputMessage;
    public Action<long>? onClickDeleteMessage;
    public Action? onClickManage;

    Info? myClubInfo;
    ChatListType chatListType = ChatListType.Small;
    bool isCanDeleteMessage,
        isCanManage;

    static int myAccountID => UserInfo.Inst.accountID;
    List<Message> messageList => myClubInfo?.community.messages ?? [];
    /// <summary>
    /// Follows chatListType, so it names the other board as soon as that field changes.
    /// </summary>
    ClubChatListViewUI board => chatListType == ChatListType.Large ? chatListViewUI_L : chatListViewUI_S;

    public override void Init()
    {
        // The two message callbacks are wrapped in lambdas that read this page's fields when
        // called, so the owner may set or replace them after Init.
        foreach (var view in new[] { chatListViewUI_L, chatListViewUI_S })
        {
            view.onClickChangeSize = OnClickChangeSize;
            view.onClickInputMessage = message => onClickInputMessage?.Invoke(message);
            view.onClickDeleteMessage = index => onClickDeleteMessage?.Invoke(index);
            view.Init();
        }
    }

    /// <summary>Begins anew, with the small board and nothing typed.</summary>
    public void Apply(Info? myClubInfo)
    {
        this.myClubInfo = myClubInfo;
        if (!ShowClub())
            return;
        ApplyMessageList(ChatListType.Small, "");
    }

    /// <summary>After a change by any member. What the user is typing stays.</summary>
    public void RefreshClubInfo()
    {
        if (ShowClub())
            RefreshMessageList();
    }

    /// <summary>False while the user is not known as a member: the page then keeps what it shows.</summary>
    bool ShowClub()
    {
        if (myClubInfo == null || !ClubManager.Inst.TryGetMyClubMemberGrade(out var grade))
            return false;
        isCanManage = ClubManager.Inst.isOfficer;
        // The right to delete messages is read from the authority to edit the club's name; a grade
        // without a table entry gets no right.
        isCanDeleteMessage = ClubAuthorityTBL.GetData(grade)?.GetAuthority(Authority.Edit_ClubName) ?? false;
        myClubInfoUI.Apply(myClubInfo);
        UIUtil.SetActive(button_Manage, isCanManage);
        return true;
    }

    /// <summary>
    /// Passing the board's own text back in is what keeps the user's typing through a refresh.
    /// </summary>
    public void RefreshMessageList()
    {
        // A hidden page is filled when it is shown again.
        if (isActive)
            board.Apply(messageList, myAccountID, isCanDeleteMessage, board.inputMessage);
    }

    void ApplyMessageList(ChatListType type, string inputMessage)
    {
        // This has to come first, since board below must already mean the board that is being
        // shown.
        chatListType = type;
        chatListViewUI_L.SetActive(type == ChatListType.Large);
        chatListViewUI_S.SetActive(type == ChatListType.Small);
        UIUtil.SetActive(root_Info, type == ChatListType.Small);
        board.Apply(messageList, myAccountID, isCanDeleteMessage, inputMessage);
        board.inputField.Focus();
    }

    /// <summary>False when the board is small already.</summary>
    public bool ShrinkBoard()
    {
        // The result tells the caller whether this call used up the request: true only when a
        // large board was really made small.
        if (!isActive || chatListType != ChatListType.Large)
            return false;
        OnClickChangeSize(board.inputMessage);
        return true;
    }

    void OnClickChangeSize(string message) =>
        ApplyMessageList(chatListType == ChatListType.Large ? ChatListType.Small : ChatListType.Large, message);

    public void OnClickManage() => onClickManage?.Invoke();
}
