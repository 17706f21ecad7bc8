namespace Tarq.World;

/// <summary>Carries out a step of the environment on its object.</summary>
public abstract class EnvSetter : Component
{
    public abstract void Setting(EnvKey key);

    /// <summary>Blended towards the next time of day, and over so many seconds. Most setters change at once.</summary>
    public virtual void Setting(EnvKey key, float lerp, float changeTime) => Setting(key);

    public virtual void Changing(float deltaTime) { }
}

/// <summary>The course of a stadium's day, a step for each half inning, and the setters that show it.</summary>
public sealed class EnvSetting
{
    public sealed record TimeStep
    {
        /// <summary>The whole part is the index of a time of day, the rest the blend towards the next.</summary>
        public float keyTime;
        public float changeTime;
        public int period;

        public int timeKey => (int)keyTime;
        public float lerpValue => keyTime - timeKey;

        public float TimeOfDay(EnvKey cfgKey) => cfgKey.time < 2 ? 0 : Math.Min(1, keyTime / (cfgKey.time - 1));
    }

    public EnvKey cfgKey = new();
    public int quality,
        weather;
    public readonly List<TimeStep> timeSteps = [];
    EnvSetter[] setters = [];
    public int stepIndex;

    int stepCount => timeSteps.Count;
    public TimeStep? stepObject => this[stepIndex];
    public TimeStep? this[int i] => timeSteps.ElementAtOrDefault(i);

    /// <summary>Finds the setters of the scene, or of one object, hidden ones too.</summary>
    public void Search(GameObject? below = null) =>
        setters = [.. (below != null ? [below] : Engine.World.rootObjects).SelectMany(root => root.GetAllInChildren<EnvSetter>())];

    /// <param name="change">Seconds of the transition; below 0 for the step's own.</param>
    public bool Apply(int step, float change, bool force)
    {
        if (setters.Length == 0)
        {
            Log.Error("Graphics setting : The setter(s) to apply does not exist!");
            return false;
        }
        step = Math.Max(0, Math.Min(step, stepCount - 1));
        if (step == stepIndex && !force)
            return false;
        stepIndex = step;
        if (stepObject is not { } now)
        {
            Log.Error("Graphics setting : TimeStep object find failed! ({0}/{1})", stepIndex, stepCount);
            return false;
        }
        var key = new EnvKey(quality, weather, now.period, now.timeKey, now.TimeOfDay(cfgKey));
        foreach (var setter in setters)
            if (!setter.isDestroyed)
                setter.Setting(key, now.lerpValue, change < 0 ? now.changeTime : change);
        return true;
    }

    public bool Update(float deltaTime)
    {
        foreach (var setter in setters)
            if (!setter.isDestroyed)
                setter.Changing(deltaTime);
        return setters.Length > 0;
    }
}

/// <summary>Holds the setting of a stadium scene, registers it and steps it.</summary>
public sealed class Environment_EnvSetting : Component
{
    public readonly EnvSetting setting = new();

    protected override void OnStart() => Environment.Register(setting);

    protected override void OnFrame() => setting.Update(Clock.delta);

    protected override void OnDestroyed()
    {
        if (Environment.setting == setting)
            Environment.Remove();
    }
}
