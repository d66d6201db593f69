/*
 * Writes a game's settings as text. RoomSettings collects keys and values for names and searches,
 * EncodeDataString does so for invitations and GetRematchName for rematches; Join then puts them
 * in the fixed order of a key list and drops what the list lacks. Use decides the values: a name
 * states facts, a search holds patterns for the names of suitable games. HasShortNames chooses the
 * keys of names and searches, so it has to agree with the client that reads them.
 */
#include "multiplayer/match/identifier/MpGameIdentifier.h"

#include <map>

#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "multiplayer/match/identifier/GameNameKeys.h"

using HoleGroup = MpGameIdentifier::HoleGroup;

namespace {
// Servers compare these texts literally, so neither the keys nor their order may change. Each list has the keys of one
// kind of text; other settings are left out.
constexpr const char* longNames =
    "Type CourseId NumOfHoles Mode MP ShotTimeout UseRealisticTerrain STC AB challenge tiers rep CV2 MobileClient "
    "Velmora CC greenfee VelmoraRoomId Avg SWD CG SD";
// Bot games name PB, and have no CC, Avg or SD.
constexpr const char* longBotNames =
    "Type CourseId NumOfHoles Mode MP ShotTimeout UseRealisticTerrain STC AB challenge tiers rep CV2 MobileClient "
    "Velmora greenfee VelmoraRoomId PB SWD CG";
constexpr const char* longVenueNames =
    "Type CourseId NumOfHoles Mode MP ShotTimeout UseRealisticTerrain tiers VelmoraRoomId MobileClient Velmora AB";
constexpr const char* shortNames =
    "gt cid h gm MP st urt STC AB challenge tiers r CV2 mc velmora cc u gf fulm Avg PB swd cg SD";
constexpr const char* shortVenueNames = "gt cid h gm MP st urt tiers fulm mc velmora cc u AB";
constexpr const char* dataNames = "gt cid gm st challenge gf h AB PB SD";
constexpr const char* rematchNames = "ShotTimeout STC SWD challenge AB";

const MobileConfigVars& Config() { return MobileConfigRepository::Vars(); }

enum class Use { Name, Search, Data };
// The map holds views of the literals in Key, so its keys stay valid. isShort is fixed at
// creation, because Join would not find a mix of long and short keys in one list.
struct Settings {
  const bool isShort;
  std::map<std::string_view, std::string> values;

  std::string& operator[](const GameNameKey& key) { return values[key.Name(isShort)]; }
};

constexpr const char* anyValue = "[^;]+";
// The word boundary limits the exclusion to the whole value: for 12 the pattern refuses 12 but
// accepts 123.
constexpr const char* anyValueBut = R"((?!{0}\b)[^;]+)";
std::string Any(Use use) { return use == Use::Name ? "ANY" : anyValue; }
std::string Flag(bool value) { return value ? "1" : "0"; }

constexpr std::pair<HoleGroup, std::string_view> holeGroups[] = {
    {HoleGroup::Any, "ANY"},          {HoleGroup::Front9, "front_9"},   {HoleGroup::Back9, "back_9"},
    {HoleGroup::Any9, "any_9"},       {HoleGroup::Full18, "full_18"},   {HoleGroup::Random1, "random_1"},
    {HoleGroup::Random3, "random_3"}, {HoleGroup::Random5, "random_5"}, {HoleGroup::Random7, "random_7"},
    {HoleGroup::Hole1, "hole_1"},     {HoleGroup::Hole3, "hole_3"},     {HoleGroup::Hole9, "hole_9"},
};

// An open name says ANY or any_9, but a search has to match definite groups too: [a-zA-Z]+_9
// matches front_9 and back_9 as well as any_9.
std::string Holes(HoleGroup group, Use use) {
  if (use != Use::Name && group == HoleGroup::Any) return anyValue;
  if (use != Use::Name && group == HoleGroup::Any9) return "[a-zA-Z]+_9";
  return MpGameIdentifier::EncodeHoleGroup(group);
}

// A name must state a number, so an unset one becomes the usual value: an unset shot timeout is
// written as 90, but searched as any value.
std::string NumberOr(const std::optional<std::int32_t>& value, int usual, Use use) {
  if (value) return ToText(*value);
  return use == Use::Name ? ToText(usual) : anyValue;
}

// One character for each tier.
std::string Mask(Tier tier, char below, char equal, char above) {
  std::string mask;
  for (int i = 0; i <= int(Tier::TourChampion); ++i) mask += i < int(tier) ? below : i == int(tier) ? equal : above;
  return mask;
}
// The name marks the present tier with a 1 and, after the colon, the refused tiers below the
// desired one with 1s. The search requires 0 wherever a 1 would rule the opponent out. With
// minTierPresent 3 and minTierDesired 2, the halves of the name begin 0001 and 1100, those of the
// search 00.. and ...0: the opponent's tier must be 2 or higher, and the opponent must not refuse
// tier 3.
std::string Tiers(const MpGameIdentifier& game, Use use) {
  if (use == Use::Name)
    return Mask(game.minTierPresent, '0', '1', '0') + ":" + Mask(game.minTierDesired, '1', '0', '0');
  return Mask(game.minTierDesired, '0', '.', '.') + ":" + Mask(game.minTierPresent, '.', '0', '.');
}

// The settings that names, searches and invitations share.
Settings CommonSettings(const MpGameIdentifier& game, Use use) {
  Settings settings{use == Use::Data || HasShortNames(), {}};
  settings[Key::Type] = ToText(int(game.gameType));
  settings[Key::CourseId] = game.courseId.empty() ? Any(use) : game.courseId;
  settings[Key::Holes] = Holes(game.holeGroup, use);
  settings[Key::Mode] = game.gameMode ? ToText(int(*game.gameMode)) : Any(use);
  settings[Key::ShotTimeout] = NumberOr(game.shotTimeout, MpGameIdentifier::defaultShotTimeout, use);
  return settings;
}

void AddForPhones(Settings& settings, const MpGameIdentifier& game, Use use) {
  const bool isName = use == Use::Name;
  settings[Key::Challenge] = Flag(game.challenge);
  settings[Key::Reputation] = isName ? "001:000" : "...:..0";
  if (game.useAdvancedCoinMatchMaking) {
    settings[Key::AverageScore] = isName ? ToText(game.coinStreakAvgScore) : game.coinStreakSearchRegex;
  }
  // A name gives 0 here even when playBot is true; a search carries the real value.
  if (game.playBot) settings[Key::PlayBot] = Flag(!isName && *game.playBot);
  // A search with isShowdown false accepts either value, one with true accepts only 1.
  if (game.isShowdown) settings[Key::Showdown] = !isName && !*game.isShowdown ? anyValue : Flag(*game.isShowdown);
  if (game.isVelmora) settings[Key::Velmora] = Flag(*game.isVelmora);
  if (!game.velmoraRoomId.empty()) settings[Key::VelmoraRoom] = game.velmoraRoomId;
  if (!game.coinsEntryFee.empty()) settings[Key::EntryFee] = game.coinsEntryFee;
  if (game.nextShotPotentialLogic) settings[Key::ClinchLogic] = Flag(*game.nextShotPotentialLogic);
  if (Config().restrictCCMatching) {
    const std::string club = ToText(game.countryClubId);
    // A search refuses the player's own club; with id 0 there is none to exclude.
    settings[Key::CountryClub] = isName ? club : game.countryClubId == 0 ? anyValue : Format(anyValueBut, {club});
  }
  if (Config().restrictRecentPlayerMatching) {
    // The name shows the creator's id, and the search refuses the id of the recent opponent. The
    // long lists have no key for it, so this matters with short names only.
    const std::string& recent = game.recentlyPlayedUser;
    if (!isName) settings[Key::RecentPlayer] = recent.empty() ? anyValue : Format(anyValueBut, {recent});
    if (isName && !game.userId.empty()) settings[Key::RecentPlayer] = game.userId;
  }
}

Settings RoomSettings(const MpGameIdentifier& game, Use use) {
  Settings settings = CommonSettings(game, use);
  settings[Key::MostPlayers] = ToText(game.maxPlayers);
  settings[Key::Tiers] = Tiers(game, use);
  if (Config().useRealisticTerrainToggle) settings[Key::RealisticTerrain] = Flag(game.useRealisticTerrain);
  if (Config().allowGreenFeeToggle) settings[Key::GreenFee] = Flag(game.allowGreenFee);
  if (Config().isMobileClientToggle && game.isMobileClient) settings[Key::MobileClient] = Flag(*game.isMobileClient);
  if (Config().enableApparelBonusToggle) {
    // The pattern replaces the flag in searches only; the name still states the flag.
    if (use == Use::Search && !game.apparelBonusSearch.empty()) {
      settings[Key::ApparelBonus] = game.apparelBonusSearch;
    } else if (game.activateApparelBonus) {
      settings[Key::ApparelBonus] = Flag(*game.activateApparelBonus);
    }
  }
  if (game.coinsEntryFee.empty()) {
    settings[Key::ShotTimeoutCount] = NumberOr(game.shotTimeoutCount, MpGameIdentifier::defaultShotTimeoutCount, use);
  }
  if (game.swingDeviceType == SwingDeviceType::None) {
    AddForPhones(settings, game, use);
  } else {
    settings[Key::SwingDevice] = ToText(int(game.swingDeviceType));
  }
  return settings;
}

// The venue room comes first, so such a game uses a venue list even against a bot. Only the long
// keys need a separate list for bots, as shortNames already holds PB.
const char* NamesFor(const MpGameIdentifier& game) {
  if (!game.velmoraRoomId.empty()) return HasShortNames() ? shortVenueNames : longVenueNames;
  if (HasShortNames()) return shortNames;
  return game.playBot == true ? longBotNames : longNames;
}

// Formats the settings in the order of `names`.
std::string Join(const Settings& settings, std::string_view names, std::string_view format, char separator) {
  std::string text;
  // Walking the list, not the map, gives the agreed order, since the map sorts by key. An absent
  // setting leaves no separator behind.
  for (const std::string& name : Split(names, " ")) {
    const auto setting = settings.values.find(name);
    if (setting == settings.values.end()) continue;
    if (!text.empty()) text += separator;
    text += Format(format, {name, setting->second});
  }
  return text;
}
std::string JoinName(const Settings& settings, const char* names) { return Join(settings, names, "{0}={1}", ';'); }
}  // namespace

std::string MpGameIdentifier::EncodeNameString() const {
  return "jex://" + JoinName(RoomSettings(*this, Use::Name), NamesFor(*this));
}
std::string MpGameIdentifier::EncodeSearchString() const {
  return "regex://" + JoinName(RoomSettings(*this, Use::Search), NamesFor(*this));
}

// The keys are short whatever the configuration says, because CreateFromDataString looks for
// those.
std::string MpGameIdentifier::EncodeDataString() const {
  Settings settings = CommonSettings(*this, Use::Data);
  settings[Key::Challenge] = Flag(challenge);
  settings[Key::GreenFee] = Flag(allowGreenFee);
  if (Config().enableApparelBonusToggle && activateApparelBonus) {
    settings[Key::ApparelBonus] = Flag(*activateApparelBonus);
  }
  if (playBot) settings[Key::PlayBot] = Flag(*playBot);
  if (isShowdown) settings[Key::Showdown] = Flag(*isShowdown);

  return Join(settings, dataNames, R"("{0}":"{1}")", ',');
}

MpGameIdentifier MpGameIdentifier::Clone() const {
  // A default object supplies the reset values, so they follow the member initializers.
  const MpGameIdentifier fresh;
  MpGameIdentifier clone = *this;
  clone.coinStreakSearchRegex = fresh.coinStreakSearchRegex;
  clone.useAdvancedCoinMatchMaking = fresh.useAdvancedCoinMatchMaking;
  clone.countryClubId = fresh.countryClubId;
  clone.recentlyPlayedUser = fresh.recentlyPlayedUser;
  return clone;
}

// Rematch names use long keys whatever the configuration says.
static Settings RematchSettings(int shotTimeout, SwingDeviceType device) {
  Settings settings{false, {}};
  settings[Key::ShotTimeout] = ToText(shotTimeout);
  if (device != SwingDeviceType::None) settings[Key::SwingDevice] = ToText(int(device));
  return settings;
}
std::string MpGameIdentifier::GetRematchName(int shotTimeout, SwingDeviceType device) {
  return JoinName(RematchSettings(shotTimeout, device), rematchNames);
}
std::string MpGameIdentifier::GetRematchName(int shotTimeout, int shotTimeoutCount, SwingDeviceType device,
                                             bool isChallenge, std::optional<bool> apparelBonusActive) {
  Settings settings = RematchSettings(shotTimeout, device);
  settings[Key::ShotTimeoutCount] = ToText(shotTimeoutCount);
  // False and absent look alike, as both leave the key out. Timeout 30 and count 2 in a challenge
  // without a device or bonus give ShotTimeout=30;STC=2;challenge=1.
  if (isChallenge) settings[Key::Challenge] = "1";
  if (apparelBonusActive == true) settings[Key::ApparelBonus] = "1";
  return JoinName(settings, rematchNames);
}

std::string MpGameIdentifier::EncodeHoleGroup(HoleGroup group) {
  for (const auto& [known, text] : holeGroups) {
    if (known == group) return std::string(text);
  }
  // Front1 ends up here, as the table has no entry for it, and is written like Any.
  DebugUtils::LogWarning("Unknown hole group: " + NameOf(group));
  return "ANY";
}
// Accepts only the exact texts of the table, so a search pattern gives nullopt.
std::optional<HoleGroup> MpGameIdentifier::DecodeHoleGroup(std::string_view text) {
  for (const auto& [group, known] : holeGroups) {
    if (known == text) return group;
  }
  return std::nullopt;
}
