/*
 * Splits ProptyAdds at semicolons for Mercenary_MercenaryModel.GetAttributes, anew on each read.
 */
namespace TableTool;

public partial class Mercenary_Mercenary
{
    public string[] GetProptyAdd => Column.Texts(ProptyAdds, ';');
}
