/*
 * Holds the small popups that change one text of an existing club: its name, notice or
 * introduction. The derived class sets the limit and the labels in Apply and lets Begin empty and
 * focus the field. A click leads to Submit, which checks the text against a TextRule and either
 * tells the user what is wrong or passes it to the owner's callback. The popups send nothing
 * themselves and don't close themselves after a submit.
 */
namespace Club;

/// <summary>A popup of the management that asks for one text.</summary>
public abstract class ClubInputPopupUI : PopupUI
{
    protected const int lengthText = 6000021;

    public InputField inputField = null!;
    public Text label_Desc = null!;

    protected override int titleTID => 6000049;

    protected void Begin(int placeholderID, int descriptionID)
    {
        inputField.text = "";
        UIUtil.SetText(inputField.placeholder as Text, placeholderID);
        UIUtil.SetText(label_Desc, descriptionID);
        inputField.Focus();
    }

    /// <summary>Hands the text on, or says what is wrong with it. The popup stays until the server has taken the text.</summary>
    protected void Submit(TextRule rule, int badText, int badLengthText, Action<string>? onAccepted)
    {
        // Cleanness is checked before length, so a text with both faults gets the message about
        // its content.
        if (!rule.IsClean(inputField.text))
            ClubScene.Tell(titleTID, badText);
        // A club may be founded without an introduction, but a change to no text would change nothing.
        else if (inputField.text == "" || !rule.IsPossibleTextLength(inputField.text))
            ClubScene.Tell(titleTID, badLengthText);
        else
            onAccepted?.Invoke(inputField.text);
        // Reached on each branch, so the user can go on typing after a complaint as well as while
        // the answer is awaited.
        inputField.FocusAgain();
    }
}

/// <summary>Renames the club, for gems.</summary>
public sealed class ClubNameChangePopupUI : ClubInputPopupUI
{
    const int placeholderText = 6000050,
        descriptionText = 6000051,
        badNameText = 6000043;

    public Text label_Price = null!;
    public Action<string>? onClickChangeClubName;

    /// <summary>
    /// Read from the table at each use; ClubSettingPopupUI charges the same price for a new name.
    /// </summary>
    public static int CHANGE_PRICE_CLUBNAME => ClubDefineTBL.GetValue(ClubDefineType.eCD_CHANGE_PRICE_CLUBNAME);

    public void Apply()
    {
        inputField.characterLimit = TextRule.name.max;
        UIUtil.SetText(label_Price, Manage.Item.Utility.GetPriceText(MoneyType.Cash, CHANGE_PRICE_CLUBNAME));
        Begin(placeholderText, descriptionText);
    }

    public void OnClickNameChange()
    {
        // Money comes first: without enough of it the text isn't checked and the callback isn't
        // called.
        if (Shop.Utility.IsEnoughMoney(MoneyType.Cash, CHANGE_PRICE_CLUBNAME))
            Submit(TextRule.name, badNameText, lengthText, onClickChangeClubName);
    }
}

/// <summary>Changes the club's notice or its introduction.</summary>
public sealed class ClubTextChangePopupUI : ClubInputPopupUI
{
    public enum TYPE
    {
        NOTICE,
        INTRODUCE,
        Max,
    }

    const int noticePlaceholder = 6000054,
        noticeDescription = 6000055,
        badNoticeText = 6000052,
        noticeLengthText = 6000053;
    const int introPlaceholder = 6000056,
        introDescription = 6000057,
        badIntroText = 6000044;

    public Text label_TextLength = null!;
    public Action<string>? onClickChange;
    TYPE popupType;

    /// <summary>
    /// Follows popupType, so Apply must store the type before it reads the limit.
    /// </summary>
    TextRule rule => popupType == TYPE.NOTICE ? TextRule.notice : TextRule.introduction;

    public void Apply(TYPE type)
    {
        popupType = type;
        inputField.characterLimit = rule.max;
        if (type == TYPE.NOTICE)
            Begin(noticePlaceholder, noticeDescription);
        else
            Begin(introPlaceholder, introDescription);
        // Begin has just emptied the field, so this draws the counter for an empty text under the
        // new rule.
        OnValueChanged();
    }

    public void OnValueChanged() => UIUtil.SetText(label_TextLength, rule.DescribeLength(inputField.text));

    public void OnEndInput()
    {
        // Input can end in other ways than with Enter, for instance by a click elsewhere; those
        // must not submit the text.
        if (Input.WentDown(Key.Enter))
            OnClickChange();
    }

    public void OnClickChange()
    {
        if (popupType == TYPE.NOTICE)
            Submit(rule, badNoticeText, noticeLengthText, onClickChange);
        else
            Submit(rule, badIntroText, lengthText, onClickChange);
    }
}
