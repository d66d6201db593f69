/*
 * Builds the lists of choices behind the rotary selectors and works out where a selector starts.
 * The Create functions gather choices from the course, the configuration or the enums, take the
 * start index from the former search or the saved settings in GameModeData, and pass both on with
 * the index to show while locked. The Refresh functions rebuild a list from the current
 * GameModeData, so its course, mode and saved values must be up to date before the call. An index
 * counts from the finished list, including the entry that guests get for leaving a setting open.
 */
#include "multiplayer/settings/GameModeSettings.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "multiplayer/settings/GameModeData.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"
#include "play/world/CourseDifficulties.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/look/ColorLogic.h"

using StringTable::GetExpandedString;
using StringTable::GetString;
using Selector = OptionSelectorGameModeRotary;
using Choices = Selector::Choices;
using Texts = std::vector<std::string>;

namespace {
constexpr const char* noChoice = "---";  // shown where the course has only one tee or pin

bool IsGuest(const GameModeData& data) { return data.playerMode == GameModeData::PlayerMode::Guest; }

// Keeps the three lists parallel: value, text and icon of a choice share one index. Adding to one
// list alone would shift the icons or texts of the choices after it.
void Add(Choices& choices, const std::string& value, const std::string& displayValue, const std::string& icon) {
  choices.options.push_back(value);
  choices.displayValues.push_back(displayValue);
  choices.urlValues.push_back(icon);
}
// For guests, the first choice leaves the setting open.
Choices StartWithAny(const GameModeData& data, const std::string& icon) {
  Choices choices;
  if (IsGuest(data)) Add(choices, GameModeSettings::Any(), GameModeSettings::Any(), icon);
  return choices;
}

int Find(const Texts& texts, const std::string& text) {  // -1: not there
  const auto found = std::ranges::find(texts, text);
  return found == texts.end() ? -1 : int(found - texts.begin());
}
// A text that isn't in the list gives max(0, -1) = 0, so the selector starts at its first choice.
// In a guest's list from StartWithAny() that is Any().
int GetDefaultIndex(const Texts& texts, const std::string& text) { return std::max(0, Find(texts, text)); }

// Makes the part of an icon's name that depends on the choice: "Very Fast" becomes "veryfast".
std::string IconName(std::string text) { return ToLower(Trim(ReplaceAll(text, " ", ""))); }

// `whenLocked` and `first` are both indices into `choices`. A `whenLocked` of -1 means that the
// list has no entry for the locked state.
void Create(Selector& selector, const char* titleKey, Choices choices, int whenLocked, int first) {
  selector.Init(GameModeSettings::Header(GetExpandedString(titleKey)), std::move(choices), whenLocked, first);
  selector.SetColorText(ColorLogic::OptionsLabel);
}

Choices GameTypeHoleOptions(const GameModeData& data) {
  using enum MpGameIdentifier::HoleGroup;
  Choices choices = StartWithAny(data, "");
  for (const auto group : {Front9, Back9, Full18, Random3}) {
    // The translated text is also the choice's value. FirstHoleOption() has to build its text in
    // the same way, or it would not find the former group and would fall back to index 0.
    const std::string text = GetExpandedString("Course." + NameOf(group));
    if (data.OffersHoles(group)) Add(choices, text, text, "");
  }
  return choices;
}
int FirstHoleOption(const GameModeData& data, const Choices& choices) {
  if (!data.searchIdentifier) return 0;
  return GetDefaultIndex(choices.options, GetExpandedString("Course." + NameOf(data.searchIdentifier->holeGroup)));
}

Choices HoleLocationOptions(const GameModeData& data) {
  Choices choices = StartWithAny(data, "settings_any");
  const CourseOfferData* course = data.SelectedCourseData();
  // With fewer than two pins there is nothing to choose. A guest's list then holds just Any(), and
  // a host gets the placeholder so that the list isn't empty.
  if (!course || course->pins.size() < 2) {
    if (!IsGuest(data)) Add(choices, noChoice, noChoice, "to_pin_easy");
    return choices;
  }
  for (const CourseOption& pin : course->pins) {
    Add(choices, pin.name, GetString(pin.name), "to_pin_" + IconName(pin.name));
  }
  return choices;
}

Choices TeeLocationOptions(const GameModeData& data) {
  Choices choices = StartWithAny(data, "settings_any");
  const CourseOfferData* course = data.SelectedCourseData();
  if (!course || course->tees.size() < 2) {
    if (!IsGuest(data)) Add(choices, noChoice, noChoice, "settings_any");
    return choices;
  }
  for (const TeeNode& tee : course->teeNodes) {
    const std::string text = GameModeData::TeeText(tee);
    // Several tee nodes can yield the same text. Only the first is listed, and its difficulty
    // decides the icon. The player sees just the translation of the text's first word, in lower
    // case, while the whole text remains the value.
    if (Find(choices.options, text) < 0) {
      Add(choices, text, ToLower(StringTable::GetString(Split(text, " ").front())),
          "to_tee_" + IconName(tee.difficulty));
    }
  }
  return choices;
}
// The ranked rules give only a part of a tee's text, so this searches within the texts and takes
// the first that contains it. A ranked tee "A" would match "A B". The result is -1 if none does.
int RankedTee(const Choices& choices, const std::string& rankedTee) {
  const auto found = std::ranges::find_if(choices.options,
                                          [&](const auto& text) { return text.find(rankedTee) != std::string::npos; });
  return found == choices.options.end() ? -1 : int(found - choices.options.begin());
}

Choices GreenSpeedOptions(const GameModeData& data) {
  Choices choices = StartWithAny(data, "settings_any");
  // Either source is enough to make it practice. The saved mode therefore has to be set before the
  // list is built, because it decides which speeds the loop below leaves out.
  const bool isPractice = data.savedGameMode == GameMode::Practice ||
                          (data.gameIdentifier && data.gameIdentifier->gameMode == GameMode::Practice);
  for (const std::string name : CourseConfig::Course::greenspeeds) {
    const GreenSpeed speed = EnumConverter::StringToGreenSpeed(name);
    if (!GameLogic::IsGreenSpeedSupported(speed, isPractice)) continue;
    Add(choices, name, EnumConverter::GreenSpeedToStringWithValue(speed, true, true),
        "to_green_speed_" + IconName(name));
  }
  return choices;
}

// Challenges leave out tier 0, so an index in their list is one less than the tier's number.
// FirstRank() relies on this.
Choices Ranks(bool isChallenge) {
  Choices choices;
  for (int tier = isChallenge ? 1 : 0; tier <= int(Tier::TourChampion); ++tier) {
    const std::string name = NameOf(Tier(tier));
    Add(choices, name, GetExpandedString("Tier." + name), "rank_" + IconName(name));
  }
  return choices;
}
int FirstRank(const GameModeData& data, bool isChallenge) {
  // Tier 2 is at index 2 in the full list and at index 1 in a challenge's list. Tier 0 in a
  // challenge would give -1 and is raised to 0, which shows tier 1.
  return std::max(0, int(data.lowestTier) - int(isChallenge));
}

// Numbers, each with the same picture.
template <class Numbers>
void AddNumbers(Choices& choices, const Numbers& numbers, const std::string& unit, const char* icon) {
  for (const int number : numbers) Add(choices, ToText(number), ToText(number) + unit, icon);
}
int FirstNumber(const GameModeData& data, const Choices& choices,
                std::optional<std::int32_t> MpGameIdentifier::* chosen, int usual) {
  // A former search takes precedence, even over a guest's usual start at Any(). Without one, a
  // host starts at the usual number, such as 60 seconds or 2 timeouts, or at the first choice if
  // the configured list lacks that number.
  if (const auto& former = data.searchIdentifier) {
    return GetDefaultIndex(choices.options, (*former).*chosen ? ToText(*((*former).*chosen)) : "");
  }
  return GetDefaultIndex(choices.options, IsGuest(data) ? GameModeSettings::Any() : ToText(usual));
}

// Unlike in the other lists, Any() comes last here, so On is 0 and Off is 1 for hosts and guests
// alike. FirstApparelBonus() depends on this order.
Choices ApparelBonusOptions(const GameModeData& data) {
  Choices choices;
  Add(choices, GameModeSettings::On(), GameModeSettings::On(), "apparel_bonus_on");
  Add(choices, GameModeSettings::Off(), GameModeSettings::Off(), "apparel_bonus_off");
  if (IsGuest(data)) Add(choices, GameModeSettings::Any(), GameModeSettings::Any(), "apparel_bonus_any");
  return choices;
}
int FirstApparelBonus(const GameModeData& data) {
  const std::string former = data.searchIdentifier ? data.searchIdentifier->apparelBonusSearch : "";
  // "1" and "0" are the values that the settings panel stores for On and Off. With another value,
  // such as ".", a guest starts at Any(), index 2, and a host at On, because a host's list has no
  // third entry.
  return former == "1" ? 0 : former == "0" ? 1 : IsGuest(data) ? 2 : 0;
}

// Reduces the former search to one of the three modes on offer. Without a search it is practice;
// otherwise the challenge flag, not the stored mode, separates ranked from tracked games.
GameMode FormerMode(const GameModeData& data) {
  const auto& former = data.searchIdentifier;
  if (!former || former->gameMode == GameMode::Practice) return GameMode::Practice;
  return former->challenge ? GameMode::Ranked : GameMode::Tracked;
}
}  // namespace

namespace GameModeSettings {
std::string Any() { return GetExpandedString("MPGameSelectAny"); }
std::string On() { return GetString("Generic.On"); }
std::string Off() { return GetString("Generic.Off"); }

void CreateGameModeOptions(Selector& selector, const GameModeData& data) {
  const GameType gameType = data.gameType;
  // The game type decides which modes exist. Alternate shot has only Tracked, and skins never has
  // it. A match play game with challenges allowed gets all three.
  const bool isChallenge =
      gameType != GameType::StrokePlay && gameType != GameType::AlternateShot && IsChallengeAllowed();
  Choices choices;
  const auto add = [&](GameMode mode, const char* icon) {
    Add(choices, EnumConverter::GameModeToString(mode), EnumConverter::GameModeToLocalizedString(mode), icon);
  };
  if (gameType != GameType::AlternateShot) add(GameMode::Practice, "to_pin_1");
  if (isChallenge) add(GameMode::Ranked, "to_pin_2");
  if (gameType != GameType::Skins) add(GameMode::Tracked, "to_pin_3");

  std::vector<int> locking;  // Only practice leaves the conditions to the host.
  for (int index = 0; index < int(choices.options.size()); ++index) {
    // Indices are collected from the finished list because its length varies: Practice, Ranked and
    // Tracked give {1, 2}, while Tracked alone gives {0}.
    if (choices.options[std::size_t(index)] != "Practice") locking.push_back(index);
  }
  // Must be worked out before the call below moves `choices` away. As an argument of that call it
  // could be evaluated after the move and search an empty list.
  const int first = GetDefaultIndex(choices.options, EnumConverter::GameModeToString(FormerMode(data)));
  selector.Init(Header(GetExpandedString("Lobby.GameMode")), std::move(choices), -1, first);
  selector.OptionsThatLock(std::move(locking));
}

void CreateHoleOptions(Selector& selector, const GameModeData& data) {
  const Choices choices = GameTypeHoleOptions(data);
  selector.Init(Header(GetExpandedString("Lobby.Holes")), choices, 1, FirstHoleOption(data, choices));
}
void RefreshHoleOptions(Selector& selector, const GameModeData& data) {
  const Choices choices = GameTypeHoleOptions(data);
  // The present selection is read before Refresh() replaces the list. It is kept if the new course
  // still offers it; otherwise the choice goes back to the former search's holes or the first
  // entry.
  const int chosen = Find(choices.options, selector.Selection());
  selector.Refresh(choices, 1, chosen < 0 ? FirstHoleOption(data, choices) : chosen);
  selector.LockSettings(false);  // There may be more than one choice now.
}

void CreateHoleLocationOptions(Selector& selector, const GameModeData& data, const std::string& rankedPin) {
  const Choices choices = HoleLocationOptions(data);
  Create(selector, "Lobby.HoleLocations", choices, Find(choices.options, rankedPin),
         GetDefaultIndex(choices.options, data.savedHoleLocation));
}
// The choice comes from `savedHoleLocation`, not from the selector, so a caller that wants to keep
// the current pin must save it first. A pin that the new course lacks gives the first entry.
void RefreshHoleLocationOptions(Selector& selector, const GameModeData& data, const std::string& rankedPin) {
  const Choices choices = HoleLocationOptions(data);
  selector.Refresh(choices, Find(choices.options, rankedPin), GetDefaultIndex(choices.options, data.savedHoleLocation));
}

void CreateTeeOptions(Selector& selector, const GameModeData& data, const std::string& rankedTee) {
  const Choices choices = TeeLocationOptions(data);
  Create(selector, "Lobby.TeeLocations", choices, RankedTee(choices, rankedTee),
         GetDefaultIndex(choices.options, data.savedTeeLocation));
}
void RefreshTeeLocationOptions(Selector& selector, const GameModeData& data, const std::string& rankedTee) {
  const Choices choices = TeeLocationOptions(data);
  selector.Refresh(choices, RankedTee(choices, rankedTee), GetDefaultIndex(choices.options, data.savedTeeLocation));
}

void CreateWindOption(Selector& selector, const GameModeData& data, WindSpeed rankedWind) {
  Choices choices = StartWithAny(data, "settings_any");
  const std::pair<WindSpeed, const char*> winds[] = {
      {WindSpeed::Slow, "to_wind_low"}, {WindSpeed::Default, "to_wind_moderate"}, {WindSpeed::Fast, "to_wind_heavy"}};
  for (const auto& [wind, icon] : winds) {
    Add(choices, EnumConverter::WindSpeedToString(wind), EnumConverter::WindSpeedToStringDisplay(wind), icon);
  }
  Create(selector, "Lobby.Wind", choices, Find(choices.options, EnumConverter::WindSpeedToString(rankedWind)),
         GetDefaultIndex(choices.options, data.savedWindSpeed));
}

// The course definitions write the names of speeds with blanks, the ranked rules without.
void CreateGreenOption(Selector& selector, const GameModeData& data, GreenSpeed rankedSpeed) {
  const Choices choices = GreenSpeedOptions(data);
  // Compares the converted speeds instead of the texts, because the two spellings would not match.
  // The position found is still that in the list of names.
  const auto ranked = std::ranges::find(choices.options, rankedSpeed,
                                        [](const auto& name) { return EnumConverter::StringToGreenSpeed(name); });
  Create(selector, "Lobby.Green", choices, ranked == choices.options.end() ? -1 : int(ranked - choices.options.begin()),
         GetDefaultIndex(choices.options, data.savedGreenSpeed));
  // Has to follow Create(), which sets the usual label colour and would overwrite this one.
  selector.SetColorText(Color());
}

void CreatePlayerRankOption(Selector& selector, const GameModeData& data, bool isChallenge) {
  Create(selector, "Lobby.Rank", Ranks(isChallenge), 1, FirstRank(data, isChallenge));
}
// Needed whenever the mode changes, since the list gains or loses its first tier. The start index
// is recalculated from `lowestTier`, so the same tier stays selected if the list has it.
void RefreshPlayerRankOption(Selector& selector, const GameModeData& data, bool isChallenge) {
  selector.Refresh(Ranks(isChallenge), 1, FirstRank(data, isChallenge));
}

void CreateShotTimer(Selector& selector, const GameModeData& data,
                     const std::vector<CustomGameModeSetting>& customSettings) {
  Choices choices;
  // Custom entries precede even a guest's Any(), so here index 0 need not be the open choice.
  // FirstNumber() finds Any() by its text and is not affected.
  for (const auto& custom : customSettings) Add(choices, custom.value, custom.displayValue, custom.urlValue);
  if (IsGuest(data)) Add(choices, Any(), Any(), "shot_clock");
  AddNumbers(choices, CourseConfig::Course::shotTimer, GetString("Generic.Abbreviated.Seconds"), "shot_clock");
  Create(selector, "Lobby.ShotTimer", choices, 1, FirstNumber(data, choices, &MpGameIdentifier::shotTimeout, 60));
}
void CreateTimeOutsAllowedOption(Selector& selector, const GameModeData& data) {
  Choices choices = StartWithAny(data, "timeout_clock");
  AddNumbers(choices, CourseConfig::Course::timeoutsAllowed, "", "timeout_clock");
  Create(selector, "Lobby.Timeouts", choices, 2, FirstNumber(data, choices, &MpGameIdentifier::shotTimeoutCount, 2));
}

void CreateApparelBonusAllowedOption(Selector& selector, const GameModeData& data) {
  Create(selector, "Lobby.ApparelBonus", ApparelBonusOptions(data), -1, FirstApparelBonus(data));
}
// Starts at index 1, Off, whatever the former search was.
void CreateSetOfTheWeekOption(Selector& selector, const GameModeData& /*data*/) {
  Choices choices;
  Add(choices, On(), On(), "set_of_the_week");
  Add(choices, Off(), Off(), "set_of_the_week_off");
  Create(selector, "CC.ExtrasDetails.SetOfTheWeek", choices, -1, 1);
}

// The player, the presence of the mode configuration and its mobile switch must all agree. If the
// configuration has no entry for modes, challenges are off.
bool IsChallengeAllowed() {
  const auto& modes = MobileConfigRepository::Vars().enabledGameModes;
  return PlayerLogic::IsChallengeAllowed() && modes && modes->challengeOnMobile;
}
// Removes every colon, not just one at the end.
std::string Header(std::string rawText) { return ReplaceAll(rawText, ":", ""); }

// A speed listed in the course difficulties takes its value from there, and the first entry with
// exactly this name counts. Any other name gets the default of the speed it converts to.
float GetGreenSpeedValue(const std::string& greenSpeed) {
  for (const auto& defined : CourseDifficulties::Instance().greenSpeeds) {
    if (defined.id == greenSpeed) return defined.speed;
  }
  return DefaultSpeedOf(EnumConverter::StringToGreenSpeed(greenSpeed));
}
float GetGreenSpeedRank(const std::string& greenSpeed) {
  for (const auto& defined : CourseDifficulties::Instance().greenSpeeds) {
    if (defined.id == greenSpeed) return defined.rank;
  }
  return 0;
}
}  // namespace GameModeSettings
