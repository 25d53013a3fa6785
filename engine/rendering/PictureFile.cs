namespace Engine;

/// <summary>Its reader knows the end only by standing there: sent past it by a damaged file, it would read on for ever.</summary>
internal sealed class PictureFile(byte[] file) : MemoryStream(file)
{
    public override long Seek(long offset, SeekOrigin loc) => Position = Math.Min(base.Seek(offset, loc), Length);
}
