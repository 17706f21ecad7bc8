using System.Collections.Concurrent;
using System.Text.RegularExpressions;

/// <summary>Keeps the last lines of the log, and shows them over the game.</summary>
public sealed partial class DevLogManager : Component
{
    const string objectName = "[DevLogTool]";

    /// <summary>As much as the overlay has room for.</summary>
    const int maxLines = 14,
        maxLineLength = 150;

    // Other threads write to the log too.
    readonly ConcurrentQueue<(LogLevel level, string text)> lines = new();
    volatile bool hasChanged;
    TextOverlay? overlay;

    public static DevLogManager? logTool { get; private set; }

    public bool isShown
    {
        get => overlay is { gameObject.activeSelf: true };
        set
        {
            if (value)
                overlay ??= TextOverlay.Create(gameObject, "LogOverlay");
            overlay?.gameObject.SetActive(value);
        }
    }

    /// <summary>Makes the log tool, unless there is one.</summary>
    public static void Active(GameObject parent)
    {
        if (World.Find(objectName) != null)
            return;
        logTool = new GameObject(objectName).AddComponent<DevLogManager>();
        GameObjectUtil.AttachObject(parent, logTool.gameObject);
        Initialize();
    }

    static void Initialize() => logTool?.gameObject.KeepAcrossScenes();

    protected override void OnWake() => Log.written += Add;

    protected override void OnDestroyed() => Log.written -= Add;

    protected override void OnLateFrame()
    {
        if (!hasChanged || !isShown)
            return;
        hasChanged = false;
        overlay!.label.text = string.Join('\n', lines.Select(line => Format(line.level, line.text)));
    }

    void Add(LogLevel level, string text)
    {
        lines.Enqueue((level, text));
        if (lines.Count > maxLines)
            lines.TryDequeue(out _);
        hasChanged = true;
    }

    /// <summary>One line, in the colour of its level instead of its own colours.</summary>
    static string Format(LogLevel level, string text)
    {
        string plain = Markup().Replace(text, "").ReplaceLineEndings(" ");
        if (plain.Length > maxLineLength)
            plain = plain[..maxLineLength] + "…";
        return level switch
        {
            LogLevel.Error => $"<color=#E8545A>{plain}</color>",
            LogLevel.Warning => $"<color=#FFC94A>{plain}</color>",
            _ => plain,
        };
    }

    [GeneratedRegex("</?(color|size|b|i)(=[^>]*)?>")]
    private static partial Regex Markup();
}
