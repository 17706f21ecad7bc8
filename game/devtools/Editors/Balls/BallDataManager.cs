using System.Globalization;

/// <summary>The entries of a ball-data file while a developer edits them.</summary>
public sealed class BallDataManager
{
    const int formatVersion = 1;

    public readonly List<BallData> ballList = [];
    int lastID = 1_000_000;

    public BallDataManager(TextAsset file) => LoadData(file);

    public int curIndex { get; private set; }

    void LoadData(TextAsset file)
    {
        ballList.Clear();
        foreach (var ball in BallDataTBL.ReadEntries(new StringReader(file.text), file.name))
        {
            ballList.Add(ball);
            lastID = ball.TID;
        }
        lastID++;
    }

    /// <summary>Writes the list into the folder of the tables. Numbers read back exactly, on a machine of any language.</summary>
    public void SaveData(string fileName)
    {
        List<object> values = [formatVersion, ballList.Count];
        foreach (var ball in ballList)
        {
            values.AddRange([ball.TID, ball.dataName, ball.count]);
            foreach (var point in ball.SPMax.Take(ball.count).Concat(ball.SPMin.Take(ball.count)))
                values.AddRange([point.X, point.Y, point.Z]);
            values.AddRange([ball.inTime, ball.outTime, ball.minSpeed, ball.maxSpeed, ball.throwSpeedRatio]);
        }
        TableFile.Write(fileName, values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)!));
    }

    int GetID() => ++lastID;

    public BallData InsertData(string name)
    {
        // The counter follows the last entry of the file, which need not have the highest id.
        int id = GetID();
        while (ballList.Exists(other => other.TID == id))
            id = GetID();
        var ball = new BallData { TID = id, dataName = name };
        ballList.Add(ball);
        return ball;
    }

    public void InsertData(
        string name,
        int count,
        Vector3[] SPMax,
        Vector3[] SPMin,
        float inTime,
        float outTime,
        float minSpeed,
        float maxSpeed,
        float throwSpeedRatio
    )
    {
        var ball = InsertData(name);
        (ball.count, ball.SPMax, ball.SPMin) = (count, SPMax[..count], SPMin[..count]);
        (ball.inTime, ball.outTime) = (inTime, outTime);
        (ball.minSpeed, ball.maxSpeed, ball.throwSpeedRatio) = (minSpeed, maxSpeed, throwSpeedRatio);
    }

    public void DeleteData(string name)
    {
        if (ballList.Find(ball => ball.dataName == name) is { } found)
            ballList.Remove(found);
        curIndex = 0;
    }

    public void Clear() => ballList.Clear();

    // Stepping wraps around at both ends, and needs at least one entry.

    public BallData GetFirstBallData() => MoveTo(0);

    public BallData GetCurBallData() => MoveTo(curIndex);

    public BallData GetPrevBallData() => MoveTo(curIndex > 0 ? curIndex - 1 : ballList.Count - 1);

    public BallData GetNextBallData() => MoveTo(curIndex + 1);

    BallData MoveTo(int index)
    {
        curIndex = index >= 0 && index < ballList.Count ? index : 0;
        return ballList[curIndex];
    }
}
