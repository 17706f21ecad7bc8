/// <summary>A popup with a title and a frame, which the layout gets by its style. The frame's close button and the back key close it.</summary>
public abstract class PopupUI : UIBase
{
    public PopupFrameUI uiFrame = null!;

    protected abstract int titleTID { get; }

    public override void Init()
    {
        base.Init();
        uiFrame.Init(OnClose);
        uiFrame.SetTitle(titleTID);
    }

    public virtual void OnClose() => SetActive(false);

    public override bool Shuts()
    {
        OnClose();
        return true;
    }
}
