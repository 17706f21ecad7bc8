namespace TeamManage;

/// <summary>A popup that is answered by one of two buttons.</summary>
public abstract class QuestionPopupUI : PopupUI
{
    protected const int okText = 1001001,
        cancelText = 1001002;

    public Text label_Desc = null!,
        label_Ok = null!,
        label_Cancel = null!;

    /// <summary>Only popups that change their height have it.</summary>
    public RectTransform? body;

    protected virtual (int ok, int cancel) answerTIDs => (okText, cancelText);

    public override void Init()
    {
        base.Init();
        Controls.SetTexts((label_Ok, answerTIDs.ok), (label_Cancel, answerTIDs.cancel));
    }

    protected void SetHeight(float height)
    {
        body!.height = height;
        uiFrame.SetBoxSize(body.size);
    }

    protected abstract void Accept();

    public void OnClickOk()
    {
        Sounds.Ok();
        Accept();
    }

    public void OnClickCancel()
    {
        Sounds.Cancel();
        OnClose();
    }
}
