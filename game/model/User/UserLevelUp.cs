/// <summary>Claims the rewards of levels that the user has reached, one at a time.</summary>
public static class UserLevelUp
{
    public static void OnChecking()
    {
        var levelUp = UserInfo.Inst.accountLevelUp;
        if (levelUp.isLevelUp)
            CProtocol.OnSend_R_USER_LEVELUP_REWARD(levelUp.userLevel.value + 1);
        else if (levelUp.isBuildUp)
            levelUp.OnApplying();
    }
}
