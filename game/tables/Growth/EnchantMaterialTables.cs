/// <summary>What raises a family of cards from one enchant level to the next, and how surely.</summary>
public sealed class EnchantBasicMaterialData(Cells c)
{
    public const int cProbability = 11;
    const double kProbability = 0.000001;

    readonly int kind = c.Int();
    readonly int title = c.Int();
    readonly int enchant = c.Int();
    public readonly int minMtrl = c.Int();
    public readonly int maxMtrl = c.Int();

    /// <summary>The item that can take the place of the card, and how many of it.</summary>
    public readonly int itemTID = c.Int();
    public readonly int itemValue = c.Int();

    /// <summary>In percent, by the enchant level of the material card.</summary>
    public readonly double[] probability = c.Many(cProbability, () => c.Double() * kProbability);
    public readonly double addSuccessMax = c.Double() * kProbability;
    public readonly int bonus = c.Int();

    public int key => MakeKey(kind, title, enchant);

    public static int MakeKey(int kind, int title, int enchant) => kind << 16 | (title & 0xFF) << 8 | enchant & 0xFF;
}

/// <summary>The materials of enchanting.</summary>
public sealed class EnchantBasicMaterialTBL : KeyedTable<EnchantBasicMaterialTBL, int, EnchantBasicMaterialData>
{
    EnchantBasicMaterialTBL() { }

    protected override EnchantBasicMaterialData Read(Cells c) => new(c);

    protected override int Key(EnchantBasicMaterialData row) => row.key;

    public static EnchantBasicMaterialData? GetData(int kind, int title, int enchant)
    {
        if (kind < 0 || title < 0 || enchant < 0)
            return null;
        return Find(EnchantBasicMaterialData.MakeKey(kind, title, enchant))
            ?? Missing("EnchantBasicMaterial({1}, {2}, {3}) is not exists!", kind, title, enchant);
    }
}

/// <summary>The chance that extra cards add to enchanting a family.</summary>
public sealed class EnchantAddMaterialData(int kind, int title)
{
    const double kProbability = 0.000001;

    /// <summary>A band of the difference between the extra card's overall and the target's.</summary>
    public sealed class Value(Cells c)
    {
        public readonly int kind = c.Int();
        public readonly int title = c.Int();
        public readonly int minOverall = c.Int();
        public readonly int maxOverall = c.Int();
        public readonly double addProb = c.Int() * kProbability;
    }

    public readonly int kind = kind;
    public readonly int title = title;
    public readonly List<Value> lstValue = [];

    public double GetProbability(int delta) => lstValue.Find(band => band.minOverall <= delta && delta <= band.maxOverall)?.addProb ?? 0;
}

/// <summary>Extra materials of enchanting.</summary>
public sealed class EnchantAddMaterialTBL : RowTable<EnchantAddMaterialTBL, EnchantAddMaterialData.Value>
{
    readonly Dictionary<int, EnchantAddMaterialData> dicData = [];

    EnchantAddMaterialTBL() { }

    protected override int Rows => dicData.Count;

    protected override EnchantAddMaterialData.Value Read(Cells c) => new(c);

    public override void AddData(EnchantAddMaterialData.Value value)
    {
        int key = MakeKey(value.kind, value.title);
        if (!dicData.TryGetValue(key, out var family))
            dicData.Add(key, family = new(value.kind, value.title));
        family.lstValue.Add(value);
    }

    public override void Destroy() => dicData.Clear();

    int MakeKey(int kind, int title) => title | kind << 8;

    public static IReadOnlyDictionary<int, EnchantAddMaterialData> all => Inst.dicData;

    public static EnchantAddMaterialData? GetData(int kind, int title)
    {
        if (kind < 0 || title < 0)
            return null;
        int key = Inst.MakeKey(kind, title);
        if (Inst.dicData.TryGetValue(key, out var family))
            return family;
        Missing("EnchantAddMaterial({1}) is not exists!", key);
        return null;
    }
}
