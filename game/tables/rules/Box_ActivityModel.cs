/*
 * Turns a gift pack's row into rewards in two steps. GetShowDropDatas reads the entries, leaving
 * out those without three parts between commas or with a type, id or count of 0; an id that is no
 * number or has no row gives an empty list. GetDropDatas starts from that list and rolls the
 * stacked equipment, so its result can differ between calls.
 */
namespace TableTool;

public partial class Box_ActivityModel
{
    /// <summary>What a gift pack gives. Stacks of equipment are drops that are rolled.</summary>
    public List<Drop_DropModel.DropData> GetDropDatas(string id)
    {
        var list = new List<Drop_DropModel.DropData>();
        // Equipment whose Overlying is not 0 is replaced by what its id rolls as a drop, one piece
        // each; other rewards pass unchanged.
        foreach (var reward in GetShowDropDatas(id))
            if (
                reward.type == PropType.eEquip
                && LocalModelManager.Instance.Equip_equip.GetBeanById(reward.id) is { Overlying: not 0 }
            )
                list.AddRange(
                    LocalModelManager
                        .Instance.Drop_Drop.GetNeedDropList(reward.id, 1)
                        .Select(drop => new Drop_DropModel.DropData(PropType.eEquip, drop.id, 1))
                );
            else
                list.Add(reward);
        return list;
    }

    /// <summary>The same as it is written, for showing.</summary>
    public List<Drop_DropModel.DropData> GetShowDropDatas(string id) =>
        !int.TryParse(id, out int key) || GetBeanById(key) is not { } row
            ? []
            :
            [
                .. row
                    .Reward.Where(text => text.Split(',').Length == 3)
                    .Select(Drop_DropModel.GetDropData)
                    .Where(reward => reward.type != 0 && reward.id != 0 && reward.count != 0),
            ];
}
