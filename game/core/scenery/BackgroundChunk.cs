/// <summary>
/// A stretch of scenery beside a long way up. Its layers pass at their own pace, and it is there only while the climber is near. The world
/// comes down by a stretch from time to time, so that nobody ever climbs too high; heights here are counted over all of that.
/// </summary>
[StepOrder(1000)] // after the camera has moved
public sealed class BackgroundChunk : Component
{
    public List<BackgroundLayer> layers = [];
    /// <summary>On which stretch of the way it stands.</summary>
    public int chunkIndex;
    /// <summary>So many stretches away it is still there.</summary>
    public int visibilityDistance = 2;
    /// <summary>Left behind, it goes on ahead and stands there again.</summary>
    public bool handOverHand;
    /// <summary>It stays for as long as this can be seen.</summary>
    public SpriteRenderer? visibilityObject;
    /// <summary>The main camera unless set.</summary>
    public Camera? gameCamera;
    public float chunkSpeedModifier = 1;

    private float repositionDistance, positionOffset;
    private int jumperChunkIndex;
    private bool isInitiated, isShown;

    public int ChunkIndex => chunkIndex;

    public override void OnCreated() => Show(false);

    /// <param name="_repositionDistance">World units of one stretch.</param>
    public void Init(float _repositionDistance, float _additionalOffset)
    {
        (repositionDistance, positionOffset, isInitiated) = (_repositionDistance, _additionalOffset, true);
        if (!gameCamera.IsAlive) gameCamera = Camera.Main;
    }

    /// <summary>On which stretch the climber is.</summary>
    public void SetJumperChunkIndex(int index) => jumperChunkIndex = index;

    public override void OnLateFrame()
    {
        if (!isInitiated || !gameCamera.IsAlive) return;
        int low = jumperChunkIndex - visibilityDistance, high = jumperChunkIndex + visibilityDistance;
        if (handOverHand)
        {
            if (!isShown && chunkIndex >= low) Show(true);
            if (chunkIndex <= low) chunkIndex += 2 * visibilityDistance;
        }
        else
        {
            bool isNear = chunkIndex >= low && chunkIndex <= high;
            if (isNear != isShown && (isNear || visibilityObject.OrNone is not { IsVisible: true })) Show(isNear);
        }
        if (isShown) Place();
    }

    private void Place()
    {
        float climbed = gameCamera!.Position.Y + repositionDistance * (jumperChunkIndex - chunkIndex);
        foreach (BackgroundLayer layer in layers)
        {
            float height = (positionOffset + layer.distance * climbed) * chunkSpeedModifier + layer.offsetFromY;
            layer.layerObject.Transform.LocalPosition = new Vector3(0, height, layer.distanceFromCam);
        }
    }

    private void Show(bool isThere)
    {
        isShown = isThere;
        foreach (BackgroundLayer layer in layers) layer.layerObject.Active = isThere;
    }
}

/// <summary>One of the pictures behind each other on a stretch.</summary>
public sealed class BackgroundLayer
{
    /// <summary>How far it moves for each world unit that is climbed; below 0 it is left behind.</summary>
    public float distance = 5;
    /// <summary>Its depth.</summary>
    public float distanceFromCam = 25;
    public float offsetFromY;
    public SceneObject layerObject = null!;
}
