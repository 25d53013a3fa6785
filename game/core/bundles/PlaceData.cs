/// <summary>What the bundle of a place brings for it. Its own type stands with the place.</summary>
public abstract class PlaceData : Asset;
