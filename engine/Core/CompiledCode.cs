/*
 * Reads the IL bytes of a method and lists the members, calls and strings that its instructions
 * name. Operands walks the instructions and yields the four-byte operands; the queries filter them
 * by type and resolve the tokens through the method's module. Results are lazy, so each
 * enumeration walks the code again.
 */
using System.Collections.Frozen;
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>What the built code of a method uses. Constants leave no trace there.</summary>
public static class CompiledCode
{
    public const BindingFlags declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>
    /// Keyed by the signed 16-bit value: two-byte codes have 0xFE on top and are negative, which
    /// the cast in Operands reproduces.
    /// </summary>
    static readonly FrozenDictionary<short, OpCode> opCodes = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToFrozenDictionary(code => code.Value);

    /// <summary>
    /// Includes static constructors, but nothing inherited.
    /// </summary>
    public static IEnumerable<MethodBase> Methods(Type type) =>
        type.GetMethods(declared).Concat<MethodBase>(type.GetConstructors(declared));

    /// <summary>The members and types that a method names, in order.</summary>
    public static IEnumerable<MemberInfo?> Members(MethodBase method) =>
        Members(method, OperandType.InlineMethod, OperandType.InlineField, OperandType.InlineType, OperandType.InlineTok);

    /// <summary>The methods that a method calls or makes delegates of, in order.</summary>
    public static IEnumerable<MethodBase> Calls(MethodBase method) => Members(method, OperandType.InlineMethod).OfType<MethodBase>();

    static IEnumerable<MemberInfo?> Members(MethodBase method, params OperandType[] kinds)
    {
        var typeArguments = method.DeclaringType!.GetGenericArguments();
        // Tokens in generic code can refer to type parameters, which need these arguments to
        // resolve. Constructors are not generic methods, and asking one for arguments would throw.
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : [];
        return from operand in Operands(method)
            where kinds.Contains(operand.type)
            select method.Module.ResolveMember(operand.value, typeArguments, methodArguments);
    }

    public static IEnumerable<string> Texts(MethodBase method) =>
        from operand in Operands(method)
        where operand.type == OperandType.InlineString
        select method.Module.ResolveString(operand.value);

    /// <summary>The operands of four bytes.</summary>
    static IEnumerable<(OperandType type, int value)> Operands(MethodBase method)
    {
        // A method without a body, such as an abstract one, yields nothing.
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length; )
        {
            // 0xFE begins an instruction of two bytes.
            short instruction = code[at++];
            if (instruction == 0xfe)
                instruction = (short)(0xfe00 | code[at++]);
            var operand = opCodes[instruction].OperandType;
            // The length must be exact, or the walk would take operand bytes for instructions. A
            // switch holds a count and then that many four-byte targets: three targets make 16
            // bytes.
            int length = operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
            // Branch targets and plain numbers pass here too, so callers must check the type
            // before resolving a value.
            if (length == 4)
                yield return (operand, BitConverter.ToInt32(code, at));
            at += length;
        }
    }
}
