/*
 * Trains one step of a card in one or many tries, or resets a trained step for cash. A training
 * request pays first, then draws states until the target or the number of tries is reached, and
 * turns the last state into points spread over the card's stats. A reset deletes the stored step
 * so that it can be trained anew.
 */
using Mission;
using TeamManage;
using static Net.GProtocol;
using State = PlayerBase.Training.State;

namespace Server;

/// <summary>Trains the steps that a card's level has opened.</summary>
sealed class CardTraining : CardHandlers
{
    public A_PLAYER_TRANING R_PLAYER_TRANING(R_PLAYER_TRANING m)
    {
        var card = Model(m.cardUID);
        // A step that already has a result must be reset before it can be trained again.
        Require(card.training.GetStep(m.noStep, false) is { state: State.None });
        Require(m.tryCount is 1 or GrowthRules.manyTries);
        Require(m.targetState is State.Good or State.Perfect);
        // The price is for the number of tries asked for, even if the target is reached earlier.
        var (points, cash) = GrowthRules.TrainingCost(m.noStep, m.tryCount);
        Pay(MoneyType.Training, points);
        Pay(MoneyType.Cash, cash);

        List<State> tries = [];
        // At least one try is made, and the last one is the result. The comparison needs the
        // states to be declared from worst to best; a state without a table row has weight 0.
        do tries.Add(Draw(Enum.GetValues<State>(), state => TrainingStepPerTBL.GetData(m.noStep, (int)state)?.probability ?? 0));
        while (tries.Count < m.tryCount && tries[^1] < m.targetState);

        // What a perfect result gives beyond a good one is its bonus.
        var draws = Spread(TrainingStepPerTBL.GetStat(m.noStep, (int)tries[^1]), card.isPitcher);
        var gains = Totals(draws);
        // If a good result gives 10 points and this one 13, the last 3 draws are the bonus. The
        // gains already contain them, so the two must not be added.
        var bonus = Totals(draws.Skip(TrainingStepPerTBL.GetStat(m.noStep, (int)State.Good)));
        // Without a result nothing is stored and the step stays open for another request, but the
        // tries are paid and counted.
        if (tries[^1] != State.None)
            Cards.SetTraining(
                db,
                new()
                {
                    cardUID = m.cardUID,
                    noStep = m.noStep,
                    state = tries[^1],
                    stats = gains.ConvertAll(static gain => ((byte)gain.stat, (byte)gain.value)),
                }
            );
        Progress.Add(me, MissionKind.Training, tries.Count);
        return new()
        {
            cardUID = m.cardUID,
            step = m.noStep,
            state = tries[^1],
            tryCount = m.tryCount,
            targetState = m.targetState,
            stats = gains,
            bonusStats = bonus,
            tries = tries,
            training = me.training,
            gold = me.gold,
            cash = me.cash,
        };
    }

    /// <summary>Each point goes to one of the card's six stats.</summary>
    static List<PlayerStat> Spread(int points, bool isPitcher)
    {
        // Draws are independent, so one stat may get several points and another none.
        PlayerStat[] stats = [.. GrowthRules.StatsOf(isPitcher)];
        return [.. Enumerable.Range(0, points).Select(_ => stats[Chance.Play.Int(0, stats.Length)])];
    }

    /// <summary>
    /// A stat that got no point has no row in the result.
    /// </summary>
    static List<StatValueRow> Totals(IEnumerable<PlayerStat> points) =>
        [.. points.CountBy(static stat => stat).Select(static total => new StatValueRow { stat = total.Key, value = total.Value })];

    public A_PLAYER_TRANING_RESET R_PLAYER_TRANING_RESET(R_PLAYER_TRANING_RESET m)
    {
        var card = Model(m.cardUID);
        Require(card.training.GetStep(m.noStep, false) is { state: not State.None });
        var step = TrainingStepTBL.GetData(m.noStep)!;
        Require(GrowthRules.IsOpen(card, step));
        Pay(MoneyType.Cash, step.initCost);
        Cards.ClearTraining(db, m.cardUID, m.noStep);
        return new()
        {
            cardUID = m.cardUID,
            step = m.noStep,
            gold = me.gold,
            cash = me.cash,
        };
    }
}
