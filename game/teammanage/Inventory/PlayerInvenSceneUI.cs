using Net;
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The cards outside the roster.</summary>
public sealed class PlayerInvenSceneUI : PageUI
{
    public CardPickerUI picker = null!;
    public PlayerStatUI statUI = null!;
    public GameObject go_SelectBtn = null!;
    public Button btn_Remove = null!;
    public Text label_PlayerCnt = null!;
    readonly List<PlayerBase> selectPbs = [];

    public override void Init()
    {
        picker.list.showsGrowth = true;
        picker.Init(
            1900013,
            1900012,
            () => userTeam.players.GetNonRosterPlayers().Where(card => card.isPitcher != picker.isFirstTab),
            OnClickCard,
            selectPbs.Contains
        );
        // A card that can't be seen must not be released.
        picker.tabs.onSelect += _ => Enter();
    }

    public override void Enter()
    {
        selectPbs.Clear();
        ApplyUI();
    }

    public override void OnAnswer(RefreshID id, object? record)
    {
        if (id != RefreshID.RefreshLock)
            selectPbs.Clear();
        ApplyUI();
    }

    protected override void ApplyUI()
    {
        picker.Show();
        statUI.Apply(selectPbs.LastOrDefault());
        go_SelectBtn.SetActive(selectPbs.Count == 1);
        btn_Remove.interactable = selectPbs.Exists(static card => !card.isLock);
        SetText(label_PlayerCnt, 1910020, userTeam.playerCount, UserInfo.Inst.maxPlayerInvenCount);
    }

    void OnClickCard(PlayerBase card)
    {
        if (!selectPbs.Remove(card) && selectPbs.Count < byte.MaxValue)
            selectPbs.Add(card);
        ApplyUI();
    }

    public void OnClickGrowup() => TeamManageScene.OnGrow(selectPbs[0]);

    public void OnClickPlayerDetail() => TeamManageScene.OnPlayerDetail(selectPbs[0]);

    public void OnClickChangeLineup() => TeamManageScene.OnChangeLineup(userTeam.isWithDH, selectPbs[0]);

    public void OnClickRemove()
    {
        var cards = selectPbs.FindAll(static card => !card.isLock);
        string text = GetStringFormat(
            cards.Count == 1 ? 1911013 : 1911014,
            cards[0].fullName,
            cards.Count - 1,
            GetNumberString(GrowthRules.ReleaseValue(cards))
        );
        Ask.Confirm(1910017, text, () => GProtocol.OnSend_R_PLAYER_RELEASE(cards));
    }

    public void OnClickTooltip()
    {
        int onRoster = userTeam.players.GetRosterPlayers().Count;
        ToolTipUI.Active(
            label_PlayerCnt.rectTransform,
            GetStringFormat(1911125, userTeam.playerCount, onRoster, userTeam.playerCount - onRoster)
        );
    }

    public void OnClickAddInven()
    {
        if (ManageInventoryTBL.Find(static row => row.currCount == UserInfo.Inst.maxPlayerInvenCount) is { addInvenValue: > 0 } step)
            Ask.Buy(
                1910018,
                GetStringFormat(1911008, step.addInvenValue),
                Manage.Item.Utility.GetMoneyType(step.itemUID),
                step.itemValue,
                static () => GProtocol.OnSend_R_USER_PLAYERINVEN_EXTEND()
            );
        else
            ToastPopupUI.Open(1911011);
    }
}
