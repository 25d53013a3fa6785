public enum PopupState { Inactive = 0, BeginShow = 1, BeginHide = 2, Active = 3, CoolDown = 4 }

/// <summary>A bubble over something in the room. It swells up, and the game goes on meanwhile.</summary>
public class PopupBase : Component
{
    public PopupState defaultState = PopupState.BeginHide;
    public float smoothTime = 0.1f;

    protected PopupState state;
    protected float scale, velocity;
    protected Transform popupTransform = null!;

    public override void OnCreated() => popupTransform = Transform;

    public override void OnStarted()
    {
        if (state != PopupState.Inactive) return; // somebody was quicker
        state = defaultState;
        if (state == PopupState.BeginShow) Show();
        else if (state == PopupState.BeginHide) Hide();
    }

    public virtual void Init() { }

    /// <summary>It goes in the next frame.</summary>
    public virtual void Hide() => state = PopupState.BeginHide;

    public virtual void Show()
    {
        state = PopupState.BeginShow;
        scale = velocity = 0;
        Object.Active = true; // the first time, this creates it
        Grow();
    }

    public override void OnFrame()
    {
        if (state == PopupState.BeginHide)
        {
            state = PopupState.Inactive;
            Object.Active = false;
        }
        else if (state == PopupState.BeginShow) Grow();
    }

    private void Grow()
    {
        scale = Smooth.Follow(scale, 1, ref velocity, smoothTime);
        popupTransform.LocalScale = new Vector3(scale);
        if (scale >= 1) state = PopupState.Active;
    }
}
