public sealed partial class BallManager { }
