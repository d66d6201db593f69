/*
 * Keeps the club and the swing type of the active shot compatible. A change of club goes through
 * `MatchSwingTypeToClub` and a change of swing through `MatchClubToSwingType`; both test the pair
 * with `Allows` and then notify the shot's listeners. `PickSwingTypeFromGroup` turns a group into
 * one swing by the distance to the pin. For putts, the putter's strengths are stored in the shot
 * along with the index of the selected one. The distance functions at the end describe the
 * resulting choice.
 */
#include <cmath>
#include <limits>
#include <optional>

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/UnitHelper.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearLogic.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

// Chooses the club and the swing type for the active shot.
namespace ClubLogic {
using ShotFlags = ShotParameters::EventFlags;

static std::shared_ptr<const ClubDef> DefOf(std::string_view clubId) {
  return EquipmentDefRepository::Find<ClubDef>(clubId);
}
static bool IsPutter(std::string_view clubId) {
  const auto club = DefOf(clubId);
  return club && club->type == "P";
}
// A null swing or an unknown club counts as not allowed, so callers can pass the result of
// `PickSwingTypeFromGroup` unchecked.
static bool Allows(const SwingDef& swing, std::string_view clubId) {
  const auto club = DefOf(clubId);
  return swing && club && swing->ContainsClubClass(club->clubClass);
}
static bool LiesOnGreen(const ShotParameters& shot) {
  const auto lie = SurfaceDefRepository::Find(shot.startSurfaceId);
  return lie && lie->surfaceGameParams.surfaceClass == "Green";
}
static float MaxDistance(const ClubDef& club, SwingType group) {
  return club.clubDistances.GetMaxDistance(std::string(NameOf(group))).value_or(-1);
}

// Works on a copy of the equipped clubs. A club stays if at least one swing of the active group
// allows it.
std::vector<ClubItem> FilterClubsBasedOnSwingType() {
  const auto swings = SwingTypeRepository::AllSwingTypesInGroup(GameLogic::ActiveShot().swingType);
  std::vector<ClubItem> clubs = GameLogic::ActiveSession().equippedClubs;
  std::erase_if(clubs, [&](const ClubItem& club) {
    return std::ranges::none_of(swings, [&](const SwingDef& swing) { return Allows(swing, club.id); });
  });
  return clubs;
}

// Stricter than the club filter: a group stays only if all its swings allow the active club. The
// result is never empty, because `Full` fills in, also for an unknown surface.
std::vector<SwingType> RecommendedSwingTypesForActiveClubAndSurface() {
  const ShotParameters& shot = GameLogic::ActiveShot();
  const auto lie = SurfaceDefRepository::Find(shot.startSurfaceId);
  std::vector<SwingType> groups = lie ? lie->surfaceGameParams.swingTypes : std::vector<SwingType>();
  std::erase_if(groups, [&](SwingType group) {
    return !std::ranges::all_of(SwingTypeRepository::AllSwingTypesInGroup(group),
                                [&](const SwingDef& swing) { return Allows(swing, shot.clubId); });
  });
  if (groups.empty()) groups.push_back(SwingType::Full);
  return groups;
}

// Returns the shortest swing that reaches past the pin by a margin, or the longest if none does.
// At 40 feet off the green the limit is 43, so of 30, 60 and 90 feet it picks 60; at 100 feet none
// reaches 103, and it picks 90. The result is null if the group has no swings, or if it needs a
// meter that the current way of swinging lacks.
SwingDef PickSwingTypeFromGroup(SwingType group) {
  auto swings = SwingTypeRepository::AllSwingTypesInGroup(group);
  if (swings.size() == 1) return swings.front();
  if (group == SwingType::Putt) swings = ResolvePutterSwingTypeDefArray();
  if (!CurrentSwing().hasMeter && group != SwingType::Putt && group != SwingType::Full) return nullptr;

  const ShotParameters& shot = GameLogic::ActiveShot();
  const float pastThePin = shot.distanceToPin + (LiesOnGreen(shot) ? 1.0F : 3.0F);
  SwingDef shortestReaching, longest;
  for (const SwingDef& swing : swings) {
    if (float(swing->feet) > pastThePin && (!shortestReaching || swing->feet <= shortestReaching->feet)) {
      shortestReaching = swing;
    } else if (!longest || swing->feet > longest->feet) {
      longest = swing;
    }
  }
  return shortestReaching ? shortestReaching : longest;
}

void MatchSwingTypeToClub(const std::string& clubId) {
  ShotParameters& shot = GameLogic::ActiveShot();
  if (!Allows(PickSwingTypeFromGroup(shot.swingType), clubId)) {
    // The strengths are stored before the notification, so that listeners find them ready. They
    // come from the session's putter, and don't depend on `shot.clubId`, which still holds the old
    // club.
    if (IsPutter(clubId)) SetPutterDefs(SwingType::Putt);
    shot.swingType = IsPutter(clubId) ? SwingType::Putt : SwingType::Full;
    shot.NotifyChanges(ShotFlags::SwingType);
  }
  shot.clubId = clubId;
  shot.NotifyChanges(ShotFlags::ClubId);
}

// Returns the longest club that allows the swing and stays short of the pin, or the shortest if all reach past it.
static const ClubItem* FindClubFor(const SwingDef& swing, SwingType wanted) {
  // With the pin at 150 yards and clubs that reach 140 and 160, the result is the 140. With the
  // pin at 120 yards, both reach past it, and the 140 wins as the shortest.
  const float yardsToPin = UnitHelper::FeetToYards(GameLogic::ActiveShot().distanceToPin);
  const ClubItem *longest = nullptr, *shortest = nullptr;
  float longestReach = 0, shortestReach = std::numeric_limits<float>::max();
  for (const ClubItem& club : GameLogic::ActiveSession().equippedClubs) {
    if (!Allows(swing, club.id)) continue;
    // `DefOf` can't be null here, because `Allows` has already found the definition.
    const float reach = MaxDistance(*DefOf(club.id), wanted);
    if (reach >= longestReach && reach < yardsToPin) {
      longest = &club;
      longestReach = reach;
    }
    if (reach < shortestReach) {
      shortest = &club;
      shortestReach = reach;
    }
  }
  return longest ? longest : shortest;
}

// Changes the club only if the picked swing doesn't allow the current one. `wanted` is passed on
// to `FindClubFor` because the shot still has its old swing type then. Without a picked swing or a
// matching club, just the swing type changes.
void MatchClubToSwingType(SwingType wanted) {
  ShotParameters& shot = GameLogic::ActiveShot();
  const SwingDef swing = PickSwingTypeFromGroup(wanted);
  const ClubItem* chosen = nullptr;
  if (swing && !Allows(swing, shot.clubId)) {
    const bool isPutt = swing->group == SwingType::Putt;
    chosen = isPutt ? GameLogic::ActiveSession().GetClubOfType("P") : FindClubFor(swing, wanted);
    if (isPutt) SetPutterDefs(SwingType::Putt);
  }
  shot.swingType = wanted;
  if (chosen) shot.clubId = chosen->id;
  // One notification covers both changes, after both fields are set.
  shot.NotifyChanges(ShotFlags::SwingType | (chosen ? ShotFlags::ClubId : ShotFlags::None));
}

// Keeps the order of the putter's definition, and skips ids that are unknown or not putts. Without
// a putter the list is empty.
std::vector<SwingDef> ResolvePutterSwingTypeDefArray() {
  const ClubItem* putter = GameLogic::ActiveSession().GetClubOfType("P");
  const auto def = putter ? DefOf(putter->id) : nullptr;
  if (!def) return {};
  std::vector<SwingDef> strengths;
  for (const std::string& id : def->clubParams.strengthGroups) {
    const SwingDef strength = SwingTypeRepository::Find(id);
    if (strength && strength->group == SwingType::Putt) strengths.push_back(strength);
  }
  return strengths;
}

void SetPutterDefs(SwingType group) {
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.puttDefs = ResolvePutterSwingTypeDefArray();
  const auto picked = std::ranges::find(shot.puttDefs, PickSwingTypeFromGroup(group));
  // -1 means that the picked swing isn't among the putter's strengths.
  shot.puttDefsIndex = picked == shot.puttDefs.end() ? -1 : int(picked - shot.puttDefs.begin());
}

// Moves one step through the list, so the putter's definition has to list its strengths from weak
// to strong. With three strengths, more strength at index 2 stays at 2, and from -1 either
// direction leads to 0.
void PuttStrength(bool lessStrength) {
  ShotParameters& shot = GameLogic::ActiveShot();
  // `std::clamp` needs an upper bound that isn't below the lower one, hence at least 0 for an
  // empty list.
  const int last = std::max(int(shot.puttDefs.size()) - 1, 0);
  shot.puttDefsIndex = std::clamp(shot.puttDefsIndex + (lessStrength ? -1 : 1), 0, last);
  shot.NotifyChanges(ShotFlags::PuttDefsIndexChange);
}

float ClubPrecision() {
  const auto club = DefOf(GameLogic::ActiveShot().clubId);
  return club ? club->inventoryDisplay.precision : 0;
}

float ClubDistance(const ClubDef& club, SwingType group) {
  const float distance = MaxDistance(club, group);
  return CurrentSwing().usesGear ? GearLogic::ApplyGearDistanceBuffs(distance, club.clubClass) : distance;
}

// Some swing types and all putter strengths have a fixed distance, whatever the club.
static std::optional<int> FindFixedFeet(const ShotParameters& shot) {
  const bool isPutt = shot.swingType == SwingType::Putt;
  // A putt with another club than a putter is measured as a full swing. `picked` has to outlive
  // `swing`, which may point into it.
  const SwingDef picked = PickSwingTypeFromGroup(isPutt ? SwingType::Full : shot.swingType);
  const SwingTypeDef* swing = isPutt && IsPutter(shot.clubId) ? SwingMeterLogic::FindPuttStrength(shot) : picked.get();
  // A negative `feet` marks a swing whose distance depends on the club.
  return swing && swing->feet >= 0 ? std::optional(swing->feet) : std::nullopt;
}

bool IsClubDistanceInFeet() { return GameLogic::DistanceIsInFeet() && FindFixedFeet(GameLogic::ActiveShot()); }

int ClubDistance() {
  const ShotParameters& shot = GameLogic::ActiveShot();
  if (const auto feet = FindFixedFeet(shot)) {
    // Rounds up to whole yards: 10 feet become 4.
    return GameLogic::DistanceIsInFeet() ? *feet : int(std::ceil(float(*feet) / 3));
  }
  const auto club = DefOf(shot.clubId);
  return club ? int(std::ceil(ClubDistance(*club, shot.swingType))) : 0;
}

std::string DistanceUnit() {
  if (!OptionsLogic::UsesStandardMeasurement()) return ZuzuStrings::METER();
  const auto club = DefOf(GameLogic::ActiveShot().clubId);
  // Feet need both the game's setting and a club of the putter class; an unknown club gives yards.
  const bool isInFeet = GameLogic::DistanceIsInFeet() && club && club->clubClass == "P";
  return StringTable::GetString(isInFeet ? "unit.FT" : "unit.YDS");
}
}  // namespace ClubLogic
