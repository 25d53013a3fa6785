/*
 * Shows a grid of frames through a material of its own, which gets its settings in Show and
 * nowhere else. With MonoUpdate, PlaySequence starts a run, Step moves currentFrame on in each
 * game frame, and End carries out the chosen action. With Shader, OnFrame hands the settings over
 * once and then leaves the material alone, so later changes to them wait for the next Show.
 */
namespace VFXLibrary2D;

/// <summary>Plays a picture that is a grid of frames.</summary>
public sealed class SpriteSheetAnimation : Component
{
    public SpriteRenderer spriteRenderer = null!;
    /// <summary>It always faces the camera.</summary>
    public bool billboard = true;
    /// <summary>Columns and rows.</summary>
    public Vector2 cellSize = Vector2.One;
    public SpriteSheetUpdateModes updateMode = SpriteSheetUpdateModes.Shader;
    /// <summary>Frames a second.</summary>
    public float animationSpeed = 30;
    /// <summary>Frames that the end of the grid lacks.</summary>
    public int endFrameOffset;
    public bool isLooping, playOnAwake;
    public SpriteSheetActions onCompleteAction;

    private Material look = null!;
    private SpriteSheetUpdateModes lastUpdateMode;
    private float currentFrame;

    public event Action? OnCompleteEvent;

    public bool IsPlaying { get; set; }

    /// <summary>
    /// A grid of 4 by 4 with an offset of 2 has 14 frames. With 0 frames Step shows nothing and
    /// goes straight to looping or ending.
    /// </summary>
    private float Frames => MathF.Max(0, cellSize.X * cellSize.Y - endFrameOffset);

    public override void OnCreated()
    {
        spriteRenderer.material = look = new Material(Name, Effect.Sheet);
        lastUpdateMode = updateMode;
        spriteRenderer.Enabled = false;
    }

    public override void OnEnabled()
    {
        currentFrame = 0;
        if (playOnAwake && updateMode == SpriteSheetUpdateModes.MonoUpdate) PlaySequence();
    }

    public override void OnDisabled()
    {
        IsPlaying = false;
        if (spriteRenderer.IsAlive) spriteRenderer.Enabled = false;
    }

    public void PlaySequence()
    {
        if (!Object.ActiveInHierarchy) return;
        currentFrame = 0;
        IsPlaying = true;
    }

    public override void OnFrame()
    {
        // A new mode drops the current run. Shader then starts in this same frame through the
        // block below, while MonoUpdate stays at frame 0 until PlaySequence is called.
        if (updateMode != lastUpdateMode)
        {
            (IsPlaying, currentFrame, lastUpdateMode) = (false, 0, updateMode);
            Show(); // or a picture that ran by itself would go on
        }
        if (updateMode == SpriteSheetUpdateModes.Shader)
        {
            if (IsPlaying) return; // the picture runs by itself
            // IsPlaying marks here that the settings were handed over; OnDisabled clears it, so
            // they are handed over again after the next enabling.
            IsPlaying = isLooping = true;
            Show();
        }
        else if (IsPlaying) Step();
    }

    private void Step()
    {
        // It shows before it counts, so frame 0 is seen. At 30 frames a second and 60 game frames,
        // currentFrame goes 0, 0.5, 1.
        if (currentFrame < Frames)
        {
            Show();
            currentFrame += Clock.FrameTime * animationSpeed;
        }
        else if (isLooping) currentFrame = 0;
        else End();
    }

    private void Show()
    {
        look.SetFloat("_Billboard", billboard ? 1 : 0);
        look.SetFloat("_GridX", cellSize.X);
        look.SetFloat("_GridY", cellSize.Y);
        look.SetFloat("_AutoUpdate", updateMode == SpriteSheetUpdateModes.Shader ? 1 : 0);
        look.SetFloat("_AnimationSpeed", animationSpeed);
        look.SetFloat("_CurrentFrame", currentFrame);
        look.SetFloat("_EndFrameOffset", endFrameOffset);
        spriteRenderer.Enabled = true;
    }

    private void End()
    {
        IsPlaying = false;
        if (onCompleteAction == SpriteSheetActions.Deactivate) Object.Active = false;
        else if (onCompleteAction == SpriteSheetActions.Destroy) Object.Destroy();
        else spriteRenderer.Enabled = false;
        // Comes last, when IsPlaying is already false and the renderer hidden, so a listener may
        // call PlaySequence at once.
        if (onCompleteAction == SpriteSheetActions.Callback) OnCompleteEvent?.Invoke();
    }
}

/// <summary>Who turns the pages: the component, or the picture by the clock.</summary>
public enum SpriteSheetUpdateModes { MonoUpdate = 0, Shader = 1 }

/// <summary>What happens after the last frame.</summary>
public enum SpriteSheetActions { None = 0, Deactivate = 1, Destroy = 2, Callback = 3 }
