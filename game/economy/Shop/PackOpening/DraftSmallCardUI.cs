/// <summary>One of a pack's other cards; the two best grades glow.</summary>
public sealed class DraftSmallCardUI : UIBase
{
    const string RESC_PATH = "Effect/FX_UI/Contents/FX_Draft/Prefab";
    static readonly UIResc goldRC = new(RESC_PATH, "FX_Gold_Card"),
        platinumRC = new(RESC_PATH, "FX_Platinum_Card");

    public PlayerCard_Small cardUI = null!;
    public GameObject root_FxObj = null!;
    /// <summary>
    /// Glows by grade, kept for later cards: the row takes its objects from a pool, so one object
    /// can serve many cards.
    /// </summary>
    readonly Dictionary<int, GameObject> dicFxUIs = [];

    public void Apply(PlayerBase? card)
    {
        if (card == null)
        {
            Shop.Log.Error("DraftSmallCardUI - PlayerBase is null");
            return;
        }
        cardUI.SetPlayer(card);
        cardUI.SetTradeLock(true);
        // The object may have shown another card before, so its glows go off before the one for
        // this grade comes on.
        foreach (var glow in dicFxUIs.Values)
            glow.SetActive(false);
        UIUtil.SetActive(GetGlow(card.cardGradeTID), true);
    }

    GameObject? GetGlow(int grade)
    {
        if (dicFxUIs.TryGetValue(grade, out var glow))
            return glow;
        // Grade 4 is gold and 5 platinum; other grades return null and stay without a glow.
        if (grade is not (4 or 5))
            return null;
        // Copied on first need and then stored; a failed load is not stored, so the next such card
        // tries again.
        if ((grade == 4 ? goldRC : platinumRC).GetObject() is { } template)
            return dicFxUIs[grade] = template.Copy(root_FxObj.transform);
        Shop.Log.Error("DraftSmallCardUI - MakeOBJ returns null");
        return null;
    }
}
