/*
 * Puts one text into a credits row; ProducterInfinity fixes InfinityBase to that row type.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A row of the credits.</summary>
public sealed class ProducterOneCtrl : Component
{
    public Label Text_Name = null!;

    public void Init(string name) => Text_Name.Text = name;
}

public sealed class ProducterInfinity : InfinityBase<ProducterOneCtrl>;
