namespace Kilnheart;

/// <summary>More gold. It spins in the air and lies still on the ground.</summary>
public sealed class Food2002 : Food2001
{
    protected override void OnInit() => Ani_Rotate?.Paused = false;

    protected override void OnDropEnd() => Ani_Rotate?.Paused = true;

    protected override void OnAbsorbStart() => Ani_Rotate?.Paused = false;
}
