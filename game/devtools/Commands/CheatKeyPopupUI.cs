/// <summary>Sends developer commands to the game server, and repeats on the user's data what the server has done.</summary>
public class CheatKeyPopupUI : UIBase
{
    const int promptTID = 119000001,
        doneTID = 119000003;
    static readonly UIResc resource = new("UIs/In_Mains", "CheatKeyPopupUI");
    /// <summary>
    /// Null after Close, which is how Command knows that nobody waits for the answer.
    /// </summary>
    static CheatKeyPopupUI? cheatKeyUI;

    public InputField inputFieid = null!;
    public Text label_Before = null!,
        label_After = null!;
    public Button btn_Send = null!;

    /// <summary>The commands sent so far, oldest first.</summary>
    readonly List<string> lstStr = [];
    /// <summary>
    /// What OnCheatCommand sends. It is taken from the field when editing ends, not while typing.
    /// </summary>
    string command = "";
    /// <summary>
    /// The place in lstStr that the next Up shows, or -1 while nothing has been sent.
    /// </summary>
    int index;
    bool wasMessageShown,
        hadOtherFieldFocus;

    static UserInfo userInfo => UserInfo.Inst;
    static User.Team userTeam => userInfo.team;
    static User.Items usetItems => userInfo.items;

    /// <summary>Does nothing without the developer setting.</summary>
    public static void Open()
    {
        if (!DevTools.isOn)
            return;
        // The pattern fails for null and for a destroyed popup alike, so both get a new one.
        if (cheatKeyUI is not { isDestroyed: false })
            cheatKeyUI = MainUI.ActiveUI<CheatKeyPopupUI>(UI.CheatKeyPopupUI, resource, true, true);
        cheatKeyUI?.SetActive(true);
        cheatKeyUI?.Apply();
    }

    public static void Close()
    {
        cheatKeyUI?.SetActive(false);
        cheatKeyUI = null;
    }

    /// <summary>The server has carried out a command.</summary>
    /// <param name="uid">The card that it made, if any.</param>
    public static void Command(string cheat, long uid)
    {
        // An answer that comes after Close changes neither the user's data nor the text.
        if (cheatKeyUI == null)
            return;
        OnCheat(new CheatParser(cheat), uid);
        cheatKeyUI.label_After.text = Manage.Utility.GetStringFormat(doneTID, cheat);
    }

    public void OnClose() => Close();

    public override bool Shuts()
    {
        Close();
        return true;
    }

    void Apply()
    {
        command = inputFieid.text = label_After.text = "";
        label_Before.text = Manage.Utility.GetString(promptTID);
        btn_Send.interactable = false;
        inputFieid.Focus();
        // After three commands this is 2, so the first Up shows the latest.
        index = lstStr.Count - 1;
    }

    public void OnEndInput()
    {
        command = inputFieid.text;
        btn_Send.interactable = command != "";
    }

    public void OnCheatCommand()
    {
        if (command == "")
            return;
        command = command.Trim();
        // Must come before Apply, which sets index from the length of the list.
        lstStr.Add(command);
        CProtocol.OnSend_R_CHEAT_KEY(command);
        Apply();
    }

    // Late, because the field ends its editing on the same Return.
    protected override void OnLateFrame()
    {
        // A refusal gets the keyboard until it is closed.
        bool isMessageShown = MessagePopupUI.main is { isActive: true };
        // The first frame after the message only returns the focus and reads no keys, so a key
        // that goes down in that frame does not also act here.
        if (isMessageShown)
            inputFieid.EndEdit();
        else if (wasMessageShown)
            inputFieid.Focus();
        else if (!hadOtherFieldFocus)
            ReadKeys();
        wasMessageShown = isMessageShown;
        // Kept for the next frame: by the time its keys are read, a Return may have ended the
        // other field's editing, and the focus alone would no longer tell.
        hadOtherFieldFocus = InputField.focused != null && !inputFieid.isFocused;
    }

    void ReadKeys()
    {
        if (Input.WentDown(Key.Enter))
        {
            OnCheatCommand();
            // Return has ended the editing, and OnCheatCommand leaves early on an empty command
            // without giving the focus back.
            inputFieid.Focus();
        }
        // Nothing has been sent yet, and ShowHistory would index the list with -1.
        if (index < 0)
            return;
        if (Input.WentDown(Key.Up))
        {
            // Shows first and moves afterwards: with three commands, repeated Up shows 2, 1, 0 and
            // then stays at 0.
            ShowHistory();
            index = Math.Max(index - 1, 0);
        }
        if (Input.WentDown(Key.Down))
        {
            // Moves first, and stops at the latest command.
            index = Math.Min(index + 1, lstStr.Count - 1);
            ShowHistory();
        }
    }

    void ShowHistory()
    {
        inputFieid.text = lstStr[index];
        inputFieid.caretPosition = inputFieid.text.Length;
    }

    static void OnCheat(CheatParser parser, long uid)
    {
        string word = parser.readCommand;
        int? first = parser.readInt(1);
        Log.Info(first == null ? $"command:{word}" : $"command:{word}, value:{first}");
        // A missing or unreadable number is null and matches no int pattern, so "/gold abc"
        // changes nothing.
        switch (word, first, parser.readInt(2))
        {
            case (_, int amount, _) when parser.moneyType is { } money:
                userInfo.AddMoney(money, amount);
                MainTopUI.Refresh();
                break;
            case ("/exp", int points, _):
                userInfo.accountLevelUp.AddExpPoint(points, true);
                MainTopUI.Refresh();
                break;
            case ("/item", int itemTID, int count) when ItemTBL.Find(itemTID) != null:
                // The sign picks the direction: "/item 7 -3" uses up three of item 7, and a count
                // of 0 changes nothing.
                if (count > 0)
                    usetItems.AddItem(itemTID, count);
                else if (count < 0)
                    usetItems.UseItem(itemTID, -count);
                break;
            case ("/player", int cardTID, int enchant):
                // The uid comes with the answer, so the card built here carries the id that the
                // server reported.
                userTeam.players.BuildCard(uid, cardTID)?.SetEnchant(enchant);
                break;
            case ("/disconnect", _, _):
                WaitingUI.Active(false);
                break;
        }
    }
}
