namespace Tools;

/// <summary>Situations of a game, and how ready the computer's runners are to steal in them.</summary>
sealed class Situations : Topic
{
    const int any = -1;

    /// <summary>The steal asks with the first that fits: full count with two out, a game that is won, then the bases.</summary>
    const int fullCountOneOn = 1,
        fullCountTwoOn = 2,
        first = 3,
        firstTwoOut = 4,
        corners = 5,
        second = 6,
        farAhead = 7;

    /// <summary>For directions.</summary>
    public const int tied = 1001;

    public override void Write(Output output)
    {
        var steals = output.Table("AISituation", 9);
        // Mode, bases, outs, strikes, balls, then tied, ahead or behind, and the lead, which is below 0 for who is behind.
        // Who isn't forced would run into the last out when the batter walks.
        steals.Row(fullCountOneOn, 0, (int)BaseRunnerState.Base1B, 2, 2, 3, any, any, any);
        steals.Row(fullCountTwoOn, 0, (int)BaseRunnerState.Base1B2B, 2, 2, 3, any, any, any);
        steals.Row(farAhead, 0, any, any, any, any, (int)ScoreType.Lead, 5, any);
        steals.Row(firstTwoOut, 0, (int)BaseRunnerState.Base1B, 2, any, any, any, any, any);
        steals.Row(first, 0, (int)BaseRunnerState.Base1B, any, any, any, any, any, any);
        steals.Row(corners, 0, (int)BaseRunnerState.Base1B3B, any, any, any, any, any, any);
        steals.Row(second, 0, (int)BaseRunnerState.Base2B, any, any, any, any, any, any);

        var directions = output.Table("IngameDirectionSituation", 9);
        directions.Row(tied, any, any, any, any, any, (int)ScoreType.Draw, any, any);

        // The race: 1 clearly won, 0 close, 2 clearly lost. Asked at every pitch; some thirty a game with a man on first make a steal or less.
        var runners = output.Table("AIRunnerCondition", 7);
        void Try(int from, int race, double chance, int situation) =>
            runners.Row(from, 0, 999, race, Math.Round(chance / 2, 4), Math.Round(chance, 4), situation);
        foreach (int fullCount in new[] { fullCountOneOn, fullCountTwoOn })
            for (int from = 1; from <= 3; from++)
                Try(from, any, from == 3 ? 0 : 0.9, fullCount);
        foreach (var (situation, more) in new[] { (first, 1), (firstTwoOut, 1.5), (corners, 0.7) })
        {
            Try(1, 1, 0.074 * more, situation);
            Try(1, 0, 0.02 * more, situation);
        }
        Try(2, 1, 0.015, second);
        Try(2, 0, 0.002, second);
    }
}
