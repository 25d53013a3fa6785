/// <summary>A star that the player has found. It comes up over the darkened screen and is taken with a tap.</summary>
public sealed class CollectableStarButton : Component
{
    private const float SCALE_ANIM_DURATION = 0.4f, FADE_ANIM_DURATION = 0.5f, DIMMED = 0.7f, GLOW_ROUND = 30, SUN_ROUND = 40;

    public Button starButton = null!;
    public Image glow = null!, sunEffect = null!, fade = null!;
    /// <summary>Bursts where the star was.</summary>
    public Template? clickFxTemplate;
    public Camera? mainCamera;

    /// <summary>The player took it.</summary>
    public event Action? OnClick;

    private Transform Star => starButton.Transform;

    public override void OnEnabled()
    {
        starButton.Clicked.Add(Take);
        foreach (Transform part in (ReadOnlySpan<Transform>)[Star, glow.Transform, sunEffect.Transform])
        {
            // Growth starts from nothing each time the object is enabled, whatever scale the parts
            // were left with.
            part.LocalScale = Vector3.Zero;
            Tween.Scale(part, 1, SCALE_ANIM_DURATION).With(Ease.OutQuad);
        }
        // The pulse between 1 and 1.2 waits out the 0.4 seconds of growing, so that the two tweens
        // don't pull at the star's scale together.
        Tween.Scale(Star, 1.2f, 1).With(Ease.InOutSine).PingPong().After(SCALE_ANIM_DURATION);
        Tween.Turn(glow.Transform, 360, GLOW_ROUND).Repeat();
        Tween.Turn(sunEffect.Transform, -360, SUN_ROUND).Repeat();
        Tween.Alpha(fade, DIMMED, FADE_ANIM_DURATION);
        PrincessSounds.EggHatch.Play();
    }

    public override void OnDisabled() => starButton.Clicked.Remove(Take);

    private void Take()
    {
        starButton.Clicked.Remove(Take); // it can be taken once
        PrincessSounds.AnimalEggAppear.Play();
        OnClick?.Invoke();
        // The pulse and both turns have no end of their own, and a running pulse would work
        // against the shrinking below.
        foreach (Component part in (ReadOnlySpan<Component>)[starButton, glow, sunEffect, fade]) Tween.CancelAll(part);
        if (clickFxTemplate.IsAlive && (mainCamera.OrNone ?? Camera.Main) is { } camera)
        {
            // The star's world position is read as a screen point, which holds only while its
            // canvas is measured in pixels.
            Vector3 place = camera.ScreenToWorld(new Vector2(Star.WorldPosition.X, Star.WorldPosition.Y), 0);
            clickFxTemplate.Copy(new Vector3(place.X, place.Y - 0.5f, -6), Quaternion.Identity);
        }
        Tween.Scale(Star, 0, SCALE_ANIM_DURATION).With(Ease.OutQuad);
        Tween.Scale(sunEffect.Transform, 0, SCALE_ANIM_DURATION / 2);
        Tween.Scale(glow.Transform, 0, SCALE_ANIM_DURATION / 2);
        // This is the longest of the closing tweens, 0.5 seconds against 0.4 and 0.2, so the
        // object goes inactive only after star, glow and sun have shrunk.
        Tween.Alpha(fade, 0, FADE_ANIM_DURATION).OnComplete(() => Object.Active = false);
    }
}
