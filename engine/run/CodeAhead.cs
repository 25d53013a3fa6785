using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Code is compiled when it is called for the first time, and a party or a new room calls so much of it at once that the frame is felt.
/// This compiles the program's own code beside the game, a little at a time.
/// </summary>
[OutsideGame]
internal static class CodeAhead
{
    private const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    /// <summary>So many methods are followed by a pause, in which a machine with few cores does what cannot wait.</summary>
    private const int AT_ONCE = 16;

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
        int count = 0;
        string engine = typeof(CodeAhead).Assembly.GetName().Name!;
        foreach (Assembly assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.GetName().Name != engine && !Array.Exists(assembly.GetReferencedAssemblies(), known => known.Name == engine)) continue;
            foreach (Type type in assembly.GetTypes())
            {
                if (type.ContainsGenericParameters) continue;
                foreach (MethodBase method in (IEnumerable<MethodBase>)[.. type.GetMethods(OWN), .. type.GetConstructors(OWN)])
                {
                    if (method.IsAbstract || method.ContainsGenericParameters || (method.Attributes & MethodAttributes.PinvokeImpl) != 0) continue;
                    if ((method.MethodImplementationFlags & MethodImplAttributes.CodeTypeMask) != MethodImplAttributes.IL) continue; // a delegate's own
                    try { RuntimeHelpers.PrepareMethod(method.MethodHandle); }
                    catch (Exception exception) when (exception is PlatformNotSupportedException or TypeLoadException or IOException) { } // whoever calls it hears of it
                    if (++count % AT_ONCE == 0) Thread.Sleep(pause);
                }
            }
        }
    }
}
