/*
 * Measures how 20,000 sprites are drawn into a list and sorted. The camera, the sprites and the
 * list are made once, before the returned action, which only fills and sorts the list.
 */
namespace Bench;

/// <summary>What it costs to get pictures ready for the graphics card, without the card's own work.</summary>
public static class Pictures
{
    private const int SPRITES = 20_000;

    public static IEnumerable<Row> Rows =>
    [
        new("20,000 turned sprites, sorted by depth and written", 3, () =>
        {
            Sprite sprite = new(Texture.Of(64, 64, new byte[64 * 64 * 4]));
            Camera camera = new SceneObject("Camera").AddComponent<Camera>();
            SpriteRenderer[] all = [.. Enumerable.Range(0, SPRITES).Select(i =>
            {
                SceneObject thing = new($"Sprite {i}");
                // A grid of 160 by 125 with mixed depths. As 7919 and 20,000 share no factor, no
                // depth comes twice: sprites 1, 2 and 3 get 7.919, 15.838 and 3.757. The sort
                // therefore never finds its work already done.
                thing.Transform.LocalPosition = new Vector3(i % 160 / 10f, i / 160 / 15f, i * 7919 % SPRITES / 1000f);
                thing.Transform.LocalAngles = new Vector3(0, 0, i);
                SpriteRenderer shown = thing.AddComponent<SpriteRenderer>();
                shown.sprite = sprite;
                return shown;
            })];
            DrawList list = new();
            return () =>
            {
                list.Begin(camera);
                foreach (SpriteRenderer one in all) one.Draw(list);
                list.Sort();
            };
        }),
    ];
}
