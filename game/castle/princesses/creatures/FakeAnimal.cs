public enum AnimationDirection { None = 0, Left = 1, Center = 2, Right = 3 }

/// <summary>A figure that looks like a princess and moves in her place.</summary>
public sealed class FakeAnimal : Component
{
    public SkeletonRenderer spineObj = null!;
    /// <summary>To the left, on the spot and to the right.</summary>
    public List<SpineAni> anims = [];

    public void ActivateWithData(PrincessBehaviour princessBehaviour)
    {
        spineObj.Wear(princessBehaviour.skeletonAnimation.Skeleton.Skin);
        PlayAnimation(AnimationDirection.None);
    }

    /// <param name="dir">Without one, any of them.</param>
    public void PlayAnimation(AnimationDirection dir)
    {
        SpineAni next = dir == AnimationDirection.None ? Chance.Pick(anims) : anims[(int)dir - 1];
        spineObj.Tracks.Loop(next.Ind, next.RefAni);
    }
}
