/*
 * Reads game names and invitations back into MpGameIdentifier. A name is cut into keys and values,
 * and NameReader looks the settings up under the key length that the configuration sets. A missing
 * required setting or an unreadable number rejects the whole name, while a bad flag or tier text
 * is logged and replaced by a default. An invitation is a JSON object with short keys and always
 * gives a game, with whatever could be read of it.
 */
#include <map>

#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"
#include "engine/data/Json.h"
#include "engine/web/WebForm.h"
#include "multiplayer/match/identifier/GameNameKeys.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "services/ErrorTrackingManager.h"

// The names come from other clients, so malformed ones must not throw.
namespace {

using Found = std::map<std::string_view, std::string_view>;

// The views point into name, so that text must outlive the result. A key that occurs twice keeps
// its last value; empty pieces, as between two semicolons, are skipped.
Found Split(std::string_view name) {
  Found found;
  for (std::size_t begin = 0; begin < name.size();) {
    const std::size_t end = std::min(name.find(';', begin), name.size());
    const std::string_view piece = name.substr(begin, end - begin);
    begin = end + 1;
    if (piece.empty()) continue;
    const std::size_t equals = piece.find('=');
    if (equals == std::string_view::npos) {
      ErrorTrackingManager::LeaveBreadcrumb(
          Format("MPGameIdentifier.DecodeDictionary on {0} key {1} has an empty value", {name, piece}));
    }
    // Without an equals sign the whole piece becomes a key with an empty value.
    found[piece.substr(0, equals)] = equals == std::string_view::npos ? "" : piece.substr(equals + 1);
  }
  return found;
}

std::optional<bool> ReadFlag(std::string_view text) {
  if (text == "1" || text == "0") return text == "1";
  DebugUtils::LogWarning("Unexpected value for bool: " + std::string(text));
  return std::nullopt;
}

// Changes value only on success; a number outside the enumeration counts as a failure.
template <NamedEnum E>
bool ReadNumber(std::string_view text, E& value) {
  const auto number = FromText<std::int32_t>(text);
  if (!number || !IsDefined(E(*number))) return false;
  value = E(*number);
  return true;
}

// Reverses the masks of a name: the first 1 before the colon is the present tier, the first 0
// after it the desired one, so halves that begin 0001 and 1100 give 3 and 2. A missing digit or
// colon gives npos, which is above highest and fails the same check. Both tiers then keep their
// defaults and the game is still read.
void ReadTiers(std::string_view text, MpGameIdentifier& game) {
  const std::size_t colon = text.find(':');
  const std::size_t present = text.substr(0, colon).find('1');
  const std::size_t desired = colon == std::string_view::npos ? colon : text.substr(colon + 1).find('0');
  constexpr auto highest = std::size_t(Tier::TourChampion);
  if (present > highest || desired > highest || text.find(':', colon + 1) != std::string_view::npos) {
    DebugUtils::LogWarning("Unable to decode tiers: " + std::string(text));
    return;
  }
  game.minTierPresent = Tier(present);
  game.minTierDesired = Tier(desired);
}

class NameReader {
 public:
  explicit NameReader(std::string_view name) : found(Split(name)) {}

  std::optional<MpGameIdentifier> Read() const {
    MpGameIdentifier game;
    if (!ReadRequired(game) || !ReadOptional(Key::ShotTimeout, game.shotTimeout) ||
        !ReadOptional(Key::ShotTimeoutCount, game.shotTimeoutCount)) {
      return std::nullopt;
    }
    game.useRealisticTerrain = FlagOf(Key::RealisticTerrain).value_or(false);
    game.challenge = FlagOf(Key::Challenge).value_or(false);
    game.allowGreenFee = FlagOf(Key::GreenFee).value_or(false);
    game.isMobileClient = FlagOf(Key::MobileClient);
    game.isRematch = !isShort && FlagOf({"IsRematch", {}}).value_or(false);
    // With the toggle off, names carry no AB, so its absence counts as true; with the toggle on it
    // counts as false.
    game.activateApparelBonus =
        FlagOf(Key::ApparelBonus).value_or(!MobileConfigRepository::Vars().enableApparelBonusToggle);
    if (const auto tiers = Find(Key::Tiers)) ReadTiers(*tiers, game);
    game.playBot = FlagOf(Key::PlayBot);
    game.isShowdown = FlagOf(Key::Showdown);
    // Games with swing devices have none of the settings below.
    if (const auto device = Find(Key::SwingDevice)) {
      return ReadNumber(*device, game.swingDeviceType) ? std::optional(game) : std::nullopt;
    }
    game.coinsEntryFee = Find(Key::EntryFee).value_or("");
    // Names do not state the tie break, so it is derived from the fee.
    game.coinsTieBreakEnabled = !game.coinsEntryFee.empty();
    game.isVelmora = FlagOf(Key::Velmora);
    game.velmoraRoomId = Find(Key::VelmoraRoom).value_or("");
    game.nextShotPotentialLogic = FlagOf(Key::ClinchLogic).value_or(false);
    return game;
  }

 private:
  std::optional<std::string_view> Find(const GameNameKey& key) const {
    const auto setting = found.find(key.Name(isShort));
    return setting == found.end() ? std::nullopt : std::optional(setting->second);
  }
  std::optional<bool> FlagOf(const GameNameKey& key) const {
    const auto text = Find(key);
    return text ? ReadFlag(*text) : std::nullopt;
  }
  // Fails only if the setting is there but is no number; an absent one leaves value as it was.
  bool ReadOptional(const GameNameKey& key, std::optional<std::int32_t>& value) const {
    const auto text = Find(key);
    if (text) value = FromText<std::int32_t>(*text);
    return !text || value;
  }
  bool ReadRequired(MpGameIdentifier& game) const {
    const auto type = Find(Key::Type), course = Find(Key::CourseId), holes = Find(Key::Holes), mode = Find(Key::Mode),
               players = Find(Key::MostPlayers);
    if (!type || !course || !holes || !mode || !players) return false;
    const auto group = MpGameIdentifier::DecodeHoleGroup(*holes);
    if (!group || !ReadNumber(*type, game.gameType) || !ReadText(*players, game.maxPlayers)) return false;
    game.holeGroup = *group;
    // ANY becomes an empty course or an absent mode, the form in which MpGameIdentifier holds an
    // open choice.
    if (*course != "ANY") game.courseId = *course;
    if (*mode == "ANY") return true;
    // ReadNumber needs an existing value to write to. Ranked does not reach the caller by default,
    // since an unreadable mode rejects the name.
    game.gameMode = GameMode::Ranked;
    return ReadNumber(*mode, *game.gameMode);
  }

  const bool isShort = HasShortNames();
  const Found found;
};
}  // namespace

std::optional<MpGameIdentifier> MpGameIdentifier::CreateFromNameString(std::string_view name) {
  auto game = NameReader(name).Read();
  if (!game) DebugUtils::LogWarning("This is not the name of a game: " + std::string(name));
  return game;
}

MpGameIdentifier MpGameIdentifier::CreateFromDataString(std::string_view data) {
  MpGameIdentifier game;
  const auto members = ReadJsonObject(UnescapeUrl(data));
  if (!members) return game;
  for (const auto& [key, value] : *members) {
    if (key == "gm") {
      // Read into a local first, so a bad mode leaves gameMode absent.
      GameMode mode{};
      if (ReadNumber(value, mode)) game.gameMode = mode;
    }
    // EncodeDataString writes the pattern for an open course, so it has to become an empty
    // courseId again.
    if (key == "cid" && value != "ANY" && value != "[^;]+") game.courseId = value;
    if (key == "gt") ReadNumber(value, game.gameType);
    if (key == "st") game.shotTimeout = FromText<std::int32_t>(value);
    if (key == "challenge") game.challenge = ReadFlag(value).value_or(false);
    if (key == "gf") game.allowGreenFee = ReadFlag(value).value_or(false);
    if (key == "un") game.userName = value;
    if (key == "uid") game.userId = value;
    if (key == "rematch_gid") game.rematchGameID = value;
    if (key == "c") game.courseName = value;
    if (key == "AB") game.activateApparelBonus = ReadFlag(value).value_or(false);
    if (key == "PB") game.playBot = ReadFlag(value).value_or(false);
    if (key == "SD") game.isShowdown = ReadFlag(value).value_or(false);
  }
  return game;
}
