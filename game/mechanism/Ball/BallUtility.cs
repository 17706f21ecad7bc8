namespace Tarq;

public static class BallUtility { }
