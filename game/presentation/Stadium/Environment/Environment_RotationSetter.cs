/*
 * Turns an object to the rotation its table holds for a key, either at once or over time. Setting
 * with a change time reads the object's present rotation as the start and hands start and target
 * to a RotationLerp. Changing then has to be called with the elapsed time to move the object
 * along, and does nothing while no change is active.
 */
namespace Tarq.World;

public sealed class Rotation : EnvKey
{
    public Quaternion value = Quaternion.Identity;

    public void CopyBy(Rotation dat) => value = dat.value;

    /// <summary>
    /// Writes into this object and creates none. Quaternion.Lerp takes the shorter way round and
    /// returns a normalised result.
    /// </summary>
    public void LerpBy(Rotation a, Rotation b, float t) => value = Quaternion.Lerp(a.value, b.value, t);

    public static bool Get(GameObject? target, Rotation? data)
    {
        if (target == null || data == null)
            return false;
        data.value = target.transform.rotation;
        return true;
    }

    /// <summary>
    /// Returns false and leaves the object as it is when either side is null, so a key without data
    /// does no harm to the present rotation.
    /// </summary>
    public static bool Set(GameObject? target, Rotation? data)
    {
        if (target == null || data == null)
            return false;
        target.transform.rotation = data.value;
        return true;
    }
}

public sealed class RotationTable : DataTable<Rotation>
{
    protected override void xLerp(Rotation result, Rotation a, Rotation b, float t) => result.LerpBy(a, b, t);

    protected override void xCopy(Rotation result, Rotation a) => result.CopyBy(a);

    public bool Apply(int setkey, GameObject target) => Rotation.Set(target, Find(setkey & mask, datas));
}

public sealed class RotationLerp : DataLerp<Rotation>
{
    protected override void xLerp(ref Rotation result, Rotation a, Rotation b, float t) => result.LerpBy(a, b, t);

    protected override void xCopy(ref Rotation result, Rotation a) => result.CopyBy(a);
}

/// <summary>Turns its object as its table says: the sun, for one.</summary>
public sealed class Environment_RotationSetter : EnvSetter
{
    readonly RotationLerp dataLerp = new();
    readonly Rotation getData = new();
    Rotation? setData = new();
    Rotation tmpData = new();

    public bool changeImmediately;
    public readonly RotationTable table = new();

    public override void Setting(EnvKey key) => table.Apply(key, gameObject);

    public override void Setting(EnvKey key, float lerp, float changeTime)
    {
        // Drops only the change time. A lerp above 0 still goes through the table's blend below,
        // while a lerp of 0 now takes the direct way.
        if (changeImmediately)
            changeTime = 0;
        dataLerp.ing = 0;
        if (lerp <= 0 && changeTime <= 0)
        {
            Setting(key);
            return;
        }
        table.Bring(key, lerp, ref setData);
        // Start from where the object really is, which may be halfway through an earlier change,
        // so that it does not jump.
        Rotation.Get(gameObject, getData);
        // If no gradual change starts, the target must be set here, since Changing will not do it.
        if (!dataLerp.Active(getData, setData, changeTime))
            Rotation.Set(gameObject, setData);
    }

    public override void Changing(float deltaTime)
    {
        if (!dataLerp.isActive)
            return;
        dataLerp.Update(deltaTime, ref tmpData);
        Rotation.Set(gameObject, tmpData);
    }
}
