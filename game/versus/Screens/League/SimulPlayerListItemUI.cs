namespace Versus;

/// <summary>One opponent of the league.</summary>
public sealed class SimulPlayerListItemUI : UIBase
{
    const int strengthBonusText = 2000012,
        rosterText = 2000013,
        teamStrengthText = 2000014,
        wonText = 2000018,
        lostText = 2000019,
        tiedText = 116000002;

    const float playedAlpha = 0.25f;

    public CanvasGroup canvasGroup = null!;
    public Unit.UnitTeamUI unit_TeamUI = null!;
    public Unit.UnitPowerUI unit_PowerUI = null!;
    public Text label_TeamName = null!,
        label_WinBonus = null!,
        label_Roster = null!,
        label_Desc = null!,
        label_Result = null!;
    public Image sprite_Select = null!,
        sprite_Result = null!;
    public Button button_Select = null!,
        button_Roster = null!;
    public GameObject go_WinBonus = null!,
        go_Result = null!;

    /// <summary>Both take the opponent's account.</summary>
    public Action<int>? onClickSelect,
        onClickRoster;

    public Player? data { get; private set; }

    public override void Init()
    {
        base.Init();
        SetStatic();
    }

    void SetStatic()
    {
        UIUtil.SetText(label_Roster, rosterText);
        UIUtil.SetText(label_Desc, teamStrengthText);
    }

    public void Apply(Player? player)
    {
        if (player == null)
            return;
        data = player;
        unit_TeamUI.Apply(player.teamTID);
        unit_PowerUI.Apply(player.power);
        UIUtil.SetText(label_TeamName, player.nameID);
        SetWinBonus(player);
        SetResult(player);
        UIUtil.SetActive(sprite_Select, false);
    }

    void SetWinBonus(Player player)
    {
        UIUtil.SetActive(go_WinBonus, player.winBonusPoint > 0);
        UIUtil.SetText(label_WinBonus, strengthBonusText, player.winBonusPoint);
    }

    void SetResult(Player player)
    {
        UIUtil.SetAlpha(canvasGroup, player.isPlayed ? playedAlpha : 1);
        UIUtil.SetButtonEnabled(button_Select, !player.isPlayed);
        UIUtil.SetButtonEnabled(button_Roster, !player.isPlayed);
        UIUtil.SetActive(go_Result, player.isPlayed);
        var (badgeColor, textColor, text) = player.result switch
        {
            MatchResult.Win => (2, 1, wonText),
            MatchResult.Lose => (13, 11, lostText),
            _ => (9, 1, tiedText),
        };
        UIUtil.SetColor(sprite_Result, badgeColor);
        UIUtil.SetColor(label_Result, textColor);
        UIUtil.SetText(label_Result, text);
    }

    public void SetSelect(int userKey) => UIUtil.SetActive(sprite_Select, data?.gameIndex == userKey);

    public void OnClickSelect()
    {
        if (data != null)
            onClickSelect?.Invoke(data.gameIndex);
    }

    public void OnClickRoster()
    {
        if (data != null)
            onClickRoster?.Invoke(data.gameIndex);
    }
}
