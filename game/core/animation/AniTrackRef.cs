/// <summary>A movement and the track on which it plays, for creatures that need more tracks than a princess.</summary>
public sealed record AniTrackRef(ClipReference RefAni, NumberedAnimationTrack TrackId)
{
    public int Ind => (int)TrackId;
}

public enum NumberedAnimationTrack { Zero, One, Two, Three, Four, Five, Six, Seven, Eight, Ninth, Tenth }
