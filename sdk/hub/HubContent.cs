namespace KamoKIDS;

/// <summary>The hub's templates and texts by the names it knows them by. (In its own namespaces the word Assets means something else.)</summary>
public static class HubContent
{
    private const string FOLDER = "hub/";

    public static T? Load<T>(string path) where T : Asset => Assets.Load<T>(FOLDER + path);

    /// <summary>A new object made from a template; none if there is no such template.</summary>
    public static SceneObject? Make(string template, Transform? parent = null) => Load<Template>(template).OrNone?.Copy(parent);
}
