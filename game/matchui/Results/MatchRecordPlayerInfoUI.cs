/// <summary>One side's batters or pitchers, with what each did in the game.</summary>
public sealed class MatchRecordPlayerInfoUI : UIBase
{
    const int orderText = 1701011,
        resultText = 1701025;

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
        UIUtil.SetText(label_Lineup, isPitcher ? resultText : orderText);
        foreach (
            var (label, type) in label_Columns.Zip(isPitcher ? MatchRecordPlayerItem.pitcherColumns : MatchRecordPlayerItem.batterColumns)
        )
            UIUtil.SetText(label, Manage.Record.Utility.GetRecordName(type));
    }

    /// <summary>Those who have played, in the order in which they came in; who replaces a batter stands below him.</summary>
    public void Apply(bool isPitcher, TeamRecord team) =>
        SetPlayerRecords(
            isPitcher
                ? team.pitcherRecords.Where(static record => record.isGamePlay).OrderBy(static record => record.order)
                : team
                    .batterRecords.Where(static record => record.isGamePlay)
                    .OrderBy(static record => record.lineup)
                    .ThenBy(static record => record.order)
        );

    void SetPlayerRecords(IEnumerable<IRecord> records)
    {
        goPool!.Remove(grid);
        foreach (var record in records)
            goPool.AddChild<MatchRecordPlayerItem>(grid)!.Apply(record);
    }
}
