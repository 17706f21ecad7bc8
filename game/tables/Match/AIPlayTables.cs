using System.Runtime.CompilerServices;
using Match;

/// <summary>The computer's decisions, one line a parameter and one column a game level. Values outlive Destroy.</summary>
public abstract class AIPlayTable<TBL, E> : TableBase<TBL> where TBL : AIPlayTable<TBL, E> where E : struct, Enum
{
    static readonly int types = Convert.ToInt32(Enum.Parse<E>("Max"));
    const int levels = (int)GameLevel.Max;

    readonly float[][] data = [.. Enumerable.Range(0, levels).Select(_ => new float[types])];
    int lines;

    /// <summary>The column of the computer's side.</summary>
    public static GameLevel level { get; private set; } = GameLevel.Normal;
    /// <summary>The column of the user's side.</summary>
    public static GameLevel userlevel { get; private set; } = GameLevel.Normal;

    public static void SetLevel(GameLevel lv) => level = lv;
    public static void SetUserLevel(GameLevel lv) => userlevel = lv;

    protected override int Rows => lines;
    protected override int maxData => types;

    public override bool LoadData(string path, string file)
    {
        lines = 0;
        return base.LoadData(path, file);
    }

    protected override bool AddLine(Cells cells)
    {
        if (cells.count != levels) Table.Log.Break("{0} : please check game level size( {1} != {2} )", this, cells.count, levels);
        for (int at = 0; cells.more; at++) AddData(lines, at, cells.Float());
        lines++;
        return true;
    }

    public bool AddData(int type, int level, float value)
    {
        if (type >= 0 && type < types && level is >= 0 and < levels)
        {
            data[level][type] = value;
            return true;
        }
        Table.Log.Break("{0} : type({1}), level({2}), value({3}) add failed!", this, Enum.ToObject(typeof(E), type), (GameLevel)level, value);
        return false;
    }

    public override void Destroy() { }

    public static float GetValue(E type, bool isMy) => GetValue(isMy ? userlevel : level, type);

    public static float GetValue(GameLevel level, E type)
    {
        int index = Unsafe.As<E, int>(ref type);
        if (level is >= 0 and < GameLevel.Max && (uint)index < (uint)types) return Inst.data[(int)level][index];
        Missing("level({1}) type({2}) value is not exists!", level, type);
        return 0;
    }

    public override string ToString() => $"{GetType().Name}({levels}*{types})";
}

/// <summary>When and how well the computer swings.</summary>
public sealed class AIBatterPlayTBL : AIPlayTable<AIBatterPlayTBL, AIBatterPlayType>
{
    AIBatterPlayTBL() { }
}

/// <summary>Where and how well the computer pitches.</summary>
public sealed class AIPitcherPlayTBL : AIPlayTable<AIPitcherPlayTBL, AIPitcherPlayType>
{
    AIPitcherPlayTBL() { }
}
