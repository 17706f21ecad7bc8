public sealed partial class PlayerParts { }
