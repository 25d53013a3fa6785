/// <summary>Covers the horse with bubbles where it rubs. Each sponge has bubbles of its own, and they take the place of others.</summary>
public sealed class HorseWashSponge : HorseWashToolBase
{
    private const float BUBBLE_SPAWN_INTERVAL = 0.1f, BUBBLE_MIN_DISTANCE = 0.3f, BUBBLE_SIZE = 0.87f, BUBBLE_SIZE_VARIANCE = 0.17f;
    private const int MAX_OVERLAP_COUNT = 4, ATTEMPTS_TO_FIND_NEW_BUBBLE_POSITION = 2;

    public Template bubbleTemplate = null!;
    public ParticleSystem dragParticles = null!;
    public HorseRanchSoundType sound;
    /// <summary>How far from its middle it rubs.</summary>
    public float reach = 0.6f;

    private HorseHairWashController horseHairWashController = null!;
    private float timeSinceLastBubble;

    protected override HorseRanchSoundType Sound => sound;

    /// <summary>
    /// The cast ties a sponge to the wash: in any other room it would throw here.
    /// </summary>
    public override void OnStarted() => horseHairWashController = (HorseHairWashController)MinigameHorseAnimationControllerBase.Instance!;

    protected override void HasBeenReleased()
    {
        base.HasBeenReleased();
        // The particles are stopped only on release, not when the sponge slips off the horse.
        dragParticles.Stop();
    }

    public override void OnAdditionalTriggerEnter2D(Collider2 other)
    {
        if (other.Tag != HORSE_TAG) return;
        Work();
        dragParticles.Play();
    }

    public override void OnAdditionalTriggerStay2D(Collider2 other)
    {
        // Time is added only for the horse, because the tag is checked first and ends the
        // condition. At most one bubble comes every 0.1 seconds of rubbing.
        if (other.Tag != HORSE_TAG || (timeSinceLastBubble += Clock.FIXED_STEP) < BUBBLE_SPAWN_INTERVAL) return;
        // Set back before a place is sought, so a step that finds none also waits for the next
        // interval.
        timeSinceLastBubble = 0;
        // A spot beside the horse or in thick foam is worth a second try. A spot with this
        // sponge's own foam ends the search instead.
        for (int i = 0; i < ATTEMPTS_TO_FIND_NEW_BUBBLE_POSITION; i++)
        {
            Vector2 spot = new(Position.X + Chance.Range(-reach, reach), Position.Y + Chance.Range(-reach, reach));
            if (!other.Contains(spot)) continue;
            Vector3 place = OnHorse(spot);
            // Four bubbles closer than 0.3 are enough, which keeps their number bounded while the
            // player goes on rubbing.
            if (horseHairWashController.CountBubbles(new Vector2(place.X, place.Y), BUBBLE_MIN_DISTANCE, out HorseWashReactionarySprite? first) >= MAX_OVERLAP_COUNT) continue;
            if (first.IsAlive)
            {
                // The oldest bubble near decides. If it is from this sponge, nothing is added; if
                // it is from another, it is removed and replaced, so a new sponge changes the foam
                // bit by bit.
                if (first.HorseWashToolType == HorseWashToolType) return;
                // The destroyed bubble stays in SpawnedBubbles until the next rinse clears it out,
                // which is why readers of that list ask IsAlive.
                first.Object.Destroy();
            }
            Blow(place);
            return;
        }
    }

    /// <summary>The foam moves with the horse's back. If it rears just now, a bubble sits where it belongs once it stands again.</summary>
    private Vector3 OnHorse(Vector2 spot)
    {
        Transform horse = horseHairWashController.horseSkeleton.Transform;
        // Takes the spot's place relative to the horse and uses the same numbers relative to the
        // foam. If the horse is 0.5 above the foam's origin, with equal turn and scale, a spot at
        // height 2 becomes 1.5 above that origin.
        return horseHairWashController.foam.ToWorld(horse.ToLocal(new Vector3(spot, horse.WorldPosition.Z)));
    }

    private void Blow(Vector3 place)
    {
        SceneObject copy = bubbleTemplate.Copy(place, Quaternion.Identity, horseHairWashController.foam);
        // Sizes lie between 0.7 and 1.04, so the foam does not look uniform.
        float size = BUBBLE_SIZE + Chance.Range(-BUBBLE_SIZE_VARIANCE, BUBBLE_SIZE_VARIANCE);
        copy.Transform.LocalScale = new Vector3(size, size, 1);
        HorseWashReactionarySprite bubble = copy.GetComponent<HorseWashReactionarySprite>()!;
        // Later strokes compare this type to tell their own foam from that of another sponge.
        bubble.SetToolType(HorseWashToolType);
        // Must be added at the end, since CountBubbles takes the first match for the oldest. A
        // bubble left out would be neither rinsed nor counted as foam.
        horseHairWashController.SpawnedBubbles.Add(bubble);
    }
}
