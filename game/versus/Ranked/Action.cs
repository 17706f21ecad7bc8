namespace Versus;

/// <summary>The ranked matches that are played live.</summary>
public sealed class Action;
