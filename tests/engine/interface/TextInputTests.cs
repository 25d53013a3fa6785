/*
 * Drives text fields of the widget gallery by typed characters and taps, and checks text, focus,
 * clipboard and the signals they send. A test opens the gallery scene first, then gives a field
 * the focus, since typing without it is lost. Editing keys are characters like any other and
 * travel in the same string as letters.
 */
namespace Tests;

public sealed class TextInputTests
{
    private static TextInput Field(GamePlay play) => play.Find<TextInput>("Field");

    private static GamePlay Open()
    {
        GamePlay play = GamePlay.Start(scene: "GalleryWidgets");
        play.Until("object Widgets");
        play.Step(3);
        return play;
    }

    /// <summary>
    /// The keys arrive together in one step, so a field has to work them off in order within a
    /// single frame.
    /// </summary>
    private static void Press(GamePlay play, params char[] keys)
    {
        Touches.Type(new string(keys));
        play.Step();
    }

    [Fact]
    public void Keys_write_move_select_and_delete()
    {
        using GamePlay play = Open();
        TextInput field = Field(play);
        List<string> heard = [];
        field.Changed.Add(text => heard.Add(text));
        field.Submitted.Add(_ => heard.Add("(submitted)"));
        field.Ended.Add(_ => heard.Add("(ended)"));

        play.Do("type \"lost\""); // nobody has the focus
        play.Tap("Field");
        play.Do("type \"Annba\"");
        // From "Annba" the caret steps before the last letter, deletes the b, and adds the mark at
        // the end.
        Press(play, Key.LEFT, Key.BACK, Key.END, '!');
        Assert.Equal("Anna!", field.Text);
        // The two selected characters, "a!", are cut from the end and pasted at the start.
        Press(play, Key.SELECT_LEFT, Key.SELECT_LEFT, Key.CUT, Key.HOME, Key.PASTE, Key.ENTER);
        Assert.Equal("a!Ann", field.Text);
        // Only the last seven entries count, because typing may have reported shorter texts
        // before.
        Assert.Equal(["Annba", "Anna", "Anna!", "Ann", "a!Ann", "(submitted)", "(ended)"], heard[^7..]);
        Assert.False(field.IsFocused);

        play.Tap("Field");
        play.Tap("PlayButton");
        Assert.False(field.IsFocused);
    }

    [Theory]
    [InlineData(TextContent.Number, "a1b-2", "12")]
    [InlineData(TextContent.Decimal, "1.5.0", "1.50")]
    [InlineData(TextContent.Email, "an na@house.com", "anna@house.com")]
    [InlineData(TextContent.Standard, "<b>bold</b>", "<b>bold</b>")]
    public void A_field_takes_only_what_belongs_in_it(TextContent content, string typed, string taken)
    {
        using GamePlay play = Open();
        Field(play).Content = content;
        Field(play).Focus();
        play.Do($"type \"{typed}\"");
        Assert.Equal(taken, Field(play).Text);
    }

    [Fact]
    public void A_password_is_never_seen_or_copied()
    {
        using GamePlay play = Open();
        TextInput secret = play.Find<TextInput>("Secret");
        play.Tap("Secret");
        play.Do("type \"open sesame please\"");
        Press(play, Key.SELECT_ALL, Key.COPY);
        // Of the 18 characters typed the field keeps 12, and its label shows one dot for each.
        Assert.Equal(("open sesame ", "", new string('\u2022', 12)), (secret.Text, Device.Clipboard, secret.label.Text));
    }
}
