/*
 * Formats an exception as its message, its type and the methods from the top of its stack trace;
 * an exception never thrown has no trace and gives just the first two.
 */
using System.Text;

/// <summary>An error in a few lines, with the upper end of its trace.</summary>
public sealed class ExceptionParser(Exception e)
{
    const int mostLines = 11;

    public override string ToString()
    {
        var text = new StringBuilder($"Exception Message : {e.Message}\nException Type : {e.GetType().Name}");
        foreach (string line in (e.StackTrace ?? "").Split('\n').Take(mostLines))
        {
            int end = line.IndexOf(" in ", StringComparison.Ordinal);
            // Frames without a source location are skipped but still count towards mostLines.
            if (end < 1)
                continue;
            int arguments = line.IndexOf('(');
            text.Append('\n').Append(line, 0, arguments > 0 && arguments < end ? arguments : end);
        }
        return text.ToString();
    }
}
