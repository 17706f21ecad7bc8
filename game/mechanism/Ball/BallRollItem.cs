public sealed class BallRollItem : BallItemBase { }
