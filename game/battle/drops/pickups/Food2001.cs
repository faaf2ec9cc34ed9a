namespace Kilnheart;

/// <summary>Gold.</summary>
public class Food2001 : FoodBase;
