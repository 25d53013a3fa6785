/// <summary>A movement and the track on which it plays.</summary>
public sealed record SpineAni(ClipReference RefAni, AnimationTrack Track)
{
    public int Ind => (int)Track;
}

/// <summary>The tracks of a princess. A higher one wins what it moves: she eats while she walks and talks while she is happy.</summary>
public enum AnimationTrack { Special = 0, Emotion = 1, Eat = 2, Movement = 3, Lips = 4 }
