using Engine.Assets;

namespace Tests;

public sealed class BuiltContentTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(int.MaxValue)]
    public void A_damaged_file_in_the_cache_is_made_anew(int keptBytes)
    {
        string before = Content.BuiltFolder;
        Content.BuiltFolder = Directory.CreateTempSubdirectory("built").FullName;
        try
        {
            byte[] made = [1, 2, 3, 4, 5, 6, 7, 8, 9];
            Content.Built("test 1", [], () => made);
            string file = Directory.GetFiles(Content.BuiltFolder, "*", SearchOption.AllDirectories).Single();
            byte[] kept = File.ReadAllBytes(file);
            kept[^1]++;
            File.WriteAllBytes(file, kept[..Math.Min(keptBytes, kept.Length)]);
            Assert.Equal(made, Content.Built("test 1", [], () => made));

            File.WriteAllBytes(file, kept[..Math.Min(keptBytes, kept.Length)]);
            using var stream = new BuiltFile("test 1", [], () => made).Open();
            Assert.Equal(made, new BinaryReader(stream).ReadBytes(100));
        }
        finally
        {
            Directory.Delete(Content.BuiltFolder, true);
            Content.BuiltFolder = before;
        }
    }
}
