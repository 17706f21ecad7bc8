/*
 * Finds the text that announces a kind of event. GetStringFormat looks for a row by broadCastType,
 * not by TID, and turns its stringNo into text through Manage.Utility.GetString. An unknown type
 * is logged and gives empty text, so callers need no null test.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>The text that announces an event to everybody.</summary>
public sealed record CommonBroadCastData(int TID, int broadCastType, byte condition, long value, int stringNo);

public sealed class CommonBroadCastTBL : ListTable<CommonBroadCastTBL, CommonBroadCastData>
{
    CommonBroadCastTBL() { }

    protected override CommonBroadCastData Read(Cells c) => new(c.Int(), c.Int(), c.Byte(), c.Long(), c.Int());

    static bool TryGetData(int broadCastType, [NotNullWhen(true)] out CommonBroadCastData? data)
    {
        // If several rows share a type, the first in the list is used.
        data = Inst.datas.Find(d => d.broadCastType == broadCastType);
        return data != null;
    }

    public static string GetStringFormat(int broadCastType)
    {
        if (TryGetData(broadCastType, out var data))
            return Manage.Utility.GetString(data.stringNo);
        Table.Log.Error("[TBL] {0} : data({1}) is not exists!", Inst, broadCastType);
        return "";
    }
}
