/*
 * Fills the rotary selectors for a round's holes, greens, wind, tees and flags, and turns their
 * positions back into tournament settings. Init sets up greens and wind once, ShowRound refills
 * what depends on the course and jumps to the round's values, and SaveInto does the reverse. Most
 * selectors are read by index, so each option list must keep the order it had when its selector
 * was filled. Tees and pins instead go through GameModeData, which holds them as texts, while the
 * round holds ids.
 */
#include "clubs/tournaments/rounds/RoundSelectors.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "multiplayer/settings/GameModeData.h"
#include "multiplayer/settings/GameModeSettings.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "play/world/CourseDifficulties.h"
#include "state/player/PlayerLogic.h"
#include "ui/look/ColorLogic.h"

using Selector = OptionSelectorGameModeRotary;
namespace Logic = CountryClubCreateTournamentLogic;

void RoundSelectors::Created() {
  holesSelector->onChange.Add(this, [this] { onHolesChange.Raise(); });
}

static CourseDifficulties::TierDefaults RankedDefaults() {
  const auto* ranked = CourseDifficulties::Instance().GetRankedTierDefaultsForTier(PlayerLogic::CurrentPlayer()->tier);
  // A tier without defaults of its own gets a default-constructed set, so callers needn't check
  // for null.
  return ranked ? *ranked : CourseDifficulties::TierDefaults();
}

void RoundSelectors::Init(Tournament& tournament, int clubLevel) {
  CreateWindOptions(tournament);
  CreateGreenOptions(tournament, clubLevel);
  // Skill challenges offer no choice of tees and pins; SaveInto gives them a fixed tee.
  teeSelector->gameObject->SetActive(!tournament.IsSkillChallenge());
  flagsSelector->gameObject->SetActive(!tournament.IsSkillChallenge());
  holesSelector->SetName(GameModeSettings::Header(StringTable::GetExpandedString("Lobby.Holes")));
  teeSelector->SetName(GameModeSettings::Header(StringTable::GetExpandedString("Lobby.TeeLocations")));
  flagsSelector->SetName(GameModeSettings::Header(StringTable::GetExpandedString("Lobby.HoleLocations")));
}

// The club's level unlocks faster greens.
void RoundSelectors::CreateGreenOptions(Tournament& tournament, int clubLevel) {
  auto& options = tournament.settingsData.greenSpeedOptions;
  // This shortens the tournament's own list, not a copy, so that a position in the selector is
  // also one in greenSpeedOptions, as ShowRound and SaveInto expect. For a club of level 3, an
  // option of level 4 is dropped and one of level 3 stays. A later call with a higher level can't
  // bring it back.
  std::erase_if(options, [&](const LevelOption& option) { return option.level > clubLevel; });
  Selector::Choices choices;
  for (const LevelOption& option : options) {
    const GreenSpeed speed = EnumConverter::StringToGreenSpeed(option.type);
    // The lower-case name is both the option's key and the end of its icon's name.
    const std::string name = ToLower(NameOf(speed));
    choices.options.push_back(name);
    choices.displayValues.push_back(EnumConverter::GreenSpeedToStringWithValue(speed, true, true));
    choices.urlValues.push_back("to_green_speed_" + name);
  }
  greenSelector->Init(GameModeSettings::Header(StringTable::GetExpandedString("Lobby.Green")), choices, -1, 0);
  greenSelector->SetColorText(Color());
}

void RoundSelectors::CreateWindOptions(const Tournament& tournament) {
  Selector::Choices choices;
  for (const LevelOption& option : tournament.settingsData.windSpeedOptions) {
    // A value that matches no WindSpeed gives an empty result. It then gets the moderate icon and
    // the text from the settings, and keeps its place in the list.
    const auto wind = FindEnum<WindSpeed>(option.value);
    const char* icon = wind == WindSpeed::Slow   ? "to_wind_low"
                       : wind == WindSpeed::Fast ? "to_wind_heavy"
                                                 : "to_wind_moderate";
    choices.options.push_back(option.value);
    choices.displayValues.push_back(wind ? EnumConverter::WindSpeedToStringDisplay(*wind) : option.text);
    choices.urlValues.emplace_back(icon);
  }
  windSelector->Init(GameModeSettings::Header(StringTable::GetExpandedString("Lobby.Wind")), choices, -1, 0);
  windSelector->SetColorText(ColorLogic::OptionsLabel);
}

// The game server doesn't list custom courses, so this adds the selected one, with the tees from the settings and the
// course's own pins.
static void OfferSelectedCourse(const CountryClubCreateTournamentData& tournament, GameModeData& data) {
  const auto& round = tournament.CurrentRoundData();
  // Set before the early return, so a round without a course also clears the one left by the round
  // before.
  data.selectedCourse = round.courseConfig;
  if (!round.courseConfig) return;
  const std::string& id = round.courseConfig->strokePlay.id;
  // ShowRound calls this for every round and course change; without this check, the same course
  // would be added again each time.
  if (std::ranges::count(data.courseData, id, &CourseOfferData::courseId)) return;
  CourseOfferData& offer = data.courseData.emplace_back();
  offer.courseId = id;
  const auto& tees = tournament.settingsData.teeCodeOptions;
  // Entry 0 of the tee options is left out: with four options, the course offers entries 1 to 3.
  for (std::size_t i = 1; i < tees.size(); ++i) {
    offer.tees.push_back({tees[i].value, tees[i].text});
    offer.teeNodes.push_back({.id = tees[i].value, .name = tees[i].text, .difficulty = tees[i].value});
  }
  // The code is both the id and the name of a pin, so for these courses the saved hole location is
  // the code itself.
  for (const auto& pin : round.selectedCourse.pinConfigOptions) offer.pins.push_back({pin.code, pin.code});
}

static std::string NameOfHoles(const LevelOption& option) {
  // A value that is no known mode is treated as Random, which has no case here and so shows the
  // option's own text.
  switch (FindEnum<CourseMode>(option.value).value_or(CourseMode::Random)) {
    case CourseMode::Front: return StringTable::GetExpandedString("Course.Front9");
    case CourseMode::Back: return StringTable::GetExpandedString("Course.Back9");
    case CourseMode::Full: return StringTable::GetExpandedString("Course.Full18");
    default: return option.text;
  }
}
static bool HasHoles(const CourseConfig::Course* course, const LevelOption& option) {
  const auto mode = FindEnum<CourseMode>(option.value);
  // Without a course, or with a mode that isn't known, nothing can be ruled out and the option
  // stays.
  if (!course || !mode) return true;
  // Each mode is ruled out only by its own missing hole group. A course with just a front nine
  // loses Back and Full, and keeps Front and Random.
  return (mode != CourseMode::Front || course->strokePlay.front9) &&
         (mode != CourseMode::Back || course->strokePlay.back9) &&
         (mode != CourseMode::Full || course->strokePlay.full18);
}

void RoundSelectors::ShowHoles(const Tournament& tournament) {
  Selector::Choices choices;
  // For skill challenges this list stays empty, since the selector then counts challenges: three
  // of them give the numbers 1 to 3.
  holes.clear();
  if (tournament.IsSkillChallenge()) {
    const std::size_t count = Logic::SkillChallengesForCourse(tournament).size();
    for (std::size_t i = 1; i <= count; ++i) {
      choices.options.push_back(StringTable::GetFormattedString("challenge", ToText(int(i))));
    }
  } else {
    for (const LevelOption& option : tournament.settingsData.courseModeOptions) {
      if (!HasHoles(tournament.CurrentRoundData().courseConfig, option)) continue;
      // Both lists grow together, so the selector's index is also the index in holes. It can
      // differ from the one in courseModeOptions: if Back at index 1 is skipped, Full moves from 2
      // to 1.
      holes.push_back(option);
      choices.options.push_back(NameOfHoles(option));
    }
  }
  holesSelector->Refresh(choices, -1, 0);
}

static void Show(Selector& selector, int index) {
  // A negative index, for a value that isn't in the list, becomes the first option.
  selector.JumpTo(std::max(index, 0));
  selector.LockSettings(false);  // stays locked with a single option
}

// The game server and the tournament server use the same ids for tees and pins.
static void TakeOver(const ClubTournamentRound& round, GameModeData& data) {
  // Cleared first, so that a tee or pin from the previous round doesn't linger when this course
  // has no match.
  data.savedTeeLocation = data.savedHoleLocation = "";
  const CourseOfferData* course = data.SelectedCourseData();
  if (!course) return;
  const auto tee = std::ranges::find(course->teeNodes, round.teeSelection.value, &TeeNode::id);
  if (tee != course->teeNodes.end()) data.savedTeeLocation = GameModeData::TeeText(*tee);
  const auto pin =
      std::ranges::find(course->pins, round.pinSelection ? round.pinSelection->code : "", &CourseOption::id);
  if (pin != course->pins.end()) data.savedHoleLocation = pin->name;
}

void RoundSelectors::ShowRound(const Tournament& tournament, GameModeData& data) {
  // The course has to be on offer before TakeOver looks up its tees and pins, and the holes have
  // to be listed before the selector can jump to one.
  OfferSelectedCourse(tournament, data);
  ShowHoles(tournament);
  const auto& round = tournament.CurrentRoundData();
  const auto& settings = tournament.settingsData;
  if (tournament.IsSkillChallenge()) {
    const auto challenges = Logic::SkillChallengesForCourse(tournament);
    // The position of the challenge in this list is its position in the selector, because
    // ShowHoles counts the same list.
    const auto played = std::ranges::find(challenges, round.selectedCourse.code, &CCCourse::code);
    Show(*holesSelector, int(played - challenges.begin()));
  } else {
    const auto ranked = RankedDefaults();
    // Puts the round's tee and pin into data, which the two refreshes below are then given, so it
    // must run before them.
    TakeOver(round, data);
    GameModeSettings::RefreshTeeLocationOptions(*teeSelector, data, ranked.tee);
    GameModeSettings::RefreshHoleLocationOptions(*flagsSelector, data, ranked.pin);
    teeSelector->LockSettings(false);
    flagsSelector->LockSettings(false);
    // Searches the filtered list, not courseModeOptions, because the selector was filled from it.
    Show(*holesSelector, IndexOf(holes, round.courseMode));
  }
  Show(*greenSelector, IndexOf(settings.greenSpeedOptions, round.greenSpeedSelection));
  Show(*windSelector, IndexOf(settings.windSpeedOptions, round.windSelection));
}

// Keeps the previous choice if the server doesn't list an option.
static void Choose(LevelOption& chosen, const std::vector<LevelOption>& options, int index) {
  if (const LevelOption* option = OptionAt(options, index)) chosen = *option;
}

void RoundSelectors::SaveInto(Tournament& tournament, GameModeData& data) const {
  auto& round = tournament.CurrentRoundData();
  const auto& settings = tournament.settingsData;
  const int chosen = holesSelector->CurrentIndex();
  Choose(round.greenSpeedSelection, settings.greenSpeedOptions, greenSelector->CurrentIndex());
  Choose(round.windSelection, settings.windSpeedOptions, windSelector->CurrentIndex());
  if (tournament.IsSkillChallenge()) {  // each challenge is a course of its own
    const auto challenges = Logic::SkillChallengesForCourse(tournament);
    // The cast turns a negative index into a huge number, so this one comparison rejects both
    // ends.
    if (std::size_t(chosen) < challenges.size()) round.selectedCourse = challenges[std::size_t(chosen)];
    // Only the label is kept here, without a value; ShowRound finds the challenge again by the
    // code of its course.
    round.courseMode = {.text = holesSelector->Selection()};
    // The fixed tee is entry 1 of the settings; if it isn't there, the round keeps its tee.
    Choose(round.teeSelection, settings.teeCodeOptions, 1);
    return;
  }
  Choose(round.courseMode, holes, chosen);
  // The reverse of TakeOver: the selected texts go into data first, because the two conversions to
  // ids below are made from data.
  data.savedTeeLocation = teeSelector->Selection();
  data.savedHoleLocation = flagsSelector->Selection();
  Choose(round.teeSelection, settings.teeCodeOptions,
         IndexOf(settings.teeCodeOptions, {.value = data.SavedTeeLocationToTeeId()}));
  const auto& pins = round.selectedCourse.pinConfigOptions;
  const auto pin = std::ranges::find(pins, data.SavedHoleLocationToPinId(), &CCCourse::PinConfigOption::code);
  // A pin that isn't among the course's own leaves the earlier selection, while a course without
  // any pins clears it.
  if (pin != pins.end()) round.pinSelection = *pin;
  if (pins.empty()) round.pinSelection.reset();
}
