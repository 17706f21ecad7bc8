/*
 * Numbers the club scene's pages, popups and kinds of refresh; ClubSceneUI builds resource names
 * from the page and popup names, so renaming one of those changes the resource that is asked for.
 */
namespace Club;

public enum SceneType
{
    ClubEntry,
    ClubMain,
    Max,
}

/// <summary>The slots of the popups, which go on from those of the pages.</summary>
public enum PopupType
{
    /// <summary>
    /// SceneType.Max is 2, so the first popup is 3 and Max is 13, which ClubSceneUI gives as its
    /// number of slots.
    /// </summary>
    None = SceneType.Max,
    ClubTeamChange,
    ClubEmblemChange,
    ClubSetting,
    ClubJoin,
    ClubMessage,
    ClubNameChange,
    ClubTextChange,
    ClubManagement,
    ClubMainLobby,
    ClubLoading,
    Max,
}

public enum RefreshID
{
    CLUB_NAME_CHECK,
    CLUB_INTRO_CHECK,
    CLUB_CREATE,
    CLUB_LIST,
    CLUB_DEMAND_LIST,
    CLUB_LOAD,
    CLUB_INFO,
    CLUB_REQUEST,
    CLUB_ACCEPT,
    CLUB_REFUSE,
    CLUB_NAME_UPDATE,
    CLUB_INFO_UPDATE,
    CLUB_GRADE_UPDATE,
    CLUB_SEARCH,
    CLUB_AUTO_JOIN,
    CLUBBOARD_UPDATE,
    CLUBBOARD_DELETE,
    CLUB_EXIT,
    USER_ROSTER_INFO,
    CLUB_REQUEST_CANCEL,
    CLUB_REQUEST_LIST,
    CLUB_NOTI_UPDATE,
    Max,
}
