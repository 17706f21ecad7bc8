/*
 * Picks the motion of a tag by testing the rows of a condition table against the facts in the
 * tag's info and, for one condition, the motion of the catch before it. The first row that holds
 * decides, so the order of the rows matters. Without such a row, or when its result has no motion
 * data, the default motion is used.
 */
using Condition = Tarq.Mechanism.TAG_CAST_CONDITION_TYPE;

namespace Tarq.Mechanism;

/// <summary>Chooses the motion of a tag.</summary>
public static class DTagFunc
{
    const int DefaultMotionId = 1;

    public static DTagCastMotionInfo? SelectMotion(DTagInfo info, DThrowCatchManager receipt)
    {
        if (info.Player is not { } tagger)
            return null;

        var rule = DTagCastMotionConditionTBL.GetData().FirstOrDefault(row => row.Holds(Meets));
        return DTagCastMotionInfoTBL.GetData(rule?.Result ?? DefaultMotionId) ?? DTagCastMotionInfoTBL.GetData(DefaultMotionId);

        // For the yes-or-no conditions a p of 1 asks for yes and any other number for no: ForeHand
        // with 0 holds for a front tag. A condition not listed here holds, so it never rules a row
        // out.
        bool Meets(Condition condition, int p) =>
            condition switch
            {
                Condition.ForeHand => (p == 1) == (info.Dir == TAG_TYPE.ForeHandTag),
                Condition.Front => (p == 1) == (info.Dir == TAG_TYPE.FrontTag),
                Condition.BackHand => (p == 1) == (info.Dir == TAG_TYPE.BackHandTag),
                Condition.HeightMin => info.Height >= p,
                Condition.HeightMax => info.Height <= p,
                Condition.LeftHand => (p == 1) == tagger.isLeftHand,
                Condition.Hold1B => (p == 1) == (info.isHold && info.Base == MBaseType.Base1),
                Condition.Hold2B => (p == 1) == (info.isHold && info.Base == MBaseType.Base2),
                Condition.Hold3B => (p == 1) == (info.isHold && info.Base == MBaseType.Base3),
                Condition.HomeBase => (p == 1) == info.isHomeBangBangPlay,
                Condition.ThrowCatchMotion => receipt.SetupDone && receipt.Info.MotionInfo?.ParameterValue == p,
                _ => true,
            };
    }
}
