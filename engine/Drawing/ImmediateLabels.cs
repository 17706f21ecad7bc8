using System.Numerics;

namespace Engine;

/// <summary>Labels for debugging: a component asks for them anew in each OnImmediate, and they lie above everything.</summary>
public static class ImmediateLabels
{
    static readonly List<Text> labels = [];
    static int used;

    /// <summary>The rectangle counts from the upper left corner of the canvas, y down.</summary>
    public static void Label(
        Rect rect,
        string text,
        int size = 16,
        Color? color = null,
        bool bold = true,
        TextAnchor alignment = TextAnchor.UpperLeft
    )
    {
        if (used == labels.Count)
        {
            var made = GameObject.Unborn("label");
            made.AddComponent<RectTransform>();
            labels.Add(made.AddComponent<Text>());
        }
        var label = labels[used++];
        label.rectTransform.pivot = new(0, 1);
        label.rectTransform.size = rect.size;
        label.rectTransform.localPosition = new(rect.x, Host.canvasSize.Y - rect.y, 0);
        (label.text, label.fontSize, label.color, label.alignment) = (text, size, color ?? Color.white, alignment);
        label.fontStyle = bold ? FontStyle.Bold : FontStyle.Normal;
    }

    /// <summary>Asks for them anew; the list may be longer than what is used of it.</summary>
    internal static List<Text> Collect(out int count)
    {
        used = 0;
        World.Immediates();
        count = used;
        return labels;
    }
}
