using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Manage;

public static partial class Utility
{
    /// <summary>The address under which others see this device; empty when nobody answers in time.</summary>
    public static string GetClientIP()
    {
        try
        {
            return WebRequest
                .GetNow(ServerPorts.current.echoAddress, TimeSpan.FromSeconds(3))
                .Replace("\n", "")
                .Replace(Environment.NewLine, "");
        }
        catch (Exception e)
        {
            Log.Error(e.Message);
            return "";
        }
    }

    /// <summary>The store that this build sells through.</summary>
    public static int GetClientMarketType() =>
        Host.kind switch
        {
            PlatformKind.IPhone => 1,
            PlatformKind.Android => 2,
            _ => 9,
        };

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string GetFileName(int depth) => Path.GetFileName(Frame(depth)?.GetFileName()) ?? "";

    // The operation that asks is frame 0.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static StackFrame? Frame(int depth) => depth < 0 ? null : new StackTrace(1, true).GetFrame(depth);

    /// <summary>Logs who called whom, the nearest first.</summary>
    public static void CallStack()
    {
        var names = new StackTrace(1).GetFrames().Select(f => f.GetMethod()?.Name);
        string chain = string.Join("/", names.Select((name, i) => i == 0 ? $"<color=yellow>{name}</color>" : name));
        Log.Info(LogLine.Make("<color=yellow>[CALLSTACK]</color>", "- {0}", chain));
    }

    // Nothing in the game uses these.
    public static string GetCurrentSceneName() => Scenes.current;

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string GetMethodName(int depth) => Frame(depth)?.GetMethod()?.Name ?? "";

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string GetLineNumber(int depth) => (Frame(depth)?.GetFileLineNumber() ?? 0).ToString();
}
