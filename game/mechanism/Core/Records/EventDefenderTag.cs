/*
 * Carries one step of a tag: its cast, its action or its cancelling. From builds it out of the
 * local tag and the step given, Fields moves it over the wire, and MPlaySetter checks IsValid
 * before it acts on the step.
 */
using Net;
using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>A step of a tag, as it travels.</summary>
public struct EventDefenderTag : IFields
{
    public E_PLAYER_POSITION tagPlayer;
    public MBaseType tagBase;
    public BASE_TAG_TYPE tagType;
    public E_PLAYER_POSITION tagTargetPlayer;
    public float startTime;
    public float endTime;
    public int motionParameter;

    /// <summary>
    /// A target of ePP_NONE is allowed, because From sends it when the tag has no target runner.
    /// </summary>
    public readonly bool IsValid =>
        Utility.IsDefenser(tagPlayer)
        && Enum.IsDefined(tagBase)
        && Enum.IsDefined(tagType)
        && (tagTargetPlayer == E_PLAYER_POSITION.ePP_NONE || IsBatterOrRunner(tagTargetPlayer))
        && ArePlausible(startTime, endTime);

    public void Fields(Wire w)
    {
        w.Byte(ref tagPlayer).Byte(ref tagBase).Byte(ref tagType).Byte(ref tagTargetPlayer).Float(ref startTime).Float(ref endTime);
        // The two sides part here. Reading leaves two bytes of the motion behind, so it must stay
        // the last field: one added after it would be read from the wrong place. The motion must
        // also fit in a short, from -32768 to 32767.
        if (!w.isReading)
        {
            w.Int(ref motionParameter);
            return;
        }

        // Four bytes are written, and only the lower two are read.
        short motion = 0;
        w.Short(ref motion);
        motionParameter = motion;
    }

    public static EventDefenderTag From(DTagInfo tag, BASE_TAG_TYPE step) =>
        new()
        {
            tagPlayer = tag.Player?.DefenseRole ?? E_PLAYER_POSITION.ePP_NONE,
            tagBase = tag.Base,
            tagType = step,
            tagTargetPlayer = tag.TargetRunner?.playerRole ?? E_PLAYER_POSITION.ePP_NONE,
            startTime = tag.StartTime,
            endTime = tag.Time,
            motionParameter = tag.motionInfo?.ParameterValue ?? 0,
        };
}
