/*
 * Runs the form with a club's name, introduction, emblem, favorite team and join type. Init sets
 * the limits and join buttons, and Apply then fills the form for founding or changing. User edits
 * lead to ChangeCost, which has CheckPossible judge the texts, then sets the price and the OK
 * button. The emblem and team pickers belong to the owner of the form: it gets the form through a
 * callback and reports the choice to OnChangeEmblem or OnChangeFavoriteTeam. OK asks for
 * confirmation first; OnCreateClub then checks money and texts again and hands a ClubChangeInfo to
 * onClickOK.
 */
using Tarq.UI;

namespace Club;

/// <summary>The form that founds a club. It can also change all settings of one at once.</summary>
public sealed class ClubSettingPopupUI : PopupUI
{
    public enum UITYPE
    {
        Create,
        Change,
        Max,
    }

    /// <summary>One of the three ways to join.</summary>
    public sealed class JoinSettingButton
    {
        public Image sprite_Select = null!;
        public UILabel label = null!;
        /// <summary>
        /// Init overwrites this with the button's position in the list.
        /// </summary>
        public JoinType type = JoinType.None;

        public void OnSelect(bool isSelect)
        {
            UIUtil.SetActive(sprite_Select, isSelect);
            ColorUnitUtility.SetColorUnit(label, isSelect ? State.Pressed : State.Normal);
        }
    }

    const int createTitle = 6000024,
        changeTitle = 6000025,
        createButton = 6000013,
        changeButton = 6000014,
        confirmTitle = 6000002,
        confirmQuestion = 6000059,
        favoriteTeamText = 6000010;
    const int nameLengthText = 6000018,
        nameSlangText = 6000019,
        nameCharactersText = 6000020,
        lengthText = 6000021,
        introSlangText = 6000022,
        introCharactersText = 6000023,
        badNameText = 6000043,
        badIntroText = 6000044;

    public InputField inputField_ClubName = null!,
        inputField_ClubIntroduce = null!;
    /// <summary>
    /// The order must follow the values of JoinType, because Init derives each button's type from
    /// its index.
    /// </summary>
    public List<JoinSettingButton> joinSettingButtons = [];
    public Button button_OK = null!;
    public Image image_Emblem = null!,
        sprite_Money = null!,
        sprite_Extend = null!;
    public UILabel label_FavoriteTeamName = null!;
    public Text label_OK = null!,
        label_MoneyValue = null!,
        label_NameLength = null!,
        label_IntroduceLength = null!,
        label_Desc = null!;

    /// <summary>
    /// Both receive the current selection and this form, so that the receiver can hand the new
    /// choice back to the right instance.
    /// </summary>
    public Action<int, ClubSettingPopupUI>? onChangeEmblemPopupUI,
        onChangeFavoriteTeamPopupUI;
    public Action<ClubChangeInfo>? onClickOK;
    public Action? onShuts;

    /// <summary>The settings before the change; none while founding.</summary>
    ClubChangeInfo? changeInfo;
    UITYPE popupType;
    JoinType selectJoinType;
    /// <summary>
    /// The ids hold what will be sent, even where the picture or label shows something else.
    /// needMoneyValue is the price from the last ChangeCost; the question shows it and OnCreateClub
    /// checks the purse against it.
    /// </summary>
    int selectEmblemTID = 1,
        selectFavoriteTeamTID = 1,
        needMoneyValue;

    protected override int titleTID => popupType == UITYPE.Create ? createTitle : changeTitle;

    string clubName => inputField_ClubName.text;
    string introduction => inputField_ClubIntroduce.text;
    /// <summary>
    /// Like the two texts above, this is worked out from the input field at each access, so there
    /// is no cached state to keep in step.
    /// </summary>
    bool isNameLengthRight => TextRule.name.IsPossibleTextLength(clubName);
    bool isIntroLengthRight => TextRule.introduction.IsPossibleTextLength(introduction);

    public override void Init()
    {
        base.Init();
        inputField_ClubName.characterLimit = TextRule.name.max;
        inputField_ClubIntroduce.characterLimit = TextRule.introduction.max;
        // Index pairs each button with its position: the button at 0 becomes the JoinType of value
        // 0, the next that of value 1.
        foreach (var (i, button) in joinSettingButtons.Index())
        {
            button.type = (JoinType)i;
            UIUtil.SetText(button.label, Manage.Utility.GetStringJoinType(button.type));
        }
    }

    /// <summary>
    /// Resets the whole form, so it can be shown again for another club. The popup type has to be
    /// stored first, since titleTID and ChangeCost read it.
    /// </summary>
    public void Apply(UITYPE popupType, ClubChangeInfo? changeInfo)
    {
        (this.popupType, this.changeInfo) = (popupType, changeInfo);
        needMoneyValue = 0;
        // Stays off until ChangeCost at the end has judged the filled form. With Change and no old
        // settings ChangeCost returns early, and the button remains off.
        button_OK.interactable = false;
        uiFrame.SetTitle(titleTID);
        UIUtil.SetText(label_OK, popupType == UITYPE.Create ? createButton : changeButton);
        inputField_ClubName.text = changeInfo?.name ?? "";
        inputField_ClubIntroduce.text = changeInfo?.introduce ?? "";
        // Selects without going through CheckChangeJoinType, which would work out the cost while
        // the emblem and team are still those of the last use.
        OnClickJoinType((int)(changeInfo?.joinType ?? JoinType.Free));
        ShowEmblem(changeInfo?.emblemTID ?? 1);
        selectFavoriteTeamTID = changeInfo?.favoriteTeamTID ?? 1;
        UIUtil.SetActive(sprite_Extend, true);
        ColorUnitUtility.SetColorUnit(label_FavoriteTeamName, State.Normal);
        // While founding, the label shows a fixed text although id 1 is already selected;
        // OnChangeFavoriteTeam replaces it with a team's name.
        UIUtil.SetText(
            label_FavoriteTeamName,
            changeInfo == null ? Manage.Utility.GetString(favoriteTeamText) : Manage.Utility.GetTeamNameString(selectFavoriteTeamTID, false)
        );
        // Has to come last, because it compares all the fields set above. The use type matters
        // only together with a value, and none is given here.
        ChangeCost(popupType == UITYPE.Create ? ClubUseCostType.Create : ClubUseCostType.Change_Name);
        inputField_ClubName.Focus();
    }

    void ShowEmblem(int emblemTID)
    {
        // An id of 0 or less is stored too, but the picture shown before stays.
        selectEmblemTID = emblemTID;
        if (emblemTID > 0)
            UIUtil.SetImage(image_Emblem, Manage.Utility.GetClubEmblem(emblemTID));
    }

    public void OnChangeEmblem(int tID)
    {
        ShowEmblem(tID);
        ChangeCost(ClubUseCostType.Change_Emblem);
    }

    public void OnChangeFavoriteTeam(int teamTID)
    {
        selectFavoriteTeamTID = teamTID;
        // Only an id above 0 has a name to show. Otherwise the label stays as it is, while the id
        // is still stored and judged below.
        if (teamTID > 0)
        {
            UIUtil.SetActive(sprite_Extend, false);
            ColorUnitUtility.SetColorUnit(label_FavoriteTeamName, State.Pressed);
            UIUtil.SetText(label_FavoriteTeamName, Manage.Utility.GetTeamNameString(teamTID, false));
        }
        CheckChangeFavoriteTeam(teamTID);
    }

    void OnClickJoinType(int joinType)
    {
        selectJoinType = (JoinType)joinType;
        // Compares every button with the selection, so choosing one also clears the one chosen
        // before.
        joinSettingButtons.ForEach(button => button.OnSelect(button.type == selectJoinType));
    }

    public void CheckChangeJoinType(int value)
    {
        OnClickJoinType(value);
        ChangeCost(ClubUseCostType.Change_JoinType, value);
    }

    public void CheckChangeName() => ChangeCost(ClubUseCostType.Change_Name);

    public void CheckChangeIntroduce() => ChangeCost(ClubUseCostType.Change_Introduce);

    void CheckChangeFavoriteTeam(int value) => ChangeCost(ClubUseCostType.Change_FavoriteTeam, value);

    public void OnClickChangeEmblemPopupUI() => onChangeEmblemPopupUI?.Invoke(selectEmblemTID, this);

    public void OnClickChangeFavoriteTeamPopupUI() => onChangeFavoriteTeamPopupUI?.Invoke(selectFavoriteTeamTID, this);

    /// <summary>Shows what the form costs, and whether it can be sent. Of all changes only a new name costs anything.</summary>
    /// <param name="value">From 0 on, the new team or join type in place of the selected one.</param>
    void ChangeCost(ClubUseCostType useType, int value = -1)
    {
        // Runs before the mode is looked at, because it also refreshes the length labels and the
        // complaint under the form.
        bool isPossible = CheckPossible();
        // Founding has a fixed price and nothing to compare with, so valid texts are enough to
        // enable the button.
        if (popupType == UITYPE.Create)
            needMoneyValue = ClubDefineTBL.GetValue(ClubDefineType.eCD_FOUND_CASH);
        else if (changeInfo is { } old)
        {
            // A value counts only for its own use type. With Change_FavoriteTeam and 7 the team
            // compared is 7; with -1 it is the selected one.
            int team = useType == ClubUseCostType.Change_FavoriteTeam && value >= 0 ? value : selectFavoriteTeamTID;
            var joinType = useType == ClubUseCostType.Change_JoinType && value >= 0 ? (JoinType)value : selectJoinType;
            // Compared with the old name each time, so typing the old name again brings the price
            // back to 0.
            needMoneyValue = clubName != old.name ? ClubNameChangePopupUI.CHANGE_PRICE_CLUBNAME : 0;
            // Valid texts aren't enough for a change: at least one of the five settings must
            // differ. Going from emblem 3 to 5 enables the button, and going back to 3 disables it
            // again.
            isPossible &=
                (clubName, selectEmblemTID, team, joinType, introduction)
                != (old.name, old.emblemTID, old.favoriteTeamTID, old.joinType, old.introduce);
        }
        else
            return;
        button_OK.interactable = isPossible;
        UIUtil.SetImage(sprite_Money, SpriteAtlasType.Common, Manage.Item.Utility.GetMoneyIconName(MoneyType.Cash, false));
        UIUtil.SetText(label_MoneyValue, Manage.Item.Utility.GetPriceText(MoneyType.Cash, needMoneyValue));
    }

    /// <summary>Checks both texts while they are typed, and names the last thing that is wrong.</summary>
    bool CheckPossible()
    {
        UIUtil.SetText(label_NameLength, TextRule.name.DescribeLength(clubName));
        UIUtil.SetText(label_IntroduceLength, TextRule.introduction.DescribeLength(introduction));
        (bool fails, int text)[] checks =
        [
            (!isNameLengthRight, nameLengthText),
            (CommonSlangTBL.IsContain(clubName), nameSlangText),
            (!TextRule.name.HasRightCharacters(clubName), nameCharactersText),
            (!isIntroLengthRight, lengthText),
            (CommonSlangTBL.IsContain(introduction), introSlangText),
            (!TextRule.introduction.HasRightCharacters(introduction), introCharactersText),
        ];
        // Later entries win: with a name too short and wrong characters in the introduction, the
        // latter is shown. When nothing fails, the default pair has false as its first part, so
        // failed is false too.
        var (failed, text) = checks.LastOrDefault(static check => check.fails);
        UIUtil.SetActive(label_Desc, failed);
        if (failed)
            UIUtil.SetText(label_Desc, text);
        return !failed;
    }

    /// <summary>
    /// The name and the price fill the places in the question. OnCreateClub runs only after the
    /// user agrees, and reads the fields afresh then.
    /// </summary>
    public void OnClickOK() => ClubScene.Confirm(OnCreateClub, createButton, confirmTitle, confirmQuestion, clubName, needMoneyValue);

    /// <summary>The form stays until the club is there: its name may be taken.</summary>
    void OnCreateClub()
    {
        if (!Shop.Utility.IsEnoughMoney(MoneyType.Cash, needMoneyValue))
            return;
        // Uses IsClean, which the check during typing doesn't call, so a text that enabled the
        // button can still be turned down here.
        if (Complaint() is { } text)
        {
            ClubScene.Tell(titleTID, text);
            return;
        }
        var info = new ClubChangeInfo();
        info.SetChangeInfo(clubName, selectEmblemTID, selectFavoriteTeamTID, null, introduction, selectJoinType);
        // Nothing is closed here; the owner sends the request, and the focus goes back to the name
        // in case it has to be changed.
        onClickOK?.Invoke(info);
        inputField_ClubName.FocusAgain();
    }

    /// <summary>
    /// Returns the text id of the first fault, name before introduction, or null when there is
    /// none. CheckPossible names the last fault instead.
    /// </summary>
    int? Complaint()
    {
        if (!TextRule.name.IsClean(clubName))
            return badNameText;
        if (!isNameLengthRight)
            return lengthText;
        if (!TextRule.introduction.IsClean(introduction))
            return badIntroText;
        return isIntroLengthRight ? null : lengthText;
    }

    public override bool Shuts()
    {
        // The listener is told before the base class decides whether the popup shuts, so the call
        // doesn't depend on that result.
        onShuts?.Invoke();
        return base.Shuts();
    }
}
