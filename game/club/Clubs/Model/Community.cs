namespace Club;

/// <summary>What a club has written: its introduction, its notice and its board.</summary>
public sealed class Community
{
    public string? introduce { get; private set; }
    public string? notice { get; private set; }

    /// <summary>The oldest first.</summary>
    public List<Message> messages { get; } = [];

    public void Reset()
    {
        introduce = notice = "";
        ClearMessages();
    }

    public void SetIntroduce(string text) => introduce = text;

    public void SetNotice(string text) => notice = text;

    public void ClearMessages() => messages.Clear();

    public void AddMessage(Message? message)
    {
        if (message != null)
            messages.Add(message);
    }

    public void DelMessage(long messageIndex)
    {
        if (messages.Find(m => m.index == messageIndex) is { } message)
            messages.Remove(message);
    }
}

/// <summary>A message on a club's board.</summary>
public sealed class Message
{
    /// <summary>The server's id of the message.</summary>
    public long index;
    public int clanUID,
        userKey,
        accountID;

    /// <summary>Seconds since it was written, by now.</summary>
    public int writeTime
    {
        get => written.secondsSince;
        set => written = new(-value);
    }
    ExpireTimer written;
    public string message = "",
        userName = "";

    public override string ToString() => $"Msg({index}/{clanUID}/{accountID}/{writeTime}/{message}/{userName})";
}

/// <summary>A list of messages that answers null for what it doesn't hold.</summary>
public sealed class Messages(int capacity)
{
    readonly List<Message> list = new(capacity);

    public int Count => list.Count;
    public Message? this[int index] => Get(index);

    Message? Get(int index) => list.ElementAtOrDefault(index);

    public Message? Find(int accountID) => list.Find(m => m.accountID == accountID);

    public void Add(Message message) => list.Add(message);

    public void Clear() => list.Clear();

    public void Reverse() => list.Reverse();

    public Message? Remove(long messageIndex) => RemoveAt(list.FindIndex(m => m.index == messageIndex));

    Message? RemoveAt(int index)
    {
        var message = Get(index);
        if (message != null)
            list.RemoveAt(index);
        return message;
    }
}
