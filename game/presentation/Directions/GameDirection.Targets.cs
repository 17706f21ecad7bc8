/*
 * Resolves the target codes of the direction table to a player or a coach, then places, dresses
 * and animates whoever was found. GetDirectionTarget picks one of two reused IActor objects and
 * calls Apply, which looks the person up and switches him on. SetPosition, SetParts and
 * SetPlayMotion then act on that person until the next Apply. Codes that name a batter also set
 * curDirectionMainBattingOrder, from which later rows and linked directions count back.
 */
using Tarq.Mechanism;
using static E_PLAYER_POSITION;

namespace Match;

public sealed partial class GameDirection
{
    const string directingTrigger = "Directing";

    /// <summary>Seconds by which an animator is advanced, so that its new motion shows in the first picture after the cut.</summary>
    const float firstPose = 0.001f;

    /// <summary>The codes in the target columns of the table.</summary>
    static class Target
    {
        public const int Pitcher = 11,
            Catcher = 12,
            Batter = 13,
            PlayerAtRole = 14,
            FielderAtRole = 15;
        public const int FirstBaseCoach = 51,
            ThirdBaseCoach = 53,
            Ball = 99;

        /// <summary>Plus a position from 1 to 9.</summary>
        public const int Fielders = 100;
        /// <summary>
        /// The pitcher of the team at bat, where code 11 gives the one of the team in the field.
        /// </summary>
        public const int AttackPitcher = 201;

        /// <summary>Plus 1 to 8 for those who bat so many places before the main batter.</summary>
        public const int LastBatter = 202;
    }

    /// <summary>Somebody whom a direction places, dresses and animates. One that has found nobody does nothing.</summary>
    public interface IActor
    {
        GameObject? go { get; }
        GameObject? camTarget { get; }

        /// <summary>
        /// Has to come before the other calls, which act on whomever it found last.
        /// </summary>
        void Apply(int targetType, E_PLAYER_POSITION position);
        void SetPosition(DirectionSetPositionInfo mark);
        void SetParts(DirectionPlayerPartsType partsType);
        void SetPlayMotion(string motion, string clipPath);
    }

    sealed class Direction_Player(GameDirection direction) : IActor
    {
        /// <summary>
        /// After Apply, player and actor are either both set or both null, so a null check on one
        /// covers the other.
        /// </summary>
        Player? player;
        Actor? actor;

        public GameObject? go => actor?.model?.gameObject;
        public GameObject? camTarget => player?.playerObject?.GetBody();

        public void Apply(int targetType, E_PLAYER_POSITION position)
        {
            player = direction.GetDirectionTargetPlayer(targetType, position, out bool isPitcher);
            // A player who has no actor yet gets one made for the direction; isPitcher matters
            // only in that case.
            actor = player == null ? null : player.actor ?? direction.playerMgr.CreateDirectingPlayer(player, isPitcher);
            if (actor == null)
            {
                player = null;
                return;
            }
            // ClearField may have switched all actors off earlier in the same row, so aiming at a
            // person has to switch him on again.
            PlayEngine.SetActorActive(actor, true);
            actor.InitMoundChecker();
        }

        public void SetPosition(DirectionSetPositionInfo mark)
        {
            if (actor != null)
                mark.SetActorPosition(actor);
        }

        public void SetParts(DirectionPlayerPartsType partsType)
        {
            // Default leaves him dressed as he is.
            if (partsType == DirectionPlayerPartsType.Default || player?.playerObject?.playerParts is not { } parts)
                return;
            // The current batter gets batter gear for all parts types but Default and Champion.
            // Anybody else, and a batter shown as Champion, is switched to the parts of ePP_P,
            // except at GameEnd, when the role stays and only the hands are equipped anew.
            bool wearsBatterGear = partsType != DirectionPlayerPartsType.Champion && player == direction.gameMgr.attackTeam.curBatter;
            if (partsType != DirectionPlayerPartsType.GameEnd && !wearsBatterGear)
                parts.SwitchPartsRole(ePP_P, player.isLeftHand);
            parts.BothHandEquip(wearsBatterGear);
        }

        public void SetPlayMotion(string motion, string clipPath)
        {
            // The trigger is set only when the clip was replaced; otherwise the player goes on
            // with the motion he had.
            if (player?.playerAnimation?.ReplaceDirectingAnimation(motion, clipPath) == true)
                StartMotion(actor?.animator);
        }
    }

    sealed class Direction_Coach : IActor
    {
        const string motionSlot = "Directing_Motion";

        OffenseCoach? coach;

        public GameObject? go => coach?.go;
        public GameObject? camTarget => coach?.goBody;

        public void Apply(int targetType, E_PLAYER_POSITION position)
        {
            // GetDirectionTarget sends only the two coach codes here. If no coach is found, the
            // error is logged and the later calls do nothing.
            coach = targetType switch
            {
                Target.FirstBaseCoach => PlayEngine.GetCoach(ePP_COACH_1B),
                Target.ThirdBaseCoach => PlayEngine.GetCoach(ePP_COACH_3B),
                _ => null,
            };
            if (coach == null)
                Engine.Log.Error("_coach is null");
            coach?.SetActive(true);
        }

        public void SetPosition(DirectionSetPositionInfo mark)
        {
            // A coach is placed as an object, so a Dummy mark attaches him to the stadium object
            // instead of copying its position and rotation as for a player.
            if (go != null)
                mark.SetObjectPosition(go);
        }

        /// <summary>A coach has only one outfit.</summary>
        public void SetParts(DirectionPlayerPartsType partsType) { }

        public void SetPlayMotion(string motion, string clipPath)
        {
            if (coach == null)
                return;
            // With an empty path, or a clip that fails to load, the slot keeps its last clip and
            // the motion is still started, unlike for a player.
            if (clipPath != "" && Tarq.Model.Resources.AnimationTable.Load<AnimationClip>(clipPath, motion, true) is { } clip)
                coach.coachAnim.animController?[motionSlot] = clip;
            StartMotion(coach.coachAnim.animator);
        }
    }

    static void StartMotion(Animator? animator)
    {
        FixedMotion.Cut();
        animator?.SetTrigger(directingTrigger);
        // Has to follow SetTrigger: it is this small step that lets the animator act on the
        // trigger before the next picture.
        animator?.Advance(firstPose);
    }

    /// <summary>There is one target for players and one for coaches: each call aims it anew.</summary>
    public IActor GetDirectionTarget(int targetType, E_PLAYER_POSITION position)
    {
        // Codes that are not a coach's all go to the player target, where an unknown one finds
        // nobody. As the object is shared, a caller must read what it needs, such as camTarget,
        // before the next call aims it at somebody else.
        var target = targetType is Target.FirstBaseCoach or Target.ThirdBaseCoach ? coach : player;
        target.Apply(targetType, position);
        return target;
    }

    /// <summary>
    /// Not a pure lookup: a batter code changes the main batter here too.
    /// </summary>
    public Player? GetDirectionTargetPlayer(int targetType, E_PLAYER_POSITION position) =>
        GetDirectionTargetPlayer(targetType, position, out _);

    /// <summary>A code that names a batter also makes him the main one of this chain of directions.</summary>
    Player? GetDirectionTargetPlayer(int targetType, E_PLAYER_POSITION position, out bool isPitcher)
    {
        const int lineup = LineupCountDefine.BatterLineupCount;
        Team attack = gameMgr.attackTeam,
            defense = gameMgr.defenseTeam;
        // True for codes 11, 101 and 201; 101 is fielding position 1, the pitcher.
        isPitcher = targetType is Target.Pitcher or Target.Fielders + 1 or Target.AttackPitcher;
        switch (targetType)
        {
            case Target.Pitcher:
                return defense.pitcher;
            case Target.Catcher:
                return defense.catcher;
            case Target.Batter:
                // Stores the current place in the order first, so that a later code such as 203
                // counts back from this batter.
                return attack.FindBatterByIndex(curDirectionMainBattingOrder = attack.curBattingOrder);
            case Target.PlayerAtRole:
                // FindIndex gives -1 when no batter's actor has this role, for example for a
                // fielder; the main batter then stays as he was.
                if (Array.FindIndex(attack.batters, batter => batter?.actor?.playerRole == position) is >= 0 and int slot)
                    curDirectionMainBattingOrder = slot;
                return playerMgr.GetPlayer(position);
            case Target.FielderAtRole:
                // Roles outside pitcher to right field find nobody. The cast relies on both enums
                // numbering these positions alike.
                return position is >= ePP_P and <= ePP_RF ? defense.GetDefender((PlayerPosition)position) : null;
            case > Target.Fielders and <= Target.Fielders + 9:
                // 101 becomes position 1 and 109 position 9; 100 itself matches no case.
                return defense.GetDefender((PlayerPosition)(targetType - Target.Fielders));
            case Target.AttackPitcher:
                return attack.pitcher;
            case >= Target.LastBatter and < Target.LastBatter + lineup:
                int before = targetType - Target.LastBatter;
                // Code 202 starts afresh from the last batter. Higher codes do so only when the
                // chain has no main batter yet; otherwise they count from the one already set and
                // leave him unchanged.
                if (before == 0 || curDirectionMainBattingOrder < 0)
                    curDirectionMainBattingOrder = PlayEngine.INFO_CONTAINER.LastBatterOrder;
                // Adding the lineup keeps the remainder from going negative. With nine places,
                // main batter 1 and code 205, before is 3 and (1 - 3 + 9) % 9 gives 7.
                return attack.FindBatterByIndex((curDirectionMainBattingOrder - before + lineup) % lineup);
            default:
                return null;
        }
    }
}
