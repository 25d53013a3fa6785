/// <summary>A toy on which a princess simply has a good time.</summary>
public sealed class PlainToy : ToyBase;
