/// <summary>The rows of the camera table that share a name; one of them is drawn each time.</summary>
public sealed class CameraDataEx(params IEnumerable<CameraData> rows) : ICameraData
{
    readonly List<CameraData> dataList = [.. rows];

    public bool isValid => dataList.Count > 0;
    public string getType => isValid ? dataList[0].type : "";
    public CameraData getData => dataList[Chance.Show.Int(0, dataList.Count)];

    public void Add(CameraData row)
    {
        if (!dataList.Contains(row))
            dataList.Add(row);
    }
}
