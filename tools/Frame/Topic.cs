namespace Tools;

/// <summary>One group of generated assets. Subclasses are found by reflection; they run by order, then by name.</summary>
public abstract class Topic
{
    /// <summary>Above 0 for a topic that reads what others have written.</summary>
    public virtual int order => 0;
    public abstract void Write(Output output);

    /// <summary>Runs every topic and gives their files, without touching the disk.</summary>
    public static Output GenerateAll()
    {
        var output = new Output();
        var topics = typeof(Topic)
            .Assembly.GetTypes()
            .Where(t => t.IsSubclassOf(typeof(Topic)) && !t.IsAbstract)
            .Select(t => (Topic)Activator.CreateInstance(t)!)
            .OrderBy(t => t.order)
            .ThenBy(t => t.GetType().Name, StringComparer.Ordinal);
        foreach (var topic in topics)
            topic.Write(output);
        return output;
    }
}
