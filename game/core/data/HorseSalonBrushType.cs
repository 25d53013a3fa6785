/// <summary>The brushes of the horse salon. Saved games hold these numbers.</summary>
public enum HorseSalonBrushType { Default = 0, AdBrush = 1, RadialBrush = 2, UnicornBrush = 3, None = 4 }
