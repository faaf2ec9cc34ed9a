namespace Kilnheart;

/// <summary>Holds the services that live as long as the game, each made when first asked for.</summary>
public sealed class HoldManager : Component
{
    LanguageManager? _Language;
    HoldPoolManager? _Pool;
    BattleModuleData? _BattleData;

    /// <summary>Real time since the program's start when the run began.</summary>
    public double startTime;

    public LanguageManager Language => _Language ??= new();
    public HoldPoolManager Pool => _Pool ??= new();
    public BattleModuleData BattleData => _BattleData ??= new();

    /// <summary>None before the sound component exists.</summary>
    public SoundManager? Sound { get; private set; }

    public void SetSound(SoundManager sound) => Sound = sound;

    protected override void Created() => GameLogic.SetHold(this);
}
