/// <summary>She eats under the sea. The bubbles round her can be popped.</summary>
public sealed class IceCreamFish_EatingActivityItem : EatingActivityBaseItem
{
    private const float FADE_TIME = 1;

    public List<ParticleSystem> particles = [];
    public List<SpriteRenderer> background = [], bubbles = [];
    /// <summary>What is left of a bubble for a moment, and the sparks that fly from it.</summary>
    public Template poppedBubble = null!, sparkles = null!;
    public float scaleModifier = 1, squashAndStretchDuration = 0.5f;

    protected override IEnumerator<Wait> TellShow()
    {
        AnimateSpritesOpacityChange(background, 1, FADE_TIME);
        // Pop switches a bubble off and Rest only makes it transparent, so those popped in the
        // last show have to be brought back here.
        foreach (SpriteRenderer bubble in bubbles) bubble.Object.Active = true;
        AnimateSpritesOpacityChange(bubbles, 1, FADE_TIME);
        Emit(particles, true);
        yield return Wait.Seconds(Eat());
        Emit(particles, false);
        // Those already swimming are faded over the same second as the sea, and removed only when
        // they can no longer be seen.
        Keep(Tween.Value(1, 0, FADE_TIME, FadeParticles, this).OnComplete(() => Emit(particles, false, vanish: true))); // no fish without the sea
        AnimateSpritesOpacityChange(background, 0, FADE_TIME);
        AnimateSpritesOpacityChange(bubbles, 0, FADE_TIME);
    }

    private void FadeParticles(float alpha)
    {
        // By reference, so that the colour is written into the living particle and not into a
        // copy. It has to run in each step of the fade.
        foreach (ParticleSystem system in particles)
            foreach (ref Particle one in system.Particles) one.Color = one.Color.WithAlpha(alpha);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        // Only the frame in which a touch begins counts, so a finger drawn across the view does
        // not pop a row of bubbles.
        if (!Touches.TryGetLeading(out Touch touch) || touch.Phase != TouchPhase.Began || Camera.Main is not { } eye) return;
        Vector3 point = eye.ScreenToWorld(touch.Position, 0);
        // Bubbles that are popped or almost faded cannot be hit. Where several overlap, the first
        // in the list is taken, so one touch pops one bubble at most.
        SpriteRenderer? touched = bubbles.Find(bubble => bubble.IsEffective && bubble.Alpha > 0.2f && Covers(bubble, point));
        if (touched.IsAlive) Pop(touched);
    }

    /// <summary>
    /// A circle half as wide as the picture, in world size, with depth left out: a picture 2 units
    /// wide at scale 0.5 is hit within 0.5 units of its middle.
    /// </summary>
    private static bool Covers(SpriteRenderer bubble, Vector3 point) =>
        Vector2.Distance(new Vector2(point.X, point.Y), new Vector2(bubble.Position.X, bubble.Position.Y)) < bubble.sprite!.Area.Size.X / 2 * bubble.Transform.WorldScale.X;

    private void Pop(SpriteRenderer bubble)
    {
        bubble.Object.Active = false;
        SceneObject popped = poppedBubble.Copy(bubble.Position, Quaternion.Identity, Transform);
        popped.Transform.LocalScale = bubble.Transform.LocalScale * scaleModifier;
        StartRoutine(AnimationEffects.SquashAndStretch(popped.Transform, false, 1, false, 1, squashAndStretchDuration));
        // Lives exactly as long as its squash and stretch, which is given the same duration.
        popped.Destroy(squashAndStretchDuration);
        sparkles.Copy(bubble.Position, Quaternion.Identity, Transform);
        ActivitySound.BubblePop.Play();
    }

    protected override void Rest()
    {
        SetSpriteOpacity(background, 0);
        SetSpriteOpacity(bubbles, 0);
        Emit(particles, false, vanish: true);
    }
}
