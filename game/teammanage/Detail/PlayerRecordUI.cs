using static UIUtil;

namespace TeamManage;

/// <summary>The season that a card stands for.</summary>
public sealed class PlayerRecordUI : UIBase
{
    const int seasonText = 1911040;

    static readonly UnitS.Record.Type[] batterRecords = Records("B_AVG B_Homerun B_RBI B_Runs B_SB B_AB B_HIT B_Balls B_OBP B_SLG"),
        pitcherRecords = Records("P_Win P_Lose P_ERA P_Save P_Hold P_Game P_Inning P_PStrikeOut P_Balls P_WHIP");

    public Text label_Title = null!;
    public Unit.UnitRecordUI recordUI = null!;

    static UnitS.Record.Type[] Records(string names) => [.. names.Split(' ').Select(Enum.Parse<UnitS.Record.Type>)];

    public void Apply(PlayerBase pb)
    {
        SetText(label_Title, seasonText, pb.year);
        foreach (var (i, type) in (pb.isPitcher ? pitcherRecords : batterRecords).Index())
            recordUI.SetType(i, type);
        recordUI.Apply(pb.realRecord);
    }
}
