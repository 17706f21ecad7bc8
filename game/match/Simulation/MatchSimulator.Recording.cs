using static Match.GameSituationType;
using static Match.SimulationResult;

namespace Match;

/// <summary>Books a turn: pitches, stamina, the play log and the statistics.</summary>
partial class MatchSimulator
{
    /// <summary>What became of the pitch.</summary>
    static HitResult Describe(SimulationResult result) =>
        result switch
        {
            _BALLS or _BALLS_1POINT => HitResult.Balls,
            _STRIKE_OUT => HitResult.StrikeOut,
            >= _OUTFIELD_F_OUT and < _INFIELD_B_OUT => HitResult.FlyOut,
            >= _STEAL_12BASE and <= _STEAL_3HBASE_FAIL => HitResult.Strike,
            >= _HOMERUN_1RUNNER => HitResult.Homerun,
            _ => HitResult.GroundBall,
        };

    int GetScore() => play.runs;

    /// <summary>Books a turn like a play on the field, and takes its pitches from the pitcher's stamina.</summary>
    public void Recording(PlayFacts turn)
    {
        var batting = new PlayScore(turn).batting;
        OnSituation(batting == GameSituationType.Max ? SB : batting);
        GameRecorder.OnPlay(turn);
    }

    void OnSituation(GameSituationType type)
    {
        int pitches = CalcPitchCount(type);
        pitcher.IncPitchCount(pitches);
        pitcher.CalcStamina(pitches);
        pitcher.CalcStamina_TurnResult(CalcDecreaseStaminaType(type));
    }

    /// <summary>The pitches of a turn, at least one; also leaves the final count. Better contact makes the pitcher work longer.</summary>
    public int CalcPitchCount(GameSituationType type)
    {
        float contact = GetStat(batter, PlayerStat.B_Contact);
        float stuff = GetStat(pitcher, PlayerStat.P_Control) + GetStat(pitcher, PlayerStat.P_BallPower);
        int usual = (int)MathF.Round(contact / 80 * 2 + 4 - stuff / contact);
        int pitches = Math.Max(1, usual - 1);
        int strikes = Chance.Play.Int(0, pitches);
        int balls = Math.Min(pitches - strikes, 3);
        (pitches, strikes, balls) = type switch
        {
            SB or CS => (pitches, 0, 0),
            BB or HBP => (usual + 2, strikes, 3),
            SO => (usual + 1, 2, balls),
            _ => (pitches, strikes, balls),
        };
        gameInfo.SetStrikeCount(Math.Min(strikes, 2));
        gameInfo.SetBallCount(balls);
        return Math.Max(1, pitches);
    }

    static DecreaseStaminaType CalcDecreaseStaminaType(GameSituationType type) =>
        type switch
        {
            HIT or HIT_2B or HIT_3B => DecreaseStaminaType.Hit,
            HR => DecreaseStaminaType.Homerun,
            _ => DecreaseStaminaType.Throw,
        };
}
