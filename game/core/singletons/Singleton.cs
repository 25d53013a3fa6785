namespace Utility;

/// <summary>A component that exists once in its scene and is never made by asking for it.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    private static readonly Current<T> current = new();

    public static T? Instance
    {
        get => current.Value;
        private set => current.Value = value;
    }

    public sealed override void OnCreated()
    {
        if (Instance.IsAlive)
        {
            Object.DestroyNow();
            return;
        }
        Instance = (T)this;
        ValidAwake();
    }

    /// <summary>The creation step of the one that stays.</summary>
    protected virtual void ValidAwake() { }
}
