public sealed partial class BallBounceItem : BallItemBase { }
