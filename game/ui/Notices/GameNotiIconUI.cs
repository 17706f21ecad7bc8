/// <summary>A badge that shows while one of its kinds is new.</summary>
public class GameNotiIconUI : Component
{
    public List<GameNotiType> types = [];

    // A badge that was made hidden wakes when it is first shown. From then on it follows its kinds.
    protected override void OnWake() => OnRegister();

    protected override void OnDestroyed() => OnRemove();

    void OnRegister()
    {
        if (types.Count > 0)
            GameNotiIconUIs.Register(this);
        Refresh();
    }

    void OnRemove()
    {
        if (types.Count > 0)
            GameNotiIconUIs.Remove(this);
    }

    public void SetTypes(params GameNotiType[] types)
    {
        OnRemove();
        this.types = [.. types];
        OnRegister();
    }

    public virtual void Refresh() => SetActive(types.Exists(static t => GameNotiManager.Inst.GetNotiInfo(t) is { isActive: true }));

    public void SetActive(bool value) => UIUtil.SetActive(gameObject, value);
}

/// <summary>The badges that the server's notes change.</summary>
public static class GameNotiIconUIs
{
    static readonly List<GameNotiIconUI> uis = new(32);

    public static void Register(GameNotiIconUI ui)
    {
        if (!uis.Contains(ui))
            uis.Add(ui);
    }

    public static void Remove(GameNotiIconUI ui) => uis.Remove(ui);

    public static void Refresh()
    {
        foreach (var ui in uis.ToArray())
            ui.Refresh();
    }
}

/// <summary>The badge of the mailbox, with the number of new mails.</summary>
public sealed class MailNotiIconUI : GameNotiIconUI
{
    const int manyNewsText = 1100096;

    const int mostShown = 99;

    public Text text_Count = null!;

    public override void Refresh()
    {
        var mails = GameNotiManager.Inst.GetNotiInfo(GameNotiType.Mail_New);
        bool isShown = mails is { isActive: true };
        if (isShown)
            UIUtil.SetText(text_Count, mails!.notiCount > mostShown ? Manage.Utility.GetString(manyNewsText) : mails.notiCount.ToString());
        SetActive(isShown);
    }
}
