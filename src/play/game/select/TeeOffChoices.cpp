/*
 * Keeps the chosen tee and pin as indexes into the server's lists, and green speed and wind as
 * values. PlaceOf turns each into an index and a count, on which Advance, GetDisplayString and the
 * panel's dots build. TakeDefaultsOf and Advance change the choice, and Rating adds up how hard it
 * is. The course keeps its former settings until CopyInto writes the new ones.
 */
#include "play/game/select/TeeOffChoices.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "multiplayer/settings/GameModeSettings.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "play/world/CourseDifficulties.h"
#include "state/game/GameLogic.h"

namespace {
constexpr const char* noValue = "---";
constexpr float rankOfHardGreen = 4;  // rating of a hard practice green; easier greens get a fraction
// The order in which Advance steps through them.
constexpr WindSpeed winds[] = {WindSpeed::Slow, WindSpeed::Default, WindSpeed::Fast};

// Gives the number of values if there is no match, which callers test for or pass on.
template <class Values, class Value, class Projection = std::identity>
std::size_t IndexOf(const Values& values, const Value& value, Projection projection = {}) {
  return std::size_t(std::ranges::find(values, value, projection) - std::begin(values));
}

// An id missing from the table adds nothing to a rating.
template <class Ranked, class Id>
float RankOf(const std::vector<Ranked>& table, const Id& id) {
  const std::size_t index = IndexOf(table, id, &Ranked::id);
  return index < table.size() ? table[index].rank : 0;
}
}  // namespace

std::vector<GreenSpeed> TeeOffChoices::OfferedGreens(bool isPractice) {
  std::vector<GreenSpeed> speeds;
  for (int number = 0; number <= int(GreenSpeed::Faster); ++number) {
    if (GameLogic::IsGreenSpeedSupported(GreenSpeed(number), isPractice)) speeds.push_back(GreenSpeed(number));
  }
  // Sorted by the speed's value, since the enum's own order need not be slowest first.
  std::ranges::sort(speeds, {}, [](GreenSpeed speed) { return GameModeSettings::GetGreenSpeedValue(NameOf(speed)); });
  return speeds;
}
// The greens depend on the mode at this moment; a later change of mode doesn't rebuild the list.
// Without course data, tees and pins stay empty.
TeeOffChoices::TeeOffChoices(const PlayCourse& course) : greens(OfferedGreens(course.gameMode == GameMode::Practice)) {
  if (!course.courseData) return;
  tees = course.courseData->teeNodes;
  pins = course.courseData->pins;
}

void TeeOffChoices::TakeDefaultsOf(Tier tier) {
  const auto* defaults = CourseDifficulties::Instance().GetRankedTierDefaultsForTier(tier);
  if (!defaults) return;
  // A default that this course doesn't offer leaves the current tee or pin, so both indexes stay
  // in range. Tees are matched by difficulty, pins by name.
  if (const auto index = IndexOf(tees, defaults->tee, &TeeNode::difficulty); index < tees.size()) tee = index;
  if (const auto index = IndexOf(pins, defaults->pin, &CourseOption::name); index < pins.size()) pin = index;
  // Taken even if it isn't among the offered greens; PlaceOf then returns an index equal to the
  // count.
  green = defaults->greenSpeed;
  wind = defaults->wind;
}

TeeOffChoices::Place TeeOffChoices::PlaceOf(OptionType type) const {
  switch (type) {
    case OptionType::Green: return {IndexOf(greens, green), greens.size()};
    case OptionType::Hole: return {pin, pins.size()};
    case OptionType::Tees: return {tee, tees.size()};
    case OptionType::Wind: return {IndexOf(winds, wind), std::size(winds)};
    // A count of 0 makes Advance do nothing and the text show noValue.
    case OptionType::Lies: break;
  }
  return {0, 0};
}

void TeeOffChoices::Advance(OptionType type) {
  const auto [index, count] = PlaceOf(type);
  if (count == 0) return;
  // Also covers a choice that isn't offered. With three winds, Default (1) goes to 2, and Fast (2)
  // back to 0; a green at index 3 of 3 goes to 0 too.
  const std::size_t next = index + 1 < count ? index + 1 : 0;
  if (type == OptionType::Green) green = greens[next];
  if (type == OptionType::Hole) pin = next;
  if (type == OptionType::Tees) tee = next;
  if (type == OptionType::Wind) wind = winds[next];
}

void TeeOffChoices::CopyInto(PlayCourse& course) const {
  // An empty list must be caught here, as index 0 would be out of range.
  course.teeId = tees.empty() ? "" : tees[tee].id;
  course.pinId = pins.empty() ? "Easy" : pins[pin].id;
  course.greenSpeed = green;
  course.windSpeed = wind;
}

std::string TeeOffChoices::GetDisplayString(OptionType type) const {
  if (PlaceOf(type).count == 0) return noValue;
  if (type == OptionType::Green) return ToUpper(EnumConverter::GreenSpeedToStringWithValue(green, true, true));
  if (type == OptionType::Wind) return ToUpper(EnumConverter::WindSpeedToStringDisplay(wind));
  if (type == OptionType::Tees) return ToUpper(StringTable::GetString(tees[tee].name));
  const std::string key = "CourseDifficulty" + pins[pin].name, text = StringTable::GetString(key);
  // A lookup that gives back the key has found no text, so the pin's own name is shown.
  return ToUpper(text == key ? pins[pin].name : text);
}

float TeeOffChoices::Rating(const PlayCourse& course) const {
  const CourseDifficulties& table = CourseDifficulties::Instance();
  const float ofGreen = GameModeSettings::GetGreenSpeedRank(NameOf(green));
  if (course.gameType == GameType::PracticePutting) {
    // Putting needs practicePuttingGreen to be set.
    return ofGreen + rankOfHardGreen * RankOf(table.pins, course.practicePuttingGreen->name);
  }
  // Challenges are rated by their id alone, whatever the settings.
  if (course.gameType != GameType::StrokePlay) return table.GetCTTHCourseRanking(course.serverCourseId);
  // For example, course 1, green 0.5 and wind 0.5, with neither pins nor tees, make 1 + 0.5 + 0.5
  // + 0.5 + 0 = 2.5.
  return table.GetStrokePlayCourseRanking(course.serverCourseId, course.holeSelection) + ofGreen +
         RankOf(table.winds, wind) + (pins.empty() ? 0.5F : RankOf(table.pins, pins[pin].name)) +
         (tees.empty() ? 0 : RankOf(table.tees, tees[tee].id));
}

int TeeOffChoices::StarsOf(float rating, int mostStars) {
  // A rating of 2.5 gives 2 * 2.5 - 1 = 4, plus 1 is 5 half stars. A rating of 0 would give 0 and
  // is raised to 1. `mostStars` must be at least 1.
  return std::clamp(int(std::nearbyint(2 * rating - 1)) + 1, 1, mostStars);
}

std::string TeeOffChoices::WordOf(float rating) {
  // Both limits belong to the harder word: 4 is hard, 2 is moderate, 1.9 is easy.
  if (rating >= 4) return ZuzuStrings::CourseDifficultyHard();
  return rating >= 2 ? ZuzuStrings::CourseDifficultyModerate() : ZuzuStrings::CourseDifficultyEasy();
}
