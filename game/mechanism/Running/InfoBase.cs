namespace Tarq.Mechanism;

/// <summary>A record on one of a runner's timelines. The timeline and the outgoing queue share the object.</summary>
public abstract class InfoBase(RunnerInfoType infoType)
{
    public readonly RunnerInfoType InfoType = infoType;

    public override string ToString() => "";
}
