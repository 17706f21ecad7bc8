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

        static void Pairs<E>()
            where E : struct, Enum
        {
            foreach (string name in Enum.GetNames<E>())
                if (name.StartsWith("R_"))
                    Assert.Equal(Convert.ToInt32(Enum.Parse<E>(name)) + 1, Convert.ToInt32(Enum.Parse<E>("A_" + name[2..])));
        }
    }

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
            if (wanted == typeof(Request))
                Assert.Equal("A_" + name[2..], entry.body.BaseType!.GetGenericArguments()[0].Name);
        }
    }
}
