/// <summary>The open list of a drop-down: an arrow says in which direction it opened. No layout uses it yet.</summary>
public class DropdownTemplete : UIBase
{
    public GameObject? go_TopArrow,
        go_BotArrow,
        go_Content;
    bool bInit;

    protected override void OnEnabled() => bInit = false;

    void SetArrow(bool isTop)
    {
        UIUtil.SetActive(go_TopArrow, isTop);
        UIUtil.SetActive(go_BotArrow, !isTop);
    }

    protected override void OnLateFrame()
    {
        if (bInit)
            return;
        bInit = true;
        SetArrow(rectTransform.anchorMax.Y != 0);
        go_Content?.GetComponent<LayoutGroup>()?.RebuildNow();
    }
}

/// <summary>The parts of a drop-down's look. Nothing in the game uses it.</summary>
public class DropdownContent : UIBase
{
    public GameObject? BG,
        openBG,
        topGroup,
        botGroup;
    public ColorSetter? textColor;
    public RectTransform? template;
    public Text? captionText,
        itemText;
}
