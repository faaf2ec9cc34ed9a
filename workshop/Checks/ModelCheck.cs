/*
 * Builds the battle mesh of each model in parallel, keeps the messages in the order of Model.All,
 * and turns a thrown Flaw into a message so that the other models are still checked.
 */
using Engine.Assets;
using Engine.Clay;

namespace Workshop;

/// <summary>Models that can't be read, and monsters that would cost as much as a crowd.</summary>
public sealed class ModelCheck : Check
{
    const int MostTriangles = 4000;

    public override IEnumerable<string> Troubles() =>
        Model.All.AsParallel().AsOrdered().Select(Trouble).OfType<string>();

    static string? Trouble(string path)
    {
        try
        {
            // Three entries make one triangle: 12000 entries are 4000 triangles, which still
            // passes.
            int triangles = Model.Read(path).Mesh(Detail.Battle).Triangles.Length / 3;
            return path.StartsWith("creatures/") && triangles > MostTriangles
                ? $"{path} has {triangles} triangles, {MostTriangles} are enough: leave out what nobody sees from above."
                : null;
        }
        catch (Flaw flaw)
        {
            return flaw.Message;
        }
    }
}
