/// <summary>Lets bunches of balloons rise at a party, half of them at a time. Each kind of party has its own pictures.</summary>
public sealed class BalloonGroupManager : Component
{
    private const float PICNIC_GROUND_OFFSET_Y = 3.75f, CLOSE = 1.5f, RISE_TIME = 1.4f;

    public List<BirthdayBalloonGroup> balloonGroup = [];
    public CelebrationSoundsController soundController = null!;

    /// <summary>
    /// Empty until Initialize has run, and SpawnBirthdayBalloons throws for a kind of party that is
    /// not in it.
    /// </summary>
    private IReadOnlyDictionary<CelebrationTypes, BirthdayBalloonGroup> birthdayBalloons = new Dictionary<CelebrationTypes, BirthdayBalloonGroup>();
    private BirthdayBalloonGroup? currentBalloonGroups;

    public void Initialize()
    {
        // Each kind of party may appear only once in the list, as a second group of the same kind
        // makes ToDictionary throw.
        birthdayBalloons = balloonGroup.ToDictionary(static group => group.birthdayType);
        // Inactive ones are included, because bunches are switched off between parties.
        foreach (BirthdayBalloon balloon in GetComponentsInChildren<BirthdayBalloon>(withInactive: true)) balloon.soundController = soundController;
    }

    /// <summary>Those of the last party may still be about.</summary>
    public void ResetBalloons()
    {
        if (currentBalloonGroups is null) return;
        foreach (BalloonGroupWrapper bunch in currentBalloonGroups.balloonGroups)
        {
            // Popped before the anchor is switched off: Explode does nothing on a balloon that is
            // not active in the scene, so the other way round they would go without a sound.
            bunch.PopBalloons();
            bunch.groupAnchor.Object.Active = false;
        }
    }

    public void SpawnBirthdayBalloons(CelebrationTypes type, float xPosition, bool firstHalf)
    {
        currentBalloonGroups = birthdayBalloons[type];
        // The first half takes bunches 0, 2, 4 and so on, the second 1, 3, 5. Of three bunches the
        // outer two come first and the middle one later.
        for (int i = firstHalf ? 0 : 1; i < currentBalloonGroups.balloonGroups.Count; i += 2)
        {
            BalloonGroupWrapper bunch = currentBalloonGroups.balloonGroups[i];
            bunch.SetSprites(currentBalloonGroups.balloonSprites);
            // Needed at each picnic, because a balloon sets its offset back to 0 when it is
            // disabled.
            if (type == CelebrationTypes.PicnicParty) bunch.SetBalloonsOffsetY(PICNIC_GROUND_OFFSET_Y);
            // Bunch 1 stands at xPosition, bunch 0 one step to its left and bunch 2 one to its
            // right, if positionOffset.X is positive.
            Vector3 place = new(bunch.positionOffset.X * (i - 1) * CelebrationEventBase.SeenShare + xPosition, bunch.positionOffset.Y, 0);
            // They start close together, 1.5 units apart, and spread to their places as they rise.
            // The anchor is placed before InitBalloons shows them.
            bunch.SetAnchorPosition(new Vector3((i - 1) * CLOSE + xPosition, CLOSE, 0));
            bunch.InitBalloons();
            Tween.Position(bunch.groupAnchor, place, RISE_TIME).With(Ease.InOutSine);
        }
    }
}

/// <summary>The balloons of one kind of party.</summary>
public sealed class BirthdayBalloonGroup
{
    public CelebrationTypes birthdayType;
    public List<BalloonGroupWrapper> balloonGroups = [];
    public List<Sprite> balloonSprites = [];
}

/// <summary>A bunch of balloons.</summary>
public sealed class BalloonGroupWrapper
{
    public Transform groupAnchor = null!;
    /// <summary>How far from the next bunch, and how high.</summary>
    public Vector2 positionOffset;
    public List<BirthdayBalloon> balloons = [];

    public void SetAnchorPosition(Vector3 position) => groupAnchor.WorldPosition = position;
    public void PopBalloons() => balloons.ForEach(static balloon => balloon.Explode());
    public void SetBalloonsOffsetY(float offsetY) => balloons.ForEach(balloon => balloon.SetGroundOffsetY(offsetY));
    public void SetSprites(IReadOnlyList<Sprite> balloonSprites) => balloons.ForEach(balloon => balloon.SetSprite(Chance.Pick(balloonSprites)));

    /// <summary>They begin to rise.</summary>
    public void InitBalloons()
    {
        // A balloon switches its own object off after bursting, so waking the anchor alone would
        // not bring it back.
        balloons.ForEach(static balloon => balloon.Object.Active = true);
        groupAnchor.Object.Active = true;
    }
}
