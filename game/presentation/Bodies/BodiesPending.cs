/*
 * Gives types of the match extension members that return empty or fresh values, or do nothing. The
 * compiler binds them only where a type has no applicable member of its own. None of them keeps
 * state from one call to the next.
 */
using Match;
using Tarq.Mechanism;

// TODO(people): stand-ins for members of the match that have not landed yet; real members win.
static class BodiesPending
{
    extension(DataManager d)
    {
        // Where both of these are bound, RescCaching finds no team and registers no steps for
        // parts items or lettering.
        public TeamInfo? awayTeam => null;
        public TeamInfo? homeTeam => null;
    }
    extension(TeamInfo t)
    {
        public int uniformTID => 0;
        public FieldType fieldType => default;
        public PlayerBase?[] players => [];
    }
    extension(RescLoader)
    {
        // Drops f without calling it: a step added through this member never runs.
        public static void ADD(RescType t, Func<bool> f) { }
    }
    extension(Team t)
    {
        public Player?[] batters => [];
        public Player?[] pitchers => [];
        public Player? curBatter => null;

        public Player? GetDefender(PlayerPosition p) => null;

        public Player? FindBatter(int card) => null;
    }
    extension(Player p)
    {
        public bool isSwitch => false;
        public bool isHomeTeam => false;
        public int cardTID => 0;
        public int uniformTID => 0;
        public PlayerAnimation? playerAnimation
        {
            get => null;
            // The assigned value is dropped, and the next read gives null again.
            set { }
        }

        public bool Initialize(Actor a, bool left) => false;

        public void RefreshShadow() { }

        public void SetActorPosition(E_PLAYER_POSITION role) { }
    }
    extension(GameManager g)
    {
        public GameInfo? gameInfo => null;
        public GameSound? gameSound => null;
        public GameCamera? gameCamera => null;
        public BallManager? ballMgr => null;
        // Each read makes a new manager, so a field set on one isn't seen through the next read.
        public StadiumManager stadiumMgr => new();
        public Team? defenseTeam => null;
        public Team? attackTeam => null;
        public Team? homeTeam => null;
        public Team? awayTeam => null;
    }
}

/// <summary>
/// These are called on the type, as in ActState.OnHitBall(), and have no effect.
/// </summary>
static class BodiesPendingEvents
{
    extension(ActState)
    {
        public static void OnPitchingStart() { }

        public static void OnPitching() { }

        public static void OnPitchingEnd() { }

        public static void OnCatcherCatch() { }

        public static void OnCatcherReturn() { }

        public static void OnCatcherReturn1B() { }

        public static void OnCatcherReturn3B() { }

        public static void OnHitBall() { }

        public static void OnRunToFirstBase() { }
    }
}
