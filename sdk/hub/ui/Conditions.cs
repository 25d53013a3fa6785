namespace KamoKIDS.Subscription.UI;

/// <summary>A question that templates can ask; this one is always answered with yes.</summary>
public class BaseCondition : Component
{
    public bool Met => ConditionMet();
    public virtual bool ConditionMet() => true;
}

// For which store and system the program was built.
public sealed class IsAndroidCondition : BaseCondition
{
    public static bool GetValue() => true;
    public override bool ConditionMet() => GetValue();
}

public sealed class IsIOSCondition : BaseCondition
{
    public static bool GetValue() => false;
    public override bool ConditionMet() => GetValue();
}

public sealed class IsAmazonCondition : BaseCondition
{
    public static bool GetValue() => false;
    public override bool ConditionMet() => GetValue();
}

public sealed class IsEditorCondition : BaseCondition
{
    public static bool GetValue() => false;
    public override bool ConditionMet() => GetValue();
}

/// <summary>Does one thing or another, as its condition says.</summary>
public sealed class EvaluateCondition : Component
{
    public BaseCondition condition = null!;
    public bool evaluateOnEnable;

    [Data] public Signal conditionTrue { get; private set; } = new();
    [Data] public Signal conditionFalse { get; private set; } = new();

    public override void OnEnabled()
    {
        if (evaluateOnEnable) Evaluate();
    }

    public void Evaluate() => (condition.ConditionMet() ? conditionTrue : conditionFalse).Raise();
}

public sealed class ActionOnEnable : Component
{
    [Data] public Signal action { get; private set; } = new();
    public override void OnEnabled() => action.Raise();
}

public sealed class ActionOnDisable : Component
{
    [Data] public Signal action { get; private set; } = new();
    public override void OnDisabled() => action.Raise();
}

/// <summary>Shows something as soon as the hub is there.</summary>
public sealed class DisableOnSubscriptionDisabled : Component
{
    public SceneObject objectToDisable = null!;
    public override void OnEnabled() => objectToDisable.Active = true;
}
