namespace Tarq.Mechanism;

public sealed partial class CoachManager { }
