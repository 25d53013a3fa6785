/// <summary>Who looks for a while where nobody is gets company.</summary>
public sealed partial class PrincessManager
{
    private const float LONELY_TIME = 5, GLANCE_TIME = 0.5f, BESIDE_VIEW = 1.5f;

    private IEnumerator<Wait> KeepCompany()
    {
        float lonely = 0;
        while (true)
        {
            yield return Wait.Seconds(GLANCE_TIME);
            lonely = IsLonely() ? lonely + GLANCE_TIME : 0;
            if (lonely < LONELY_TIME || !CallNearest(BESIDE_VIEW)) continue; // everybody is busy: whoever is free first comes
            CallNearest(BESIDE_VIEW + FREE_WIDTH); // two are more fun, if neither hides the other
            lonely = 0;
        }
    }

    /// <summary>A room that an activity has taken over wants no visitors.</summary>
    private bool IsLonely() => CameraMovement.Instance is { AllowMovement: true } && !IsAnybodySeen();

    /// <summary>Who has flown off in the balloon is no company.</summary>
    private bool IsAnybodySeen()
    {
        foreach (PrincessBehaviour princess in princesses)
            if (princess.toy is not ToyHotAirBaloon && RoomBase.Instance.ObjIsInCameraArea(princess.Object)) return true;
        return false;
    }

    /// <summary>Who looks at a present and at nobody finds the nearest one behind it.</summary>
    public void ShowSomebodyAtGift()
    {
        RoomBase room = RoomBase.Instance;
        if (room.giftsManager.OrNone?.FindGiftDepth(room.GameCamera.Position.X) is not null && !IsAnybodySeen() && FindNearest() is { } nearest) MovePrincessOnScreen(nearest.PrincessType, playParticles: false);
    }

    /// <summary>The nearest one who is free comes running.</summary>
    /// <param name="beside">So far out of view she starts at most.</param>
    /// <returns>False when nobody is free.</returns>
    private bool CallNearest(float beside)
    {
        if (FindNearest() is not { } nearest) return false;
        CameraMovement camera = CameraMovement.Instance!;
        float seen = camera.CameraToMove.Position.X, reach = camera.CameraHalfWidth + beside;
        if (MathF.Abs(nearest.Position.X - seen) > reach) nearest.Position = OnFreeFloor(nearest.Position with { X = seen + (nearest.Position.X < seen ? -reach : reach) });
        nearest.ComeAlong();
        return true;
    }

    /// <summary>Out of view, free and not on the way there.</summary>
    private PrincessBehaviour? FindNearest()
    {
        CameraMovement camera = CameraMovement.Instance!;
        float seen = camera.CameraToMove.Position.X, shortest = float.MaxValue;
        PrincessBehaviour? nearest = null;
        foreach (PrincessBehaviour princess in princesses)
        {
            float way = MathF.Abs(princess.Position.X - seen);
            if (way < shortest && princess.IsIdling && MathF.Abs(princess.PlaceToBe - seen) > camera.CameraHalfWidth) (nearest, shortest) = (princess, way);
        }
        return nearest;
    }
}
