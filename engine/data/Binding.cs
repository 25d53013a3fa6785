using System.Reflection;

namespace Engine;

/// <summary>A signal that scene data can bind to operations.</summary>
internal interface ISignal
{
    void Bind(Binding binding);
}

/// <summary>An operation of an object or component that scene data bound to a signal, with a fixed value or the one that is raised.</summary>
internal sealed class Binding(IDestroyable target, MethodInfo operation, object? value, bool takesRaised)
{
    private MethodInvoker? invoker;

    /// <summary>Does it; nothing, when the target is gone.</summary>
    public void Call(object? raised)
    {
        if (!target.IsAlive) return;
        invoker ??= MethodInvoker.Create(operation);
        try
        {
            if (operation.GetParameters().Length == 0) invoker.Invoke(target);
            else invoker.Invoke(target, takesRaised ? raised : value);
        }
        catch (Exception exception) { Log.Exception((exception as TargetInvocationException)?.InnerException ?? exception, target); }
    }

    public Binding Copy(Copying copying) => new(copying.Twin(target).OrNone ?? target, operation, copying.Copy(value), takesRaised);
}
