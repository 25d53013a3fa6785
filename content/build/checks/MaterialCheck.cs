/*
 * Holds the names of a material's colours, numbers and pictures against the properties of its
 * effect, and points at the line in the .data source that sets the name.
 */
using Engine;
using Material = Engine.Material;

namespace ContentBuild.Checks;

/// <summary>A material sets only what its effect reads.</summary>
internal sealed class MaterialCheck : IContentCheck
{
    public IEnumerable<Gap> Find(ContentTree tree)
    {
        foreach (string path in Assets.PathsOf<Material>())
        {
            Material material = Assets.Load<Material>(path)!;
            string file = $"{path}.data";
            // _Color and _MainTex pass with any effect. Except also removes duplicates, so a name
            // set both as colour and as number is reported once.
            foreach (string name in material.Colors.Keys.Concat(material.Numbers.Keys).Concat(material.Pictures.Keys).Except(["_Color", "_MainTex", .. material.Effect.Properties]))
                yield return new Gap($"content/{file}", tree.LineOf(file, name), $"The effect {material.Effect.Name} reads no '{name}'.{Nearest.Hint(name, material.Effect.Properties)}");
        }
    }
}
