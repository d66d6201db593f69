/*
 * Holds the fixed rules of the setup: which games can be opened, which groups are locked, and
 * which option a tier gets. SettingsOf searches the table of games; GetTierDefaults gives the set
 * whose FindAutoSelect then picks from a group's options. The tables are static, so the references
 * returned stay valid.
 */
#include "entitystore/setup/MultiplayerGameSetupStaticData.h"

#include <algorithm>

#include "engine/data/FindFirst.h"

namespace MultiplayerGameSetupStaticData {

// The numbers are minAS, maxAS and maxCount. The largest number of places is the number of players
// plus one for the server: 4 players need 5 places, 2 players need 3.
const std::vector<GameTypeSettings>& AvailableGameTypes() {
  static const std::vector<GameTypeSettings> types{
      {GameType::StrokePlay, {GameMode::Practice, GameMode::Ranked}, 3, 5, 4},
      {GameType::MatchPlay, {GameMode::Practice}, 3, 3, 2},
      {GameType::BlitzMultiplayer, {GameMode::Tracked}, 3, 5, 4},
  };
  return types;
}

// Throws for a type that is not in the table, so callers need no check for a missing entry.
const GameTypeSettings& SettingsOf(GameType gameType) {
  for (const GameTypeSettings& settings : AvailableGameTypes()) {
    if (settings.gameType == gameType) return settings;
  }
  throw std::logic_error("The game type can't be set up.");
}

// The mode counts as well as the type: stroke play is locked when ranked, but not in practice.
// Blitz leaves green speed and wind to the user.
const std::vector<OptionGroupType>& LockedOptionGroupTypes(GameType gameType, GameMode gameMode) {
  using enum MultiplayerGameSetupComponents::OptionGroupType;
  static const std::vector<OptionGroupType> ranked{HoleLocations, Tees, GreenSpeed, Wind, Lies};
  static const std::vector<OptionGroupType> blitz{HoleLocations, Tees, Lies};
  static const std::vector<OptionGroupType> none;
  // The enumerators brought in above include GameType and GameMode, so the types of the same names
  // need the leading colons.
  if (gameType == ::GameType::StrokePlay && gameMode == ::GameMode::Ranked) return ranked;
  if (gameType == ::GameType::BlitzMultiplayer && gameMode == ::GameMode::Tracked) return blitz;
  return none;
}

// The order is pin settings, then the positions of tee, green speed and wind, counted from 0. Pro
// thus gets Medium, the second tee, the third green speed and the second wind. A tier without a
// case of its own gets the beginner's set.
const Defaults& GetTierDefaults(Tier tier) {
  static constexpr Defaults beginner{"Easy", 0, 0, 0}, hack{"Easy", 0, 1, 0}, amateur{"Easy", 0, 1, 1},
      pro{"Medium", 1, 2, 1}, tourMaster{"Hard", 2, 3, 1}, legend{"Hard", 3, 4, 1}, champion{"Hard", 3, 5, 1};
  switch (tier) {
    case Tier::Hack: return hack;
    case Tier::Amateur: return amateur;
    case Tier::Pro:
    case Tier::TourPro:
    case Tier::Master: return pro;
    case Tier::TourMaster: return tourMaster;
    case Tier::Legend: return legend;
    case Tier::TourLegend:
    case Tier::Champion:
    case Tier::TourChampion: return champion;
    case Tier::Default:
    case Tier::None: break;
  }
  return beginner;
}

// The pointer leads into the caller's options and is valid only as long as they are.
const MultiplayerGameSetupOptionArchetype* Defaults::FindAutoSelect(
    OptionGroupType type, std::span<const MultiplayerGameSetupOptionArchetype> options) const {
  // A course may offer fewer options than a tier asks for. Green speed 5 of the highest set needs
  // six options; with four, the result is null.
  const auto at = [&](int index) {
    return index >= 0 && std::size_t(index) < options.size() ? &options[std::size_t(index)] : nullptr;
  };
  // The placeholder of an empty group fits whatever the tier, so it is taken before positions or
  // texts are compared.
  if (options.size() == 1 && !options[0].Value()) return &options[0];
  switch (type) {
    case OptionGroupType::HoleLocations: {
      // Found by its text, not by its position, so the text shown must match the one in the tier's
      // set exactly.
      return FindFirst(options, &MultiplayerGameSetupOptionArchetype::DisplayValue, pinSettings);
    }
    case OptionGroupType::Tees: return at(teeIndex);
    case OptionGroupType::GreenSpeed: return at(greenIndex);
    case OptionGroupType::Wind: return at(windIndex);
    default: return at(0);
  }
}
}  // namespace MultiplayerGameSetupStaticData
