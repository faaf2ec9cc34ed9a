using System.Buffers.Binary;
using Kilnheart;

namespace TableTool;

/// <summary>What all table models have in common, for those who walk over every table.</summary>
public abstract class TableModel
{
    public abstract string Filename { get; }
    public string FullPath => "ExcelData/" + Filename;
    public abstract Type RowType { get; }
    public abstract IReadOnlyList<LocalBean> Rows { get; }

    /// <summary>Prepares at the start what would otherwise wait for the first question.</summary>
    public virtual void Init() { }
}

/// <summary>The rows of one table: read once when the model is made, then shared by everybody.</summary>
public abstract class LocalModel<T, Key> : TableModel
    where T : LocalBean, new()
    where Key : notnull
{
    readonly List<T> _BeanList = [];
    readonly Dictionary<Key, T> _BeanMap = [];
    readonly List<Key> _BeanKeyList = [];

    protected LocalModel()
    {
        ReadFromFile();
        ArrangeBeans();
    }

    protected abstract Key GetBeanKey(T bean);

    /// <summary>Whether a row of a downloaded table can be used. One that can't has the whole table refused.</summary>
    protected virtual bool IsSound(T row) => true;

    public override Type RowType => typeof(T);
    public override IReadOnlyList<LocalBean> Rows => _BeanList;

    /// <summary>The row with this key (of several the last one), or none.</summary>
    public T? GetBeanById(Key key) => _BeanMap.GetValueOrDefault(key);

    /// <summary>Every row in the order of the file, those with a repeated key too.</summary>
    public List<T> GetAllBeans() => _BeanList;

    public Dictionary<Key, T> GetBeanDic() => _BeanMap;

    public List<Key> GetBeanKeyList() => _BeanKeyList;

    public T CreateBean() => new();

    public static int GetBeanCount(byte[] raws) => BinaryPrimitives.ReadInt32BigEndian(raws);

    /// <summary>A downloaded replacement first; the built-in table where there is none, or a broken one.</summary>
    bool ReadFromFile()
    {
        var name = Utils.FormatString("{0}.bytes", Filename);
        try
        {
            if (
                FileUtils.GetFileBytes("data/excel", name) is { Length: >= 4 } replacement
                && GetBeanCount(replacement) > 0
            )
            {
                ReadRows(replacement);
                if (_BeanList.TrueForAll(IsSound))
                    return true;
                Log.Warning($"The {Filename} from outside is damaged. The game's own counts.");
            }
        }
        catch (Exception e)
        {
            Log.Warning($"The {Filename} from outside can't be read ({e.Message}). The game's own counts.");
        }
        Engine.Files.Preferences.Set(name, "");
        _BeanList.Clear();
        try
        {
            if (ResourceManager.Load<TableFile>(FullPath)?.bytes is not { Length: > 3 } own)
                return false;
            ReadRows(own);
            return true;
        }
        catch (Exception e)
        {
            Log.Error($"{Filename} index{_BeanList.Count} load error :{e}");
            return false;
        }
    }

    void ReadRows(byte[] raws)
    {
        int count = GetBeanCount(raws),
            at = 4;
        _BeanList.Capacity = Math.Clamp(count, 0, raws.Length / 2);
        for (int i = 0; i < count; i++)
        {
            var bean = CreateBean();
            at = bean.readFromBytes(raws, at);
            _BeanList.Add(bean);
        }
    }

    void ArrangeBeans()
    {
        foreach (var bean in _BeanList)
        {
            var key = GetBeanKey(bean);
            _BeanMap[key] = bean;
            _BeanKeyList.Add(key);
        }
    }
}
