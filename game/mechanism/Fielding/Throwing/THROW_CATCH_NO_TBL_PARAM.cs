namespace Tarq.Mechanism;

/// <summary>Receiving motions that are asked for by id, without a rule.</summary>
public enum THROW_CATCH_NO_TBL_PARAM
{
    Rounding = 1001,
    CatchMiss = 2001,
    CatchMiss_1B = 2002,
}
