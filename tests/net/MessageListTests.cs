using System.Collections;
using System.Reflection;
using Net;

namespace Tests.NetLayer;

/// <summary>
/// The numbers and fields of all messages. Client and server share the code that reads and writes a message, so other tests may pass when
/// two of its fields change places.
/// </summary>
public class MessageListTests
{
    const string list = "Messages.txt";

    /// <summary>Longer than any message that is read from it.</summary>
    static readonly byte[] ones = [.. Enumerable.Repeat((byte)1, 1 << 20)];

    /// <summary>How many rows a 16-bit count of ones stands for.</summary>
    const int manyRows = 0x0101;

    /// <summary>A field of a message or of a row in it, or a list.</summary>
    sealed record Place(string name, Func<object?> get, Action<object?> set);

    [Fact]
    public void Messages_are_written_as_they_are_listed()
    {
        string[] now =
        [
            .. Catalogue.all.OrderBy(static entry => entry.tag.serverType).ThenBy(static entry => entry.tag.packetType).Select(Describe),
        ];
        using var file = new StreamReader(typeof(MessageListTests).Assembly.GetManifestResourceStream(list)!);
        string[] listed = file.ReadToEnd().TrimEnd().ReplaceLineEndings("\n").Split('\n');
        if (now.SequenceEqual(listed))
            return;
        string found = Path.Combine(Directory.CreateDirectory(WindowTest.Artifacts()).FullName, list);
        File.WriteAllLines(found, now);
        Assert.Fail($"If these messages were meant to change, copy {found} to tests/net:\n{string.Join('\n', now.Except(listed))}");
    }

    /// <summary>
    /// A message's number and name, then its fields in the order in which they travel, each with its length in bytes.
    /// All answers begin with a result, so only the events that do so list it.
    /// </summary>
    static string Describe(Entry entry)
    {
        // What is read from ones has a row in each list, and all fields that depend on others.
        var message = (Body)Activator.CreateInstance(entry.body)!;
        message.Fields(new Wire(new PacketReader(ones)));
        List<Place> places = [.. PlacesOf("", message.GetType(), () => message, static _ => { })];
        foreach (var place in places)
            if (place.get() is string)
                place.set("A");
            else if (place.get() is IList { Count: manyRows } rows)
                while (rows.Count > 1)
                    rows.RemoveAt(1);

        // A field is where the message changes with it.
        byte[] before = Write(message)!;
        List<(string name, int at)> fields = [];
        foreach (var place in places)
        {
            var value = place.get()!;
            place.set(Other(value));
            int at = before.AsSpan().CommonPrefixLength(Write(message) ?? before);
            place.set(value);
            if (at < before.Length)
                fields.Add((place.name, at));
        }

        // Numbers that nobody uses count to the field before them. In front there is none.
        if (before.Length > 0 && fields.TrueForAll(static field => field.at > 0))
            fields.Add(("unused", 0));
        fields.Sort(static (one, other) => one.at.CompareTo(other.at));
        var ends = fields.Skip(1).Select(static field => field.at).Append(before.Length);
        return string.Join(
            ' ',
            [
                $"{entry.tag.serverType} {entry.tag.packetType} {entry.body.Name}",
                .. message is EventWithResult ? new[] { "result:1" } : [],
                .. fields.Zip(ends, static (field, end) => $"{field.name}:{end - field.at}"),
            ]
        );
    }

    /// <summary>Null when a list has another length than it must have.</summary>
    static byte[]? Write(Body message)
    {
        var writer = new PacketWriter(null, 1024);
        try
        {
            message.Fields(new Wire(writer));
        }
        catch (BodyException)
        {
            return null;
        }
        return writer.body.ToArray();
    }

    static IEnumerable<Place> PlacesOf(string name, Type type, Func<object?> get, Action<object?> set)
    {
        if (get() is not { } value)
            yield break;
        if (Other(value) != null)
            yield return new(name, get, set);
        if (value is IList { Count: > 0 } and not byte[])
        {
            IList Rows() => (IList)get()!;
            foreach (var place in PlacesOf(name + "[]", Rows()[0]!.GetType(), () => Rows()[0], row => Rows()[0] = row))
                yield return place;
        }
        else if (Other(value) == null)
            foreach (var field in FieldsOf(type))
            foreach (
                var place in PlacesOf($"{name}.{NameOf(field)}".TrimStart('.'), field.FieldType, () => field.GetValue(get()), Set(field))
            )
                yield return place;

        Action<object?> Set(FieldInfo field) =>
            changed =>
            {
                // A struct comes as a copy.
                var owner = get();
                field.SetValue(owner, changed);
                set(owner);
            };
    }

    /// <summary>Another value, which differs from its first byte on; null for what has fields of its own.</summary>
    static object? Other(object value)
    {
        switch (value)
        {
            case bool one:
                return !one;
            case byte one:
                return (byte)(one ^ 2);
            case short one:
                return (short)(one ^ 2);
            case ushort one:
                return (ushort)(one ^ 2);
            case int one:
                return one ^ 2;
            case uint one:
                return one ^ 2;
            case long one:
                return one ^ 2;
            case float one:
                return one + 1;
            case double one:
                return one + 1;
            case string:
                return "";
            case DateTime one:
                return one.AddMilliseconds(1);
            case Guid:
                return Guid.Empty;
            case Enum one:
                return Enum.ToObject(one.GetType(), Convert.ToInt64(one) ^ 2);
            case byte[] one:
                return new byte[one.Length];
            case IList { Count: > 0, IsFixedSize: false } rows:
                var longer = (IList)Activator.CreateInstance(rows.GetType(), rows)!;
                longer.Add(rows[0]);
                return longer;
            default:
                return null;
        }
    }

    /// <summary>Without the result, which comes before all fields, and without what a constructor was given.</summary>
    static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        const string capturedEnding = ">P";
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var one = type; one != null && one != typeof(BodyWithResult); one = one.BaseType)
            foreach (var field in one.GetFields(own).Where(static field => !field.Name.EndsWith(capturedEnding)))
                yield return field;
    }

    /// <summary>The field of a property is named after it.</summary>
    static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;
}
