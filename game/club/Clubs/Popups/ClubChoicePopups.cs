/*
 * Lets the user pick an emblem or a favorite team for the club from a list of choices. Both popups
 * only fill in what their base asks for, such as the texts, the id now in use and what confirming
 * does. A tapped emblem reports its id through onClickTeam, which Bind ties to the popup's Apply;
 * Confirm hands the final id to onClickOK. Neither popup changes the club itself, so the owner has
 * to act on onClickOK.
 */
namespace Club
{
    /// <summary>Picks the club's emblem.</summary>
    public sealed class ClubEmblemChangePopupUI : ChoicePopupUI<User.EmblemItemUI>
    {
        public Image image_Emblem = null!;
        public GameObject root_Emblems = null!;
        public Action<int>? onClickOK;

        static int clubEmblemTeamTID => UserInfo.Inst.club.clubEmblem;

        protected override int titleTID => 6000012;
        protected override int descTID => 118000008;
        protected override int sameTID => 4000027;
        protected override int ownID => clubEmblemTeamTID;
        protected override bool isOwnFirst => false;
        protected override GameObject root => root_Emblems;
        /// <summary>
        /// The choices come straight from the design table, so a new row there is offered without a
        /// change here.
        /// </summary>
        protected override IEnumerable<int> ids => ClubEmblemDesignTBL.GetDatas().Select(static row => row.uID);

        protected override void Bind(User.EmblemItemUI item) => item.onClickTeam = id => Apply(id, false);

        protected override void Show(int id) => UIUtil.SetImage(image_Emblem, Manage.Utility.GetClubEmblem(id));

        protected override void Confirm(int id)
        {
            // The callback runs while the popup is still open; OnClose follows it.
            onClickOK?.Invoke(id);
            OnClose();
        }
    }

    /// <summary>Picks the club's favorite team.</summary>
    public sealed class ClubTeamChangePopupUI : TeamChoicePopupUI
    {
        public Action<int>? onClickOK;

        static int clubFavoriteTeamTID => UserInfo.Inst.club.favoriteTeamTID;

        protected override int titleTID => 6000010;
        protected override int descTID => 118000099;
        protected override int ownID => clubFavoriteTeamTID;
        protected override bool isOwnFirst => false;

        protected override void Confirm(int id)
        {
            onClickOK?.Invoke(id);
            OnClose();
        }
    }
}

namespace User
{
    /// <summary>A club emblem in a list.</summary>
    public sealed class EmblemItemUI : ChoiceItemUI
    {
        public Image sprite_Logo = null!;
        public Action<int>? onClickTeam;

        int emblemTID { get; set; }
        static int myClubEmblemTID => UserInfo.Inst.club.clubEmblem;

        /// <summary>
        /// Starts unselected, even for the club's present emblem, which only gets the mark of being
        /// in use.
        /// </summary>
        public override void Apply(int emblemTID) => Apply(emblemTID, emblemTID == myClubEmblemTID, false);

        void Apply(int emblemTID, bool isMyTeam, bool isSelect)
        {
            this.emblemTID = emblemTID;
            // An id for which GetData returns null gives a null sprite name, not an exception at
            // this point.
            UIUtil.SetImage(sprite_Logo, SpriteAtlasType.ClubEmblem, ClubEmblemDesignTBL.GetData(emblemTID)?.clubEmblemName);
            UIUtil.SetActive(sprite_My, isMyTeam);
            SelectEmblem(isSelect);
        }

        void SelectEmblem(bool value) => Select(value);

        public void OnClickTeam()
        {
            AppSound.PlayUISound(UIEffectSound.Ok);
            onClickTeam?.Invoke(emblemTID);
        }
    }
}
