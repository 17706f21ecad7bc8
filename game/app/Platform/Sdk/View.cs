namespace Pylon;

/// <summary>The one window of the platform: a title, a text, and a choice.</summary>
public sealed class View : UIBase
{
    public Text label_Title = null!,
        label_Text = null!;
    public GameObject go_Option = null!;
    public Transform options = null!;
    Action<int>? onChoice;
    static View? open;

    /// <summary>The answer is the place of the choice, or -1 when the window was closed.</summary>
    public static void Show(string title, string text, Action<int> answer, params string[] choices)
    {
        open?.Close(-1);
        var resc = new UIResc("UIs/Platform", "View");
        if (MakeUI<View>(MainUI.Layer((int)UIDepth.GlobalUI), resc) is not { } view)
        {
            Setup.Answer(() => answer(-1));
            return;
        }
        open = view;
        view.onChoice = answer;
        UIUtil.SetText(view.label_Title, title);
        UIUtil.SetText(view.label_Text, text);
        UIUtil.SetActive(view.label_Text, text.Length > 0);
        for (int i = 0; i < choices.Length; i++)
            view.Add(i, choices[i]);
        UIUtil.SetActive(view.options, choices.Length > 0);
    }

    void Add(int place, string choice)
    {
        var row = go_Option.Copy(options);
        row.name = $"Option{place}";
        UIUtil.SetText(row.GetInChildren<Text>(), choice);
        row.GetInChildren<Button>()!.onClick.AddListener(() => Close(place));
    }

    public void OnClose() => Close(-1);

    /// <summary>Closes the window that is open; false when there is none.</summary>
    public static bool Shut()
    {
        if (open == null)
            return false;
        open.OnClose();
        return true;
    }

    void Close(int choice)
    {
        if (open != this)
            return;
        open = null;
        gameObject.Destroy();
        var answer = onChoice;
        Setup.Answer(() => answer?.Invoke(choice));
    }

    protected override void OnDestroyed()
    {
        if (open == this)
            open = null;
    }
}
