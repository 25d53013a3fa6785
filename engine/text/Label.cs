using System.Runtime.InteropServices;

namespace Engine;

public enum TextAlign { Left, Center, Right }
public enum TextPlace { Top, Middle, Bottom }
/// <summary>What becomes of text that does not fit its rectangle. To shrink means smaller letters, as far as they can be read.</summary>
public enum TextOverflow { Visible, Cut, Ellipsis, Shrink }

/// <summary>
/// Text on a canvas. With tags on, <c>&lt;color=#FF8800&gt;</c>, <c>&lt;size=50&gt;</c> or <c>&lt;size=120%&gt;</c>, <c>&lt;b&gt;</c>,
/// <c>&lt;link=ID&gt;</c>, <c>&lt;mspace=0.6em&gt;</c> (each closed by its <c>&lt;/…&gt;</c>), <c>&lt;sprite=0, tint=1&gt;</c> and
/// <c>&lt;br&gt;</c> mean something.
/// </summary>
public sealed class Label : Graphic
{
    private const float SMALLEST_SHARE = 0.55f, SHRINK_STEP = 0.05f, TOLERANCE = 0.5f;

    private readonly TextLayout layout = new();
    private List<Stamp> stamps = [], fresh = [];
    private string? text = "";
    private char[] typed = [];
    private int typedLength;
    private bool isUnread = true, isUnplaced = true;
    private Vector2 placedIn, textSize;
    /// <summary>Of the type size, as the text was last read.</summary>
    private float readShare = 1;
    private Vector2[]? shifts;
    private float stampedAt;
    private int stampedVersion;

    /// <summary>A letter as it is drawn: a rectangle of this label, filled with a piece of a texture.</summary>
    private record struct Stamp(int Letter, Texture Page, Vector2 Low, Vector2 High, Vector2 PictureLow, Vector2 PictureHigh, Color Color, bool IsOwnColor);

    /// <summary>What <c>&lt;sprite=0&gt;</c> and so on show.</summary>
    public List<Sprite> sprites = [];

    [Data]
    public string Text
    {
        get => text ??= new string(typed, 0, typedLength);
        set
        {
            if (text == value) return;
            text = value;
            Reread();
        }
    }

    [Data] public Font? Font { get; set => Reread(ref field, value); }
    /// <summary>The type size in units of the canvas.</summary>
    [Data] public float FontSize { get; set => Reread(ref field, value); } = 48;
    [Data] public TextAlign Align { get; set => Replace(ref field, value); } = TextAlign.Center;
    [Data] public TextPlace Place { get; set => Replace(ref field, value); } = TextPlace.Middle;
    [Data] public TextOverflow Overflow { get; set => Replace(ref field, value); }
    /// <summary>Breaks lines at the rectangle's width.</summary>
    [Data] public bool Wraps { get; set => Replace(ref field, value); } = true;
    [Data] public bool HasTags { get; set => Reread(ref field, value); } = true;
    [Data] public float LineSpacing { get; set => Reread(ref field, value); } = 1;
    /// <summary>All digits take this share of the font size, so that a counting number does not tremble; 0 leaves them as they are.</summary>
    [Data] public float DigitWidth { get; set => Reread(ref field, value); }
    /// <summary>In units of the canvas.</summary>
    [Data] public float OutlineWidth { get; set => Replace(ref field, value); }
    [Data] public Color OutlineColor { get; set => Replace(ref field, value); } = Color.White;
    /// <summary>Where the text's shadow falls, in units of the canvas; none at (0, 0).</summary>
    [Data] public Vector2 ShadowOffset { get; set => Replace(ref field, value); }
    [Data] public Color ShadowColor { get; set => Replace(ref field, value); } = new(0, 0, 0, 0.35f);

    internal TextLayout Layout
    {
        get
        {
            LayOut();
            return layout;
        }
    }

    /// <summary>For texts that change all the time: nothing is allocated.</summary>
    public void SetText(ReadOnlySpan<char> newText)
    {
        if (newText.SequenceEqual(Content)) return;
        if (typed.Length < newText.Length) typed = new char[newText.Length * 2];
        newText.CopyTo(typed);
        typedLength = newText.Length;
        text = null;
        Reread();
    }

    public void SetNumber(int number)
    {
        Span<char> digits = stackalloc char[11];
        number.TryFormat(digits, out int length, provider: System.Globalization.CultureInfo.InvariantCulture);
        SetText(digits[..length]);
    }

    /// <summary>The size that the text takes where its lines may be this wide.</summary>
    public override Vector2 PreferredSize(float width)
    {
        Read();
        return layout.Measure(width);
    }

    /// <summary>The width of the text without any wrapping, and its height within the label's width.</summary>
    public float PreferredWidth => PreferredSize(float.PositiveInfinity).X;
    public float PreferredHeight => PreferredSize(Wraps ? RectTransform.Size.X : float.PositiveInfinity).Y;

    /// <summary>The id of the link at a pixel of the window, or none.</summary>
    public string? LinkAt(Vector2 pixel)
    {
        if (!Canvas.IsAlive || !Canvas.TryLocate(pixel, Transform, out Vector2 point)) return null;
        int letter = Layout.LetterAt(point - Corner);
        return letter >= 0 && layout.Letters[letter].Link is > 0 and int link ? layout.Link(link) : null;
    }

    // ---- letters that stand elsewhere than they would

    public int LetterCount => Layout.Letters.Length;

    public bool IsLetterSeen(int letter) => Layout.Letters[letter] is { Kind: LetterKind.Ink or LetterKind.Sprite, IsHidden: false };

    /// <summary>The undistorted corners of a letter as the label sees them: lower left, upper left, upper right, lower right.</summary>
    public void GetCorners(int letter, Span<Vector2> corners)
    {
        ref Letter at = ref Layout.Letters[letter];
        Rect ink = at.Glyph?.Ink ?? new Rect(0, 0, at.Advance / at.Size, 1);
        Vector2 low = Corner + new Vector2(at.X + at.Shift, at.Y) + ink.Min * at.Size, high = low + ink.Size * at.Size;
        corners[0] = low;
        corners[1] = new Vector2(low.X, high.Y);
        corners[2] = high;
        corners[3] = new Vector2(high.X, low.Y);
    }

    /// <summary>Moves the four corners of a letter, until the text changes.</summary>
    public void ShiftCorners(int letter, Vector2 lowerLeft, Vector2 upperLeft, Vector2 upperRight, Vector2 lowerRight)
    {
        int needed = LetterCount * 4;
        if (shifts is null || shifts.Length < needed) shifts = new Vector2[needed];
        (shifts[letter * 4], shifts[letter * 4 + 1], shifts[letter * 4 + 2], shifts[letter * 4 + 3]) = (lowerLeft, upperLeft, upperRight, lowerRight);
    }

    // ---- layout

    private ReadOnlySpan<char> Content => text is not null ? text : typed.AsSpan(0, typedLength);

    /// <summary>The upper left corner of the text's own coordinates.</summary>
    private Vector2 Corner
    {
        get
        {
            Rect rect = RectTransform.Rect;
            float free = rect.Height - textSize.Y;
            return new Vector2(rect.X, rect.Max.Y - (Place == TextPlace.Top ? 0 : Place == TextPlace.Middle ? free / 2 : free));
        }
    }

    private void Reread()
    {
        isUnread = isUnplaced = true;
        shifts = null;
        if (IsEffective) RectTransform.MarkLayout();
    }

    private void Reread<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Reread();
    }

    private void Replace<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isUnplaced = true;
    }

    private void Read(float share = 1)
    {
        if (!isUnread && readShare == share) return;
        (isUnread, isUnplaced, readShare) = (false, true, share);
        layout.Read(Content, new TextStyle(Font.OrNone ?? Engine.Font.Standard, FontSize * share, LineSpacing, DigitWidth, HasTags, sprites));
    }

    private void LayOut()
    {
        Vector2 room = RectTransform.Size;
        if (!isUnplaced && room == placedIn) return;
        float width = Wraps ? room.X : float.PositiveInfinity;
        Read();
        if (Overflow == TextOverflow.Shrink)
            for (float share = 1; share > SMALLEST_SHARE && layout.Measure(width) is var size && (size.X > room.X + TOLERANCE || size.Y > room.Y + TOLERANCE);) Read(share -= SHRINK_STEP);
        isUnplaced = false;
        placedIn = room;
        textSize = layout.Place(width, Align, room.X);
        if (Overflow is TextOverflow.Cut or TextOverflow.Ellipsis) textSize = layout.Cut(room, Overflow == TextOverflow.Ellipsis);
        stampedAt = 0;
    }

    // ---- drawing

    public override void Draw(DrawList list, Color color)
    {
        LayOut();
        GlyphAtlas atlas = GlyphAtlas.Current;
        float scale = Canvas!.Scale;
        if (stampedAt != scale || stampedVersion != atlas.Version) Restamp(atlas, scale);
        Matrix4x4 world = Transform.World;
        Vector2 corner = Corner;
        Span<Stamp> all = CollectionsMarshal.AsSpan(stamps);
        for (int first = 0; first < all.Length;)
        {
            int end = first + 1;
            while (end < all.Length && all[end].Page == all[first].Page) end++;
            Span<Vertex> points = list.AddQuads(all[first].Page.Plain, end - first);
            for (int i = first; i < end; i++) Put(points.Slice((i - first) * 4, 4), all[i], corner, world, color);
            first = end;
        }
    }

    private void Put(Span<Vertex> points, in Stamp stamp, Vector2 corner, in Matrix4x4 world, Color color)
    {
        uint shade = (stamp.IsOwnColor ? stamp.Color.WithAlpha(stamp.Color.A * color.A) : color * stamp.Color).Premultiplied;
        Vector2 low = corner + stamp.Low, high = corner + stamp.High;
        Vector2 lowerLeft = low, upperLeft = new(low.X, high.Y), upperRight = high, lowerRight = new(high.X, low.Y);
        int at = stamp.Letter * 4;
        if (at < shifts?.Length)
        {
            lowerLeft += shifts[at];
            upperLeft += shifts[at + 1];
            upperRight += shifts[at + 2];
            lowerRight += shifts[at + 3];
        }
        points[0] = new Vertex(Vector3.Transform(new Vector3(lowerLeft, 0), world), shade, new Vector2(stamp.PictureLow.X, stamp.PictureHigh.Y), default);
        points[1] = new Vertex(Vector3.Transform(new Vector3(upperLeft, 0), world), shade, stamp.PictureLow, default);
        points[2] = new Vertex(Vector3.Transform(new Vector3(upperRight, 0), world), shade, new Vector2(stamp.PictureHigh.X, stamp.PictureLow.Y), default);
        points[3] = new Vertex(Vector3.Transform(new Vector3(lowerRight, 0), world), shade, stamp.PictureHigh, default);
    }

    /// <summary>Finds the picture of each letter: first all shadows, then all outlines, then the faces. Until every one is there, the text stays as it was.</summary>
    private void Restamp(GlyphAtlas atlas, float scale)
    {
        fresh.Clear();
        bool isComplete = true;
        if (ShadowOffset != Vector2.Zero && ShadowColor.A > 0) isComplete &= StampLayer(atlas, scale, OutlineWidth, ShadowOffset, ShadowColor, isFace: false);
        if (OutlineWidth > 0) isComplete &= StampLayer(atlas, scale, OutlineWidth, Vector2.Zero, OutlineColor, isFace: false);
        isComplete &= StampLayer(atlas, scale, 0, Vector2.Zero, Color.White, isFace: true);
        if (!isComplete) return;
        (stamps, fresh) = (fresh, stamps);
        (stampedAt, stampedVersion) = (scale, atlas.Version);
    }

    private bool StampLayer(GlyphAtlas atlas, float scale, float growth, Vector2 offset, Color color, bool isFace)
    {
        bool isComplete = true;
        Span<Letter> letters = layout.Letters;
        for (int i = 0; i < letters.Length; i++)
        {
            ref Letter letter = ref letters[i];
            if (letter.IsHidden) continue;
            if (letter.Kind == LetterKind.Sprite && isFace) StampSprite(i, letter);
            if (letter.Kind != LetterKind.Ink) continue;
            int pixels = Math.Clamp((int)MathF.Round(letter.Size * scale), 4, GlyphAtlas.LARGEST);
            float unit = letter.Size / pixels; // canvas units a pixel takes
            isComplete &= atlas.TryFind(letter.Glyph!, pixels, (int)MathF.Round(growth / unit * 4), out GlyphPlace place);
            if (!isComplete) continue; // the others are asked for as well
            Vector2 low = new Vector2(letter.X + letter.Shift, letter.Y) + offset + new Vector2(place.Left, place.Top - place.Height) * unit;
            Vector2 corner = new Vector2(place.X, place.Y) / place.Page.Size, size = new Vector2(place.Width, place.Height);
            bool isOwnColor = !isFace || letter.HasOwnColor;
            fresh.Add(new Stamp(i, place.Page, low, low + size * unit, corner, corner + size / place.Page.Size, isFace && letter.HasOwnColor ? letter.Color : color, isOwnColor));
        }
        return isComplete;
    }

    private void StampSprite(int number, in Letter letter)
    {
        Sprite sprite = letter.Sprite!;
        Vector2 low = new(letter.X, letter.Y - letter.Size * 0.15f), corner = sprite.Corner / sprite.Texture.Size;
        fresh.Add(new Stamp(number, sprite.Texture, low, low + new Vector2(letter.Advance, letter.Size), corner, corner + sprite.Size / sprite.Texture.Size, letter.Color, letter.HasOwnColor));
    }
}
