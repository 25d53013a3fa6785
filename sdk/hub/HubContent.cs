using KamoKIDS.Subscription;

namespace KamoKIDS;

/// <summary>The hub's templates and texts by the names it knows them by. (In its own namespaces the word Assets means something else.)</summary>
public static class HubContent
{
    private const string FOLDER = "hub/";

    public static T? Load<T>(string path) where T : Asset => Assets.Load<T>(FOLDER + path);

    /// <summary>
    /// A new object made from a template; none if there is no such template. What is drawn for the screen's shape shrinks as a whole
    /// where that is squarer than 4:3.
    /// </summary>
    public static SceneObject? Make(string template, Transform? parent = null)
    {
        SceneObject? made = Load<Template>(template).OrNone?.Copy(parent);
        if (made.IsAlive && made.GetComponent<Canvas>() is { } canvas && canvas.referenceSize.Y > canvas.referenceSize.X == SubscriptionRoot.PortraitMode)
            canvas.SmallestSize = SubscriptionRoot.PortraitMode ? new Vector2(1536, 2048) : new Vector2(2048, 1536);
        return made;
    }
}
