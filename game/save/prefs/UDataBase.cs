using System.Reflection;

namespace Kilnheart;

/// <summary>A row of one of the toolkit's tables. The properties of a row class are its columns.</summary>
[FoundByName]
public abstract class UDataBase
{
    public const string id_物品ID = "id",
        name_名称 = "name";

    public int id { get; set; }
    public string name { get; set; } = "";
    public string dataType { get; set; } = "";

    /// <summary>Every column as text.</summary>
    public readonly Dictionary<string, string> Values = [];

    public void AddValue(string key, string value) => Values[key] = value;

    public bool CheckProperty(string column, string value) => Values.TryGetValue(column, out var text) && text == value;

    /// <summary>Fills Values from the columns, in their order.</summary>
    public virtual void InitValues()
    {
        AddValue(id_物品ID, UDataManager.Text(id));
        AddValue(name_名称, name);
        foreach (
            var column in GetType()
                .GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        )
            AddValue(column.Name, UDataManager.Text(column.GetValue(this)));
    }

    public static int[] ParseToIntArray(string text) =>
        [.. text.Split(',').Select(part => int.TryParse(part, out int number) ? number : 0)];
}
