/// <summary>Picks another nation.</summary>
public sealed class NationChangePopupUI : ChoicePopupUI<User.NationItemUI>
{
    const int countryText = 4000020,
        continentText = 4000021,
        firstChangeIsFreeText = 4000022,
        thisIsAlreadyYourCountryText = 4000029;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(NationChangePopupUI));

    public Text label_NationName = null!,
        label_ContinentName = null!,
        label_Nation = null!,
        label_Continent = null!;
    public Image sprite_Flag = null!;
    public GameObject root_Nations = null!;

    protected override int titleTID => 4000019;
    /// <summary>
    /// Once a change was made this is 0, and the base class hides the line.
    /// </summary>
    protected override int descTID => UserInfo.Inst.nationChangeCount == 0 ? firstChangeIsFreeText : 0;
    protected override int sameTID => thisIsAlreadyYourCountryText;
    /// <summary>
    /// The base compares it with selectedIndex + 1, so it must be numbered like the ids below.
    /// </summary>
    protected override int ownID => UserInfo.Inst.accountNationTID;
    protected override GameObject root => root_Nations;
    /// <summary>
    /// The order matters: the base marks the row at id - 1, so nation 3 has to be the third one
    /// yielded here.
    /// </summary>
    protected override IEnumerable<int> ids => UserInfoNationListTBL.GetList().Select(static n => n.nationID);

    protected override void Bind(User.NationItemUI item) => item.onClickNation = SetSelectNation;

    /// <summary>
    /// Doesn't send yet; the confirm popup shows both flags and the cost first.
    /// </summary>
    protected override void Confirm(int id) => NationChangeConfirmPopupUI.Open(ownID, id);

    /// <summary>
    /// Passing true rebuilds the rows and forgets the last choice before nationTID is marked. If
    /// that is the user's own nation, OK pressed straight away only shows the toast of sameTID.
    /// </summary>
    public static void Open(int nationTID) => MainUI.ActiveUI<NationChangePopupUI>(UI.NationChangePopupUI, rUI)?.Apply(nationTID, true);

    public static void Close() => MainUI.GetUI<NationChangePopupUI>(UI.NationChangePopupUI)?.SetActive(false);

    protected override void InitLabel()
    {
        base.InitLabel();
        UIUtil.SetText(label_NationName, countryText);
        UIUtil.SetText(label_ContinentName, continentText);
    }

    /// <summary>
    /// Runs at opening and at every touch of a row. An id of 0 gives "-" as the name; the continent
    /// is written only for an id that has a row in the table.
    /// </summary>
    protected override void Show(int id)
    {
        UIUtil.SetImage(sprite_Flag, UIUtil.GetAtlas("Flag"), Manage.Utility.GetNationIconName(id));
        UIUtil.SetText(label_Nation, id > 0 ? Manage.Utility.GetNationName(id) : "-");
        if (id > 0 && UserInfoNationListTBL.GetData(id) is { } nation)
            UIUtil.SetText(label_Continent, nation.ContinentID);
    }

    /// <summary>
    /// Passing false keeps the rows and the scroll position, so a touch only moves the mark and
    /// redraws the large flag.
    /// </summary>
    void SetSelectNation(int nationID) => Apply(nationID, false);
}

/// <summary>The old nation and the new one.</summary>
public sealed class NationChangeConfirmPopupUI : ChangeConfirmPopupUI
{
    const int playForThisCountryText = 4000023;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(NationChangeConfirmPopupUI));

    public Image sprite_PrevNation = null!,
        sprite_Nation = null!;
    /// <summary>
    /// Set in Apply and read in Send, which takes no arguments: it carries the choice from opening
    /// to OK.
    /// </summary>
    int nationTID;

    protected override UserInfoChangeData.Type type => UserInfoChangeData.Type.Nation;
    /// <summary>
    /// Read from the user at each use, so an opening after a first change already shows the price.
    /// </summary>
    protected override int changeCount => UserInfo.Inst.nationChangeCount;
    protected override int titleTID => 1911007;
    protected override int descTID => playForThisCountryText;

    protected override void Send() => CProtocol.OnSend_R_USER_NATION_UPDATE(nationTID);

    protected override void CloseChoice() => NationChangePopupUI.Close();

    /// <summary>
    /// Does nothing if no popup comes back from MainUI.
    /// </summary>
    public static void Open(int prevNationTID, int nationTID) =>
        MainUI.ActiveUI<NationChangeConfirmPopupUI>(UI.NationChangeConfirmPopupUI, rUI)?.Apply(prevNationTID, nationTID);

    public static void Close() => MainUI.GetUI<NationChangeConfirmPopupUI>(UI.NationChangeConfirmPopupUI)?.SetActive(false);

    void Apply(int prevNationTID, int nationTID)
    {
        // The parameter hides the field, hence "this."; without this line Send would pass on the
        // nation of an earlier opening.
        this.nationTID = nationTID;
        SetFlag(sprite_PrevNation, prevNationTID);
        SetFlag(sprite_Nation, nationTID);
        ApplyCost();
    }

    static void SetFlag(Image image, int nationTID) =>
        UIUtil.SetImage(image, UIUtil.GetAtlas("Flag"), Manage.Utility.GetNationIconName(nationTID));
}

namespace User
{
    /// <summary>A nation in the list.</summary>
    public sealed class NationItemUI : ChoiceItemUI
    {
        public Image sprite_Flag = null!;
        /// <summary>
        /// Set by Bind before the row's Apply; a touch ends in SetSelectNation of the popup.
        /// </summary>
        public Action<int>? onClickNation;
        /// <summary>
        /// The table id, not the position on screen, which differs because the own nation is moved
        /// to the top.
        /// </summary>
        int nationID { get; set; }

        public override void Apply(int nationID)
        {
            this.nationID = nationID;
            UIUtil.SetImage(sprite_Flag, UIUtil.GetAtlas("Flag"), Manage.Utility.GetNationIconName(nationID));
            UIUtil.SetActive(sprite_My, nationID == UserInfo.Inst.accountNationTID);
            // A new row starts unmarked, in step with selectedIndex, which ResetValue puts at -1
            // after the rows are built.
            SelectNation(false);
        }

        void SelectNation(bool value) => Select(value);

        public void OnClickNation()
        {
            AppSound.PlayUISound(UIEffectSound.Ok);
            onClickNation?.Invoke(nationID);
        }
    }
}
