/*
 * Asks which team a team deck should be equipped for. Apply shows the leading teams with their
 * card counts in the fixed slots of teamInfoUIs and adds a selectable item for each team that has
 * enough cards. The choice lives in selectedTID, starts at the first item and follows the clicks
 * until Accept passes it to onOkClick. Init must come before Apply, because it creates the pool.
 */
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>The teams of which the roster holds enough cards for a deck.</summary>
public sealed class TeamDeckSelectPopupUI : QuestionPopupUI
{
    const int rosterText = 1900014,
        equipText = 1920008,
        cardCountText = 1920009;

    /// <summary>One of the teams with the most cards on the roster.</summary>
    public sealed class TeamInfoUI
    {
        public GameObject goOwner = null!;
        public Image teamMark = null!;
        public Text countText = null!;

        public void Apply((int teamTID, int count) team, bool isSatisfy)
        {
            Controls.SetEmblem(teamMark, team.teamTID);
            SetText(countText, cardCountText, team.count);
            UIUtil.SetColor(countText, isSatisfy ? Controls.lightColor : Controls.faintColor);
        }
    }

    public GameObject goRoot = null!,
        goPrefab = null!;
    public List<TeamInfoUI> teamInfoUIs = [];
    public Action<int>? onOkClick;
    readonly List<TeamSelectItemUI> teamSelectItemUIs = [];
    GameObjectPool goPool = null!;
    int selectedTID;

    protected override int titleTID => 1920007;
    protected override (int, int) answerTIDs => (equipText, cancelText);

    public override void Init()
    {
        base.Init();
        SetText(label_Desc, rosterText);
        goPool = GameObjectPool.MakeComponent(gameObject, goPrefab, 5, 1)!;
    }

    public void Apply(List<(int teamTID, int count)> lstSatisfy, List<(int teamTID, int count)> lstPossible)
    {
        SetTeamInfos(lstSatisfy, lstPossible);
        SetItems(lstSatisfy);
    }

    void SetTeamInfos(List<(int teamTID, int count)> lstSatisfy, List<(int teamTID, int count)> lstPossible)
    {
        // Union keeps the order and puts the first list in front, so an index below
        // lstSatisfy.Count means a team with enough cards, provided that list has no pair twice.
        // With two such teams, three others and three slots, the first two slots are light and the
        // third is faint.
        var teams = lstSatisfy.Union(lstPossible).ToList();
        foreach (var (i, info) in teamInfoUIs.Index())
        {
            // Slots without a team are hidden, and teams beyond the last slot are left out.
            info.goOwner.SetActive(i < teams.Count);
            if (i < teams.Count)
                info.Apply(teams[i], i < lstSatisfy.Count);
        }
    }

    void SetItems(List<(int teamTID, int count)> lstSatisfy)
    {
        goPool.Remove(goRoot);
        teamSelectItemUIs.Clear();
        // The first team is chosen in advance, so confirming needs no click. On an empty list
        // FirstOrDefault gives a pair of zeros and the selection becomes 0.
        selectedTID = lstSatisfy.FirstOrDefault().teamTID;
        foreach (var (teamTID, _) in lstSatisfy)
        {
            var item = goPool.AddChild<TeamSelectItemUI>(goRoot)!;
            item.Apply(teamTID, teamTID == selectedTID);
            item.onItemClick = OnItemClick;
            teamSelectItemUIs.Add(item);
        }
    }

    void OnItemClick(int teamTID)
    {
        selectedTID = teamTID;
        // Goes through all items, so the former choice loses its mark in the same pass.
        teamSelectItemUIs.ForEach(item => item.SetState(item.tID == teamTID));
    }

    protected override void Accept()
    {
        onOkClick?.Invoke(selectedTID);
        OnClose();
    }
}

/// <summary>
/// A team that can be picked. It reports its tID and leaves its own mark alone; the popup decides
/// and answers through SetState, which keeps a single item marked.
/// </summary>
public sealed class TeamSelectItemUI : UIBase
{
    public RawImage teamMark = null!;
    public Image bgImg = null!;
    public Text label_Name = null!;
    public Action<int>? onItemClick;

    public int tID { get; private set; }

    public void Apply(int teamTID, bool isSelected)
    {
        tID = teamTID;
        SetRawImage(teamMark, GetTextureTeamMark256(teamTID));
        label_Name.text = GetTeamNameString(teamTID);
        SetState(isSelected);
    }

    public void SetState(bool isSelected) => bgImg.Show(isSelected);

    public void OnItemClick() => onItemClick?.Invoke(tID);
}
