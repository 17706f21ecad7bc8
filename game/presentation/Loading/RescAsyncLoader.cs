using System.Collections;

namespace Match;

/// <summary>Runs one loading step a frame, so that the loading page keeps moving.</summary>
/// <param name="gcLoad">The component on which the task runs.</param>
public sealed class RescAsyncLoader(Component gcLoad) : RescLoader
{
    Routine? task;

    /// <summary>What a step threw. The loader has then stopped and will never be done.</summary>
    public Exception? failure { get; private set; }

    public override bool Loading()
    {
        task = gcLoad.StartRoutine(LoadSteps());
        return true;
    }

    public override void Break()
    {
        task?.Stop();
        base.Break();
    }

    IEnumerator LoadSteps()
    {
        Begin();
        yield return null;
        while (loadCount < rescCount)
        {
            if (TryLoad(rescList[loadCount]))
                loadCount++;
            if (failure != null)
                yield break;
            yield return null;
        }
        LogComplete();
        yield return null;
        isDone = true;
    }

    bool TryLoad(IGameResc step)
    {
        try
        {
            return step.Load();
        }
        catch (Exception e)
        {
            failure = e;
            return false;
        }
    }
}
