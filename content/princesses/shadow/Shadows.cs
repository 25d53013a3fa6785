namespace World;

/// <summary>What lies on the floor under somebody who may also fly.</summary>
static class Shadows
{
    public static Drawing[] All => [Soft()];

    private static Drawing Soft()
    {
        var art = new Drawing("princesses/shadow/shadow", 192, 36, "Shadow of a princess", left: -96, top: -16);
        art.ContactShadow(0, 2, 92, 15, .55);
        return art;
    }
}
