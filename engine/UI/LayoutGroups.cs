using System.Numerics;

namespace Engine;

/// <summary>Sizes that an object asks of the group above it; below 0: no wish.</summary>
public sealed class LayoutElement : Component
{
    public bool ignoreLayout { get; set; }
    public float minWidth { get; set; } = -1;
    public float minHeight { get; set; } = -1;
    public float preferredWidth { get; set; } = -1;
    public float preferredHeight { get; set; } = -1;
    public float flexibleWidth { get; set; } = -1;
    public float flexibleHeight { get; set; } = -1;
}

public readonly record struct Padding(float left, float right, float top, float bottom);

/// <summary>Places its children; inactive ones and those that ignore layout are left out.</summary>
public abstract class LayoutGroup : Component
{
    public Padding padding { get; set; }
    public TextAnchor childAlignment { get; set; }

    /// <summary>Places the children now instead of at the end of the frame.</summary>
    public void RebuildNow() { }

    protected virtual void PlaceHorizontally() { }
    protected virtual void PlaceVertically() { }
}

public abstract class LinearLayout : LayoutGroup
{
    public float spacing { get; set; }
    /// <summary>Gives the children the sizes they ask for; otherwise they keep their own.</summary>
    public bool controlWidth { get; set; }
    public bool controlHeight { get; set; }
    public bool expandWidth { get; set; }
    public bool expandHeight { get; set; }
}

public class HorizontalLayout : LinearLayout;

public class VerticalLayout : LinearLayout;

public enum GridConstraint { Flexible, FixedColumns, FixedRows }

public class GridLayout : LayoutGroup
{
    public Vector2 cellSize { get; set; } = new(100, 100);
    public Vector2 spacing { get; set; }
    public GridConstraint constraint { get; set; }
    public int constraintCount { get; set; } = 2;
    /// <summary>Fills columns first instead of rows.</summary>
    public bool columnsFirst { get; set; }
}

/// <summary>Makes the rectangle as large as what it holds asks for.</summary>
public sealed class ContentFitter : Component
{
    public bool fitWidth { get; set; }
    public bool fitHeight { get; set; }
}
