/*
 * Opens a reward popup in one of two layouts and fills it from a list of reward lines. Open picks
 * the layout's resource, activates the popup and hands over to Apply, which builds pooled rows
 * under goRoot. Init has to come before Apply, because it makes the pool. The frame's close
 * callback, the OK button and Shuts all end in Close, which hides the popup.
 */
namespace Inven;

/// <summary>Shows what the user was given. It changes nothing: the reader has applied the grant already.</summary>
public sealed class RewardPopupUI : UIBase
{
    public enum ViewType
    {
        None,
        Single,
        Multi,
        Max,
    }

    const int okTID = 3100003,
        descTID = 3100004,
        countDescTID = 3100009;
    const int poolSize = 5,
        columns = 2;
    static readonly UIResc singleRC = new("UIs/Inven", "RewardPopupUI_S"),
        multiRC = new("UIs/Inven", "RewardPopupUI_M");

    public PopupFrameUI frameUI = null!;
    public ScrollRect scroll = null!;
    public Text label_OK = null!,
        label_Desc = null!;
    public GameObject goRoot = null!,
        goPrefab = null!;

    /// <summary>Shows a list of one line large, in place of the rows.</summary>
    public RewardItemUI soleItemUI = null!;
    /// <summary>
    /// While this is null, the loops below add no rows and raise no error, because each step is
    /// null-conditional.
    /// </summary>
    GameObjectPool? goPool;

    public List<RewardInfo>? rewards { get; private set; }

    public static RewardPopupUI? Open(List<RewardInfo>? recvInfos, ViewType viewType, int titleID)
    {
        // None and Max are refused before a popup is activated.
        if (viewType is not (ViewType.Single or ViewType.Multi))
            return null;
        var popup = MainUI.ActiveUI<RewardPopupUI>(UI.RewardPopupUI, viewType == ViewType.Single ? singleRC : multiRC, true, false);
        popup?.Apply(recvInfos, viewType, titleID);
        return popup;
    }

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_OK, okTID);
        UIUtil.SetText(label_Desc, descTID);
        frameUI.Init(OnClose);
        goPool ??= GameObjectPool.MakeComponent(gameObject, goPrefab, poolSize, poolSize);
    }

    void Apply(List<RewardInfo>? recvInfos, ViewType viewType, int titleID)
    {
        rewards = recvInfos;
        // The pattern covers both null and an empty list. The popup hides itself again, and Open
        // still returns it.
        if (rewards is not { Count: > 0 })
        {
            Log.Error("Failed Open({0})", $"<color=red>{GetType().FullName}</color>");
            Close();
            return;
        }
        AppSound.PlayUISound(UIEffectSound.Reward);
        frameUI.SetTitle(titleID);
        if (viewType == ViewType.Multi)
            ShowTwoColumns(rewards);
        else if (viewType == ViewType.Single)
            ShowOneColumn(rewards);
        // The rows are built even for a single line; the count then decides which view is seen.
        // With 1 line the large view shows, with 2 or more the scroll does.
        soleItemUI.Apply(rewards[0]);
        soleItemUI.SetActive(rewards.Count == 1);
        UIUtil.SetActive(scroll, rewards.Count > 1);
        scroll.verticalNormalizedPosition = 1;
    }

    void ShowOneColumn(List<RewardInfo> lines)
    {
        // Takes back the rows of the last call, or the new ones would be added to them.
        goPool?.Remove(goRoot);
        foreach (var line in lines)
            if (goPool?.AddChild(goRoot)?.GetComponent<RewardItemUI>() is { } row)
            {
                row.Init();
                row.Apply(line);
            }
        // Replaces the text from Init with one that tells the number of lines. The two-column
        // layout keeps the text from Init.
        UIUtil.SetText(label_Desc, Manage.Utility.GetStringFormat(countDescTID, lines.Count));
    }

    void ShowTwoColumns(List<RewardInfo> lines)
    {
        goPool?.Remove(goRoot);
        foreach (var pair in lines.Chunk(columns))
        {
            if (goPool?.AddChild(goRoot)?.GetComponent<RewardItemGroupUI>() is not { } row)
                continue;
            // Five lines come as chunks of 2, 2 and 1. In the last row, cell 1 gets null and is
            // hidden; a reused row has its cells switched on again by the same test.
            foreach (var (i, cell) in row.receiveItemUIs.Take(columns).Index())
            {
                cell.SetActive(i < pair.Length);
                cell.Apply(pair.ElementAtOrDefault(i));
            }
        }
    }

    public override bool Shuts()
    {
        Close();
        return true;
    }

    public void Close() => SetActive(false);

    void OnClose() => Close();

    public void OnOK() => Close();
}
