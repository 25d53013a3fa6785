/*
 * Starts several animations on one skeleton and checks that they run side by side on their own
 * tracks: an emotion on 1, walking on 3, talking on 4.
 */
namespace Tests;

public sealed class SkeletonGalleryTests
{
    [Fact]
    public void She_walks_talks_and_laughs_at_once_and_changes_her_dress_in_mid_step()
    {
        using GamePlay play = GamePlay.Start(scene: "GallerySkeleton");
        play.Wait(0.1f);
        SkeletonRenderer princess = play.Find<SkeletonGallery>().Near;
        int skirt = princess.Skeleton.Data.Slot("side/skirt"), crown = princess.Skeleton.Data.Bone("crown");
        play.Do("show walk");
        play.Tap("Talk");
        play.Tap("ChangeMood");
        play.Wait(0.3f);
        // Keeps the entry itself, so that Assert.Same below can show that the change of dress
        // didn't replace the walk with a new one.
        TrackEntry walking = princess.Tracks[3]!;
        Attachment? dress = princess.Skeleton.Shown(skirt);
        play.Tap("ChangeDress");
        play.Tap("TipCrown");
        play.Wait(0.05f);

        Assert.Equal(["walk", "talk"], new[] { 3, 4 }.Select(track => princess.Tracks[track]!.Clip!.Name));
        Assert.Equal((int)AnimationTrack.Emotion, princess.Tracks[1]!.Clip!.Track);
        Assert.Same(walking, princess.Tracks[3]);
        Assert.NotEqual(dress, princess.Skeleton.Shown(skirt));
        Assert.Equal(-50, princess.Skeleton[crown].Move.Y);
    }
}
