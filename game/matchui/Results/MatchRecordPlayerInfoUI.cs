/// <summary>One side's batters or pitchers, with what each did in the game.</summary>
public sealed class MatchRecordPlayerInfoUI : UIBase
{
    const int startRows = 5;

    public bool isPitcher;
    public Text label_Lineup = null!;

    /// <summary>The heads of the ten columns.</summary>
    public List<Text> label_Columns = [];
    public GameObject grid = null!,
        go_Prefab = null!;

    GameObjectPool? goPool;

    public override void Init()
    {
        goPool ??= GameObjectPool.MakeComponent(gameObject, go_Prefab, startRows, 1);
        UIUtil.SetText(label_Lineup, isPitcher ? 1701025 : 1701011);
        foreach (
            var (label, type) in label_Columns.Zip(isPitcher ? MatchRecordPlayerItem.pitcherColumns : MatchRecordPlayerItem.batterColumns)
        )
            UIUtil.SetText(label, Manage.Record.Utility.GetRecordName(type));
    }

    /// <summary>A team's record may also hold players who stayed on the bench.</summary>
    public void Apply(bool isPitcher, TeamRecord team) =>
        SetPlayerRecords(
            isPitcher ? team.pitcherRecords.Where(record => record.isGamePlay) : team.batterRecords.Where(record => record.isGamePlay)
        );

    void SetPlayerRecords(IEnumerable<IRecord> records)
    {
        goPool!.Remove(grid);
        foreach (var record in records)
            goPool.AddChild<MatchRecordPlayerItem>(grid)!.Apply(record);
    }
}
