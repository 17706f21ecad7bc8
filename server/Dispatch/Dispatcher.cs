/*
 * Takes a packet from a connection to the handler method for its message and sees that a request
 * gets its reply. The route table is built once by reflection, keyed by body type. Handle looks up
 * the route, checks the sign-in and decodes the body; Run then invokes the method inside a new
 * Call, which commits and sends the answer with the pushed events. Refusals and errors bypass that
 * queue: they are answered directly, after the rollback.
 */
using System.Reflection;
using Net;

namespace Server;

/// <summary>Routes each message to its handler, in a transaction of its own.</summary>
sealed class Dispatcher(Servers servers)
{
    sealed record Route(Type handlers, MethodInfo method, bool beforeSignIn, bool catchesUp);

    static readonly Dictionary<Type, Route> routes = FindRoutes();

    static Dictionary<Type, Route> FindRoutes()
    {
        var found = new Dictionary<Type, Route>();
        foreach (var type in Features.all)
        foreach (var method in type.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
        {
            // Each public method is a handler; a wrong signature fails at startup.
            var body = method.GetParameters() is [var only] ? only.ParameterType : null;
            // The expected return type comes from the request's generic base: R_CHEAT_KEY must
            // return A_CHEAT_KEY. A body that is no request needs a void method.
            var answer =
                body is { BaseType: { IsGenericType: true } request } && body.IsSubclassOf(typeof(Request))
                    ? request.GetGenericArguments()[0]
                    : typeof(void);
            if (body == null || body.Name != method.Name || !body.IsSubclassOf(typeof(Body)) || method.ReturnType != answer)
                throw new InvalidOperationException(
                    $"{type.Name}.{method.Name} must be called as its message, take its body and give a {answer.Name}"
                );
            bool beforeSignIn = method.IsDefined(typeof(BeforeSignInAttribute));
            // Catching up needs a signed-in account, so messages allowed before sign-in skip it,
            // as do notices and features that don't override the hook.
            bool catchesUp = !beforeSignIn && answer != typeof(void) && Features.Overrides(type, nameof(Handlers.CatchUp));
            // Add throws on a duplicate key, so two features can't handle the same message.
            found.Add(body, new(type, method, beforeSignIn, catchesUp));
        }
        return found;
    }

    public static bool Handles(Type body) => routes.ContainsKey(body);

    public void Handle(Connection from, ReceivedPacket packet)
    {
        var tag = new Packet.Tag(from.server, packet.type);
        var entry = Catalogue.Find(tag);
        if (entry == null || !routes.TryGetValue(entry.body, out var route))
        {
            Log.Warning($"{from} sent {tag}, which nobody handles");
            Answer(from, tag, entry, new(Reason.NoSuchRequest));
            return;
        }
        if (from.account == 0 && !route.beforeSignIn)
        {
            Answer(from, tag, entry, new(Reason.NotSignedIn));
            return;
        }
        var body = (Body)Activator.CreateInstance(entry.body)!;
        var reader = new PacketReader(tag, packet.body);
        try
        {
            body.Exchange(new Wire(reader));
        }
        catch (Exception e) when (e is EndOfStreamException or ArgumentException or BodyException)
        {
            // Malformed data gets no answer here: the exception leaves Handle for its caller,
            // before any Call exists.
            throw new BrokenStreamException($"{tag} : {e.Message}");
        }
        // Leftover bytes mean that the client's layout of this message differs from the server's.
        if (reader.left > 0)
            throw new BrokenStreamException($"{tag} : {reader.left} bytes too many");
        Run(from, tag, entry, route, body);
    }

    void Run(Connection from, Packet.Tag tag, Entry entry, Route route, Body request)
    {
        var call = new Call(servers, from, from.account);
        try
        {
            call.Run(() =>
            {
                var handlers = call.Create(route.handlers);
                if (route.catchesUp)
                    handlers.CatchUp(call.me);
                // Without DoNotWrapExceptions a Refusal would arrive wrapped and be answered as a
                // Fault. The answer goes in at index 0 to precede events the handler pushed, and
                // Call.LimitNews looks for it there.
                if (route.method.Invoke(handlers, BindingFlags.DoNotWrapExceptions, null, [request], null) is Answer answer)
                    call.events.Insert(0, (from, answer));
            });
        }
        catch (Refusal refusal)
        {
            Answer(from, tag, entry, refusal);
        }
        catch (Exception e)
        {
            Log.Error($"{from}, {tag} : {e}");
            Answer(from, tag, entry, new(Reason.Fault));
        }
    }

    /// <summary>A request is always answered: its client waits for it.</summary>
    static void Answer(Connection to, Packet.Tag tag, Entry? entry, Refusal refusal)
    {
        // A refusal's own answer comes first, then a blank one of the request's answer type.
        if ((refusal.answer ?? NewAnswer(entry?.body)) is { } answer)
        {
            answer.result = refusal.result;
            to.Send(Connection.Pack(answer));
        }
        else if (ProtocolNames.Find(tag.serverType, tag.packetType)?.StartsWith("R_", StringComparison.Ordinal) == true)
        {
            // With no answer class to build, a request known only by its R_ name gets a bare
            // result under the next packet type, so 40 is answered as 41.
            var writer = new PacketWriter(null, 1)._HeaderEx((ushort)(tag.packetType + 1), PACKET_ENCRYPT_TYPE.pET_NONE);
            writer.Serialize(refusal.result);
            to.Send(writer);
        }
    }

    /// <summary>Null for a message that is no request.</summary>
    static Answer? NewAnswer(Type? request)
    {
        for (var type = request; type != null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Request<>))
                return (Answer)Activator.CreateInstance(type.GetGenericArguments()[0])!;
        return null;
    }
}
