namespace Option;

/// <summary>How the game is drawn, and how a touch becomes a drag.</summary>
public static class Graphic
{
    public enum Quality { High, Middle, Low }

    /// <summary>A drag begins after the same way on the glass, however dense the screen.</summary>
    public static void OnAdjustTouchSens()
    {
        int threshold = Math.Clamp((int)((Host.platform?.dpi ?? 96) * 0.12f / 2.54f), 5, 30);
        foreach (var events in World.FindAll<EventSystem>()) events.dragThreshold = threshold;
    }
}
