/// <summary>A rule that picks a fielder's motion when all its conditions hold. The conditions end the line, as pairs of a name and a number.</summary>
public abstract class MotionCondition<E>
    where E : struct, Enum
{
    public readonly List<E> ConditionType = [];
    public readonly List<int> ConditionParam = [];

    /// <summary>Whether all conditions are met; those after the first that isn't are not asked.</summary>
    public bool Holds(Func<E, int, bool> meets)
    {
        for (int i = 0; i < ConditionType.Count; i++)
            if (!meets(ConditionType[i], ConditionParam[i]))
                return false;
        return true;
    }

    /// <summary>Reads the number of conditions and the conditions.</summary>
    protected int ReadConditions(Cells c)
    {
        int count = c.Int();
        for (int i = 0; i < count; i++)
        {
            ConditionType.Add(c.EnumByName<E>());
            ConditionParam.Add(c.Int());
        }
        return count;
    }
}
