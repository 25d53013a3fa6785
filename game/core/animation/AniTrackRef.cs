/// <summary>A movement and a track by its number, for figures whose tracks have no names.</summary>
public sealed record AniTrackRef(ClipReference RefAni, NumberedAnimationTrack TrackId)
{
    public int Ind => (int)TrackId;
}

public enum NumberedAnimationTrack { Zero = 0, One = 1, Two = 2, Three = 3, Four = 4, Five = 5, Six = 6, Seven = 7, Eight = 8, Ninth = 9, Tenth = 10 }
