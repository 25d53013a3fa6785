namespace KamoKIDS.Subscription.UI;

/// <summary>Shows a few words that need no answer, one message at a time.</summary>
public static class ToastSystem
{
    private const string TEMPLATE_NAME = "ToastMessagePrefab";

    private sealed class State
    {
        public ToastMessageView? CurrentView;
    }

    private static readonly PerRun<State> state = new();

    public static void Show(string message)
    {
        state.Value.CurrentView.OrNone?.Object.DestroyNow();
        state.Value.CurrentView = null;
        Transform? canvas = SubscriptionRoot.MainCanvasTransform.OrNone ?? SceneObject.FindFirst<Canvas>().OrNone?.Transform;
        if (!canvas.IsAlive || HubContent.Make(TEMPLATE_NAME, canvas) is not { } made) return;
        state.Value.CurrentView = made.GetComponent<ToastMessageView>();
        state.Value.CurrentView.OrNone?.Setup(message);
    }
}

/// <summary>A message that slides in under the upper edge and fades.</summary>
public sealed class ToastMessageView : Component
{
    private const float SLIDE_TIME = 0.35f;

    public RectTransform toastRect = null!;
    public Image background = null!, outline = null!;
    public DynamicLayoutText text = null!;
    public float showDuration = 3, fadeAfter = 2, heightPadding = 50, widthPadding = 50;

    public RectTransform ToastRect => toastRect;
    public Vector2 SizeDelta => text.GetPreferredSizeDelta() + new Vector2(widthPadding, heightPadding);

    public void UpdateLayout() => toastRect.SizeDelta = SizeDelta;

    public void Setup(string message)
    {
        text.SetText(message);
        UpdateLayout();
        float below = toastRect.Size.Y * 0.5f * toastRect.LocalScale.Y + SafeAreaHelper.TopNotchSize(Canvases.Of(toastRect));
        Tween.AnchoredPosition(toastRect, new Vector2(0, -below), SLIDE_TIME).With(Ease.InOutCubic);
        float fadeTime = showDuration - fadeAfter;
        Tween.Color(background, background.Color with { A = 0 }, fadeTime).After(fadeAfter);
        Tween.Color(outline, outline.Color with { A = 0 }, fadeTime).After(fadeAfter);
        Tween.Color(text.Text!, text.GetColor() with { A = 0 }, fadeTime).After(fadeAfter).OnComplete(Object.Destroy);
    }
}

/// <summary>The side that the content should move to next: a finger that goes to the right reports left.</summary>
public enum SwipeDirection { None = 0, Up = 1, Down = 2, Left = 3, Right = 4 }

/// <summary>Tells once for each press that a finger has been drawn across it, as soon as it went far enough.</summary>
public sealed class SwipeDetector : Component, IPointerDown, IPointerUp, IDrag
{
    private Vector2 pointerDownPos;
    private float adjustedMinSwipeLength;
    private bool swipeOccured;

    /// <summary>In pixels of a screen of that size; on others it goes with their area.</summary>
    public float minSwipeLength = 200;
    public Vector2 referenceResolution = new(2000, 2000);

    [Data] public Signal<SwipeDirection> OnSwiped { get; private set; } = new();

    public override void OnEnabled() => adjustedMinSwipeLength = minSwipeLength / (referenceResolution.X * referenceResolution.Y) * (Screen.Height * Screen.Width);

    public void OnPointerDown(Pointer pointer) => (swipeOccured, pointerDownPos) = (false, pointer.Position);
    public void OnDragBegin(Pointer pointer) => Evaluate(pointer);
    public void OnDrag(Pointer pointer) => Evaluate(pointer);
    public void OnPointerUp(Pointer pointer) => Evaluate(pointer);

    private void Evaluate(Pointer pointer)
    {
        Vector2 way = pointerDownPos - pointer.Position;
        if (swipeOccured || way.Length() < adjustedMinSwipeLength) return;
        swipeOccured = true;
        OnSwiped.Raise(MathF.Abs(way.X) > MathF.Abs(way.Y)
            ? way.X <= 0 ? SwipeDirection.Left : SwipeDirection.Right
            : way.Y <= 0 ? SwipeDirection.Down : SwipeDirection.Up);
    }
}
