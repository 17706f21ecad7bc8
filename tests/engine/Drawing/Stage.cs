/*
 * Builds canvases, boxes and texts for the drawing tests, so that positions can be given as they
 * are read off a picture, from the upper left corner downwards. Box and Write get their rectangle
 * from Place and add what is to be drawn.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests.Drawing;

/// <summary>Puts simple things on a canvas.</summary>
static class Stage
{
    public static RectTransform Canvas(RenderTexture? target = null)
    {
        var root = new GameObject("canvas");
        var rect = root.AddComponent<RectTransform>();
        root.AddComponent<Canvas>().target = target;
        return rect;
    }

    /// <summary>A rectangle by its distance from the upper left corner of its parent.</summary>
    public static RectTransform Place(Transform parent, float x, float y, float width, float height)
    {
        var rect = new GameObject("box", parent).AddComponent<RectTransform>();
        // Anchors and pivot share the upper left corner and y grows upwards, hence the minus sign:
        // 420 down from the top becomes -420.
        rect.anchorMin = rect.anchorMax = rect.pivot = new(0, 1);
        (rect.anchoredPosition, rect.sizeDelta) = (new(x, -y), new(width, height));
        return rect;
    }

    public static Image Box(Transform parent, float x, float y, float width, float height, string color)
    {
        var image = Place(parent, x, y, width, height).gameObject.AddComponent<Image>();
        image.color = Color.Parse(color);
        return image;
    }

    /// <summary>
    /// The rectangle is 300 by 40 whatever the words are, and that is the width the text has to
    /// stand in.
    /// </summary>
    public static Text Write(Transform parent, float x, float y, string words, int size)
    {
        var text = Place(parent, x, y, 300, 40).gameObject.AddComponent<Text>();
        (text.text, text.fontSize) = (words, size);
        return text;
    }
}
