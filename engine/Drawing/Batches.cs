/*
 * Gathers drawings in shared vertex and index arrays and sends them to the graphics card with one
 * call for each batch. For each drawing a caller asks Room, fills the span from Take and then
 * calls Add, which files the drawing under a batch or drops it; Draw sends everything and empties
 * the arrays. A batch is a linked list of drawings, so its indices may lie scattered until Draw
 * copies them together. The shaders and the buffer are static, shared by all instances.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Platform;

namespace Engine.Drawing;

[StructLayout(LayoutKind.Sequential)]
readonly record struct FlatVertex(Vector3 At, Vector2 Uv, uint Colour);

/// <summary>
/// Triangles in clip space, gathered and drawn in few calls. A drawing joins an earlier batch of its kind
/// if it touches nothing that was drawn since.
/// </summary>
sealed class Batches
{
    /// <summary>
    /// Indices are ushort, so 65535 is the highest vertex they can name.
    /// </summary>
    const int MaxVertices = 65536;
    const int MaxIndices = MaxVertices * 3;
    const int LookBack = 24;

    /// <summary>
    /// First and Last are the ends of a chain through drawings; Low and High enclose the whole
    /// chain.
    /// </summary>
    record struct Batch(uint Texture, Look Look, Vector4? Clip, Vector2 Low, Vector2 High, int First, int Last);

    /// <summary>
    /// From and Count mark a run in indices; Next is the following drawing of the same batch, or -1
    /// at the end.
    /// </summary>
    record struct Drawing(Vector2 Low, Vector2 High, int From, int Count, int Next);

    static readonly Vector4 whole = new(-1, -1, 1, 1);
    static Shader? plain;
    static Shader? grey;
    static VertexBuffer<FlatVertex>? buffer;
    readonly FlatVertex[] vertices = ScratchArray.Of<FlatVertex>(MaxVertices);
    readonly ushort[] indices = ScratchArray.Of<ushort>(MaxIndices);
    readonly ushort[] sorted = ScratchArray.Of<ushort>(MaxIndices);
    Batch[] batches = new Batch[64];
    Drawing[] drawings = new Drawing[1024];
    int vertexCount;
    int indexCount;
    int batchCount;
    int drawingCount;
    /// <summary>
    /// Handed from Take to Add, so a second Take before Add would lose the first one's counts.
    /// </summary>
    int taken;
    int takenCorners;

    /// <summary>How many calls the last picture took.</summary>
    public int Calls { get; private set; }

    public void Clear() => vertexCount = indexCount = batchCount = drawingCount = 0;

    /// <summary>
    /// False means that the drawing fits only after the arrays are emptied; one too large even for
    /// empty arrays throws. The second argument is compared with the index limit, so it counts
    /// indices, three to a triangle.
    /// </summary>
    public bool Room(int corners, int triangles)
    {
        if (corners > MaxVertices || triangles > MaxIndices)
            throw new ArgumentException($"{corners} corners are too many for one drawing.");
        return vertexCount + corners <= MaxVertices && indexCount + triangles <= MaxIndices;
    }

    /// <summary>Room for the corners; to be followed by Add.</summary>
    public Span<FlatVertex> Take(int corners, int count, ReadOnlySpan<ushort> triangles)
    {
        // Written behind the last index, but indexCount moves on only in Add. With 100 vertices
        // stored, index 2 becomes 102.
        var to = indices.AsSpan(indexCount, count);
        for (int i = 0; i < to.Length; i++)
            to[i] = (ushort)(triangles[i] + vertexCount);
        taken = count;
        takenCorners = corners;
        vertexCount += corners;
        return vertices.AsSpan(vertexCount - corners, corners);
    }

    public void Add(uint texture, Look look, Vector4? clip, Vector2 low, Vector2 high)
    {
        int from = indexCount;
        var shown = clip ?? whole;
        if (!Overlap(low, high, new(shown.X, shown.Y), new(shown.Z, shown.W)))
        {
            // Nothing of it would show: the vertices are given back, and the next Take overwrites
            // its indices.
            vertexCount -= takenCorners;
            return;
        }
        // A clip that cuts nothing off is dropped, so that the drawing can share a batch with
        // unclipped ones.
        if (low.X >= shown.X && low.Y >= shown.Y && high.X <= shown.Z && high.Y <= shown.W)
            clip = null;
        // Only the visible part counts when looking for overlaps.
        low = Vector2.Max(low, new(shown.X, shown.Y));
        high = Vector2.Min(high, new(shown.Z, shown.W));
        indexCount += taken;
        if (drawingCount == drawings.Length)
            Array.Resize(ref drawings, drawingCount * 2);
        int own = drawingCount++;
        drawings[own] = new(low, high, from, taken, -1);

        // Goes from the newest batch back. Joining an older one draws this before all batches in
        // between, which is right only because it touches none of them. With picture, text,
        // picture, the second picture joins the first if it lies clear of the text: two calls
        // instead of three. The match is tested before the touch, since the end of a batch's own
        // chain is still drawn on top of that batch.
        for (int i = batchCount - 1; i >= Math.Max(0, batchCount - LookBack); i--)
        {
            ref var b = ref batches[i];
            if (b.Texture == texture && b.Look == look && b.Clip == clip)
            {
                drawings[b.Last].Next = own;
                b.Last = own;
                b.Low = Vector2.Min(b.Low, low);
                b.High = Vector2.Max(b.High, high);
                return;
            }
            if (Touches(b, low, high))
                break;
        }
        if (batchCount == batches.Length)
            Array.Resize(ref batches, batchCount * 2);
        batches[batchCount++] = new(texture, look, clip, low, high, own, own);
    }

    bool Touches(in Batch batch, Vector2 low, Vector2 high)
    {
        if (!Overlap(batch.Low, batch.High, low, high))
            return false;
        // The box around a batch can span empty space between its drawings, so a hit on it is
        // checked against each of them.
        for (int i = batch.First; i >= 0; i = drawings[i].Next)
            if (Overlap(drawings[i].Low, drawings[i].High, low, high))
                return true;
        return false;
    }

    /// <summary>
    /// Strict comparisons: boxes that only share an edge don't overlap.
    /// </summary>
    static bool Overlap(Vector2 low, Vector2 high, Vector2 l, Vector2 h) =>
        low.X < h.X && l.X < high.X && low.Y < h.Y && l.Y < high.Y;

    public void Draw(Target target)
    {
        Calls = batchCount;
        if (batchCount == 0 || !Gpu.Ready)
        {
            Clear();
            return;
        }
        Prepare();
        int at = 0;
        // Lays the chains end to end, so each batch becomes one unbroken run of indices. The loop
        // further down walks the chains in the same order to find where each run starts and ends.
        for (int i = 0; i < batchCount; i++)
        for (int d = batches[i].First; d >= 0; d = drawings[d].Next)
        {
            indices.AsSpan(drawings[d].From, drawings[d].Count).CopyTo(sorted.AsSpan(at));
            at += drawings[d].Count;
        }
        buffer!.Write(vertices.AsSpan(0, vertexCount));
        buffer.Write(sorted.AsSpan(0, at));
        Gpu.Blend(Mix.Over);
        Shader? current = null;
        at = 0;
        for (int i = 0; i < batchCount; i++)
        {
            ref var b = ref batches[i];
            var shader = b.Look == Look.Grey ? grey! : plain!;
            if (shader != current)
                (current = shader).Use();
            shader.Set("picture", 0, b.Texture);
            if (b.Clip is { } c)
                ClipTo(target, c);
            else
                Gpu.Unclip();
            int from = at;
            for (int d = b.First; d >= 0; d = drawings[d].Next)
                at += drawings[d].Count;
            buffer.Draw(from, at - from);
        }
        Gpu.Unclip();
        Clear();
    }

    static void ClipTo(Target target, Vector4 c)
    {
        // From clip space to pixels: at a width of 800, -1 becomes 0, 0 becomes 400 and 1 becomes
        // 800.
        int left = (int)MathF.Round((c.X + 1) / 2 * target.Width);
        int low = (int)MathF.Round((c.Y + 1) / 2 * target.Height);
        int right = (int)MathF.Round((c.Z + 1) / 2 * target.Width);
        int high = (int)MathF.Round((c.W + 1) / 2 * target.Height);
        left = Math.Max(0, left);
        low = Math.Max(0, low);
        // Takes a corner and a size, so the size is measured from the edges after they are held
        // within the target.
        Gpu.Clip(left, low, Math.Min(right, target.Width) - left, Math.Min(high, target.Height) - low);
    }

    /// <summary>
    /// Runs at the first Draw that has something to show and a ready graphics card; later calls
    /// return at once.
    /// </summary>
    static void Prepare()
    {
        if (buffer != null)
            return;
        const string vertex =
            "layout(location=0) in vec3 p; layout(location=1) in vec2 t; layout(location=2) in vec4 c; out vec2 uv; out vec4 tint;\n"
            + "void main(){ uv=t; tint=c; gl_Position=vec4(p,1); }";
        plain = new(
            vertex,
            "in vec2 uv; in vec4 tint; uniform sampler2D picture; out vec4 o; void main(){ o=texture(picture,uv)*tint; }"
        );
        grey = new(
            vertex,
            "in vec2 uv; in vec4 tint; uniform sampler2D picture; out vec4 o;\n"
                + "void main(){ vec4 c=texture(picture,uv)*tint; o=vec4(vec3(dot(c.rgb,vec3(.3,.59,.11))),c.a); }"
        );
        buffer = new(MaxVertices, MaxIndices, Part.Vector3, Part.Pair, Part.Colour);
    }
}
