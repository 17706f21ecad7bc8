using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Svg.Skia;

namespace Engine;

/// <summary>A file of vector pictures: every element with an id is a piece that sprites can be made from.</summary>
public sealed class SvgSheet
{
    static readonly XNamespace svg = "http://www.w3.org/2000/svg",
        xlink = "http://www.w3.org/1999/xlink";
    readonly Dictionary<string, XElement> pieces = [];
    readonly XElement root;

    static SvgSheet()
    {
        // Pictures can come from downloads, so they may not load files or URLs.
        global::Svg.SvgDocument.DisableDtdProcessing = true;
        global::Svg.SvgDocument.ResolveExternalXmlEntites = global::Svg.ExternalType.None;
        global::Svg.SvgDocument.ResolveExternalImages = global::Svg.ExternalType.None;
        global::Svg.SvgDocument.ResolveExternalElements = global::Svg.ExternalType.None;
    }

    /// <summary>Throws an XmlException, with its line, for a text that is no XML.</summary>
    public SvgSheet(string text)
    {
        using var reader = XmlReader.Create(
            new StringReader(text),
            new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null }
        );
        root = XElement.Load(reader);
        foreach (var e in root.Descendants())
            if (e.Attribute("id") is { } id)
                pieces.TryAdd(id.Value, e);
    }

    public bool Has(string id) => pieces.ContainsKey(id);

    public IEnumerable<string> ids => pieces.Keys;

    /// <summary>An attribute of a piece, such as data-box.</summary>
    public string? Note(string id, string name) => (string?)pieces.GetValueOrDefault(id)?.Attribute(name);

    /// <summary>The part of the drawing plane that the whole file shows, y down.</summary>
    public Rect viewBox
    {
        get
        {
            float[] box = [.. Numbers((string?)root.Attribute("viewBox") ?? "")];
            return box.Length == 4 && box[2] > 0 && box[3] > 0
                ? new(box[0], box[1], box[2], box[3])
                : new(0, 0, Length("width"), Length("height"));
            float Length(string name) => Numbers(((string?)root.Attribute(name) ?? "").Replace("px", "")).FirstOrDefault(100);
        }
    }

    /// <summary>What a piece covers without its lines' thickness, y down; empty for one that is not there.</summary>
    public Rect Bounds(string id)
    {
        if (!Has(id))
            return default;
        using var art = new SKSvg();
        art.FromSvg(Document(id, new(0, 0, 1, 1), null, null));
        if (!art.TryEnsureRetainedSceneGraph(out _) || !art.TryGetRetainedSceneNodeById("shown", out var node) || node == null)
            return default;
        var r = node.TransformedBounds;
        return new(r.Left, r.Top, r.Width, r.Height);
    }

    /// <summary>A file of its own that shows one piece, or the whole drawing, with colours for whatever has none.</summary>
    internal string Document(string? id, Rect box, string? fill, string? color)
    {
        var file = new XElement(
            svg + "svg",
            new XAttribute("viewBox", FormattableString.Invariant($"{box.x} {box.y} {box.width} {box.height}")),
            new XAttribute("width", box.width),
            new XAttribute("height", box.height)
        );
        var holder = new XElement(svg + (id == null ? "g" : "use"), new XAttribute("id", "shown"));
        if (fill != null)
            holder.SetAttributeValue("fill", fill);
        if (color != null)
            holder.SetAttributeValue("color", color);
        if (id == null)
            holder.Add(
                root.Attributes()
                    .Where(a => a.Name.LocalName is "fill" or "color" or "stroke" or "font-family" && holder.Attribute(a.Name) == null),
                root.Nodes()
            );
        else
        {
            holder.SetAttributeValue("href", "#" + id);
            var needed = new List<XElement>();
            Gather(id, needed, []);
            file.Add(new XElement(svg + "defs", needed));
        }
        file.Add(holder);
        return file.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>A piece with all that it refers to: far quicker to read than the whole file.</summary>
    void Gather(string id, List<XElement> needed, HashSet<string> seen)
    {
        if (!pieces.TryGetValue(id, out var piece) || !seen.Add(id))
            return;
        needed.Add(piece);
        foreach (var attribute in piece.DescendantsAndSelf().Attributes())
        {
            string value = attribute.Value;
            if (attribute.Name == "href" || attribute.Name == xlink + "href")
                Gather(value.TrimStart('#'), needed, seen);
            else if (value.StartsWith("url(#", StringComparison.Ordinal))
                Gather(value[5..].TrimEnd(')'), needed, seen);
        }
    }

    static IEnumerable<float> Numbers(string text)
    {
        foreach (string part in text.Split([' ', ',', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries))
            if (
                float.TryParse(
                    part,
                    System.Globalization.NumberStyles.Float,
                    System.Globalization.CultureInfo.InvariantCulture,
                    out float n
                )
            )
                yield return n;
    }
}
