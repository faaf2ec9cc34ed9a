/*
 * Checks how the toolkit turns JSON tables into rows, how the item store counts from them, and how
 * signing in answers. UDataManager.Parse fills a row class given by type, and UDataSupport takes
 * starting amounts and order from the parsed item table. The table cache and the sign-in platform
 * are static, so the tests that change them put them back in a finally block.
 */
using Kilnheart;

namespace Tests;

/// <summary>The publisher's toolkit, and signing in.</summary>
public sealed class ToolkitTests : Player
{
    /// <summary>
    /// Offers each kind of place a column can go to: a property, a field, an Inc field for the part
    /// behind the &amp;, and a private _s_ field that takes the text whole.
    /// </summary>
    public sealed class Hat : UDataBase
    {
        public int size { get; set; }
        public float sizeInc;
        public bool soft;
        string _s_colour = "";
        public string colour = "";
        public string Painted => _s_colour;
    }

    [Fact]
    public void A_row_takes_what_its_class_has_a_place_for()
    {
        var hat = Assert.IsType<Hat>(
            Assert.Single(
                UDataManager.Parse(
                    typeof(Hat),
                    """[{"id": 3, "name": "cap", "size": "10&2.5", "soft": 1, "colour": "red&blue", "nothing": 1}]"""
                )
            )
        );
        Assert.Equal(3, hat.id);
        Assert.Equal("cap", hat.name);
        // The cell 10&2.5 is split at the &: 10 goes to size and 2.5 to sizeInc.
        Assert.Equal(10, hat.size);
        Assert.Equal(2.5f, hat.sizeInc);
        Assert.True(hat.soft);
        // The _s_ field takes the whole cell, & included, and the plain colour field then stays
        // empty.
        Assert.Equal("red&blue", hat.Painted);
        Assert.Equal("", hat.colour);
        Assert.True(hat.CheckProperty("size", "10"));
        Assert.Empty(UDataManager.Parse(typeof(Hat), ""));
        // A flag is written as a number in these tables. A JSON true is an error, not a yes.
        Assert.Throws<FormatException>(() => UDataManager.Parse(typeof(Hat), """[{"soft": true}]"""));
    }

    [Fact]
    public void Items_begin_with_what_their_table_gives_and_are_told_in_its_order()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Engine.Assets.Content.Folder, "toolkit")).FullName;
        File.WriteAllText(
            Path.Combine(folder, "UDataItem.json"),
            """[{"id": 2, "name": "gold", "startLevel": 1}, {"id": 7, "name": "shell", "value": 50, "startLevel": 3}]"""
        );
        // An unreadable table beside the item table must not keep the items from loading.
        File.WriteAllText(Path.Combine(folder, "UDataSoundGroup.json"), "no table");
        Engine.Assets.Resources.Refresh();
        // Drops tables that may already be cached, so that the files just written are read.
        UDataManager.Forget();
        try
        {
            var store = UDataSupport.Instance;
            Assert.Equal(50, store.GetItemCount(7));
            Assert.Equal(0, store.GetItemCount(8));
            // One more than the 50 there are: the call is refused and takes nothing, so the next
            // one leaves 30.
            Assert.False(store.UseItemCount(7, 51));
            Assert.True(store.UseItemCount(7, 20));
            store.AddItemCount(2, 5);
            // Each entry is id_count_level. Gold comes first because the table lists it first,
            // although shell was used earlier; without a value in the table it starts at 0 and now
            // has 5.
            Assert.Equal("2_5_1,7_30_3,", store.GetPakcageData());
            Assert.Equal("shell", store.GetItemName(7));
            // A class without a table of its own.
            Assert.Same(UDataManager.GetValueById(7), UDataManager.GetValueById<UDataBase>(7));
        }
        finally
        {
            Directory.Delete(folder, true);
            Engine.Assets.Resources.Refresh();
            UDataManager.Forget();
        }
    }

    /// <summary>
    /// Within this class the name means this platform, not the Phone base class of the namespace.
    /// It answers before Authenticate returns.
    /// </summary>
    sealed class Phone(bool good) : SignInPlatform
    {
        public override string id => "G:7";
        public override string userName => "Ada";

        public override void Authenticate(Action<bool> answer) => answer(good);
    }

    [Theory]
    [InlineData(null, false, "", "")]
    [InlineData(false, false, "", "")]
    [InlineData(true, true, "G:7", "Ada")]
    public void Signing_in_always_answers_and_keeps_an_account_only_when_it_worked(
        bool? good,
        bool success,
        string id,
        string name
    )
    {
        Start();
        // Null stands for a device with no platform at all, where Login must still answer.
        SdkManager.Platform = good is { } works ? new Phone(works) : null;
        try
        {
            SdkManager.LoginData? heard = null;
            SdkManager.Login(data => heard = data);
            Assert.Equal(success, heard!.bSuccess);
            Assert.Equal(id, heard.userid);
            Assert.Equal(name != "" ? name : null, heard.username);
            Assert.Equal(id, Save.GetUserID());
            Assert.Equal(name, Save.GetUserName());
            Assert.Equal(success, Save.GetUserLoginSDK());
            // Data for any login type but eGP would leave heard null and fail the next line.
            // TryLogin reports no success even after a good login, but it does hand over the id
            // that was kept.
            SdkManager.TryLogin((type, data) => heard = type == LoginType.eGP ? data : null);
            Assert.False(heard!.bSuccess);
            Assert.Equal(success ? id : null, heard.userid);
        }
        finally
        {
            SdkManager.Platform = null;
        }
    }
}
