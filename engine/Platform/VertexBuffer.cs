using Raylib_cs;

namespace Engine.Platform;

/// <summary>One value of a vertex, in the order of the struct's fields and of the shader's locations.</summary>
public enum Part
{
    Number,
    Pair,
    Vector3,
    Vector4,
    Colour,
}

/// <summary>Triangles on the graphics card, either fixed or written anew for each picture.</summary>
public sealed unsafe class VertexBuffer<T>
    where T : unmanaged
{
    const int PortionIndices = Backlog.PortionTriangles * 3;

    readonly uint array;
    readonly uint vertices;
    readonly uint indices;
    bool released;

    public int MaxIndices { get; }

    /// <summary>To be written anew for each picture.</summary>
    public VertexBuffer(int vertices, int indices, params ReadOnlySpan<Part> parts)
        : this([], vertices, [], indices, true, parts) { }

    /// <summary>Written once.</summary>
    public VertexBuffer(ReadOnlySpan<T> vertices, ReadOnlySpan<ushort> indices, params ReadOnlySpan<Part> parts)
        : this(vertices, vertices.Length, indices, indices.Length, false, parts) { }

    VertexBuffer(
        ReadOnlySpan<T> firstVertices,
        int vertexCount,
        ReadOnlySpan<ushort> firstIndices,
        int indexCount,
        bool changing,
        ReadOnlySpan<Part> parts
    )
    {
        MaxIndices = indexCount;
        if (!Gpu.Ready)
            return;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (T* data = firstVertices)
            vertices = Rlgl.LoadVertexBuffer(data, vertexCount * sizeof(T), changing);
        int at = 0;
        for (uint i = 0; i < parts.Length; i++)
        {
            bool colour = parts[(int)i] == Part.Colour;
            int numbers = colour ? 4 : (int)parts[(int)i] + 1;
            Rlgl.SetVertexAttribute(i, numbers, colour ? 0x1401 : 0x1406, colour, sizeof(T), at);
            Rlgl.EnableVertexAttribute(i);
            at += colour ? 4 : numbers * 4;
        }
        if (at != sizeof(T))
            throw new ArgumentException($"{typeof(T).Name} takes {sizeof(T)} bytes, its parts {at}.");
        fixed (ushort* data = firstIndices)
            indices = Rlgl.LoadVertexBufferElement(data, indexCount * 2, changing);
        Rlgl.DisableVertexArray();
    }

    public void Write(ReadOnlySpan<T> values)
    {
        if (!Gpu.Ready || values.IsEmpty)
            return;
        fixed (T* data = values)
            Rlgl.UpdateVertexBuffer(vertices, data, values.Length * sizeof(T), 0);
    }

    public void Write(ReadOnlySpan<ushort> values, int from = 0)
    {
        if (!Gpu.Ready || values.IsEmpty)
            return;
        Rlgl.EnableVertexArray(array);
        fixed (ushort* data = values)
            Rlgl.UpdateVertexBufferElements(indices, data, values.Length * 2, from * 2);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Part of the indices, as triangles.</summary>
    public void Draw(int from, int count)
    {
        if (!Gpu.Ready || count == 0)
            return;
        Rlgl.EnableVertexArray(array);
        for (int end = from + count; from < end; from += PortionIndices)
        {
            int portion = Math.Min(PortionIndices, end - from);
            Rlgl.DrawVertexArrayElements(from, portion, null);
            Backlog.Add(portion / 3);
        }
        Rlgl.DisableVertexArray();
    }

    public void Release()
    {
        if (released || !Gpu.Ready)
            return;
        released = true;
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
        Rlgl.UnloadVertexArray(array);
    }
}
