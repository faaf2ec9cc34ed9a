using Engine.Interface;

namespace Kilnheart;

/// <summary>The player's level and experience in the currency bar.</summary>
public sealed class CurrencyLevelCtrl : Component
{
    public Label Text_Level = null!;
    public ProgressCtrl mProgressCtrl = null!;

    public void UpdateUI()
    {
        var save = LocalSave.Instance;
        Text_Level.Text = save.GetLevel().ToString();
        mProgressCtrl.Value = save.GetExp() / (float)save.GetExpByLevel(save.GetLevel());
    }
}
