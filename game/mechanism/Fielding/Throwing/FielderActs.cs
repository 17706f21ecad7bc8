namespace Tarq.Mechanism;

/// <summary>Short forms for the act builders. Turns and moves start wherever the fielder is by then.</summary>
static class FielderActs
{
    extension(DPlayer player)
    {
        public void Turn(float start, float duration, Vector3 toward) => player.AddActRotation(start, duration, player.FootStepPos, toward);

        /// <summary>Turns over the side of the throwing arm.</summary>
        public void TurnToThrow(float start, float duration, Vector3 toward) =>
            player.AddActRotation(start, duration, player.FootStepPos, toward, bThrow: true);

        public void Move(float start, float end, Vector3 to) => player.AddActMove(start, end, to);

        public void Accelerate(float start, float end, Vector3 to) => player.AddActMoveAccel(start, end, to);

        public void Animate(float start, string trigger, string parameter = "", int value = 0) =>
            player.AddActAnimation(start, trigger, parameter, value);

        public void Run(float start, int runType) => player.Animate(start, "Run", "RunType", runType);

        /// <summary>Drops the animations and turns planned from this time on.</summary>
        public void CancelPosesFrom(float time)
        {
            player.ClearNotStartAct(D_ACT_TYPE.Animation, time);
            player.ClearNotStartAct(D_ACT_TYPE.Rotation, time);
        }

        /// <summary>The point to face in order to stand at an angle to the line from one point to another. Mirrored for a left-hander.</summary>
        public Vector3 Aside(Vector3 from, Vector3 to, float degrees) =>
            from + CalculateUtility.RotateVectorToAngle(to - from, player.isLeftHand ? -degrees : degrees);

        /// <summary>The point to face when a run of this type starts.</summary>
        public Vector3 RunAim(int runType, Vector3 target) =>
            DPlayerFunc.GetRotateTarget_ByRunType(runType, player.FootStepPos, target, player.isLeftHand);
    }
}
