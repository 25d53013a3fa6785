using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Code is compiled when it is called for the first time, and a party or a new room calls so much of it at once that the frame is felt.
/// This compiles the program's own code beside the game, a little at a time, and what it uses of the framework's lists and tables of its own types.
/// </summary>
[OutsideGame]
internal static class CodeAhead
{
    private const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    /// <summary>So many methods are followed by a pause, in which a machine with few cores does what cannot wait.</summary>
    private const int AT_ONCE = 16;

    /// <summary>Where the tables of a module begin that name what it calls in others.</summary>
    private const int MEMBERS = 0x0A000000, GENERIC_METHODS = 0x2B000000;

    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(1);

    [OutlivesRuns] private static bool hasBegun;

    /// <summary>Once the first picture is there.</summary>
    public static void Begin()
    {
        if (hasBegun) return;
        hasBegun = true;
        new Thread(Compile) { IsBackground = true, Name = "code ahead" }.Start();
    }

    private static void Compile()
    {
        string engine = typeof(CodeAhead).Assembly.GetName().Name!;
        Assembly[] own = [.. AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.GetName().Name == engine || Array.Exists(assembly.GetReferencedAssemblies(), known => known.Name == engine))];
        int count = 0;
        foreach (MethodBase method in own.SelectMany(static assembly => UsedElsewhere(assembly.ManifestModule)).Concat(own.SelectMany(static assembly => assembly.GetTypes()).SelectMany(MethodsOf)))
        {
            if (method.IsAbstract || method.ContainsGenericParameters || method.DeclaringType!.ContainsGenericParameters || (method.Attributes & MethodAttributes.PinvokeImpl) != 0) continue;
            if ((method.MethodImplementationFlags & MethodImplAttributes.CodeTypeMask) != MethodImplAttributes.IL) continue; // a delegate's own
            try { RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ArgumentsOf(method).Select(static type => type.TypeHandle)]); }
            catch (Exception exception) when (exception is PlatformNotSupportedException or TypeLoadException or IOException) { } // whoever calls it hears of it
            if (++count % AT_ONCE == 0) Thread.Sleep(pause);
        }
    }

    private static IEnumerable<MethodBase> MethodsOf(Type type) => [.. type.GetMethods(OWN), .. type.GetConstructors(OWN)];

    private static IEnumerable<Type> ArgumentsOf(MethodBase method) =>
        [.. method.DeclaringType!.GetGenericArguments(), .. method.IsGenericMethod ? method.GetGenericArguments() : []];

    /// <summary>What a module calls of generic types and methods for values of its own, which nobody could compile before; of such a type, also what it needs itself.</summary>
    private static IEnumerable<MethodBase> UsedElsewhere(Module module)
    {
        HashSet<Type> known = [];
        foreach (int table in (int[])[MEMBERS, GENERIC_METHODS])
            for (int token = table + 1; Resolve(module, token, out MethodBase? method); token++)
            {
                if (method is null || !ArgumentsOf(method).Any(static type => type is { IsValueType: true, IsPrimitive: false })) continue;
                yield return method;
                if (!method.DeclaringType!.IsGenericType || !known.Add(method.DeclaringType)) continue;
                foreach (MethodBase inner in MethodsOf(method.DeclaringType).Where(static inner => !inner.IsPublic)) yield return inner;
            }
    }

    /// <returns>False behind the end of the table.</returns>
    private static bool Resolve(Module module, int token, out MethodBase? method)
    {
        method = null;
        try { method = module.ResolveMember(token) as MethodBase; }
        catch (ArgumentOutOfRangeException) { return false; }
        catch (Exception exception) when (exception is ArgumentException or BadImageFormatException or TypeLoadException or MissingMemberException or IOException) { } // it hangs on the type or method that calls it
        return true;
    }
}
