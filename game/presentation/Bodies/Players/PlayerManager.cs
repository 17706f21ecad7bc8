public sealed class PlayerManager { }
