/// <summary>One line of text in a strip; it runs from right to left when it is too long.</summary>
public class UIFlowScroll : Component
{
    public RectTransform maskTR = null!;
    public Text text_Message = null!;

    /// <summary>Units a second.</summary>
    public float speed = 120;

    /// <summary>Seconds before a text that has run through starts again.</summary>
    float refreshdelay = 1;
    public bool isForceScroll;
    bool isPlay;
    float rest;

    bool isOver => maskTR.width < text_Message.preferredWidth;

    public void SetMessage(string text)
    {
        isPlay = true;
        rest = 0;
        UIUtil.SetText(text_Message, text);
        Canvas.ForceUpdate(); // a strip shown this moment has no measures yet
        if (isOver || isForceScroll)
            PlaceAtEnd();
        else
            Place(maskTR.rect.x + (maskTR.width - text_Message.preferredWidth) * 0.5f);
    }

    void PlaceAtEnd() => Place(maskTR.rect.xMax);

    void Place(float x)
    {
        var t = text_Message.transform;
        t.position = new Vector3(maskTR.position.X + x, t.position.Y, 0);
    }

    protected override void OnFrame()
    {
        if (!isPlay || !(isOver || isForceScroll))
            return;
        var t = text_Message.rectTransform;
        if (rest > 0)
            rest -= Clock.delta;
        else if (t.anchoredPosition.X >= -text_Message.preferredWidth)
            t.position = new Vector3(t.position.X - speed * Clock.unscaledDelta, t.position.Y, 0);
        else
        {
            // It waits for its next turn where it will come in, outside the strip.
            PlaceAtEnd();
            rest = refreshdelay;
        }
    }
}

/// <summary>A panel that is one step of a sequence, as in the special missions.</summary>
public class SMState : UIBase
{
    public virtual void Enter() => SetActive(true);

    public virtual void Exit() => SetActive(false);
}
