namespace Tarq.World;

/// <summary>A kind of setter that a scene may name, but that changes nothing: the lighting record does its work.</summary>
public abstract class IdleSetter : EnvSetter
{
    public sealed override void Setting(EnvKey key) { }
}

public sealed class Environment_ActionSetter : IdleSetter;

public sealed class Environment_AmbientSetter : IdleSetter;

public sealed class Environment_BloomSetter : IdleSetter;

public sealed class Environment_EmissionSetterX : IdleSetter;

public sealed class Environment_LightMapSetter : IdleSetter;

public sealed class Environment_LightSetter : IdleSetter;

public sealed class Environment_ReflectionSetter : IdleSetter;

public sealed class Environment_ShadowSetter : IdleSetter;

public sealed class Environment_SkyBoxSetter : IdleSetter;
