using System.Globalization;
using System.Text;

/// <summary>How a kind of pitch flies: its curve at both ends of its range, its times and speeds.</summary>
public sealed class BallData
{
    public int TID;
    public string dataName = "";
    public int count;

    /// <summary>The points of the curve, seen from the mound: x runs the other way than on the field.</summary>
    public Vector3[] SPMax = [];
    public Vector3[] SPMin = [];

    /// <summary>Where on the curve the plate lies, at the upper and the lower end.</summary>
    public float inTime;
    public float outTime;

    /// <summary>In metres an hour.</summary>
    public float minSpeed;
    public float maxSpeed;
    public float throwSpeedRatio;

    public float GetZeroPosTime(float fRatio) => outTime + (inTime - outTime) * Math.Clamp(fRatio, 0, 1);
}

/// <summary>The flight of all pitches, for the user's pitchers and for the computer's. One value a line.</summary>
public sealed class BallDataTBL : Singleton<BallDataTBL>, ITable
{
    readonly List<BallData> ballList = [];
    readonly List<BallData> aiBallList = [];

    BallDataTBL() { }

    public bool Initialize(bool isBinary)
    {
        LoadData();
        return true;
    }

    bool LoadData()
    {
        foreach (var (file, isAI) in new[] { ("BallData", false), ("BallData_zero", true) })
        {
            var text = Table.CSVReader.source("TBL", file, false) ?? throw new FileNotFoundException($"TBL/{file} is missing");
            using var reader = new StreamReader(new MemoryStream(text.bytes, false), Encoding.UTF8);
            LoadDataFromStream(reader, isAI);
        }
        return true;
    }

    bool LoadDataFromStream(TextReader reader, bool isAI)
    {
        foreach (var ball in ReadEntries(reader, isAI ? "BallData_zero" : "BallData"))
            (isAI ? aiBallList : ballList).Add(ball);
        return true;
    }

    /// <summary>The entries of a ball-data file, one by one. A line that does not parse throws with its number.</summary>
    public static IEnumerable<BallData> ReadEntries(TextReader reader, string file)
    {
        int line = 0;
        string Line()
        {
            line++;
            return reader.ReadLine() ?? throw Wrong("a value", "the end");
        }
        T Number<T>()
            where T : struct, INumberBase<T>
        {
            string text = Line();
            return T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
                ? value
                : throw Wrong("a number", $"'{text}'");
        }
        FormatException Wrong(string wanted, string found) => new($"{file}, line {line}: {wanted} was expected, not {found}");
        Vector3[] Points(int count)
        {
            var points = new Vector3[count];
            for (int i = 0; i < count; i++)
                points[i] = new(Number<float>(), Number<float>(), Number<float>());
            return points;
        }

        Number<int>();
        for (int kinds = Number<int>(); kinds > 0; kinds--)
        {
            var ball = new BallData
            {
                TID = Number<int>(),
                dataName = Line(),
                count = Number<int>(),
            };
            ball.SPMax = Points(ball.count);
            ball.SPMin = Points(ball.count);
            ball.inTime = Number<float>();
            ball.outTime = Number<float>();
            ball.minSpeed = Number<float>();
            ball.maxSpeed = Number<float>();
            ball.throwSpeedRatio = Number<float>();
            yield return ball;
        }
    }

    public void Destroy()
    {
        ballList.Clear();
        aiBallList.Clear();
    }

    public bool TryGetData(int TID, bool isAI, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out BallData? data) =>
        (data = (isAI ? aiBallList : ballList).Find(ball => ball.TID == TID)) != null;

    public static BallData? GetBallData(int TID, bool isAI)
    {
        if (Inst.TryGetData(TID, isAI, out var data))
            return data;
        Log.Error($"[TBL] {Inst} : {(isAI ? "AI" : "Non-AI")} BallData({TID}) is not exists!");
        return null;
    }

    public override string ToString() => $"{nameof(BallDataTBL)}({ballList.Count},{aiBallList.Count})";
}
