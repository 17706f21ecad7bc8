namespace Tarq.Mechanism;

/// <summary>A section of a curved way: the base from which the runner began the play, and the one at which the section begins.</summary>
public readonly record struct RunSection(int playStartBase, int sectionStartBase)
{
    /// <summary>How it travels, in place of a move's end point.</summary>
    public Vector3 asEndPos => new((int)runPathType.OutField, playStartBase, sectionStartBase);

    public static RunSection Of(Vector3 endPos) => new((int)endPos.Y, (int)endPos.Z);

    public static RunSection Of(RunnerAI runner) => new((int)runner.startBase, (int)runner.currentBase);
}
