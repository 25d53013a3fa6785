/*
 * Paints the SVG drawings whose paths start with a given text into labelled cells and saves them
 * as PNG sheets. Write is an iterator: nothing happens until the caller goes through it, and each
 * sheet is painted when its turn comes. The drawings of a sheet are painted in parallel but in
 * order, then drawn one by one on a single canvas.
 */
using SkiaSharp;

namespace ContentBuild.Pictures;

/// <summary>Drawings side by side on a warm wall, to be looked at.</summary>
public static class ContactSheet
{
    private const int CELL = 300, GAP = 14, LABEL = 22, LARGEST_ROWS = 7;

    /// <returns>The PNG files written: SHEET.png, SHEET-2.png and so on.</returns>
    public static IEnumerable<string> Write(ContentTree tree, string folder, string sheet)
    {
        // This compares text and not whole folder names, so "app/ic" also finds "app/icon/32.svg".
        string[] drawings = [.. tree.WithEnding(".svg").Where(path => path.StartsWith(folder, StringComparison.Ordinal))];
        // The factor makes a sheet wider than high: 20 drawings give 6 columns and 4 rows. At
        // least one column is kept because Chunk refuses a size of zero.
        int columns = Math.Clamp((int)Math.Ceiling(Math.Sqrt(drawings.Length * 1.4)), 1, 8);
        int number = 0;
        foreach (string[] part in drawings.Chunk(columns * LARGEST_ROWS))
        {
            int rows = (part.Length + columns - 1) / columns;
            using SKBitmap bitmap = new(GAP + columns * (CELL + GAP), GAP + rows * (CELL + LABEL + GAP));
            using SKCanvas canvas = new(bitmap);
            using SKFont font = new(SKTypeface.FromFile(Path.Combine(tree.Root, "fonts/Nunito_700Bold.ttf")), 14);
            using SKPaint ink = new() { Color = SKColor.Parse("#4b2146"), IsAntialias = true };
            canvas.Clear(SKColor.Parse("#f3c9b8"));
            (string Path, SKBitmap Picture)[] painted = [.. part.AsParallel().AsOrdered().Select(path => (path, Paint(new SvgPicture(tree.ReadText(path)))))];
            for (int i = 0; i < painted.Length; i++)
            {
                (string path, SKBitmap picture) = painted[i];
                float left = GAP + i % columns * (CELL + GAP), top = GAP + i / columns * (CELL + LABEL + GAP);
                canvas.DrawBitmap(picture, left + (CELL - picture.Width) / 2, top + (CELL - picture.Height) / 2, SKSamplingOptions.Default);
                // The label starts at the last folder named: "app/icon" shows "icon/32", without
                // the ending.
                canvas.DrawText(path[(folder.Length > 0 ? folder.LastIndexOf('/') + 1 : 0)..^4], left + CELL / 2, top + CELL + 14, SKTextAlign.Center, font, ink);
                picture.Dispose();
            }
            string file = ++number == 1 ? sheet : $"{Path.ChangeExtension(sheet, null)}-{number}.png";
            using FileStream to = File.Create(file);
            bitmap.Encode(to, SKEncodedImageFormat.Png, 90);
            yield return file;
        }

        // Small drawings grow to twice their size at most: one of 100 gets 200 pixels and not 300.
        static SKBitmap Paint(SvgPicture picture) => picture.Paint(Math.Min(2, CELL / Math.Max(picture.Width, picture.Height)));
    }
}
