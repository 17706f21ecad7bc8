/*
 * Ties one runner to an ordered list of records and its play cursor; the setter stops the cursor
 * from going below zero but not from passing the end, where the list's item lookups give null.
 */
namespace Tarq.Mechanism;

/// <summary>The keeper of one of a runner's timelines.</summary>
public abstract class Runner_Ref<T>(RunnerAI runner)
    where T : class
{
    public RunnerAI runner { get; } = runner;
    public RunnerList<T> runnerList { get; } = [];
    public ActorObject? model => runner.model;
    public Vector3 GetFootStepPos => runner.GetFootStepPos;

    public int currIdx
    {
        get => runnerList.currIdx;
        set => runnerList.currIdx = Math.Max(value, 0);
    }

    protected static float now => OffenseManager.Now;

    public void SetPosition(Vector3 pos) => model?.SetPosition(pos, false);

    public virtual void Reset() => runnerList.Reset();

    public virtual float GetRemainTime(float fTime) => -1;
}
