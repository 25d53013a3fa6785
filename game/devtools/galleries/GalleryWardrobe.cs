/// <summary>Everything of one type on three kinds of princesses, from the front and from both sides. The script line <c>wear Top</c> chooses the type, <c>wear Top1</c> a single thing, and <c>wear Top1 sit run</c> what they do in it.</summary>
public sealed class GalleryWardrobe : Component
{
    private const float WIDTH = 15.6f, HEIGHT = 8.6f, FIGURE_WIDTH = 2.1f, FIGURE_HEIGHT = 4.1f;
    private static readonly string[] kinds = ["princess/baroque", "princess/cloud", "princess/forest"], walking = ["idle", "walk", "walk"];

    private readonly List<SceneObject> figures = [];

    public SkeletonData data = null!;

    public override void OnStarted()
    {
        // Without further words the very array walking is passed on, which Show recognises by
        // reference.
        Script.Add("wear", line => Show(line[0], line.Count > 1 ? [.. Enumerable.Range(1, line.Count - 1).Select(word => line[word])] : walking));
        Show(nameof(ClothType.Top), walking);
    }

    private void Show(string wanted, string[] clips)
    {
        foreach (SceneObject figure in figures) figure.DestroyNow();
        figures.Clear();
        string start = "items/" + wanted;
        // An exact skin name gives one item. Otherwise it is a prefix that must not be followed by
        // a letter: Top takes items/Top1, but not items/TopHat.
        string[] items = data.FindSkin(start) is not null ? [start] : [.. data.Skins.Keys.Where(name => name.StartsWith(start, StringComparison.Ordinal) && !char.IsLetter(name[start.Length]))];
        int count = items.Length * kinds.Length * clips.Length;
        // Cells get roughly a figure's proportions, and the columns are a multiple of the clips,
        // so one look never breaks across rows. One item with three kinds and three clips gives 9
        // figures: the root is about 5.6, which makes 6 columns and 2 rows.
        int columns = (int)MathF.Ceiling(MathF.Sqrt(count * WIDTH / FIGURE_WIDTH * FIGURE_HEIGHT / HEIGHT) / clips.Length) * clips.Length, rows = (count + columns - 1) / columns;
        Vector2 cell = new(WIDTH / columns, HEIGHT / rows);
        float scale = MathF.Min(cell.X / FIGURE_WIDTH, cell.Y / FIGURE_HEIGHT);
        for (int i = 0; i < count; i++)
        {
            // Clips change fastest, then kinds, then items: with three clips, figure 4 has look 1,
            // thus the second kind in its second clip.
            int look = i / clips.Length;
            SceneObject figure = SceneObject.Draft(items[look / kinds.Length]);
            figures.Add(figure);
            SkeletonRenderer shown = figure.AddComponent<SkeletonRenderer>();
            shown.data = data;
            figure.Transform.SetParent(Transform, keepsPlace: false);
            figure.Transform.LocalPosition = new Vector3((i % columns + 0.5f) * cell.X - WIDTH / 2, HEIGHT / 2 - (i / columns + 0.95f) * cell.Y, 0);
            figure.Transform.LocalScale = new Vector3(scale);
            // The clothes are added to a copy, as the kind's own skin is shared by all its
            // figures.
            Skin worn = data.FindSkin(kinds[look % kinds.Length])!.Copy(figure.Name);
            worn.Add(data.FindSkin(figure.Name)!);
            shown.Wear(worn);
            Clip clip = data.FindClip(clips[i % clips.Length]) ?? throw new PlayFailed($"there is no clip '{clips[i % clips.Length]}'");
            // Only the third clip of the default trio is mirrored. The same three words typed into
            // the script make another array and are not.
            shown.Tracks.Set(clip.Track, clip, isLoop: true, isMirrored: clips == walking && i % clips.Length == 2);
        }
    }
}
