using System.Numerics;
using Raylib_cs;

namespace Engine.Platform;

/// <summary>A program for the graphics card. Values are set by name after Use.</summary>
public sealed unsafe class Shader
{
    readonly uint id;
    readonly Dictionary<string, int> places = [];

    /// <summary>Both parts in GLSL 330, without the version line.</summary>
    public Shader(string vertex, string fragment)
    {
        if (Gpu.Ready)
            id = Raylib.LoadShaderFromMemory("#version 330\n" + vertex, "#version 330\n" + fragment).Id;
        if (Gpu.Ready && (id == 0 || id == Rlgl.GetShaderIdDefault()))
            throw new InvalidOperationException("The graphics driver refused a shader:\n" + fragment);
    }

    public void Use()
    {
        if (Gpu.Ready)
            Rlgl.EnableShader(id);
    }

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    /// <summary>For row vectors, as System.Numerics multiplies.</summary>
    public void Set(string name, in Matrix4x4 value)
    {
        if (Gpu.Ready)
            Rlgl.SetUniformMatrix(Place(name), Matrix4x4.Transpose(value));
    }

    public void Set(string name, int slot, Drawing.Texture texture) => Set(name, slot, texture.Use());

    internal void Set(string name, int slot, uint texture)
    {
        if (!Gpu.Ready)
            return;
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(name, &slot, ShaderUniformDataType.Int);
        Rlgl.ActiveTextureSlot(0);
    }

    void Set(string name, void* value, ShaderUniformDataType type)
    {
        if (Gpu.Ready)
            Rlgl.SetUniform(Place(name), value, (int)type, 1);
    }

    int Place(string name)
    {
        if (places.TryGetValue(name, out int at))
            return at;
        return places[name] = Raylib.GetShaderLocation(new Raylib_cs.Shader { Id = id }, name);
    }
}
