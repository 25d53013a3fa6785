/*
 * Reports an error for static fields whose value could change during one run and still be there in
 * the next. Initialize registers Check, which the compiler calls for each named type; outside the
 * assemblies that GameCode lists, it returns at once. The calls share only immutable tables, so
 * they may run side by side.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

/// <summary>Flags static fields that would carry something from one run of the game into the next.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class KeepStatePerRun : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor rule = new("CROWN002", "Keep changeable state in PerRun",
        "'{0}' would outlive the run that changed it: keep it in a PerRun<State>, or mark it [OutlivesRuns] if every run may share it", "Engine", DiagnosticSeverity.Error, true);

    /// <summary>
    /// Compared with the field type's bare name, without namespace or type arguments: List stands
    /// for every List&lt;T&gt;.
    /// </summary>
    private static readonly ImmutableHashSet<string> changeable = ImmutableHashSet.Create(
        "List", "Dictionary", "HashSet", "Queue", "Stack", "LinkedList", "SortedList", "SortedDictionary", "SortedSet", "PriorityQueue", "OrderedDictionary",
        "ConcurrentDictionary", "ConcurrentQueue", "ConcurrentStack", "ConcurrentBag", "StringBuilder", "ConditionalWeakTable");

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSymbolAction(Check, SymbolKind.NamedType);
    }

    private static void Check(SymbolAnalysisContext context)
    {
        if (!GameCode.IsIn(context.Compilation)) return;
        foreach (IFieldSymbol field in ((INamedTypeSymbol)context.Symbol).GetMembers().OfType<IFieldSymbol>())
        {
            // A static int is reported, and so is a static readonly Dictionary, whose contents can
            // still change. A static readonly PerRun<State> passes, because PerRun is not in the
            // list.
            if (!field.IsStatic || field.IsConst || (field.IsReadOnly && !changeable.Contains(field.Type.Name))) continue;
            if (field.GetAttributes().Any(attribute => attribute.AttributeClass?.Name == "OutlivesRunsAttribute")) continue;
            // An auto-property's backing field has a compiler-made name, so the message names the
            // property instead.
            ISymbol told = field.AssociatedSymbol ?? field; // of a property or an event
            if (told.Locations.FirstOrDefault(place => place.IsInSource) is { } place)
                context.ReportDiagnostic(Diagnostic.Create(rule, place, told.Name));
        }
    }
}

/// <summary>The layers in which the rules of time and state hold.</summary>
internal static class GameCode
{
    /// <summary>
    /// Names must match exactly; a new assembly goes unchecked until it is added here.
    /// </summary>
    public static bool IsIn(Compilation compilation) => compilation.AssemblyName is "Engine" or "Sdk" or "Core" or "Wardrobe" or "Castle" or "Styling" or "Runner" or "Jumper" or "Ranch" or "DevTools";
}
