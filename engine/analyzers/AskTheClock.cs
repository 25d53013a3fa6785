/*
 * Reports an error where game code uses the system's time, sleep, chance or threads, and names
 * what to use instead. Initialize registers Check for four kinds of operation; Check finds the
 * member used, looks it up in the table and reports it unless something around it carries the
 * OutsideGame attribute. The rule and the table are the only shared state and never change, which
 * parallel runs need.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

/// <summary>Flags what makes two equal plays differ: the system's time, sleep, chance and threads.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class AskTheClock : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor rule = new("CROWN003", "Leave time, chance and threads to the engine",
        "{0} makes equal plays differ: use {1}, or mark code that serves the machine and not the game [OutsideGame]", "Engine", DiagnosticSeverity.Error, true);

    /// <summary>
    /// A key with a member forbids that member; a bare type forbids making one, and for the three
    /// types named in Check its other members too. One key with two different values would throw
    /// when the class is initialised.
    /// </summary>
    private static readonly ImmutableDictionary<string, string> instead = new[]
    {
        ("DateTime.Now", "Clock"), ("DateTime.UtcNow", "Clock"), ("DateTime.Today", "Clock"), ("DateTimeOffset.Now", "Clock"), ("DateTimeOffset.UtcNow", "Clock"),
        ("Environment.TickCount", "Clock"), ("Environment.TickCount64", "Clock"), ("Stopwatch", "Clock"),
        ("Thread.Sleep", "Wait"), ("Task.Delay", "MainThread.Delay"), ("Timer", "Wait"), ("PeriodicTimer", "Wait"),
        ("Task.Run", "MainThread.RunBeside"), ("TaskFactory.StartNew", "MainThread.RunBeside"), ("Thread", "MainThread.RunBeside"), ("ThreadPool.QueueUserWorkItem", "MainThread.RunBeside"),
        ("Random", "Chance"), ("Guid.NewGuid", "Chance"), ("RandomNumberGenerator", "Chance"),
    }.ToImmutableDictionary(pair => pair.Item1, pair => pair.Item2);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        // These kinds must match the cases in Check. MethodReference catches Task.Run handed on as
        // a delegate without being called.
        context.RegisterOperationAction(Check, OperationKind.PropertyReference, OperationKind.Invocation, OperationKind.MethodReference, OperationKind.ObjectCreation);
    }

    private static void Check(OperationAnalysisContext context)
    {
        if (!GameCode.IsIn(context.Compilation)) return;
        (ISymbol? member, bool isMaking) = context.Operation switch
        {
            IPropertyReferenceOperation property => ((ISymbol?)property.Property, false),
            IInvocationOperation call => (call.TargetMethod, false),
            IMethodReferenceOperation method => (method.Method, false),
            IObjectCreationOperation made => (made.Constructor, true),
            _ => (null, false),
        };
        if (member?.ContainingType is not { } type || type.ContainingNamespace.ToString() is not { } home || !home.StartsWith("System")) return;
        // A constructor is named .ctor, so new Random() gives "Random..ctor", misses the table and
        // falls back to "Random". Stopwatch.StartNew falls back by its type, while
        // Thread.CurrentThread finds nothing and is let through.
        string name = $"{type.Name}.{member.Name}";
        // Only making a thread begins something beside the game, but everything a random generator or a stopwatch says is forbidden.
        if (!instead.TryGetValue(name, out string? better) && (isMaking || type.Name is "Stopwatch" or "Random" or "RandomNumberGenerator")) instead.TryGetValue(type.Name, out better);
        if (better is null) return;
        // Climbs from the member through the types around it, so one attribute on a class covers
        // what is inside. It is matched by name alone, whatever its namespace.
        for (ISymbol? at = context.ContainingSymbol; at is not null; at = at.ContainingSymbol)
            if (at.GetAttributes().Any(attribute => attribute.AttributeClass?.Name == "OutsideGameAttribute")) return;
        context.ReportDiagnostic(Diagnostic.Create(rule, context.Operation.Syntax.GetLocation(), isMaking ? type.Name : name, better));
    }
}
