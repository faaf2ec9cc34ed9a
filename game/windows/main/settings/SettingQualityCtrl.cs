using Engine.Interface;

namespace Kilnheart;

/// <summary>The row of the settings that steps through the levels of the battle's picture.</summary>
public sealed class SettingQualityCtrl : Component
{
    static readonly string[] levelNames = ["设置_画面质量_低", "设置_画面质量_中", "设置_画面质量_高"];

    public ButtonCtrl Button_Quality = null!;
    public Label Text_Quality = null!;

    /// <summary>The finest level is for flagship devices only.</summary>
    static int LevelCount => PlatformHelper.GetFlagShip() ? levelNames.Length : levelNames.Length - 1;

    public static string GetQualityString(int level) => levelNames[Math.Clamp(level, 1, LevelCount) - 1];

    public void UpdateLanguage() => Text_Quality.Text = Say(GetQualityString(GameLogic.QualityID));

    protected override void Created() =>
        Button_Quality.onClick = () =>
        {
            GameLogic.QualityID = GameLogic.QualityID < LevelCount ? GameLogic.QualityID + 1 : 1;
            UpdateLanguage();
        };
}
