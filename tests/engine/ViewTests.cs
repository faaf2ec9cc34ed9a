using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Tests;

public class ViewTests
{
    [Fact]
    public void Points_go_to_the_interface_and_back()
    {
        Picture.Layout = new(720, 1280);
        var camera = new Node("camera") { LocalPosition = new(1, 0, 5) }.Add<Camera>(c => c.Size = 11.5f);
        Assert.Equal(new Vector2(360, 640), camera.ToLayout(new(1, 0, 5)));
        var point = new Vector3(3, 0, -2);
        var flat = camera.ToLayout(point);
        Assert.True(flat.X > 360 && flat.Y < 640); // right of the middle, and nearer means lower
        Assert.True(Vector3.Distance(point, camera.FromLayout(flat)) < .001f);
        var high = new Vector3(3, 1.5f, -2);
        Assert.True(Vector3.Distance(high, camera.FromLayout(camera.ToShare(high) * Picture.Layout, 1.5f)) < .001f);
        World.Clear();
    }

    [Fact]
    public void The_camera_of_the_pages_takes_their_points_as_they_are()
    {
        Picture.Layout = new(720, 1280);
        var camera = new Node("camera") { LocalPosition = new(360, 640, 0) }.Add<Camera>(c => c.OfPages = true);
        Assert.Equal(new Vector2(10, 20), camera.ToLayout(new(10, 20, 0)));
        Assert.Equal(new Vector3(360, 640, 0), camera.FromLayout(new(360, 640)));
        Assert.DoesNotContain(camera, Camera.All);
        World.Clear();
    }

    [Fact]
    public void A_cell_of_a_stretched_room_is_square_on_the_screen()
    {
        var view = new View(default, 11.5f, 720, 1280);
        var cell = view.ToPixel(new(1, 0, 1.23f)) - view.ToPixel(default);
        Assert.Equal(cell.X, cell.Y, .1f);
    }

    [Theory] // the lower layer, then the lower order, then the lower queue, then the farther one is drawn first
    [InlineData("Player", 999, 3000, 0f, "Hit", -5, 2000, 5f)]
    [InlineData("Hit", -12, 3000, 0f, "Hit", -3, 2000, 5f)]
    [InlineData("Hit", 4, 2000, 0f, "Hit", 4, 3000, 5f)]
    [InlineData("Hit", 4, 3000, 9f, "Hit", 4, 3000, 2f)]
    public void Numbers_decide_who_is_in_front(
        string layer,
        int order,
        int queue,
        float distance,
        string frontLayer,
        int frontOrder,
        int frontQueue,
        float frontDistance
    ) =>
        Assert.True(
            Sorting.Key(Sorting.Number(layer), order, queue, distance)
                < Sorting.Key(Sorting.Number(frontLayer), frontOrder, frontQueue, frontDistance)
        );
}
