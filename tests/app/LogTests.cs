/*
 * Checks the text that the three log classes write, by listening to `Log.written` while each of
 * them is used. The listener is taken off again in `finally`, because the event is static.
 */
using Engine;

namespace Tests.App;

public sealed class LogTests : EngineTest
{
    [Fact]
    public void A_line_names_time_tag_and_message()
    {
        // One frame of two seconds, which gives the time 2.00000 in each line.
        Frames(1, 2);
        var lines = new List<string>();
        void Listen(LogLevel level, string text) => lines.Add($"{level} {text}");
        Log.written += Listen;
        try
        {
            Table.Log.Error("{0} : tID({1}) is not exists!", "AssetLoadTBL(3)", 7);
            // Braces inside an argument must come out as they are and not be read as another
            // placeholder.
            Tarq.Log.Output("", "{0}", "a {brace}");
            Tarq.Log.Warning("[BALL]", "out");
            // `Break` writes its line and then throws it, so the message must equal the line
            // written last.
            string line = Assert.Throws<InvalidOperationException>(() => Net.Log.Break("lost {0}", 1)).Message;
            Assert.Equal($"Error {line}", lines[^1]);
        }
        finally
        {
            Log.written -= Listen;
        }
        TakeErrors();
        Assert.Equal(
            [
                "Error 2.00000\t<color=white>[TBL]</color> AssetLoadTBL(3) : tID(7) is not exists!",
                "Info 2.00000\t[T] : a {brace}",
                "Warning 2.00000\t[T][BALL] : out",
                "Error 2.00000\t<color=red>[NET]</color> lost 1",
            ],
            lines
        );
    }
}
