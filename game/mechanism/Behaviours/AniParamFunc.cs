namespace Tarq.Mechanism;

public static class AniParamFunc { }
