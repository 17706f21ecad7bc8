using System.Numerics;

namespace Engine;

public class Slider : Selectable, IBeginDrag, IDrag
{
    RectTransform? filled,
        knob;
    float least,
        most = 1,
        current,
        knobLength;
    bool whole,
        upwards;
    Vector2 grip;

    /// <summary>Grows with the value, within its parent.</summary>
    public RectTransform? fillRect
    {
        get => filled;
        set
        {
            filled = value;
            Show();
        }
    }

    /// <summary>Moves with the value, within its parent.</summary>
    public RectTransform? handleRect
    {
        get => knob;
        set
        {
            knob = value;
            Show();
        }
    }
    public float minValue
    {
        get => least;
        set
        {
            least = value;
            this.value = current;
            Show();
        }
    }
    public float maxValue
    {
        get => most;
        set
        {
            most = value;
            this.value = current;
            Show();
        }
    }
    public bool wholeNumbers
    {
        get => whole;
        set
        {
            whole = value;
            this.value = current;
        }
    }

    /// <summary>Runs from the lower end to the upper one.</summary>
    public bool vertical
    {
        get => upwards;
        set
        {
            upwards = value;
            Show();
        }
    }

    /// <summary>The part of the way that the handle takes up, for scroll bars; 0: it keeps its own size.</summary>
    public float handleSize
    {
        get => knobLength;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (knobLength != value)
            {
                knobLength = value;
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
        if (float.IsNaN(value))
            return;
        value = MathF.Max(least, MathF.Min(most, value));
        if (whole)
            value = MathF.Round(value);
        if (current == value)
            return;
        current = value;
        Show();
    }

    public float normalizedValue
    {
        get => most == least ? 0 : Math.Clamp((current - least) / (most - least), 0, 1);
        set => this.value = least + (most - least) * value;
    }

    int axis => upwards ? 1 : 0;

    void Show()
    {
        float part = normalizedValue;
        if (filled != null)
        {
            if (filled.GetComponent<Image>() is { fillMethod: not FillMethod.None } image)
                image.fillAmount = part;
            else
                Span(filled, 0, part);
        }
        if (knob != null)
            Span(knob, part * (1 - knobLength), part * (1 - knobLength) + knobLength);
    }

    void Span(RectTransform rect, float from, float to)
    {
        var (min, max) = (rect.anchorMin, rect.anchorMax);
        (min[axis], max[axis]) = (from, to);
        (rect.anchorMin, rect.anchorMax) = (min, max);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!isActiveAndEnabled || !IsInteractable())
            return;
        // Gripped at the handle, it stays under the finger; elsewhere it jumps there.
        grip = knob != null && knob.Contains(e.position) ? e.position - Center(knob) : default;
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
        var way = (knob ?? filled)?.parent as RectTransform ?? rectTransform;
        var at = way.WorldToLocal(new Vector3(e.position - grip, 0));
        float room = way.size[axis] * (1 - knobLength);
        if (room > 0)
            normalizedValue = Math.Clamp((at[axis] - way.rect.min[axis] - way.size[axis] * knobLength / 2) / room, 0, 1);
    }
}
