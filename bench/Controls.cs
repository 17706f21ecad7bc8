/*
 * Builds test screens directly from engine objects, without a layout file. Screen places its
 * buttons on a new root from Canvas, which other benches also use as the parent of their own
 * content. Neither method clears the world, so what was there before stays.
 */
using Engine;

namespace Bench;

/// <summary>Screens full of buttons, made by code.</summary>
static class Controls
{
    public static Transform Canvas()
    {
        var root = new GameObject("Canvas");
        root.AddComponent<RectTransform>();
        root.AddComponent<Canvas>();
        return root.transform;
    }

    /// <summary>Nine-sliced buttons over the whole screen, the first of them with texts.</summary>
    public static Transform Screen(int controls, int texts)
    {
        var canvas = Canvas();
        var sprite = Assets.Load<Sprite>("Common/round-8");
        // Columns and rows follow the 16:9 screen, which keeps cells nearly square: 100 controls
        // give 14 columns and 8 rows, about 91 by 90 each. At least one control is needed, since
        // the next line divides by the columns.
        int columns = (int)MathF.Ceiling(MathF.Sqrt(controls * 16 / 9f)),
            rows = (controls + columns - 1) / columns;
        float width = 1280f / columns,
            height = 720f / rows;
        for (int i = 0; i < controls; i++)
        {
            var o = new GameObject("Button", canvas);
            var rect = o.AddComponent<RectTransform>();
            rect.anchorMin = rect.anchorMax = rect.pivot = default;
            // Button 15 of 14 columns lands in column 1, row 1, counted from the anchor corner.
            rect.anchoredPosition = new(i % columns * width, i / columns * height);
            rect.sizeDelta = new(width - 4, height - 4);
            var image = o.AddComponent<Image>();
            (image.sprite, image.color) = (sprite, Color.Parse("#1E3350"));
            o.AddComponent<Button>().targetGraphic = image;
            if (i >= texts)
                continue;
            var label = new GameObject("Label", o.transform);
            label.AddComponent<RectTransform>().Stretch();
            var text = label.AddComponent<Text>();
            (text.text, text.fontSize, text.alignment, text.wrap) = ($"Player {i}", 14, TextAnchor.MiddleCenter, false);
        }
        return canvas;
    }
}
