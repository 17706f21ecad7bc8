/*
 * Gives tests of controls a canvas, an event system and a simulated finger. Listeners set up by a
 * test add words to seen, and Seen joins them and empties the list, so each question covers what
 * happened since the last one. Press, Move and Release hand their event to Input and then run a
 * frame, in which the controls react.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

/// <summary>A canvas with rectangles to press.</summary>
public abstract class CanvasTest : EngineTest
{
    protected readonly RectTransform canvas;
    protected readonly EventSystem events;
    protected readonly List<string> seen = [];

    protected CanvasTest()
    {
        canvas = new GameObject("Canvas").AddComponent<RectTransform>();
        canvas.gameObject.AddComponent<Canvas>();
        events = new GameObject("EventSystem").AddComponent<EventSystem>();
    }

    /// <summary>All that was seen since the last question.</summary>
    protected string Seen()
    {
        string all = string.Join(" ", seen);
        seen.Clear();
        return all;
    }

    /// <summary>An object with a picture, placed by its lower left corner.</summary>
    protected static GameObject Box(string name, Transform parent, float x, float y, float width, float height)
    {
        var rect = new GameObject(name, parent).AddComponent<RectTransform>();
        // With anchors and pivot at zero, a box directly on the canvas has the same coordinates as
        // the finger. Inside another box they count from the lower left corner of that box.
        rect.anchorMin = rect.anchorMax = rect.pivot = Vector2.Zero;
        rect.anchoredPosition = new(x, y);
        rect.sizeDelta = new(width, height);
        rect.gameObject.AddComponent<Image>();
        return rect.gameObject;
    }

    protected static Button Clicking(GameObject box, Action action)
    {
        var button = box.AddComponent<Button>();
        // The box needs an Image already, as those made by Box have, because the button shows its
        // state on it.
        button.targetGraphic = box.GetComponent<Image>();
        button.onClick.AddListener(action);
        return button;
    }

    /// <summary>
    /// The finger stays down until Release is called with the same number, so a test can drag it or
    /// add a second one.
    /// </summary>
    protected static void Press(float x, float y, int finger = 0)
    {
        Input.FingerDown(finger, new(x, y));
        Frames(1);
    }

    protected static void Move(float x, float y, int finger = 0)
    {
        Input.FingerMoved(finger, new(x, y));
        Frames(1);
    }

    protected static void Release(float x, float y, int finger = 0)
    {
        Input.FingerUp(finger, new(x, y));
        Frames(1);
    }

    protected static void Click(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }
}
