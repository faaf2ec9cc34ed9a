using Kilnheart;

namespace TableTool;

public sealed partial class Achieve_Achieve
{
    List<Drop_DropModel.DropData>? rewardlist;

    /// <summary>Belongs to the whole game, not to a run.</summary>
    public bool IsGlobal => GlobalType == 1;

    /// <summary>The same list each time. What cannot be read is reported, and counts as 0.</summary>
    public List<Drop_DropModel.DropData> GetRewards() =>
        rewardlist ??= [
            .. Rewards.Select(text =>
            {
                var parts = text.Split(':');
                if (parts.Length != 2)
                    Report("achieveid:[{0}] Rewards.Length != 2 !!!");
                if (!int.TryParse(parts[0], out int id))
                    Report("achieveid:[{0}] id is not a int type!!! ");
                if (!int.TryParse(parts.ElementAtOrDefault(1), out int count))
                    Report("achieveid:[{0}] count is not a int type!!! ");
                return new Drop_DropModel.DropData(PropType.eCurrency, id, count);
            }),
        ];

    void Report(string text) =>
        SdkManager.Bugly_Report("LocalSave_Achieve.Achieve_Achieve", Utils.FormatString(text, ID));
}
