using System.Reflection;
using Engine;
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
    public void The_client_has_a_sender_for_each_request_and_notice() =>
        AssertNone(Bodies<Request, Notice>().Except(MadeBy(typeof(GProtocol).Assembly)));

    [Fact]
    public void A_server_handles_all_that_the_client_can_send() =>
        AssertNone(Bodies<Request, Notice>().Where(static body => !Dispatcher.Handles(body)).Except(neverAsked));

    [Fact]
    public void A_server_makes_each_event_that_the_client_reads() =>
        AssertNone(Bodies<Event, EventWithResult>().Except([.. MadeBy(typeof(Servers).Assembly), .. PassedOn(), .. neverSent]));

    /// <summary>The events in which the referee tells one client what the other has decided.</summary>
    static IEnumerable<Type> PassedOn() =>
        from entry in Catalogue.all
        where entry.body.IsSubclassOf(typeof(AX.Decision)) && Dispatcher.Handles(entry.body)
        select ((AX.Decision)Activator.CreateInstance(entry.body)!).ToEvent().GetType();

    /// <summary>The classes whose constructors an assembly's code calls.</summary>
    static IEnumerable<Type> MadeBy(Assembly assembly) =>
        from type in assembly.GetTypes()
        from method in CompiledCode.Methods(type)
        from called in CompiledCode.Calls(method)
        where called.IsConstructor
        select called.DeclaringType;
}
