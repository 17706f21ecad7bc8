public abstract class BallItemBase { }
