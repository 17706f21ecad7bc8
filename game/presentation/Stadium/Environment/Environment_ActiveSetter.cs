/*
 * Shows or hides an object by the environment's key. EnvSetting.Apply calls Setting, which takes
 * the key's entry from the table and hands it to ObjectActive; that switches at once or starts a
 * transition, which Changing then advances every frame.
 */
namespace Tarq.World;

public sealed class Active : EnvKey
{
    /// <summary>
    /// Kept in the negative, so that an entry built without a default is shown.
    /// </summary>
    public bool inactive;

    public bool active => !inactive;
}

public sealed class ActiveTable : DataTable<Active>
{
    /// <summary>
    /// On and off cannot be blended, so the earlier time of day holds until t reaches 1.
    /// </summary>
    protected override void xLerp(Active result, Active a, Active b, float t) => xCopy(result, t < 1 ? a : b);

    protected override void xCopy(Active result, Active a) => result.inactive = a.inactive;
}

public interface IActive
{
    void SetActive(bool value, float chgTime);
    void Update(float deltaTime);

    // Nothing in the game uses this.
    bool GetActive();
}

/// <summary>Shows or hides an object halfway through a transition.</summary>
public sealed class ObjectActive(GameObject go) : DataLerp<bool>, IActive
{
    /// <summary>
    /// Update passes the new value as a and the old one as b, while t falls from 1 to 0: of 2
    /// seconds, the first shows the old state.
    /// </summary>
    protected override void xLerp(ref bool result, bool a, bool b, float t) => result = t < 0.5f ? a : b;

    protected override void xCopy(ref bool result, bool a) => result = a;

    public bool GetActive() => go is { isDestroyed: false, activeSelf: true };

    public void SetActive(bool value, float chgTime)
    {
        // Drops a running transition, which could otherwise still switch the object against the
        // new value.
        ing = 0;
        if (value != GetActive() && !Active(GetActive(), value, chgTime))
            go.SetActive(value);
    }

    public void Update(float deltaTime)
    {
        // When idle, Update would copy the end value every frame and override the object's state.
        if (!isActive)
            return;
        bool shown = false;
        Update(deltaTime, ref shown);
        go.SetActive(shown);
    }
}

/// <summary>Shows its object only at some times of day.</summary>
public sealed class Environment_ActiveSetter : EnvSetter
{
    Active? setData;

    public bool changeImmediately;
    public readonly ActiveTable table = new();

    IActive actObject => field ??= new ObjectActive(gameObject);

    public override void Setting(EnvKey key) => Setting(key, 0, 0);

    public override void Setting(EnvKey key, float lerp, float changeTime)
    {
        if (table.Bring(key, lerp, ref setData))
            actObject.SetActive(setData.active, changeImmediately ? 0 : changeTime);
    }

    public override void Changing(float deltaTime) => actObject.Update(deltaTime);
}
