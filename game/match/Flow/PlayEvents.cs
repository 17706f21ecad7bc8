/*
 * Passes each event on to the play engine's event manager; the enum type of the argument picks the
 * overload, and with it the side that is told.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>Raises the play engine's events; the kind of event says whom it reaches.</summary>
public static class PlayEvents
{
    /// <summary>
    /// Handed on as it is when the caller names no parameter, so a handler receives -1 and not 0.
    /// </summary>
    const int noParam = -1;

    static EventManager events => PlayEngine.EVENT_MANAGER;

    public static void Raise(DEFENSE_EVENT_TYPE type, int param = noParam) => events.OnEvent_Defense(type, param);

    public static void Raise(OFFENSE_EVENT_TYPE type, int param = noParam) => events.OnEvent_Offense(type, param);

    public static void Raise(COACH_EVENT_TYPE type, int param = noParam) => events.OnEvent_Coach(type, param);

    public static void Raise(HOMERUNDERBY_EVENT_TYPE type, int param = noParam) => events.OnEvent_HomerunDerby(type, param);

    public static void Raise(JUDGE_EVENT_TYPE type, MBaseType atBase = MBaseType.None, bool isOut = false) =>
        events.OnEvent_Judgement(type, atBase, isOut);
}
