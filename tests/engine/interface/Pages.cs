namespace Tests;

/// <summary>Short ways to put an interface together for a test or a gallery.</summary>
internal static class Pages
{
    public static T Add<T>(this Transform parent, string name, float x, float y, float width, float height) where T : Component, new()
    {
        SceneObject thing = new(name, parent);
        RectTransform rect = (RectTransform)thing.Transform;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SizeDelta = new Vector2(width, height);
        return thing.AddComponent<T>();
    }
}
