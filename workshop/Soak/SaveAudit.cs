using System.Text.Json.Nodes;
using Kilnheart;

namespace Workshop.Soaking;

/// <summary>Finds changes that nobody has marked for saving, and values that do not come back as they were written.</summary>
static class SaveAudit
{
    /// <summary>Fields that every start sets anew.</summary>
    static readonly string[] fleeting = ["bRefresh", "Show_Gold", "Show_Diamond", "Show_Exp"];

    /// <summary>Asking whether a room was reached leaves a 0 here, which means the same as no entry.</summary>
    const string RoomsReached = "localsave.txt mExtra list *";

    /// <summary>Writes all that is marked, and names the fields in which the files then differ from the game.</summary>
    public static IEnumerable<string> UnsavedFields()
    {
        var save = LocalSave.Instance;
        if (!save.SaveNow())
            return ["everything"];
        return Differences(save.mSaveData, FileUtils.File_LocalSave)
            .Where(field => field != RoomsReached)
            .Concat(Differences(save.mEquip, FileUtils.File_Equip))
            .Concat(Differences(save.mGem, FileUtils.File_Gem));
    }

    static IEnumerable<string> Differences<T>(T record, string file)
        where T : class, new() => Differences(TreeOf(record), TreeOf(FileUtils.GetXml<T>(file)), file);

    /// <summary>After the clock was set back, every look at a daily counter pulls its stamp back anew.</summary>
    static bool IsDayStamp(string name) => name.TrimStart('_').StartsWith("last") || name == "_todayAddTime";

    static JsonNode? TreeOf(object record) => JsonNode.Parse(FileUtils.SerializeObject(record));

    static IEnumerable<string> Differences(JsonNode? held, JsonNode? written, string path)
    {
        if (held is not JsonObject fields || written is not JsonObject others)
            return JsonNode.DeepEquals(held, written) ? [] : [path];
        return fields
            .Concat(others)
            .Select(field => field.Key)
            .Except(fleeting)
            .Where(name => !IsDayStamp(name))
            .SelectMany(name =>
                Differences(fields[name], others[name], $"{path} {(name.Any(char.IsDigit) ? "*" : name)}")
            );
    }
}
