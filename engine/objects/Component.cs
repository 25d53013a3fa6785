namespace Engine;

/// <summary>
/// A part of a scene object that can do something. The engine calls its steps; a component writes only those it needs.
/// Public fields are what scene data sets.
/// </summary>
public abstract class Component : IDestroyable
{
    internal readonly ComponentType Type;
    internal Steps Listed;
    private bool enabled = true;

    protected Component()
    {
        Type = ComponentType.Of(GetType());
    }

    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;
    public string Name => Object.Name;
    /// <summary>Where its object is in the world.</summary>
    public Vector3 Position
    {
        get => Object.Transform.WorldPosition;
        set => Object.Transform.WorldPosition = value;
    }

    public bool IsDestroyed { get; internal set; }
    /// <summary>Its creation step has run.</summary>
    public bool IsCreated { get; internal set; }
    /// <summary>Its start step has run: from now on it gets steps and contacts.</summary>
    public bool IsStarted { get; internal set; }
    /// <summary>Enabled on an active object: it takes part in the game now.</summary>
    public bool IsEffective { get; internal set; }

    /// <summary>Its own switch. Switched off, it gets no steps and no contacts; its object stays as it is.</summary>
    [Data]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (IsCreated && !IsDestroyed && Object.ActiveInHierarchy) Life.Switch(this, value);
        }
    }

    /// <summary>Once, when its object is first active.</summary>
    public virtual void OnCreated() { }
    /// <summary>Each time it becomes effective.</summary>
    public virtual void OnEnabled() { }
    /// <summary>Once, before its first fixed or frame step.</summary>
    public virtual void OnStarted() { }
    /// <summary>Every 0.02 seconds of game time.</summary>
    public virtual void OnFixedStep() { }
    public virtual void OnFrame() { }
    /// <summary>After all frame steps, routines, tweens and skeletons.</summary>
    public virtual void OnLateFrame() { }

    // After each fixed step, for the colliders of its own object. Solid ones give contacts, triggers of either world their own steps.
    public virtual void OnContactBegun(Contact contact) { }
    /// <summary>In every fixed step in which they still touch, at rest too.</summary>
    public virtual void OnContactStayed(Contact contact) { }
    public virtual void OnContactEnded(Contact contact) { }
    public virtual void OnTriggerEntered(Collider3 other) { }
    public virtual void OnTriggerStayed(Collider3 other) { }
    public virtual void OnTriggerLeft(Collider3 other) { }
    public virtual void OnTriggerEntered(Collider2 other) { }
    public virtual void OnTriggerStayed(Collider2 other) { }
    public virtual void OnTriggerLeft(Collider2 other) { }

    public virtual void OnDisabled() { }
    public virtual void OnDestroyed() { }
    /// <summary>The window was minimised or covered by a foreign full-screen view, or came back.</summary>
    public virtual void OnPaused(bool isPaused) { }
    public virtual void OnFocused(bool hasFocus) { }
    public virtual void OnQuitting() { }

    public T AddComponent<T>() where T : Component, new() => Object.AddComponent<T>();
    public T? GetComponent<T>() where T : class => Object.GetComponent<T>();
    public T? GetComponentInParents<T>() where T : class => Object.GetComponentInParents<T>();
    public T? GetComponentInChildren<T>(bool withInactive = false) where T : class => Object.GetComponentInChildren<T>(withInactive);
    public List<T> GetComponentsInChildren<T>(bool withInactive = false) where T : class => Object.GetComponentsInChildren<T>(withInactive);

    /// <summary>Starts a routine of this component. Its first stretch runs inside this call.</summary>
    public Routine StartRoutine(IEnumerator<Wait> story) => Routines.Start(story, this);
    public void StopRoutines() => Routines.StopAll(this);

    /// <summary>Goes at the end of the frame; its object stays.</summary>
    public void Destroy() => Life.DestroyLater(this);
    public void DestroyNow() => Life.Destroy(this);

    public override string ToString() => $"{Object.OrNone?.Path ?? "(gone)"} ({GetType().Name})";
}

/// <summary>The lists of steps in which a component stands.</summary>
[Flags]
internal enum Steps : byte { None = 0, Start = 1, Fixed = 2, Frame = 4, Late = 8, Seen = 16, Camera = 32 }

/// <summary>A property that scene data sets and copies take over, as they do with public fields. An override says so itself.</summary>
[AttributeUsage(AttributeTargets.Property, Inherited = false)]
public sealed class DataAttribute : Attribute;

/// <summary>A public field that is no scene data: it keeps what the program is doing.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotDataAttribute : Attribute;
