/*
 * Links the profile popups to GProtocol for the roster view, the changes of name, nation and team,
 * and the level-up reward. A request leaves through a sender, and its answer comes back through
 * the global table. After a good change, the handler closes the confirmation, then the popup that
 * offered the change, and redraws the user's info. After a bad result it returns first, so those
 * popups are left as they are.
 */
using Net;

partial class CProtocol
{
    [GlobalHandlers]
    static void RegisterProfile(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_USER_ROSTER_INFO, OnRecv_A_USER_ROSTER_INFO);
        // The server's code goes to the popup without Message.Check, so the popup gets a refusal
        // as well as a success and has to deal with both.
        table.Register(
            PROTOCOL_TYPE.A_USER_NAME_CHECK,
            static r => UserNameChangePopupUI.SetNameCheckResult(GProtocol.OnRecv_A_USER_NAME_CHECK(r).server)
        );
        table.Register(PROTOCOL_TYPE.A_USER_NAME_UPDATE, OnRecv_A_USER_NAME_UPDATE);
        table.Register(PROTOCOL_TYPE.A_USER_NATION_UPDATE, OnRecv_A_USER_NATION_UPDATE);
        table.Register(PROTOCOL_TYPE.A_TEAMID_UPDATE, OnRecv_A_TEAMID_UPDATE);
        table.Register(PROTOCOL_TYPE.A_USER_LEVELUP_REWARD, OnRecv_A_USER_LEVELUP_REWARD);
    }

    public static void OnSend_R_USER_ROSTER_INFO(int accountID) => GProtocol.OnSend_R_USER_ROSTER_INFO(accountID);

    public static void OnSend_R_USER_NAME_CHECK(string name) => GProtocol.OnSend_R_USER_NAME_CHECK(name);

    public static void OnSend_R_USER_NAME_UPDATE(string name) => GProtocol.OnSend_R_USER_NAME_UPDATE(name);

    public static void OnSend_R_USER_NATION_UPDATE(int nationID) => GProtocol.OnSend_R_USER_NATION_UPDATE(nationID);

    public static void OnSend_R_TEAMID_UPDATE(int teamTID) => GProtocol.OnSend_R_TEAMID_UPDATE(teamTID);

    public static void OnSend_R_USER_LEVELUP_REWARD(int level) => GProtocol.OnSend_R_USER_LEVELUP_REWARD(level);

    static void OnRecv_A_USER_ROSTER_INFO(PacketReader reader)
    {
        // Filled through the ref parameter, and null until then. The null-forgiving use below
        // relies on a good result coming with a filled info.
        UserTeamInfo? info = null;
        if (Message.Check(GProtocol.OnRecv_A_USER_ROSTER_INFO(reader, ref info)))
            User.UserRosterPopupUI.Open(info!);
    }

    static void OnRecv_A_USER_NAME_UPDATE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_USER_NAME_UPDATE(reader)))
            return;
        UserNameChangeConfirmPopupUI.Close();
        UserNameChangePopupUI.Close();
        UserInfoPopupUI.Refresh();
    }

    static void OnRecv_A_USER_NATION_UPDATE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_USER_NATION_UPDATE(reader)))
            return;
        NationChangeConfirmPopupUI.Close();
        NationChangePopupUI.Close();
        UserInfoPopupUI.Refresh();
    }

    static void OnRecv_A_TEAMID_UPDATE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_TEAMID_UPDATE(reader)))
            return;
        TeamChangeConfirmPopupUI.Close();
        TeamChangePopupUI.Close();
        UserInfoPopupUI.Refresh();
        // The main menu has a team display of its own to bring up to date. The call is skipped
        // when GetUI finds no such scene UI.
        MainUI.GetUI<MainMenu.MainMenuSceneUI>(UI.MainMenuScene)?.RefreshTeamUI();
    }

    static void OnRecv_A_USER_LEVELUP_REWARD(PacketReader reader)
    {
        if (!Message.Check(GProtocol.OnRecv_A_USER_LEVELUP_REWARD(reader, out int lvReward)))
            return;
        // The reward shown is the one in the server's answer. OnChecking is handed over as a
        // callback and isn't run here.
        UserLevelUpViewUI.Active(lvReward, UserLevelUp.OnChecking);
        MainTopUI.Refresh();
    }
}
