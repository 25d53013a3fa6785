/// <summary>A window that grows out of the darkened scene and wants an answer before the game goes on.</summary>
public class PopupController : Component
{
    private const float SCROLLBAR_TIME = 0.35f;

    /// <summary>A list inside it, which stands still at its top while the popup grows.</summary>
    public ScrollView? scrollView;
    public RectTransform? scrollViewContent;
    /// <summary>Filled from the result of a mini-game.</summary>
    public Label? score, highscore, coinsCollected;
    /// <summary>The best result so far, which is seen when this one was not it.</summary>
    public SceneObject? best;
    /// <summary>A third of the seconds in which it grows.</summary>
    public float smoothTime = 0.2f;
    /// <summary>Any finger that comes down closes it.</summary>
    public bool clickAnywhere;
    public Popups popupType;
    /// <summary>It grows out of the darkened scene; otherwise it is just there.</summary>
    public bool animateIn = true;
    /// <summary>Where nothing is left to do once it has closed: the button that leads on. The back key presses it.</summary>
    public Button? wayOn;

    protected Transform popupTransform = null!;
    private Tween growing;
    private CanvasGroup group = null!;

    public Popups PopupType => popupType;
    public bool IsOpen => Object.Active;
    /// <summary>Each time it closes, whoever closes it.</summary>
    public Action? OnPopupClose { get; set; }

    public override void OnCreated()
    {
        popupTransform = Transform;
        group = GetComponent<CanvasGroup>().OrNone ?? Object.AddComponent<CanvasGroup>();
    }

    public override void OnEnabled()
    {
        group.answers = false;
        UISounds.PopupShow.Play();
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        if (!animateIn) return;
        ResetScale();
        if (scrollView.IsAlive)
        {
            scrollView.Enabled = false;
            if (scrollView.verticalBar.IsAlive) scrollView.verticalBar.Object.Active = false;
        }
        Fade.Instance.OrNone?.Darken(this);
        growing = Tween.Scale(popupTransform, 1, 3 * smoothTime).With(Ease.OutSine).OnStep(KeepListAtTop).OnComplete(OnScaledIn);
    }

    public override void OnDisabled()
    {
        growing.Cancel();
        Fade.Instance.OrNone?.Lighten(this);
    }

    /// <summary>It answers once it has grown and the finger that called it has been off for a moment.</summary>
    public override void OnFrame()
    {
        if (!group.answers)
        {
            group.answers = !growing.IsRunning && Pointers.IsCalm;
            return;
        }
        if (!clickAnywhere) return;
        foreach (Touch touch in Touches.All)
        {
            if (touch.Phase != TouchPhase.Began) continue;
            Close();
            return;
        }
    }

    /// <summary>The back key was pressed.</summary>
    public void GoBack()
    {
        if (wayOn.IsAlive) wayOn.Click();
        else Close();
    }

    /// <summary>The player closes it. Does nothing once it is closed.</summary>
    public virtual void Close()
    {
        if (!IsOpen) return;
        UISounds.ButtonClick.Play();
        CloseAfterClick();
    }

    /// <summary>The button that closes it was heard already.</summary>
    protected void CloseAfterClick()
    {
        if (!IsOpen) return;
        UISounds.PopupHide.Play();
        OnClose();
    }

    /// <summary>The game closes it, without a sound.</summary>
    public void ForceClose()
    {
        if (IsOpen) OnClose();
    }

    /// <summary>The one way in which every popup goes.</summary>
    public virtual void OnClose()
    {
        Object.Active = false;
        OnPopupClose?.Invoke();
    }

    /// <summary>Its main button was pressed.</summary>
    public void ButtonPress()
    {
        UISounds.ButtonClick.Play();
        if (popupType == Popups.PrivacyPolicy) CloseAfterClick();
        else OnButtonClick();
    }

    public virtual void OnButtonClick() { }

    public void InitPopupData(RewardData _data)
    {
        score.OrNone?.SetNumber(_data.score);
        highscore.OrNone?.SetNumber(_data.highscore);
        if (best.IsAlive) best.Active = _data.highscore != _data.score;
        coinsCollected.OrNone?.SetNumber(_data.coinsCollected);
    }

    public void ResetScale() => popupTransform.LocalScale = Vector3.Zero;

    public void OnScaledIn()
    {
        if (!scrollView.IsAlive || scrollView.Enabled) return;
        scrollView.Enabled = true;
        if (!scrollView.verticalBar.IsAlive) return;
        scrollView.verticalBar.Object.Active = true;
        scrollView.verticalBar.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(scrollView.verticalBar.Transform, 1, SCROLLBAR_TIME);
    }

    private void KeepListAtTop()
    {
        if (scrollViewContent.IsAlive) scrollViewContent.AnchoredPosition = scrollViewContent.AnchoredPosition with { Y = 0 };
    }
}
