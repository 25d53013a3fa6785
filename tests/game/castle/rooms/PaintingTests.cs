/*
 * Checks how saved pictures get onto the walls of the MainRoom. A first short game writes a
 * picture that is too large, one that cannot be replaced and a damaged one into a data folder, and
 * a second game starts on that folder and hangs them. Afterwards the files themselves are read, to
 * see which were rewritten.
 */
namespace Tests;

public sealed class PaintingTests
{
    [Fact]
    public void Pictures_that_the_player_has_coloured_hang_on_the_wall_and_the_room_reaches_as_far_as_they_do()
    {
        string folder = Directory.CreateTempSubdirectory("crownlings-").FullName, files = Directory.CreateDirectory(Path.Combine(folder, "files")).FullName;
        string large = Path.Combine(files, "Picture0.png"), damaged = Path.Combine(files, "Picture2.png"), stuck = Path.Combine(files, "Picture3.png");
        using (GamePlay.Start(begin: static () => { }))
        {
            File.WriteAllBytes(large, new Texture(1200, 900).ToPng());
            File.Copy(large, stuck);
            Directory.CreateDirectory(stuck + ".new"); // nobody can write a smaller copy there
            // Only the first 200 bytes of the PNG are kept, so it cannot be read as a picture.
            File.WriteAllBytes(damaged, new Texture(400, 300).ToPng()[..200]);
        }
        byte[] left = File.ReadAllBytes(damaged);

        using (GamePlay play = GamePlay.Start("MainRoom", data: folder))
        {
            Painting shown = play.Find<Painting>("Painting1");
            Assert.Equal(new Vector2(400, 300), shown.rend.sprite!.Texture.Size);
            // Picture3 could not be saved smaller, yet it is shown at a third of 1200 by 900 like
            // the other.
            Assert.Equal(new Vector2(400, 300), play.Find<Painting>("Painting4").rend.sprite!.Texture.Size);
            shown.Position = shown.Position with { X = -30 };
            RoomBase.Instance.ExtendRoom(false);
            // With a painting at -30 the room reaches 8 further, to 38.
            Assert.Equal(38, RoomBase.Instance.RoomWidthLeft);
            Assert.False(SceneObject.FindAll<Painting>().Exists(static painting => painting.pictureIndex == 1));
            Assert.False(play.Object("Painting3").Active);
            Assert.Contains(play.Messages, static line => line.Text.Contains("Picture 2 cannot be shown"));
        }
        Assert.Equal(new Vector2(400, 300), Texture.Of(File.ReadAllBytes(large)).Size); // saved at its new size
        Assert.Equal(left, File.ReadAllBytes(damaged));
        Directory.Delete(folder, recursive: true);
    }
}
