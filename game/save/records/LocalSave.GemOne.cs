/*
 * Holds one gem of the save: the row in the gem table is found through GemID, and stage, name,
 * icon and attributes are read from it on demand. StageUp moves GemID on, and the next read picks
 * up the new row by itself. Whether the gem can be combined is asked of the save, which passes the
 * question to mGem.
 */
using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    public sealed class GemOne
    {
        public string UniqueID = "";
        public ulong RowID;

        /// <summary>The row in the gem table; the next stage has the next id.</summary>
        public int GemID;

        /// <summary>The gem slot that it sits in, or -1.</summary>
        public int mosaicIndex = -1;
        public bool bNew = true;

        [JsonIgnore]
        public int SoldMoney = 100;

        Gem_gem? _data;
        /// <summary>
        /// The kept row counts only while its Id equals GemID, so a step from 101 to 102 brings a
        /// new lookup at the next read. An id without a row gives null, and is looked up again each
        /// time.
        /// </summary>
        public Gem_gem? data =>
            _data?.Id == GemID ? _data : _data = LocalModelManager.Instance.Gem_gem.GetBeanById(GemID);

        public int Stage => data?.Stage ?? 0;
        public bool StageCanUp => Stage < 6;
        public bool isMosaic => mosaicIndex >= 0;
        public bool CanCombine => Instance.Gem_can_combine(this);
        public bool combineIndex => CanCombine;
        public Engine.Drawing.Colour qualityColor => QualityColors.GetValueOrDefault(Stage, QualityColors[0]);
        public string StageString => Say("{0}阶", Stage);
        public string InfoString => Say($"宝石描述{GemID}");
        public int GemIcon => data?.GemIcon ?? 0;
        public Engine.Drawing.Sprite? Icon => SpriteManager.GetGem(GemIcon);
        public string Name => data?.Name ?? "";
        public string NameOnlyString => Say(Name);

        /// <summary>What the gem gives, in the player's language.</summary>
        public string AttriBution => data == null ? "" : LocalModelManager.Instance.Gem_gem.GetGemShowAttr(GemID);
        public string AttriButionStr => data?.Attribution ?? "";

        public void StageUp()
        {
            GemID++;
            Instance.mGem.Refresh();
            Instance.mGem.combine_refresh();
        }
    }
}
