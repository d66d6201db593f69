// Paints the views of the courses that are kept as files: the title, the backdrops and the cards.
// Run it from the top folder by building the target "postcards". Given a folder, it paints the places where the
// pictures of the game's modes are set, for `sample/pictures/modes`.
#include <fstream>
#include <iostream>
#include <span>

#include "common/Xml.h"
#include "course/paint/Encode.h"
#include "course/paint/Scenery.h"

using namespace localserver;

namespace {

struct Size {
  int width, height;
};
constexpr Size kScreen{1334, 750}, kCard{520, 348}, kGreenCard{400, 268}, kMode{600, 548}, kTournament{960, 540},
    kBanner{960, 288};

// The camera stands so many feet short of the green's centre, to its right and above it.
struct Stand {
  double before, aside, above;
  double pitch;     // degrees down
  double turn = 0;  // degrees to the right of the green
};

struct Postcard {
  std::string file;
  Size size;
  std::string course;
  int hole;
  Stand stand;
  double autumn = -1;  // less than 0: as the plan has it
};

const std::string kCards = "sample/tablet/courses/", kGreens = "sample/media/assets/images/jex/greens/";
const std::string kPromos = "sample/store/promos/";
const std::string kBanners = "sample/media/assets/community/images/jex/clubs/header/";
const Postcard kPostcards[] = {
    {"resources/Textures/Title.jpg", kScreen, "LARK", 16, {150, 4, 17, -0.5, 3}, 0.14},
    {"resources/Textures/Home/Backdrop.jpg", kScreen, "LARK", 18, {170, 22, 10, 1.5, -10}},
    {"sample/tablet/bundles/Backdrops/Autumn.bundle", kScreen, "LARK", 18, {170, 22, 10, 1.5, -10}, 0.9},
    {kCards + "LARK/CourseSelect.png", kCard, "LARK", 11, {190, 20, 32, 5}},
    {kCards + "LARK/Front9.png", kCard, "LARK", 9, {170, -20, 34, 6, 8}},
    {kCards + "LARK/Back9.png", kCard, "LARK", 16, {190, -20, 34, 6, 6}},
    {kCards + "LARK/Full18.png", kCard, "LARK", 18, {200, 30, 44, 7, -6}},
    {kCards + "LARK/Random3.png", kCard, "LARK", 6, {170, 10, 36, 7}},
    {kCards + "LARK/Random1.png", kCard, "LARK", 4, {210, 50, 28, 4}},
    {kCards + "LARK/Challenge.png", kCard, "LARK_SC_01", 7, {190, 30, 26, 3}},
    {kCards + "LARK/ChallengeWoods.png", kCard, "LARK_SC_02", 4, {190, -24, 28, 3}},
    {kCards + "GULL/CourseSelect.png", kCard, "GULL", 7, {170, 14, 30, 2, -5}},
    {kCards + "GULL/Front9.png", kCard, "GULL", 9, {170, -14, 30, 2, 4}},
    {kCards + "MAPL/CourseSelect.png", kCard, "LARK", 5, {190, 10, 22, 2}, 1},
    {kCards + "random_course.png", kCard, "GULL", 1, {620, 70, 130, 11, -6}},
    {kPromos + "harbour-open.jpg", kTournament, "LARK", 9, {120, 30, 12, 1, -9}},
    {kPromos + "pin-hunters.jpg", kTournament, "LARK_SC_01", 3, {150, 20, 16, 2, -5}},
    {kPromos + "gullhaven.jpg", kTournament, "GULL", 9, {170, 22, 26, 2, -6}},
    {kPromos + "captains-table.jpg", kTournament, "LARK", 18, {150, -18, 14, 2, 7}},
    {kBanners + "lake.jpg", kBanner, "LARK", 18, {190, 20, 14, 2, -6}},
    {kBanners + "hills.jpg", kBanner, "LARK", 16, {150, 4, 17, -0.5, 3}, 0.14},
    {kBanners + "woods.jpg", kBanner, "LARK", 14, {200, -10, 20, 2, 5}},
    {kBanners + "autumn.jpg", kBanner, "LARK", 5, {170, 10, 16, 1, 2}, 1},
    {kBanners + "valley.jpg", kBanner, "LARK", 11, {190, 20, 24, 3, 8}},
    {kBanners + "sea.jpg", kBanner, "GULL", 7, {190, 14, 20, 1, -3}},
    {kBanners + "dunes.jpg", kBanner, "GULL", 9, {170, -14, 18, 1, 6}},
    {kBanners + "cliff.jpg", kBanner, "GULL", 1, {420, 50, 60, 5, -8}},
    {kGreens + "easy.png", kGreenCard, "LARK", 1, {95, 10, 22, 9}},
    {kGreens + "medium.png", kGreenCard, "LARK", 2, {95, -14, 22, 9}},
    {kGreens + "hard.png", kGreenCard, "LARK", 3, {95, 18, 22, 9}},
};

// Of tournaments, each in two sizes.
const std::string kTournaments = "sample/media/tournaments/";
const Postcard kScenes[] = {
    {kTournaments + "harbour/", kTournament, "LARK", 9, {150, -16, 20, 3, 6}},
    {kTournaments + "gullbay/", kTournament, "GULL", 7, {150, 14, 18, 0, -5}},
    {kTournaments + "pins/", kTournament, "LARK_SC_01", 7, {150, 26, 18, 2, -4}},
    {kTournaments + "valley/", kTournament, "LARK", 11, {170, 20, 24, 4, 5}},
    {kTournaments + "dawn/", kTournament, "LARK", 16, {140, 4, 14, 1, 4}, 0.14},
    {kTournaments + "lighthouse/", kTournament, "GULL", 1, {330, 50, 50, 6, -6}},
    {kTournaments + "dunes/", kTournament, "GULL", 9, {140, -14, 16, 1, 4}},
    {kTournaments + "autumn/", kTournament, "LARK", 5, {150, 10, 14, 1, -4}, 1},
    {kTournaments + "woods/", kTournament, "LARK", 14, {180, -10, 22, 3, 4}},
    {kTournaments + "captain/", kTournament, "LARK", 18, {165, 22, 16, 3, -8}},
    {kTournaments + "cliff/", kTournament, "GULL", 4, {190, -24, 30, 4, 5}},
    {kTournaments + "medal/", kTournament, "LARK", 6, {150, 10, 24, 5}},
    {kTournaments + "tidewater/", kTournament, "GULL", 3, {170, 20, 26, 3, -4}},
};

const Postcard kPlaces[] = {
    {"pond.png", kMode, "LARK", 18, {170, 22, 10, 1.5, -10}},
    {"woods.png", kMode, "LARK", 16, {150, 4, 12, 1, 3}, 0.14},
    {"autumn.png", kMode, "LARK", 5, {150, 10, 12, 1}, 1},
    {"valley.png", kMode, "LARK", 11, {190, 20, 24, 4}},
    {"bunkers.png", kMode, "LARK", 9, {130, -20, 16, 3, 6}},
    {"sea.png", kMode, "GULL", 7, {170, 14, 18, 0, -5}},
    {"dunes.png", kMode, "GULL", 9, {150, -14, 16, 1, 4}},
    {"cliff.png", kMode, "GULL", 1, {420, 50, 60, 6, -6}},
    {"green.png", kMode, "LARK", 2, {46, 0, 9, 9}},
    {"greenBySea.png", kMode, "GULL", 7, {52, 0, 10, 8}},
    {"range.png", kTournament, "RANGE", 1, {150, 0, 36, 6}},
};

View ViewOf(const Hole& hole, const Stand& stand) {
  const Vec2 from = PointAlong(hole.line, hole.length - stand.before, stand.aside);
  return {.position = AtHeight(from, hole.Height(hole.green.centre) + stand.above),
          .heading = HeadingOf(hole.green.centre - from) + Radians(stand.turn),
          .pitch = Radians(stand.pitch)};
}

Painting Halved(const Painting& large) {
  Painting half{.width = large.width / 2, .height = large.height / 2};
  for (int y = 0; y < half.height; ++y) {
    for (int x = 0; x < 3 * half.width; ++x) {
      const std::uint8_t* upper = &large.colors[6 * y * large.width + 2 * x - x % 3];
      const std::uint8_t* lower = upper + 3 * large.width;
      half.colors.push_back(static_cast<std::uint8_t>((upper[0] + upper[3] + lower[0] + lower[3] + 2) / 4));
    }
  }
  return half;
}

Painting PaintingOf(const Postcard& card) {
  pugi::xml_document plans;
  plans.load_file(("sample/server/courses/" + card.course + ".xml").c_str());
  auto plan = plans.child("course").find_child_by_attribute("hole", "number", std::to_string(card.hole).c_str());
  if (card.autumn >= 0) Set(plan, "autumn", card.autumn);
  if (card.size.width == kScreen.width) Set(plan, "clouds", -0.45);  // white words stand in the sky
  // In play the client brings the flag. This one is larger than life, or it wouldn't show on a card.
  auto flag = plan.append_child("landmark");
  Set(flag, "kind", "flag");
  Set(flag, "height", 13);
  const Hole hole(plan);
  const Scenery scenery(hole, Scenery::kWidthOfFullDetail);
  return Halved(Paint(scenery, ViewOf(hole, card.stand), {2 * card.size.width, 2 * card.size.height}));
}

}  // namespace

static bool Write(const std::string& file, const Painting& painting) {
  std::ofstream stream(file, std::ios::binary);
  if (file.ends_with(".png")) {
    stream << ToPng(painting.width, painting.height, painting.colors);
  } else {
    stream << (file.ends_with(".jpg") ? ToJpeg(painting) : ToBundle("autumn.jpg", ToJpeg(painting)));
  }
  if (!stream.flush()) std::cerr << "postcards: can't write " << file << '\n';
  return bool(stream);
}

int main(int count, char** arguments) {
  const std::string folder = count > 1 ? std::string(arguments[1]) + "/" : "";
  for (const Postcard& card : folder.empty() ? std::span<const Postcard>(kPostcards) : kPlaces) {
    if (!Write(folder + card.file, PaintingOf(card))) return 1;
  }
  if (!folder.empty()) return 0;
  for (const Postcard& scene : kScenes) {
    const Painting large = PaintingOf(scene);
    if (!Write(scene.file + "Large.jpg", large) || !Write(scene.file + "Small.jpg", Halved(large))) return 1;
  }
}
