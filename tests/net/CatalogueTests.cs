/*
 * Holds the message enums and the catalogue of body classes to the naming scheme: R_ for a
 * request, A_ for its answer, N_ for a notice. The first two tests look at enum names and at the
 * text of a tag; the others walk Catalogue.all by reflection and find a request's partner by the
 * name behind the prefix. They need no server and no connection.
 */
using Net;

namespace Tests.NetLayer;

public class CatalogueTests
{
    [Fact]
    public void Every_message_has_its_number_and_every_request_an_answer()
    {
        Assert.Equal(302, Enum.GetNames<PROTOCOL_TYPE>().Length);
        Assert.Equal(137, Enum.GetNames<PROTOCOL_TYPE_AX>().Length);
        Assert.Equal(25, Enum.GetNames<PROTOCOL_TYPE_CX>().Length);
        Pairs<PROTOCOL_TYPE>();
        Pairs<PROTOCOL_TYPE_AX>();
        Pairs<PROTOCOL_TYPE_CX>();

        // Enum.Parse throws when a request has no A_ partner, so a missing answer fails here as a
        // wrong number does.
        static void Pairs<E>()
            where E : struct, Enum
        {
            foreach (string name in Enum.GetNames<E>())
                if (name.StartsWith("R_"))
                    Assert.Equal(Convert.ToInt32(Enum.Parse<E>(name)) + 1, Convert.ToInt32(Enum.Parse<E>("A_" + name[2..])));
        }
    }

    /// <summary>
    /// The server chooses the enum: R_ACCOUNT_LOGIN is 7000 on GSERVER and 10001 on ASERVER. A
    /// number without a name is printed as digits.
    /// </summary>
    [Theory]
    [InlineData(SERVER_TYPE.GSERVER, 7701, "A_MAIL_LIST")]
    [InlineData(SERVER_TYPE.GSERVER, 7000, "R_ACCOUNT_LOGIN")]
    [InlineData(SERVER_TYPE.ASERVER, 10001, "R_ACCOUNT_LOGIN")]
    [InlineData(SERVER_TYPE.CSERVER, 5001, "5001")]
    [InlineData(SERVER_TYPE.SERVER_MAX, 5, "HEART_BEAT")]
    [InlineData(SERVER_TYPE.GSERVER, 9999, "9999")]
    public void Log_lines_name_a_message(SERVER_TYPE server, int type, string name) =>
        Assert.Equal(name, new Packet.Tag(server, (ushort)type).ToString());

    /// <summary>Each body class has a message of its name, and stands beside the class that answers it.</summary>
    [Fact]
    public void Every_body_belongs_to_a_message()
    {
        foreach (var entry in Catalogue.all)
        {
            string name = entry.body.Name;
            var wanted = name[..2] switch
            {
                "R_" => typeof(Request),
                "A_" => typeof(Answer),
                "N_" => typeof(Notice),
                _ => entry.body.IsSubclassOf(typeof(Event)) ? typeof(Event) : typeof(EventWithResult),
            };
            Assert.True(entry.body.IsSubclassOf(wanted), $"{name} is no {wanted.Name}");
            // The first type argument of a request's direct base class is its answer, so the pair
            // is compared by types and not only by numbers.
            if (wanted == typeof(Request))
                Assert.Equal("A_" + name[2..], entry.body.BaseType!.GetGenericArguments()[0].Name);
        }
    }

    /// <summary>Else the client would go on with old totals when the answer is lost.</summary>
    [Fact]
    public void An_answer_that_brings_money_or_items_does_not_belong_to_a_safe_request()
    {
        var safe = Catalogue.all.Where(static entry => entry.isSafe).Select(static entry => entry.body.Name).ToHashSet();
        Assert.Empty(
            Catalogue
                .all.Select(static entry => entry.body)
                .Where(body => body.IsSubclassOf(typeof(Answer)) && safe.Contains("R_" + body.Name[2..]) && BringsGoods(body, []))
                .Select(static body => body.Name)
        );
    }

    /// <summary>
    /// Goods may lie deep, so this follows type arguments and public fields. Add gives false for a
    /// type already seen, which ends the recursion in rows that contain themselves; the set must be
    /// new for each body, or goods found before would be missed.
    /// </summary>
    static bool BringsGoods(Type type, HashSet<Type> seen) =>
        type == typeof(ItemRow)
        || type.IsGenericType && type.GetGenericArguments().Any(part => BringsGoods(part, seen))
        || type.IsAssignableTo(typeof(IFields))
            && seen.Add(type)
            && type.GetFields().Any(field => field.Name is "gold" or "cash" || BringsGoods(field.FieldType, seen));
}
