public sealed class PlayerAnimation { }
