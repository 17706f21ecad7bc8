public sealed partial class BallPhysics : Component { }
