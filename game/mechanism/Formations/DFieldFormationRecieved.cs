namespace Tarq.Mechanism;

/// <summary>A behaviour from the other client that waits for its start.</summary>
public sealed class DFieldFormationRecieved(EventFormationBehav info)
{
    public EventFormationBehav info { get; } = info;
    public bool played { get; private set; }

    public void SetPlayed(bool flag) => played = flag;
}
