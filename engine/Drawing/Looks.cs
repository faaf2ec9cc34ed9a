namespace Engine.Drawing;

/// <summary>Has one colour over all it draws.</summary>
public interface IColoured
{
    Colour Colour { get; set; }
}

/// <summary>Fades as a whole.</summary>
public interface IFading
{
    float Opacity { get; set; }
}
