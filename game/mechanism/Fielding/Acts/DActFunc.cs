namespace Tarq.Mechanism;

/// <summary>What the builders of acts share. The numbers are values of the animator's "HitCatchType".</summary>
public static class DActFunc
{
    static readonly string[] catchEndTriggers = ["CatchEnd", "StopWalk", "Turn"];

    /// <param name="ballHeight">In centimetres.</param>
    public static int GetHustleCatchParameter(float ballHeight, float ballDist, DEFENSE_DIRECTION dir)
    {
        bool isLow = ballHeight < DDefine.Hustle_Low_Height;
        bool isHigh = ballHeight >= DDefine.Hustle_High_Height;
        bool isNear = ballDist < DDefine.Hustle_Diving_Dist;
        if (dir == DEFENSE_DIRECTION.Front)
            return isLow ? 112
                : isHigh ? 90101
                : 102;
        // Each side has four motions: low, middle, high and far.
        int first = dir == DEFENSE_DIRECTION.ForeHand ? 90001 : 90005;
        if (isHigh)
            return first + 2;
        if (!isNear)
            return first + 3;
        return isLow ? first : first + 1;
    }

    public static int GetHustleCatchParameter_TexasFly(int runtype) => runtype == 4 ? 90010 : 90009;

    /// <summary>Cancels what a fielder would do after his catch, before he is given something new.</summary>
    public static void RemoveCatchEndBehaviour(DPlayer? p)
    {
        if (p == null || Instance.DEFENSE_MANAGER is not { } defense)
            return;
        defense.FIELD_FORMATION_MANAGER.RemoveReserveCatchEndBehaviour(p);
        p.ClearRotation(false);
        foreach (string trigger in catchEndTriggers)
        {
            p.ResetTrigger(trigger);
            p.RemoveActAnimation(trigger);
        }
        p.RemoveStandAndTurn();
    }

    // Nothing in the game uses this.
    /// <param name="ballHeight">In centimetres.</param>
    public static int GetLineDriveCatchParameter(float ballHeight, float playerXPos, float ballXPos, bool isLeftHand)
    {
        bool isGloveSide = playerXPos < ballXPos != isLeftHand;
        int high = isGloveSide ? 3000 : 3003;
        if (ballHeight < DDefine.Low_Catch_Height)
            return high + 2;
        return ballHeight < DDefine.Waist_Hight_Catch_Height ? high + 1 : high;
    }
}
