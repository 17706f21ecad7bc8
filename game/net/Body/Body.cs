namespace Net;

/// <summary>
/// What a message says. Its class is named after the message and stands in <see cref="GProtocol"/>, or in its match or club
/// part; from both the catalogue learns the identifier.
/// </summary>
public abstract class Body : IFields
{
    /// <summary>The fields in their order. Nothing to say: leave it out.</summary>
    public virtual void Fields(Wire w) { }

    /// <summary>Reads or writes the whole body, with the result where it has one.</summary>
    public virtual void Exchange(Wire w) => Fields(w);
}

/// <summary>R_: asks the server and waits for an answer.</summary>
public abstract class Request : Body
{
    internal Request() { }
}

/// <summary>R_: with the class of its answer, which the server's handler has to return.</summary>
public abstract class Request<A> : Request
    where A : Answer, new();

/// <summary>
/// R_: its answer may get lost, for it changes nothing that the user owns. After any other request the client has to load the user's
/// data anew.
/// </summary>
public abstract class SafeRequest<A> : Request<A>, ISafeRequest
    where A : Answer, new();

interface ISafeRequest;

/// <summary>N_: tells the server something and waits for nothing.</summary>
public abstract class Notice : Body;

/// <summary>Begins with a result byte: 0 is success, all else the server's reason.</summary>
public abstract class BodyWithResult : Body
{
    public byte result;

    /// <summary>Whether fields follow the result; after a refusal most have none.</summary>
    public virtual bool hasFields => result == 0;

    public sealed override void Exchange(Wire w)
    {
        w.Byte(ref result);
        if (hasFields)
            Fields(w);
    }
}

/// <summary>A_: the answer to the request of the same name.</summary>
public abstract class Answer : BodyWithResult;

/// <summary>E_: the server's own message.</summary>
public abstract class Event : Body;

/// <summary>E_: one of the few events that begin with a result byte.</summary>
public abstract class EventWithResult : BodyWithResult;
