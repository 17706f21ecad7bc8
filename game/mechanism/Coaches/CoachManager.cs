/*
 * Keeps the coaches of both teams by role and lets isAwayTurn choose which pair the rest of the
 * class works on. OnCreateCoach sets that flag when a side comes to bat, so it has to run before
 * orders are meant for the new pair. Updates, records, rewinds and pauses go through ForBoth and
 * reach the batting side alone, while OnClearCoach hides both teams. Before a side's coaches are
 * made, its loops run over nothing.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>Holds each team's two base coaches, and steps those of the side that bats.</summary>
public sealed partial class CoachManager
{
    readonly Dictionary<E_PLAYER_POSITION, OffenseCoach> AwayCoach = [];
    readonly Dictionary<E_PLAYER_POSITION, OffenseCoach> HomeCoach = [];

    public bool isAwayTurn { get; private set; } = true;
    float CurTime => OffenseManager.Now;

    Dictionary<E_PLAYER_POSITION, OffenseCoach>.ValueCollection onField => Side(isAwayTurn).Values;
    OffenseCoach? first => Get1BCoach();
    OffenseCoach? third => Get3BCoach();

    Dictionary<E_PLAYER_POSITION, OffenseCoach> Side(bool isAway) => isAway ? AwayCoach : HomeCoach;

    public void Initialize()
    {
        isAwayTurn = true;
        Reset();
    }

    /// <summary>A coach of the batting side, or with isForce of the side named.</summary>
    public OffenseCoach? GetCoach(E_PLAYER_POSITION role, bool isForce = false, bool isAway = false) =>
        Side(isForce ? isAway : isAwayTurn).GetValueOrDefault(role);

    /// <summary>
    /// Second base and home map to ePP_NONE, which has no entry, so the result is null there.
    /// </summary>
    OffenseCoach? GetCoach(MBaseType mBase) => GetCoach(CoachFunc.GetTargetCoach((int)mBase));

    OffenseCoach? Get1BCoach(bool isForce = false, bool isAway = false) => GetCoach(ePP_COACH_1B, isForce, isAway);

    OffenseCoach? Get3BCoach(bool isForce = false, bool isAway = false) => GetCoach(ePP_COACH_3B, isForce, isAway);

    /// <summary>Shows the coaches of the side that comes to bat; they are made the first time.</summary>
    public void OnCreateCoach(bool isAway, int uniformTID)
    {
        // Set before the loop, because GetCoach without isForce looks on the side that this flag
        // names.
        isAwayTurn = isAway;
        // Relies on the two coach roles being neighbours in the enum, with first base before
        // third.
        for (var role = ePP_COACH_1B; role <= ePP_COACH_3B; role++)
        {
            if (GetCoach(role) is not { } coach)
            {
                // A missing model ends the loop; a coach made before it stays.
                if (CoachFunc.CreateCoachObject(role) is not { } body)
                    return;
                Side(isAway)[role] = coach = new OffenseCoach(body, role, uniformTID);
                coach.Initialize();
            }
            coach.SetActive(true);
            coach.RefreshShadow();
        }
    }

    /// <summary>
    /// Hidden coaches stay in their dictionaries, so OnCreateCoach can show them again without
    /// building a new body.
    /// </summary>
    public void OnClearCoach()
    {
        foreach (var coach in AwayCoach.Values.Concat(HomeCoach.Values))
            coach.SetActive(false);
    }

    public void SetActiveCoach(bool flag) => ForBoth(coach => coach.SetActive(flag));

    public void Reset() => ForBoth(coach => coach.Reset(coach.runnerOnBase != null));

    public void Update() => ForBoth(static coach => coach.Update(coach.CurTime));

    public void OnRecord() => ForBoth(coach => coach.RewindRecord());

    /// <summary>
    /// Goes back to the moment of the hit, so OnRecord must have stored the state of that moment
    /// first.
    /// </summary>
    public void OnRewind() => ForBoth(coach => coach.OnRewind(Instance.OFFENSE_MANAGER.hitTime));

    public void Pause() => ForBoth(coach => coach.Pause());

    public void UnPause() => ForBoth(coach => coach.UnPause());

    void ForBoth(Action<OffenseCoach> act)
    {
        foreach (var coach in onField)
            act(coach);
    }
}
