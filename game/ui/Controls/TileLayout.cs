/// <summary>
/// A tile's picture, its first child, with lines of words below it, all in the middle. A wide tile has the words on the left
/// and the picture, larger, on the right.
/// </summary>
public sealed class TileLayout : LayoutGroup
{
    const float gap = 6,
        larger = 1.4f,
        largerWords = 1.25f;

    bool isWide => rectTransform.width > rectTransform.height * 1.5f;

    protected override void MeasureAxis(int axis) => Ask(axis, 0, 0, 0);

    protected override void PlaceAxis(int axis)
    {
        if (items.Count == 0)
            return;
        var (room, wide) = (rectTransform.size, isWide);
        var picture = items[0];
        float scale = wide ? larger : 1;
        picture.localScale = new(scale, scale, 1);
        // Placed by its middle, about which it grows.
        picture.pivot = new(0.5f, 0.5f);
        var middle = wide
            ? new Vector2(room.X - padding.right - picture.width * scale / 2, room.Y / 2)
            : new Vector2(room.X / 2, padding.top + picture.height / 2);
        Put(picture, axis, middle[axis] - picture.size[axis] / 2);

        // The words grow as well, away from their edge.
        float size = wide ? largerWords : 1,
            edge = wide ? 2 * padding.left : padding.left,
            right = wide ? picture.width * scale + 2 * padding.right : padding.right,
            height = -gap;
        for (int i = 1; i < items.Count; i++)
            height += items[i].height * size + gap;
        float at = wide ? (room.Y - height) / 2 : room.Y - padding.bottom - height;
        for (int i = 1; i < items.Count; i++)
        {
            var line = items[i];
            line.pivot = new(0, 1);
            line.localScale = new(size, size, 1);
            if (axis == 0)
                Put(line, 0, edge, (room.X - edge - right) / size);
            else
                Put(line, 1, at);
            at += line.height * size + gap;
            foreach (var text in line.gameObject.GetAllInChildren<Text>(true))
                text.alignment = wide ? TextAnchor.MiddleLeft : TextAnchor.MiddleCenter;
        }
    }
}
