public sealed class StadiumManager { }
