// The popups of the user's profile. Until their panels are there, answers have nothing to show them on.

public class UserNameChangePopupUI : UIBase
{
    public static void SetNameCheckResult(int result) { }
    public static void Close() { }
}

public class UserNameChangeConfirmPopupUI : UIBase { public static void Close() { } }
public class NationChangePopupUI : UIBase { public static void Close() { } }
public class NationChangeConfirmPopupUI : UIBase { public static void Close() { } }
public class TeamChangePopupUI : UIBase { public static void Close() { } }
public class TeamChangeConfirmPopupUI : UIBase { public static void Close() { } }
public class UserRosterPopupUI : UIBase { public static void Open(UserTeamInfo info) { } }

public class UserLevelUpViewUI : UIBase
{
    /// <summary>Without a view to close, the next check follows at once.</summary>
    public static void Active(int lvReward, Action onClose) => onClose();
}

public class CheatKeyPopupUI : UIBase { public static void Command(string cheat, long uid) { } }
