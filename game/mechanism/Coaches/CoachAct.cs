namespace Tarq.Mechanism;

/// <summary>Plays one kind of a coach's work on the offense clock, and can go back to the moment of the hit.</summary>
public abstract class CoachAct(E_PLAYER_POSITION role)
{
    public readonly E_PLAYER_POSITION role = role;

    public virtual void Initialize() => Reset();

    public virtual void Reset() { }

    public abstract void Update(float fTime);

    public virtual void HitTimeRecord() { }

    public abstract void OnRewind(float hitTime);
}
