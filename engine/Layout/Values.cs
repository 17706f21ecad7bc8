/*
 * Picks a branch by the target type and returns either the value or null, with expected then
 * naming what would have fitted. Vectors, rectangles and margins share Floats, which splits and
 * reads numbers; array and list types go to ParseList, which calls Parse again for each item.
 * Numbers are read in the invariant culture, so the machine's language doesn't change the result.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Turns the text of a setting into a value of the type that its place has.</summary>
static class Values
{
    /// <summary>
    /// "1 2", "1,2" and "1, 2" read alike, as the empty pieces are dropped after splitting.
    /// </summary>
    static readonly char[] gaps = [' ', ','];

    /// <summary>Null with a sentence about what was expected when the text doesn't fit.</summary>
    public static object? Parse(string text, Type type, out string? expected)
    {
        expected = null;
        // The checks below compare exact types, so int? has to become int first.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Text never fails. A backslash followed by n becomes a line break.
        if (type == typeof(string) || type == typeof(object))
            return text.Replace("\\n", "\n");
        // Has to come before the primitive branch: bool is primitive too, and a failure there
        // would ask for a number.
        if (type == typeof(bool))
        {
            if (text is "true" or "false")
                return text == "true";
            expected = "true or false";
        }
        else if (type.IsEnum)
        {
            // Anchors count row by row from the top left: "right bottom" gives 2 * 3 + 2 = 8, and
            // empty text the middle, 4. Other words fall through to the names of the enum.
            if (type == typeof(TextAnchor) && TryAnchor(text, out int across, out int down))
                return (TextAnchor)(down * 3 + across);
            if (Enum.TryParse(type, text, true, out object? member))
                return member;
            expected = "one of " + string.Join(", ", Enum.GetNames(type).Take(20));
        }
        else if (type.IsPrimitive)
        {
            // ChangeType fails by throwing, such as on "abc" or on 300 for a byte.
            try
            {
                return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            }
            catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
            {
                expected = "a number";
            }
        }
        else if (type == typeof(Color))
        {
            if (StyleSheet.TryColor(text, out var color))
                return color;
            expected = $"a colour of {StyleSheet.file} or one such as #1E3350";
        }
        else if (type == typeof(StateColors))
        {
            if (StyleSheet.States(text) is { } states)
                return states;
            expected = $"the name of a <States> in {StyleSheet.file}";
        }
        else if (type == typeof(Vector2))
        {
            // One number fills both axes: "5" gives (5, 5). None, or more than two, fails.
            if (Floats(text) is [var x, .. var rest] && rest.Length < 2)
                return new Vector2(x, rest.Length == 0 ? x : rest[0]);
            expected = "two numbers";
        }
        else if (type == typeof(Vector3))
        {
            if (Floats(text) is [var x, var y, var z])
                return new Vector3(x, y, z);
            expected = "three numbers";
        }
        else if (type == typeof(Vector4))
        {
            if (Floats(text) is [var x, var y, var z, var w])
                return new Vector4(x, y, z, w);
            expected = "four numbers";
        }
        else if (type == typeof(Rect))
        {
            if (Floats(text) is [var x, var y, var w, var h])
                return new Rect(x, y, w, h);
            expected = "left, bottom, width and height";
        }
        else if (type == typeof(Padding))
        {
            // The margin's Y is the top and its Z the right, so they change places here: "1 2 3 4"
            // passes 1, 3, 2, 4.
            if (TryMargin(text, out var m))
                return new Padding(m.X, m.Z, m.Y, m.W);
            expected = "1, 2 or 4 numbers: left, top, right, bottom";
        }
        else if (MemberPath.ItemType(type) is { } item)
            return ParseList(text, type, item, out expected);
        else
            expected = $"something that can be written as text; a {type.Name} can't";
        return null;
    }

    /// <summary>
    /// The first bad item fails the whole list and passes on its own expectation; empty text gives
    /// an empty list.
    /// </summary>
    static IList? ParseList(string text, Type type, Type item, out string? expected)
    {
        expected = null;
        // Items such as vectors have spaces inside, so only commas part them: "1 2, 3 4" gives two
        // Vector2.
        var parts = text.Split(
            item.IsPrimitive || item.IsEnum ? gaps : [','],
            StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries
        );
        var list = type.IsArray ? Array.CreateInstance(item, parts.Length) : (IList)Activator.CreateInstance(type)!;
        for (int i = 0; i < parts.Length; i++)
        {
            object? value = Parse(parts[i], item, out expected);
            if (expected != null)
                return null;
            // An array has a fixed length, and Add would throw.
            if (type.IsArray)
                list[i] = value;
            else
                list.Add(value);
        }
        return list;
    }

    public static bool TryFloat(string text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// Null when a piece is no number, but an empty array for empty text; callers check the count
    /// by pattern.
    /// </summary>
    public static float[]? Floats(string text)
    {
        string[] parts = text.Split(gaps, StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!TryFloat(parts[i], out numbers[i]))
                return null;
        return numbers;
    }

    /// <summary>Left, top, right, bottom from one number for all, two for the sides and for top and bottom, or all four.</summary>
    public static bool TryMargin(string text, out Vector4 margin)
    {
        margin = default;
        switch (Floats(text))
        {
            case [var all]:
                margin = new(all);
                return true;
            case [var x, var y]:
                margin = new(x, y, x, y);
                return true;
            case [var l, var t, var r, var b]:
                margin = new(l, t, r, b);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Words such as "right", "top" or "left bottom"; what is not said is the middle. 3 means that an axis is filled.</summary>
    public static bool TryAnchor(string text, out int across, out int down)
    {
        (across, down) = (1, 1);
        // Words may come in either order; a later one for the same axis wins. Case matters.
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "left":
                    across = 0;
                    break;
                case "right":
                    across = 2;
                    break;
                case "top":
                    down = 0;
                    break;
                case "bottom":
                    down = 2;
                    break;
                case "center" or "middle":
                    break;
                default:
                    return false;
            }
        return true;
    }
}
