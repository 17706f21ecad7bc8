public sealed class Spline { }
