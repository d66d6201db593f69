/*
 * Compares painted pictures with the ground they show and checks how finished pictures are kept on
 * disk. The Painter tests turn a pixel's depth back into a point on the hole and look up what is
 * there. The KeptViews tests share a temporary folder and a counter of paintings: a Gallery runs
 * an order's function if it has no usable copy under that key, and an Attic stores the copies and
 * deletes old ones.
 */
#include <cstring>
#include <fstream>
#include <gmock/gmock.h>
#include <sys/resource.h>
#include <unistd.h>

#include "Paths.h"
#include "course/Courses.h"
#include "course/paint/Painter.h"
#include "course/paint/Scenery.h"

namespace localserver {

namespace {

namespace fs = std::filesystem;

TEST(Painter, ColoursAndDepthsMatchTheGround) {
  Courses courses(sourceFolder / "sample/server/courses", {});
  const auto hole = courses.FindHole("LARK", 3);
  const Format format = Format::OfWidth(300);
  const Scenery scenery(*hole, format.width);
  std::map<Surface, int> seen;
  for (const View& view : ViewsOf(*hole)) {
    if (view.id != "tee-Tee_1" && view.id != "air-green" && view.id != "pin-Easy-60-10") continue;
    SCOPED_TRACE(view.id);
    const Painting painting = Paint(scenery, view, format);
    const Projection projection(view, format);
    int onGround = 0, onPlants = 0, wrongColors = 0;
    // A step of 7 doesn't divide the width of 300, so the sampled columns shift from row to row
    // instead of forming stripes.
    for (int pixel = 0; pixel < format.width * format.height; pixel += 7) {
      const double depth = painting.depths[pixel];
      // Goes from the eye through the middle of the pixel, as far as the painted depth. Pixel 301
      // is in column 1 of row 1, so its ray passes through 1.5, 1.5.
      const Vec3 point =
          projection.eye + projection.Through(pixel % format.width + 0.5, pixel / format.width + 0.5) * depth;
      if (depth == kSky || !hole->IsInside(OnMap(point))) continue;
      const double above = point.z - hole->Height(OnMap(point));
      const Spot spot = hole->SpotAt(OnMap(point));
      // Nothing grows on greens and tees, so there the depth must meet the ground almost exactly.
      // Elsewhere, a larger gap is taken for a plant.
      if (spot.green < 0 || spot.tee < 0) EXPECT_NEAR(above, 0, 0.02);
      if (std::abs(above) > 0.1) {
        ++onPlants;
        continue;
      }
      ++onGround;
      const int red = painting.colors[3 * pixel], green = painting.colors[3 * pixel + 1],
                blue = painting.colors[3 * pixel + 2];
      // Keeps to spots at least 4 inside sand, water or green, because colours may blend near an
      // edge. All other ground is skipped, so the last case of the colour rule below applies to
      // greens alone.
      if (std::min({spot.sand, spot.water, spot.green}) > -4) continue;
      ++seen[SurfaceOf(spot)];
      wrongColors += !(spot.sand < 0 ? red > green * 0.95 : spot.water < 0 ? blue > red : green > red && green > blue);
    }
    EXPECT_GT(onGround, onPlants);
    EXPECT_GT(onPlants, 0) << "trees should have depths too";
    EXPECT_LT(wrongColors, 10);
  }
  // Shows that the colour rule was tried on all three surfaces, counted over the chosen views
  // together. A surface that was not met reads as 0 and fails.
  for (const Surface surface : {Surface::Sand, Surface::Water, Surface::Green}) EXPECT_GT(seen[surface], 10);
}

// Balls may lie in brush, which must not hide them.
TEST(Painter, PlayableBrushDoesNotHideTheBall) {
  Courses courses(sourceFolder / "sample/server/courses", {});
  const auto hole = courses.FindHole("GULL", 2);
  const auto views = ViewsOf(*hole);
  const auto view = std::ranges::find(views, "walk-660_98", &View::id);
  ASSERT_NE(view, views.end());
  const Format format = Format::OfWidth(400);
  const Painting painting = Paint(Scenery(*hole, format.width), *view, format);
  const Projection projection(*view, format);
  int inBrush = 0, hidden = 0;
  for (int pixel = 0; pixel < format.width * format.height; ++pixel) {
    const double x = pixel % format.width + 0.5, y = pixel / format.width + 0.5;
    const Vec3 point = projection.eye + projection.Through(x, y) * painting.depths[pixel];
    if (!hole->IsInside(OnMap(point)) || hole->SurfaceAt(OnMap(point)) != Surface::Weeds) continue;
    ++inBrush;
    // Brush more than 0.3 above the ground would cover a ball. A few stray pixels are tolerated:
    // with 5000 pixels in brush, fewer than 100 may be that high.
    hidden += point.z - hole->Height(OnMap(point)) > 0.3;
  }
  EXPECT_GT(inBrush, 2000);
  EXPECT_LT(hidden, 0.02 * inBrush);
}

// The process id in the folder's name keeps test processes that run at the same time apart.
// Galleries and attics are locals of the tests, so they are gone before the destructor deletes the
// folder.
class KeptViews : public testing::Test {
 protected:
  ~KeptViews() override { fs::remove_all(folder); }

  // The function takes its key by value because the gallery may run it after this call has
  // returned. The text of the picture shows later which order produced it.
  Gallery::Order Counted(const std::string& key) {
    return {key, [this, key] {
              ++made;
              return Work{"picture of " + key, "depths"};
            }};
  }

  const fs::path folder = fs::temp_directory_path() / ("zuzu-views-" + std::to_string(getpid()));
  // Atomic, since a gallery may also paint in the background while the test reads the count.
  std::atomic<int> made = 0;
};

TEST_F(KeptViews, OutlastTheServerUnlessTheyAreDamaged) {
  // Each temporary gallery stands for one run of the server, so the second can know the picture
  // just from the folder.
  Gallery(folder).Get(Counted("tee"));
  EXPECT_EQ(Gallery(folder).Get(Counted("tee"))->file, "picture of tee");
  EXPECT_EQ(made, 1);

  const fs::path file = fs::directory_iterator(folder)->path();
  // The kept file is cut short, altered near its end, replaced by a first line with an enormous
  // number, and emptied.
  const std::function<void()> damages[] = {[&] { fs::resize_file(file, fs::file_size(file) - 1); },
                                           [&] { std::fstream(file).seekp(-3, std::ios::end) << '?'; },
                                           [&] { std::ofstream(file) << "99999999999999 1 1\n"; },
                                           [&] { fs::resize_file(file, 0); }};
  for (const auto& damage : damages) {
    damage();
    made = 0;
    // The first start has to notice the damage and paint again, and the second has to find the
    // repaired file. One painting for two starts proves both.
    for (int start = 0; start < 2; ++start) EXPECT_EQ(Gallery(folder).Get(Counted("tee"))->depths, "depths");
    EXPECT_EQ(made, 1);
  }
  // No folder can be created below a plain file, yet the picture must still be delivered.
  EXPECT_EQ(Gallery(file / "no folder").Get(Counted("tee"))->depths, "depths");
}

TEST_F(KeptViews, LeastRecentlyUsedViewsAreDeletedFirst) {
  // Two works of 1000 bytes fit into 2500, and a third forces one out.
  Attic attic(folder, 2500);
  const Work work{std::string(1000, 'x')};
  attic.Keep("wanted", work);
  attic.Keep("forgotten", work);
  // A foreign file larger than the whole limit must neither be deleted nor count towards it, or no
  // work could stay.
  std::ofstream(folder / "notes.txt") << std::string(5000, 'x');
  const auto now = fs::file_time_type::clock::now();
  fs::last_write_time(folder / "wanted.work", now - std::chrono::hours(2));
  fs::last_write_time(folder / "forgotten.work", now - std::chrono::hours(1));
  // By the file times, "wanted" is the older one and would go first. Finding it has to renew its
  // time, which leaves "forgotten" as the least recently used.
  EXPECT_TRUE(attic.Find("wanted"));
  attic.Keep("new", work);
  EXPECT_TRUE(attic.Find("wanted") && attic.Find("new"));
  EXPECT_FALSE(attic.Find("forgotten"));
  EXPECT_TRUE(fs::exists(folder / "notes.txt"));
}

// The pictures of an older painter or plan are never asked for again, however much room is left.
TEST_F(KeptViews, AreDeletedWhenUnusedForWeeks) {
  // With this much room nothing is deleted for its size, so age is the sole reason left.
  Attic attic(folder, 1'000'000);
  for (const char* key : {"outdated", "rare"}) attic.Keep(key, {"picture"});
  // These have the attic's file ending but not its content: nothing, plain text, and a first line
  // whose sizes don't fit what follows. They become as old as the outdated work and must survive.
  for (const char* text : {"", "Chapter 1", "3 4 5\nmore than these sizes"}) {
    std::ofstream(folder / ("novel" + std::to_string(std::strlen(text)) + ".work")) << text;
  }
  const auto now = fs::file_time_type::clock::now();
  for (const auto& file : fs::directory_iterator(folder)) fs::last_write_time(file, now - std::chrono::days(31));
  fs::last_write_time(folder / "rare.work", now - std::chrono::days(20));
  // Keeping a work is what triggers the deletion, so the times have to be set before it. The age
  // limit must lie between 20 and 31 days.
  attic.Keep("new", {"picture"});
  EXPECT_FALSE(fs::exists(folder / "outdated.work"));
  EXPECT_TRUE(fs::exists(folder / "rare.work") && fs::exists(folder / "new.work"));
  // The five are "rare", "new" and the three novels.
  EXPECT_EQ(std::distance(fs::directory_iterator(folder), {}), 5) << "files of other programs should be left alone";
}

TEST_F(KeptViews, AreRepaintedWhenThePlanChanges) {
  pugi::xml_document plans;
  plans.load_file((sourceFolder / "sample/server/courses/LARK.xml").c_str());
  fs::create_directories(folder / "plans");
  // Each call builds new courses from the saved plan but shares the cache folder, so the first
  // picture is on disk when the second is requested.
  const auto paint = [&] {
    plans.save_file((folder / "plans/LARK.xml").c_str());
    return Courses(folder / "plans", {100, folder / "cache"})
        .MakeFile("/media/courses/LARK/hole3/portrait.jpg")
        .value();
  };
  const std::string before = paint();
  // This works as long as the sample's own sun is not 200 already; otherwise the plan would stay
  // the same.
  plans.select_node("//hole[@number=3]/@sun").attribute() = 200;
  EXPECT_NE(paint(), before);
}

TEST_F(KeptViews, PaintingAheadDoesNotDelayRequests) {
  // Both promises are declared before the gallery, so they outlive it. The stuck order uses them
  // by reference while it is painted ahead.
  std::promise<int> priority;
  std::promise<void> release;
  Gallery gallery(folder);
  const Gallery::Order stuck{"stuck", [&] {
                               priority.set_value(getpriority(PRIO_PROCESS, static_cast<id_t>(gettid())));
                               release.get_future().wait();
                               return Work{"late"};
                             }};
  gallery.MakeAhead([&] { return std::vector{Counted("tee"), stuck}; }, Gallery::Urgency::Next);
  // Waits until the stuck order has begun, by which time the tee listed before it should be
  // finished. A value above 0 means that this thread yields to threads of normal priority.
  EXPECT_GT(priority.get_future().get(), 0);
  gallery.Get(Counted("tee"));
  EXPECT_EQ(made, 1);
  // A request for a picture that is still being painted ahead must paint its own instead of
  // waiting. Waiting would hang the test, as the release comes afterwards.
  EXPECT_EQ(gallery.Get(Counted("stuck"))->file, "picture of stuck");
  release.set_value();
}

}  // namespace

}  // namespace localserver
