using Engine.Assets;
using TableTool;

namespace Tests;

public class RowTests
{
    /// <summary>A broken cell would only show when somebody opens that table in play.</summary>
    [Fact]
    public void EveryTableCompiles()
    {
        var missing = new List<string>();
        foreach (var name in LocalModelManager.RowTypes.Keys)
        {
            if (!Resources.Has(typeof(TableFile), "ExcelData/" + name))
            {
                missing.Add(name);
                continue;
            }
            Assert.True(((TableFile)Resources.Need(typeof(TableFile), "ExcelData/" + name)).bytes.Length > 4, name);
        }
        Assert.Empty(missing);
    }

    [Fact]
    public void OneLineServesSeveralTexts()
    {
        var texts = LanguageTable.Read(
            "TID\tEN\nAttr_Attack% | Up_Attack%\tAttack\n宝石描述99..101\tA stone\n挂机时间:\tAway",
            "texts"
        );
        Assert.Equal(
            [
                "Attr_Attack%:Attack",
                "Up_Attack%:Attack",
                "宝石描述99:A stone",
                "宝石描述100:A stone",
                "宝石描述101:A stone",
                "挂机时间::Away",
            ],
            texts.Select(t => (Language_lauguage)t.Row).Select(t => $"{t.TID}:{t.EN}")
        );
    }
}
