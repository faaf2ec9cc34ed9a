using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// How something is painted, as values by name. Painters take the texture, its scale and offset, and "_Color" from
/// here; whatever else is set is kept for whoever asks.
/// </summary>
public sealed class Material(string shader = "Plain")
{
    readonly Dictionary<string, Vector4> values = [];
    readonly Dictionary<string, Texture?> textures = [];

    public string Shader { get; set; } = shader;
    public Texture? Texture
    {
        get => TextureOf("_MainTex");
        set => Set("_MainTex", value);
    }

    /// <summary>How often the texture repeats along and across, and how far it is shifted, in whole textures.</summary>
    public Vector2 Scale = Vector2.One;
    public Vector2 Offset;
    public Colour Colour
    {
        get => Has("_Color") ? ColourOf("_Color") : Colour.White;
        set => Set("_Color", value);
    }

    public bool Has(string name) => values.ContainsKey(name) || textures.ContainsKey(name);

    public Vector4 Vector(string name) => values.GetValueOrDefault(name);

    public Colour ColourOf(string name)
    {
        var value = Vector(name);
        return new(value.X, value.Y, value.Z, value.W);
    }

    public Texture? TextureOf(string name) => textures.GetValueOrDefault(name);

    public void Set(string name, Vector4 value) => values[name] = value;

    public void Set(string name, Colour value) => values[name] = new(value.R, value.G, value.B, value.A);

    public void Set(string name, Texture? value) => textures[name] = value;

    public Material Copy()
    {
        var copy = new Material(Shader) { Scale = Scale, Offset = Offset };
        foreach (var (name, value) in values)
            copy.values[name] = value;
        foreach (var (name, value) in textures)
            copy.textures[name] = value;
        return copy;
    }
}
