/*
 * Keeps a number between two limits and shows it by moving the anchors of a fill and a handle
 * within their parents. A press or drag goes through Follow to normalizedValue, then to value,
 * which stores through SetWithoutNotify and raises onValueChanged only if the stored number
 * differs. Show draws from normalizedValue, so the setters that affect the picture call it again.
 */
using System.Numerics;

namespace Engine;

public class Slider : Selectable, IBeginDrag, IDrag
{
    float current;
    /// <summary>
    /// From the handle's centre to the finger at the press, in world units; zero when the press was
    /// elsewhere.
    /// </summary>
    Vector2 grip;

    /// <summary>Grows with the value, within its parent.</summary>
    public RectTransform? fillRect
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Moves with the value, within its parent.</summary>
    public RectTransform? handleRect
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }
    public float minValue
    {
        get;
        set
        {
            field = value;
            // Fits the value to the new limit and reports it if it changes: raising the minimum
            // from 0 to 5 turns a value of 0 into 5.
            this.value = current;
            Show();
        }
    }
    public float maxValue
    {
        get;
        set
        {
            field = value;
            this.value = current;
            // Needed even if the value stays: 5 of 10 is half the way, 5 of 20 only a quarter.
            Show();
        }
    } = 1;
    public bool wholeNumbers
    {
        get;
        set
        {
            field = value;
            this.value = current;
        }
    }

    /// <summary>Runs from the lower end to the upper one.</summary>
    public bool vertical
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>The part of the way that the handle takes up, for scroll bars; 0: it keeps its own size.</summary>
    public float handleSize
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field != value)
            {
                field = value;
                Show();
            }
        }
    }

    public UIEvent<float> onValueChanged { get; } = new();

    /// <summary>The finger has let go of it.</summary>
    public UIEvent onRelease { get; } = new();

    public virtual float value
    {
        get => current;
        set
        {
            float before = current;
            SetWithoutNotify(value);
            if (current != before)
                onValueChanged.Invoke(current);
        }
    }

    public void SetWithoutNotify(float value)
    {
        // NaN equals nothing, itself included, so once stored it would pass for a change at each
        // comparison.
        if (float.IsNaN(value))
            return;
        // The lower limit is applied last and wins while the limits are crossed, as when the
        // minimum is set before the maximum.
        value = MathF.Max(minValue, MathF.Min(maxValue, value));
        if (wholeNumbers)
            value = MathF.Round(value);
        if (current == value)
            return;
        current = value;
        Show();
    }

    public float normalizedValue
    {
        // An empty range counts as 0 and avoids dividing by zero.
        get => maxValue == minValue ? 0 : Math.Clamp((current - minValue) / (maxValue - minValue), 0, 1);
        set => this.value = minValue + (maxValue - minValue) * value;
    }

    int axis => vertical ? 1 : 0;

    void Show()
    {
        float part = normalizedValue;
        if (fillRect != null)
        {
            if (fillRect.GetComponent<Image>() is { fillMethod: not FillMethod.None } image)
                image.fillAmount = part;
            else
                Span(fillRect, 0, part);
        }
        // The handle travels only over what its own size leaves free: at half way with a size of
        // 0.25 it spans 0.375 to 0.625. With size 0 both anchors meet in one point.
        if (handleRect != null)
            Span(handleRect, part * (1 - handleSize), part * (1 - handleSize) + handleSize);
    }

    /// <summary>
    /// Changes the anchors along the slider's direction and leaves those across it alone.
    /// </summary>
    void Span(RectTransform rect, float from, float to)
    {
        var (min, max) = (rect.anchorMin, rect.anchorMax);
        (min[axis], max[axis]) = (from, to);
        (rect.anchorMin, rect.anchorMax) = (min, max);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        // The base method returns without saying whether it took the press, so the check is
        // repeated here.
        if (!isActiveAndEnabled || !IsInteractable())
            return;
        // Gripped at the handle, it stays under the finger; elsewhere it jumps there.
        grip = handleRect != null && handleRect.Contains(e.position) ? e.position - Center(handleRect) : default;
        Follow(e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (IsInteractable())
            onRelease.Invoke();
    }

    public virtual void OnBeginDrag(PointerEvent e) { }

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    static Vector2 Center(RectTransform rect)
    {
        var at = rect.LocalToWorld(new Vector3(rect.rect.center, 0));
        return new(at.X, at.Y);
    }

    void Follow(PointerEvent e)
    {
        if (!isActiveAndEnabled || !IsInteractable())
            return;
        // Measured in the parent, because the anchors set by Span are parts of that rectangle.
        var way = (handleRect ?? fillRect)?.parent as RectTransform ?? rectTransform;
        var at = way.WorldToLocal(new Vector3(e.position - grip, 0));
        // What is left for the handle's centre to travel. On a way from -100 to 100 with a size of
        // 0.25 it is 150, and a finger at 0 gives (0 + 100 - 25) / 150 = 0.5. If the handle fills
        // the way, no room is left and the value stays.
        float room = way.size[axis] * (1 - handleSize);
        if (room > 0)
            normalizedValue = Math.Clamp((at[axis] - way.rect.min[axis] - way.size[axis] * handleSize / 2) / room, 0, 1);
    }
}
