/// <summary>Names every movement of a horse that the game plays: what it does on the ranch, its mud and its hair styles.</summary>
public sealed class HorseAnimationsData : Asset
{
    /// <summary>
    /// The petting and riding states loop this as they begin, so the horse stands still while the
    /// princess comes near or climbs up.
    /// </summary>
    public required AniTrackRef MapIdle1 { get; init; }
    public required AniTrackRef MapIdle2 { get; init; }
    public required AniTrackRef MapIdle3 { get; init; }
    public required AniTrackRef MapIdle4 { get; init; }
    public required AniTrackRef MapIdle5 { get; init; }
    public required AniTrackRef MapKick1 { get; init; }
    public required AniTrackRef MapSleep1 { get; init; }
    public required AniTrackRef MapWalk1 { get; init; }
    /// <summary>
    /// LoopInTheAir plays this one for the horse.
    /// </summary>
    public required AniTrackRef MapHover { get; init; }
    public required AniTrackRef MapHoverToIdle { get; init; }
    /// <summary>
    /// The four happy movements form one pool in HorseAnimationsList; a fifth would have to be
    /// added there too before it could be picked.
    /// </summary>
    public required AniTrackRef Happy1 { get; init; }
    public required AniTrackRef Happy2 { get; init; }
    public required AniTrackRef Happy3 { get; init; }
    public required AniTrackRef Happy4 { get; init; }
    public required AniTrackRef React1 { get; init; }
    public required AniTrackRef React2 { get; init; }
    public required AniTrackRef MudAppear { get; init; }
    /// <summary>
    /// HorseBehaviour.Init loops this on about one horse in four, beside the hair and the idle
    /// movement.
    /// </summary>
    public required AniTrackRef MudActive { get; init; }
    public required AniTrackRef MudDisappear { get; init; }
    public required AniTrackRef FoodApple { get; init; }
    public required AniTrackRef FoodCabbage { get; init; }
    public required AniTrackRef FoodCorn { get; init; }
    /// <summary>
    /// The clip's own duration sets how long the petting lasts, so a longer cuddle keeps both of
    /// them busy for longer.
    /// </summary>
    public required AniTrackRef Cuddle1 { get; init; }
    public required AniTrackRef Cuddle2 { get; init; }
    public required AniTrackRef Cuddle3 { get; init; }
    public required AniTrackRef HairIdle { get; init; }
    /// <summary>
    /// This is the visible change into braids, played only when the style really changes; BraidHair
    /// is the pose set at once, without blending, when the horse appears.
    /// </summary>
    public required AniTrackRef ActivityBraidHair { get; init; }
    public required AniTrackRef BraidHair { get; init; }
    public required AniTrackRef ActivityCurlyHair { get; init; }
    public required AniTrackRef CurlyHair { get; init; }
    public required AniTrackRef ActivityDefaultHair { get; init; }
    /// <summary>
    /// HorseHairController reads only the track index of this one and empties that track for the
    /// default style, so it must lie on the same track as the other steady poses.
    /// </summary>
    public required AniTrackRef DefaultHair { get; init; }
    public required AniTrackRef ActivityStraightHair { get; init; }
    public required AniTrackRef StraightHair { get; init; }
    public required AniTrackRef ActivityWavyHair { get; init; }
    public required AniTrackRef WavyHair { get; init; }
    public required AniTrackRef VolleyballIdle0 { get; init; }
    public required AniTrackRef VolleyballHit0 { get; init; }
    public required AniTrackRef VolleyballHit1 { get; init; }
    public required AniTrackRef HairDrying { get; init; }
    public required AniTrackRef HorseCarry { get; init; }
    public required AniTrackRef HorseCarryStart { get; init; }
    public required AniTrackRef HorseCarryEnd { get; init; }
}
