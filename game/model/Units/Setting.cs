namespace UnitS;

/// <summary>Which controls of a panel a display unit fills, and with what. Panels write these down; the code only reads them.</summary>
public abstract class Setting<T>
    where T : Setting<T>
{
    public virtual T Clone() => (T)MemberwiseClone();
}
