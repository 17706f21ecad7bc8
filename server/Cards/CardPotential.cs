/*
 * Gives a card its potential, redraws it for cash, and raises it stat by stat. Opening and
 * changing both end in DrawGrade, which draws a grade by weight, saves it on the card and replaces
 * the potential rows with a fresh set. The step request then tries to raise one of those stats by
 * a step, for points and with a chance of failure.
 */
using Mission;
using TeamManage;
using static Net.GProtocol;

namespace Server;

/// <summary>The potential of cards at the highest level.</summary>
sealed class CardPotential : CardHandlers
{
    public A_PLAYER_POTENTIAL_OPEN R_PLAYER_POTENTIAL_OPEN(R_PLAYER_POTENTIAL_OPEN m)
    {
        // Opening costs nothing, so a card that already has potential must take the paid change
        // instead.
        Require(!Model(m.cardUID).potential.isValid);
        var (grade, maxSteps) = DrawGrade(Model(m.cardUID));
        return new()
        {
            cardUID = m.cardUID,
            grade = grade,
            maxSteps = maxSteps,
        };
    }

    public A_PLAYER_POTENTIAL_CHANGE R_PLAYER_POTENTIAL_CHANGE(R_PLAYER_POTENTIAL_CHANGE m)
    {
        var card = Model(m.cardUID);
        Require(card.potential.isValid);
        Pay(MoneyType.Cash, Grades(card).cost);
        var (grade, maxSteps) = DrawGrade(card);
        return new()
        {
            cardUID = m.cardUID,
            grade = grade,
            maxSteps = maxSteps,
            gold = me.gold,
            cash = me.cash,
        };
    }

    public A_PLAYER_POTENTIAL R_PLAYER_POTENTIAL(R_PLAYER_POTENTIAL m)
    {
        // Refuses a stat without potential, one that is complete, and one for which the table
        // knows no further step.
        if (
            Model(m.cardUID).potential.GetStat(m.stat) is not { isComplete: false } entry
            || PotentialStepTBL.GetData(entry.curStep + 1) is not { } next
        )
            throw Refuse(Reason.Wrong);
        Pay(MoneyType.Potential, next.needPoint);
        bool isSuccess = Roll(next.probability);
        // A failed roll keeps the step reached, though the points are spent.
        int step = isSuccess ? next.step : entry.curStep;
        // The whole row is replaced, so the limit has to be carried over from the old entry.
        Cards.SetPotential(
            db,
            new()
            {
                cardUID = m.cardUID,
                type = m.stat,
                curStep = step,
                maxStep = entry.maxStep,
            }
        );
        Progress.Add(me, MissionKind.Potential);
        return new()
        {
            cardUID = m.cardUID,
            stat = m.stat,
            step = step,
            isSuccess = isSuccess,
            potential = me.potential,
        };
    }

    static PotentialGradeData Grades(PlayerBase card) =>
        PotentialGradeTBL.GetData(card.cardKindTID, card.cardTitleTID) ?? throw new Refusal(Reason.Wrong);

    /// <summary>Replaces the card's potential, with all steps that it had reached.</summary>
    (int grade, List<StatValueRow> maxSteps) DrawGrade(PlayerBase card)
    {
        Require(card.enchant >= EnchantBasicStatData.maxEnchant);
        // Weights are relative and need no fixed sum: with 70, 25 and 5, a random value of 0.8
        // starts at 80, the first choice leaves 10, the second goes below zero and is drawn.
        var drawn = Draw(Grades(card).lstGrade, static grade => grade.prob);
        Cards.Save(db, Cards.Owned(db, me, card.cardUID) with { grade = (int)drawn.grade });
        Cards.ClearPotential(db, card.cardUID);
        List<StatValueRow> rows =
        [
            .. GrowthRules.StatsOf(card.isPitcher).Select(stat => new StatValueRow { stat = stat, value = drawn.openStep }),
        ];
        // The current step is left at 0, so progress starts over in each stat.
        foreach (var row in rows)
            Cards.SetPotential(
                db,
                new()
                {
                    cardUID = card.cardUID,
                    type = row.stat,
                    maxStep = row.value,
                }
            );
        return ((int)drawn.grade, rows);
    }
}
