using System.Runtime.CompilerServices;
using System.Text;

namespace Server;

/// <summary>A statement written as an interpolated text: what stands in braces becomes a parameter, never a piece of the statement.</summary>
[InterpolatedStringHandler]
public readonly struct Sql(int literals, int values)
{
    readonly StringBuilder text = new(literals + values * 4);
    internal readonly List<object> parameters = new(values);

    public void AppendLiteral(string s) => text.Append(s);

    public void AppendFormatted<T>(T value)
    {
        text.Append('@').Append(parameters.Count);
        parameters.Add(
            value switch
            {
                null => DBNull.Value,
                Enum e => Convert.ToInt64(e),
                _ => value,
            }
        );
    }

    public override string ToString() => text.ToString();
}
