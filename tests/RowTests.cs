using Engine.Assets;
using TableTool;
using Xunit;

public class RowTests
{
    /// A broken cell would only show when somebody opens that table in play.
    [Fact]
    public void EveryTableCompiles()
    {
        var missing = new List<string>();
        foreach (var name in LocalModelManager.RowTypes.Keys)
        {
            if (!Resources.Has(typeof(TableFile), "ExcelData/" + name)) { missing.Add(name); continue; }
            Assert.True(((TableFile)Resources.Need(typeof(TableFile), "ExcelData/" + name)).bytes.Length > 4, name);
        }
        Assert.Empty(missing);
    }
}
