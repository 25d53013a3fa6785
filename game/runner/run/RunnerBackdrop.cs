/// <summary>Scenery without an end behind the ground: tiles that join with themselves pass by, the farther the slower.</summary>
[StepOrder(1000)] // after the camera has moved
public sealed class RunnerBackdrop : Component
{
    /// <summary>How wide a tile is.</summary>
    private const float TILE = 16;
    private const int TILES = 5;

    /// <summary>One layer, and the share of the camera's way by which it passes. What only an upright window shows is drawn smaller.</summary>
    public sealed class Layer
    {
        public string picture = "";
        public float rate, height, scale = 1;
        public int order;

        internal Transform? Place { get; set; }
    }

    public Camera view = null!;
    /// <summary>From the farthest to the nearest.</summary>
    public List<Layer> layers = [];
    /// <summary>What stands between the layers, who cheers there, and who crosses the sky.</summary>
    public RunnerRow sights = null!, onlookers = null!;
    public RunnerTraveller traveller = null!;

    public void Show(RunnerActChunkDataSO act, int levelDistance)
    {
        for (int i = 0; i < layers.Count; i++)
        {
            SceneObject place = new(layers[i].picture, Transform);
            for (int tile = 0; tile < TILES; tile++)
            {
                SpriteRenderer picture = new SceneObject("Tile", place.Transform).AddComponent<SpriteRenderer>();
                picture.sprite = Assets.Load<Sprite>($"{act.Scenery}/{layers[i].picture}");
                picture.sortingOrder = layers[i].order;
                picture.Transform.LocalPosition = new Vector3((tile - TILES / 2) * TILE, layers[i].height, 0);
                picture.Transform.LocalScale = new Vector3(layers[i].scale, layers[i].scale, 1);
            }
            layers[i].Place = place.Transform;
        }
        OnLateFrame();
        if (act.Air.IsAlive) act.Air.Copy(view.Transform);
        sights.Show(act.Sights, levelDistance);
        onlookers.Show(act.Onlookers, levelDistance);
        traveller.Show(act.Traveller);
    }

    public override void OnLateFrame()
    {
        float x = view.Position.X;
        foreach (Layer layer in layers)
        {
            float passed = x * layer.rate % TILE;
            if (layer.Place.IsAlive) layer.Place.LocalPosition = new Vector3(x - passed, 0, 0);
        }
    }
}
