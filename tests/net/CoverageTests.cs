using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.NetLayer;

/// <summary>Each message has its other end on a server. The exceptions stand here, with their reasons.</summary>
public class CoverageTests
{
    /// <summary>Each has a sender, which no screen calls.</summary>
    static readonly Type[] neverAsked =
    [
        // There are no adverts and no friendship points.
        typeof(R_PVPSIMUL_ADREFILL),
        typeof(R_FRIEND_SEND_POINT),
        typeof(R_FRIEND_RECV_POINT),
        // A club is handed over by a change of grade.
        typeof(CX.R_CLUB_TRANSFER),
    ];

    static readonly Type[] neverSent =
    [
        // The client drops what these say.
        typeof(E_MISSION_UPDATE),
        typeof(CX.E_CLUB_TRANSFER),
        // The referee makes clients wait by holding back the next step.
        typeof(AX.E_MATCH_WAIT),
    ];

    static IEnumerable<Type> Bodies<A, B>() =>
        Catalogue.all.Select(static entry => entry.body).Where(static body => body.IsSubclassOf(typeof(A)) || body.IsSubclassOf(typeof(B)));

    static void AssertNone(IEnumerable<Type> open) => Assert.True(!open.Any(), $"Without their other end: {string.Join(", ", open)}");

    [Fact]
    public void A_server_handles_all_that_the_client_can_send() =>
        AssertNone(Bodies<Request, Notice>().Where(static body => !Dispatcher.Handles(body)).Except(neverAsked));

    [Fact]
    public void A_server_makes_each_event_that_the_client_reads() =>
        AssertNone(Bodies<Event, EventWithResult>().Except([.. MadeByServers(), .. PassedOn(), .. neverSent]));

    /// <summary>The events in which the referee tells one client what the other has decided.</summary>
    static IEnumerable<Type> PassedOn() =>
        from entry in Catalogue.all
        where entry.body.IsSubclassOf(typeof(AX.Decision)) && Dispatcher.Handles(entry.body)
        select ((AX.Decision)Activator.CreateInstance(entry.body)!).ToEvent().GetType();

    /// <summary>The classes of other assemblies whose constructors the servers' code calls.</summary>
    static List<Type> MadeByServers()
    {
        var module = typeof(Servers).Module;
        using var file = new PEReader(File.OpenRead(module.Assembly.Location));
        var metadata = file.GetMetadataReader();
        return
        [
            .. from handle in metadata.MemberReferences
            let member = metadata.GetMemberReference(handle)
            where member.Parent.Kind == HandleKind.TypeReference && metadata.StringComparer.Equals(member.Name, ".ctor")
            select module.ResolveType(MetadataTokens.GetToken(member.Parent)),
        ];
    }
}
