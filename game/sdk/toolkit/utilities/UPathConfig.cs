/*
 * Builds the paths of the toolkit's folders as text; nothing here creates a folder.
 */
using Engine.Assets;
using Engine.Files;

namespace Kilnheart;

public enum UConfigType
{
    NONE,
    XML,
    PREFAB,
    TEXT,
    IMAGE,
}

/// <summary>Where the toolkit keeps files.</summary>
public static class UPathConfig
{
    public static string PATH_DIR_LOCAL => Content.Folder;
    public static string PATH_DIR_EXTERN => DataFolder.Home;
    public static string PATH_DIR_TEMP => PATH_DIR_EXTERN + "/temp/";

    /// <summary>
    /// Each result ends in a slash, so a file name can follow directly. NONE and unknown types give
    /// the data folder itself.
    /// </summary>
    public static string getDirPath(UConfigType type) =>
        PATH_DIR_EXTERN
        + type switch
        {
            UConfigType.XML => "/XML/",
            UConfigType.PREFAB => "/PREFAB/",
            UConfigType.TEXT => "/TEXT/",
            UConfigType.IMAGE => "/IMG/",
            _ => "/",
        };
}
