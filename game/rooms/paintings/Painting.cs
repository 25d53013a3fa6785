/// <summary>A frame on the wall for a picture that the player has coloured.</summary>
public abstract class Painting : Component
{
    public int pictureIndex;

    public abstract void Init();
}
