/*
 * Provides the rows from which the option pages are built: a title with a tooltip, and on top of
 * it a switch, a single button, a choice of quality or a list of languages. A page calls the Init
 * methods once with text numbers and a callback, then the Set methods to show a value. The rows
 * store no option: a press only calls the callback, and the page has to call back to change what
 * is shown. They remember their text numbers, so that Refresh can write the texts again in a new
 * language.
 */
using Tarq.UI;

namespace Option.UIs;

/// <summary>A row of the options: its title and a short explanation.</summary>
public class TitleUI : Component
{
    public Text? text_Title,
        text_SubTitle;
    public Button? btn_ToolTip;
    int titleSTID,
        toolTipSTID;
    ToolTipUI.AlignType toolTipType;

    public void InitTitle(int stringID) => SetTitle(stringID);

    void SetTitle(int stringID)
    {
        // Numbers below 1 mean no title of its own: the text stays as it is, and Refresh, which
        // passes the remembered 0, changes nothing either.
        if (stringID < 1)
            return;
        titleSTID = stringID;
        UIUtil.SetText(text_Title, stringID);
    }

    public void SetSubTitle(int stringID) => UIUtil.SetText(text_SubTitle, stringID);

    public void SetSubTitle(string text) => UIUtil.SetText(text_SubTitle, text);

    public void InitToolTip(int stringID, ToolTipUI.AlignType align = ToolTipUI.AlignType.Right)
    {
        (toolTipSTID, toolTipType) = (stringID, align);
        // A row without an explanation passes 0, which hides the button.
        UIUtil.SetActive(btn_ToolTip, stringID > 0);
        UIUtil.SetButtonAction(btn_ToolTip, OnToolTip);
    }

    void OnToolTip() => ToolTipUI.Active(btn_ToolTip?.rectTransform, toolTipSTID, toolTipType);

    /// <summary>
    /// Subtitles are not remembered, so this leaves them as they stand.
    /// </summary>
    public virtual void Refresh() => SetTitle(titleSTID);
}

/// <summary>A row with two buttons of which one holds.</summary>
public class SwitchUI : TitleUI
{
    const int on = 4100007,
        off = 4100008;
    const float fixedAlpha = 0.4f;

    public Button? btn_On,
        btn_Off;
    int strOnTID,
        strOffTID;

    /// <summary>
    /// The buttons only report the press. The row looks the same until onAction leads to SetSwitch.
    /// </summary>
    public void InitSwitch(Action<bool> onAction, int strOnTID = 0, int strOffTID = 0)
    {
        UIUtil.SetButtonAction(btn_On, () => onAction(true));
        UIUtil.SetButtonAction(btn_Off, () => onAction(false));
        (this.strOnTID, this.strOffTID) = (strOnTID, strOffTID);
        SetSwitchName();
    }

    void SetSwitchName()
    {
        // Without a number of its own a button takes the common name, so 0 gives the usual On and
        // Off, while the units rows bring their own.
        UIUtil.SetButtonName(btn_On, strOnTID < 1 ? on : strOnTID);
        UIUtil.SetButtonName(btn_Off, strOffTID < 1 ? off : strOffTID);
    }

    /// <summary>
    /// Exactly one button can be pressed afterwards: with isOn true, On is disabled and Off
    /// enabled, so a press always asks for the other state.
    /// </summary>
    public void SetSwitch(bool isOn)
    {
        SetOnEnable(!isOn);
        SetOffEnable(isOn);
    }

    // The button that can't be pressed is the one that holds.
    public void SetOnEnable(bool value) => UIUtil.SetButtonEnabled(btn_On, value);

    void SetOffEnable(bool value) => UIUtil.SetButtonEnabled(btn_Off, value);

    /// <summary>A row that can't be changed now stands dim.</summary>
    public void SetFixed(bool isFixed)
    {
        // The group sits on the parent of the On button, so it dims and blocks everything below
        // that parent at once. The enabled states that SetSwitch gave the buttons are not touched.
        // Both btn_On and its parent must exist here.
        var states = btn_On!.transform.parent!.gameObject.GetOrAdd<CanvasGroup>();
        UIUtil.SetAlpha(states, isFixed ? fixedAlpha : 1);
        states.blocksRaycasts = !isFixed;
    }

    public RectTransform? GetRect(bool isOnBtn) => (isOnBtn ? btn_On : btn_Off)?.rectTransform;

    public override void Refresh()
    {
        base.Refresh();
        SetSwitchName();
    }
}

/// <summary>A row with one button.</summary>
public sealed class ButtonUI : TitleUI
{
    public Button? btn_Click;
    int strButtonTID;

    public void InitButton(Action onAction, int strTID)
    {
        UIUtil.SetButtonAction(btn_Click, onAction);
        strButtonTID = strTID;
        SetButtonName();
    }

    void SetButtonName()
    {
        // With 0 the button keeps the name it already has.
        if (strButtonTID > 0)
            UIUtil.SetButtonName(btn_Click, strButtonTID);
    }

    public void SetButtonEnable(bool value) => UIUtil.SetButtonEnabled(btn_Click, value);

    public override void Refresh()
    {
        base.Refresh();
        SetButtonName();
    }
}

/// <summary>A row with the three qualities.</summary>
public sealed class QualityUI : TitleUI
{
    const int highText = 4100030,
        mediumText = 4100031,
        lowText = 4100032;

    public Button? btn_High,
        btn_Middle,
        btn_Low;

    public void InitQuality(Action<Graphic.Quality> onAction)
    {
        UIUtil.SetButtonAction(btn_High, () => onAction(Graphic.Quality.High));
        UIUtil.SetButtonAction(btn_Middle, () => onAction(Graphic.Quality.Middle));
        UIUtil.SetButtonAction(btn_Low, () => onAction(Graphic.Quality.Low));
        SetQualityName();
    }

    /// <summary>
    /// Disables the button of the current quality and enables the other two.
    /// </summary>
    public void SetQuality(Graphic.Quality quality)
    {
        UIUtil.SetButtonEnabled(btn_High, quality != Graphic.Quality.High);
        UIUtil.SetButtonEnabled(btn_Middle, quality != Graphic.Quality.Middle);
        UIUtil.SetButtonEnabled(btn_Low, quality != Graphic.Quality.Low);
    }

    void SetQualityName()
    {
        UIUtil.SetButtonName(btn_High, highText);
        UIUtil.SetButtonName(btn_Middle, mediumText);
        UIUtil.SetButtonName(btn_Low, lowText);
    }

    public override void Refresh()
    {
        base.Refresh();
        SetQualityName();
    }
}

/// <summary>A row with the languages to choose from.</summary>
public sealed class LanguageUI : TitleUI
{
    const int names = 1100063;

    /// <summary>The language of players' names; there are fewer.</summary>
    public bool isPlayerName;
    public UIDropdown dropdown = null!;
    Action<Language.Type>? onAction;
    List<Language.Type> lstType = [];

    public void InitLanguage(Action<Language.Type> onAction)
    {
        this.onAction = onAction;
        // The position in this list is the index in the dropdown, so index 2 means CHI in the full
        // list but JPN in the one for players' names. isPlayerName must be set before this runs.
        lstType = isPlayerName
            ? [Language.Type.ENG, Language.Type.KOR, Language.Type.JPN]
            : [Language.Type.ENG, Language.Type.KOR, Language.Type.CHI, Language.Type.JPN, Language.Type.SPA];
        dropdown.Setting(OnChange, lstType.ConvertAll(GetLanguageName), 0);
    }

    /// <summary>Shows the stored language; that is no choice of the user's.</summary>
    public void SetLanguage(Language.Type type)
    {
        var told = onAction;
        // Setting the value can make the dropdown call OnChange. With no callback in place that
        // call ends there, so nothing is stored or sent.
        onAction = null;
        // A language that is not in the list gives -1 and so shows the first entry: a stored CHI
        // appears as ENG in the list for players' names, and stays stored.
        dropdown.value = Math.Max(0, lstType.IndexOf(type));
        onAction = told;
    }

    /// <summary>Each language is named in itself.</summary>
    static string GetLanguageName(Language.Type type) =>
        Manage.Utility.GetString(names + (int)(type is >= 0 and < Language.Type.Max ? type : Language.Type.ENG));

    void OnChange(int index)
    {
        if (index >= 0 && index < lstType.Count)
            onAction?.Invoke(lstType[index]);
    }
}
