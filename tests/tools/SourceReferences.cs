using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using static Engine.CompiledCode;

namespace Tests;

/// <summary>Which source file uses what of its own assembly, read from the built code and its symbols. Constants leave no trace there.</summary>
/// <param name="floor">
/// How high a file lies. The symbols don't tell in which part of a partial class a field stands: the lowest part with code
/// counts as its place.
/// </param>
sealed class SourceReferences(Assembly assembly, MetadataReader symbols, Func<string, int> floor)
{
    /// <summary>The symbols' entry with the files of a type that has no code, such as an enumeration.</summary>
    static readonly Guid typeDocuments = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");

    readonly Dictionary<MemberInfo, string> files = [];

    public IEnumerable<(string file, string usedFile, string used)> All() =>
        from type in assembly.GetTypes()
        from user in Methods(type).Prepend<MemberInfo>(type)
        from used in (user is MethodBase method ? UsedBy(method) : UsedBy(type)).SelectMany(Parts)
        where used.Module.Assembly == assembly && !IsGenerated(used)
        select (FileOf(user), FileOf(used), used is Type ? used.Name : $"{used.DeclaringType!.Name}.{used.Name}");

    /// <summary>What the compiler makes for lambdas lies in any one file of a partial class.</summary>
    static bool IsGenerated(MemberInfo member) => member.Name.Contains('<') || member.DeclaringType?.Name.Contains('<') == true;

    static IEnumerable<MemberInfo?> UsedBy(Type type) =>
        type.GetFields(declared).Select(field => field.FieldType).Concat(type.GetInterfaces()).Append(type.BaseType);

    static IEnumerable<MemberInfo?> UsedBy(MethodBase method)
    {
        var signature = method.GetParameters().Select(parameter => parameter.ParameterType).Append((method as MethodInfo)?.ReturnType);
        return method.GetMethodBody() is { } body
            ? [.. signature, .. body.LocalVariables.Select(local => local.LocalType), .. Members(method)]
            : signature;
    }

    /// <summary>The member itself and its type arguments; of an array, its elements' type.</summary>
    static IEnumerable<MemberInfo> Parts(MemberInfo? member) =>
        member switch
        {
            null or Type { IsGenericParameter: true } => [],
            Type { HasElementType: true } type => Parts(type.GetElementType()),
            Type type => type.GetGenericArguments().SelectMany(Parts).Prepend(type),
            { DeclaringType: { IsArray: true } array } => Parts(array),
            MethodInfo { IsGenericMethod: true } method => method
                .GetGenericArguments()
                .Concat(method.DeclaringType!.GetGenericArguments())
                .SelectMany(Parts)
                .Prepend(method),
            _ => member.DeclaringType!.GetGenericArguments().SelectMany(Parts).Prepend(member),
        };

    string FileOf(MemberInfo member)
    {
        if (!files.TryGetValue(member, out string? file))
            files[member] = file = member switch
            {
                MethodBase method => FileOfCode(method) ?? FileOf(method.DeclaringType!),
                Type type => FileWithoutCode(type)
                    ?? Methods(type).Select(FileOfCode).OfType<string>().MinBy(floor)
                    ?? (type.DeclaringType is { } outer ? FileOf(outer) : ""),
                _ => FileOf(member.DeclaringType!),
            };
        return file;
    }

    string? FileOfCode(MethodBase method)
    {
        var handle = (MethodDefinitionHandle)MetadataTokens.EntityHandle(method.MetadataToken);
        var information = symbols.GetMethodDebugInformation(handle);
        if (information.SequencePointsBlob.IsNil)
            return null;
        return Name(information.Document.IsNil ? information.GetSequencePoints().First().Document : information.Document);
    }

    string? FileWithoutCode(Type type) =>
        symbols
            .GetCustomDebugInformation(MetadataTokens.EntityHandle(type.MetadataToken))
            .Select(symbols.GetCustomDebugInformation)
            .Where(information => symbols.GetGuid(information.Kind) == typeDocuments)
            .Select(information => Name(MetadataTokens.DocumentHandle(symbols.GetBlobReader(information.Value).ReadCompressedInteger())))
            .FirstOrDefault();

    string Name(DocumentHandle document) => symbols.GetString(symbols.GetDocument(document).Name).Replace('\\', '/');
}
