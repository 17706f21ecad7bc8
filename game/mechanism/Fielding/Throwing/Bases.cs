using static Tarq.Mechanism.MBaseType;

namespace Tarq.Mechanism;

/// <summary>The four bases, apart from the other targets of a throw.</summary>
public static class Bases
{
    public static readonly MBaseType[] FirstToHome = [Base1, Base2, Base3, BaseH];
    public static readonly MBaseType[] HomeToFirst = [BaseH, Base3, Base2, Base1];

    /// <summary>The cut-off man comes first: a throw that can't reach its base falls back on him.</summary>
    public static readonly MBaseType[] RelayToFirst = [Relay, BaseH, Base3, Base2, Base1];

    public static bool IsBase(this MBaseType target) => target is >= Base1 and <= BaseH;
}
