/*
 * Gives a fielding behaviour its consequences: how well the fielder's base now counts as covered,
 * and what he does next. AddFormationBehaviour passes each behaviour it has just stored to
 * OnAfterBehavSetup and then to OnSecondCoverSetup. The next step goes into the fielder's single
 * reservation, which Update promotes once its start time has passed; that leads back here, so a
 * run to a base turns into an approach and then into a wait. A client that follows the host
 * refuses reservations, and takes only the change of owner from OnSecondCoverSetup.
 */
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;
using Cover = Tarq.Mechanism.DEFENSE_BASE_COVER_LEVEL;

namespace Tarq.Mechanism;

// What follows each behaviour when it ends.
partial class DFieldFormationManager
{
    /// <summary>Seconds that a fielder takes to collect himself.</summary>
    const float ShortPause = 1,
        LongPause = 2;

    /// <summary>Seconds before the catch by which a cut-off man who went for the ball must have been relieved.</summary>
    const float SecondRelayLead = 2;

    /// <summary>
    /// The caller has already dropped the old reservation, so a behaviour without a case here lasts
    /// until another order replaces it.
    /// </summary>
    void OnAfterBehavSetup(DFieldFormationBehaviour behav)
    {
        var player = behav.Player;
        var own = GetOwnBase(behav);
        var receipt = dManager.THROW_CATCH_MANAGER;
        // Each new behaviour overwrites the level: a base goes from Fast to None during
        // Approching_Base, and to On with Base_Ready. A fielder without a base has None as own,
        // which SetBaseCoverLevel ignores.
        SetBaseCoverLevel(own, CoverOf(behav.actionType));
        switch (behav.actionType)
        {
            case Look_Hit_Ball_Pitcher or Hustle_LineDrive_Pitcher:
                RelayOrStand(behav.endTime);
                break;
            case Stop_Dash_To_Ball:
                RelayOrStand(behav.startTime + ShortPause);
                break;
            case Pitcher_1B_Cover_Try or Avoid_Throw_Ball:
                Then(Idle_Stand);
                break;
            case Dash_To_Ball when dManager.Ball is { } ball:
                // Asks when the ball reaches the goal's distance from the origin; if that gives no
                // positive time, he stops at the ball's LiveTime.
                float passes = ball.Calc_Distance_Time(behav.endPos.Length());
                Then(Stop_Dash_To_Ball, passes > 0 ? passes : ball.LiveTime);
                break;
            case Cover_To_Base:
                ReserveFormationBehaviour(player, Approching_Base, Utility.GetBasePos(own), behav.endTime);
                break;
            case Cover_To_Base_Full_Speed:
                Then(receipt.IsReceiver(player) && !receipt.Info.IsRunCatch ? Base_Ready_Throw : Base_Ready);
                break;
            // The receiver of a throw gets no reservation here, so Base_Ready can't cut his
            // approach short.
            case Approching_Base when !receipt.IsReceiver(player):
                Then(Base_Ready);
                break;
            case Cover_Near_Base or Jog_Near_Base:
                Then(Near_Base_Ready);
                break;
            case Move_To_Relay:
                Then(Relay_Ready);
                break;
            case Move_To_Defense_Position:
                Then(Ready_Defense_Position);
                break;
            case Hustle_To_Ball or Hustle_To_Ball_Action or Hustle_LineDrive_Infielder or Hustle_To_Texas_Fly_Ball:
                if (IsNeededAsCutOff(player))
                    ScheduleSecondRelay(behav);
                else
                    Then(Idle_Stand, behav.endTime + (behav.actionType == Hustle_To_Texas_Fly_Ball ? ShortPause : LongPause));
                break;
            case Base_BackUp_1B:
                Then(Base_BackUp_1B_Ready);
                break;
            case Base_BackUp_HB:
                Then(Base_BackUp_HB_Ready);
                break;
            case LoseBall_CatchAct:
                // PlayerBehaviour holds this same object, so PlayAct later works with the changed
                // end time.
                behav.endTime = dManager.LOSE_BALL_CATCH_MANAGER.Time;
                break;
            case Backup_OutField_Catch_Fail_Ball:
                Then(Stop_Dash_To_Ball);
                break;
        }

        // Starts from the behaviour's planned end and not from the current time, so late updates
        // don't add up along a chain.
        void Then(FIELD_FORMATION_BEHAVIOUR next, float? time = null) =>
            ReserveFormationBehaviour(player, next, behav.endPos, time ?? behav.endTime);

        // The given time counts only for standing; a cut-off man leaves ShortPause after the
        // behaviour's start, whatever its end.
        void RelayOrStand(float standTime)
        {
            if (IsNeededAsCutOff(player))
                ReserveFormationBehaviour(player, Move_To_Relay, player.FootStepPos, behav.startTime + ShortPause);
            else
                Then(Idle_Stand, standTime);
        }
    }

    static Cover CoverOf(FIELD_FORMATION_BEHAVIOUR action) =>
        action switch
        {
            Cover_To_Base or Cover_To_Base_Full_Speed or Cover_Near_Base or Move_To_Relay => Cover.Fast,
            Jog_Near_Base => Cover.Slow,
            Base_Ready or Base_Ready_Throw or Base_Hold_Ready => Cover.On,
            Near_Base_Ready => Cover.Near,
            _ => Cover.None,
        };

    bool IsNeededAsCutOff(DPlayer player) => player == GetBaseOwner(MBaseType.Relay) && !Utility.IsInFielder(Hit.CatchPlayerRole);

    void ScheduleSecondRelay(DFieldFormationBehaviour hustle)
    {
        // With an end at 4.5 and Hit.Time at 5 the delay is 3, and a Hustle_To_Ball lowers it to
        // 2.
        float delay = MathF.Min(hustle.endTime, Hit.Time - SecondRelayLead);
        if (hustle.actionType == Hustle_To_Ball)
            delay = MathF.Min(delay, LongPause);
        DInvokeManager.Invoke(nameof(OnSecondRelaySetup), OnSecondRelaySetup, delay);
    }

    void OnSecondRelaySetup() => OnEvent(FIELD_FORMATION_EVENT.Second_Relay_Setup);

    /// <summary>A fielder who takes over another's job becomes its owner, and sets off at the behaviour's start.</summary>
    void OnSecondCoverSetup(DFieldFormationBehaviour behav)
    {
        if (behav.actionType is < Second_Base_Cover_1B or > Second_Base_Cover_RELAY)
            return;

        // Needs the Second_Base_Cover values to run in the same order as MBaseType from Base1 to
        // Relay: the first gives offset 0 and so Base1.
        var job = MBaseType.Base1 + (behav.actionType - Second_Base_Cover_1B);
        // Must come before the reservation is promoted, because GetOwnBase then looks up the new
        // owner to set the cover level.
        SetBaseOwner(job, behav.Player);
        if (job == MBaseType.Relay)
            ReserveFormationBehaviour(behav.Player, Move_To_Relay, behav.Player.FootStepPos, behav.startTime);
        else
            ReserveFormationBehaviour(behav.Player, Cover_Near_Base, Utility.GetBaseNearPos(job), behav.startTime);
    }
}
