public sealed partial class PlayerObject { }
