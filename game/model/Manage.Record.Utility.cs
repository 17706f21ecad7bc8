/*
 * Supplies fixed texts for statistics: an empty name and a dash as value, whatever type or record
 * is passed.
 */
using Type = UnitS.Record.Type;

namespace Manage.Record;

/// <summary>How statistics are named and written.</summary>
public static class Utility
{
    public static string GetRecordName(Type type) => "";
    public static string GetRecordValueString(Type type, IRecord? record) => "-";
    public static string GetRecordValueStringZero(Type type) => "-";
}
