/*
 * Chooses the club and swing with which a shot begins, and stores them in the active shot. In
 * normal play the choice follows from the distance and the lie, in training from a nine iron or a
 * club of similar reach, and in putting practice from the putter. The helpers pass an empty club
 * id along to mean that nothing was found, and the longest club then steps in. TakeClub is the
 * common last step, which writes the result and notifies listeners.
 */
#include <algorithm>
#include <cmath>

#include "core/logging/DebugUtils.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/texts/UnitHelper.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/ClubConditionDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"

namespace {
struct ClubChoice {
  std::string clubId;  // empty: none was found
  SwingType swingType = SwingType::Full;
};

// Yards; -1 when the club can't play that swing.
float UsualReach(const ClubItem& club, const std::string& swing = "Full") {
  const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
  // An unknown club and a missing distance both give -1, which puts the club behind those with a
  // real distance in the comparisons below.
  return def ? def->clubDistances.GetDefaultDistance(swing).value_or(-1) : -1;
}

float LongestReach(const ClubItem& club) {
  const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
  return def ? def->clubDistances.GetMaxDistance("Full").value_or(-1) : -1;
}

ClubChoice LongestClub(const PlayerGameSession& session) {
  // The first of several equally long clubs wins. With an empty bag the id stays empty.
  const auto longest = std::ranges::max_element(session.equippedClubs, {}, LongestReach);
  return {longest == session.equippedClubs.end() ? "" : longest->id};
}

// The hole's own club conditions take precedence over those of the surface.
std::vector<ClubConditionDef::DefaultCondition> ConditionsOfLie(const ShotParameters& shot) {
  const auto& ofHole = GameLogic::Game().ActiveHoleSession()->holeDef->club;
  std::string id = ofHole ? ofHole->defaultClubCondition : "";
  if (const auto ground = SurfaceDefRepository::Find(shot.startSurfaceId); ground && id.empty()) {
    id = ground->surfaceGameParams.defaultClubCondition;
  }
  if (const auto def = ClubConditionDefRepository::Find(id)) return def->conditions;
  const std::string complaint = "could not find default conditions for id: " + id;
  DebugUtils::Log(complaint);
  ErrorTrackingManager::LeaveBreadcrumb(complaint);
  // Without conditions ClubForDistance has nothing to go through, so its choice stays empty and
  // the callers fall back to the longest club.
  return {};
}

// The first of the conditions that reaches far enough, else the last one whose club is in the bag.
ClubChoice ClubForDistance(const PlayerGameSession& session, float yards) {
  ClubChoice choice;
  for (const auto& condition : ConditionsOfLie(*session.shotParameters)) {
    const ClubItem* club = session.GetClubOfType(condition.clubType);
    if (!club) continue;
    // Assigned before the distance is tested, which is how the last owned club remains when none
    // reaches. An unknown swing name counts as a full swing.
    choice = {club->id, FindEnum<SwingType>(condition.swingType).value_or(SwingType::Full)};
    // The distance is rounded to whole yards, so 120.4 is still within a reach of 120. With
    // reaches of 90, 120 and 150 in this order, 130 yards passes over the first two and stops at
    // the third.
    if (std::nearbyint(yards) <= UsualReach(*club, condition.swingType)) break;
  }
  return choice;
}

// Remembers the first driver chosen on a tee in the session, and puts it in place of whichever
// driver is chosen there later. Other clubs and surfaces leave the choice alone.
void KeepToOneDriver(PlayerGameSession& session, ClubChoice& choice) {
  const std::string& surface = session.shotParameters->startSurfaceId;
  const auto def = EquipmentDefRepository::Find<ClubDef>(choice.clubId);
  if (!def || def->clubClass != "Driver" || (surface != "Tee" && surface != "Tee Box")) return;
  if (!session.previousDriver) session.previousDriver.emplace().id = choice.clubId;
  choice.clubId = session.previousDriver->id;
}

ClubChoice ClubForPlay(PlayerGameSession& session) {
  constexpr float longestPuttInYards = 100;
  float yards = UnitHelper::FeetToYards(session.shotParameters->distanceToPin);
  const auto& ofHole = GameLogic::Game().ActiveHoleSession()->holeDef->club;
  if (ofHole && GameLogic::IsSkillChallenge()) yards += float(ofHole->distanceOffset);

  ClubChoice choice = ClubForDistance(session, yards);
  // The putter replaces the choice made from the lie, but only when distances are in feet and the
  // pin is less than 100 yards away.
  if (GameLogic::DistanceIsInFeet() && yards < longestPuttInYards) {
    const ClubItem* putter = session.GetClubOfType("P");
    if (!putter) return LongestClub(session);
    ClubLogic::SetPutterDefs(SwingType::Putt);
    choice = {putter->id, SwingType::Putt};
  }
  KeepToOneDriver(session, choice);
  return choice.clubId.empty() ? LongestClub(session) : choice;
}

// The trainings are designed for the starter set's nine iron. With other sets, chooses a club with a similar distance.
ClubChoice ClubForTraining(PlayerGameSession& session) {
  constexpr float shortestYards = 100, wantedYards = 110;
  const ClubItem* nineIron = session.GetClubOfType("9I");
  // Copies the id, so the sorting below can't change this fallback.
  const ClubChoice usual = nineIron ? ClubChoice{nineIron->id} : LongestClub(session);
  if (usual.clubId.starts_with("JEX_08_01_")) return usual;

  *GameLogic::fteStarterClubs = false;
  auto& clubs = session.equippedClubs;
  // Reorders the session's own list, not a copy. The search needs the order, as it takes the
  // shortest club from the front.
  std::ranges::sort(clubs, {}, [](const ClubItem& club) { return UsualReach(club); });
  for (std::size_t i = 1; i < clubs.size(); ++i) {
    const float yards = UsualReach(clubs[i]);
    // The shortest club's reach serves as the tolerance. With reaches of 20, 95, 125 and 140
    // yards, 95 is too short, and 125 is chosen because it is 15 from the wanted 110. If the front
    // club has no known reach, the tolerance is -1 and no club can pass.
    if (yards > shortestYards && std::abs(yards - wantedYards) < UsualReach(clubs.front())) return {clubs[i].id};
  }
  return usual;
}

void TakeClub(const ClubChoice& choice) {
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.clubId = choice.clubId;
  shot.swingType = choice.swingType;
  // Sent after both fields are set, so that listeners see the club together with its swing.
  shot.NotifyChanges(ShotParameters::EventFlags::DistanceToPinUpdate);
}
}  // namespace

namespace GameLogic {
std::string PuttingClubId() {
  const ClubItem* putter = ActiveSession().GetClubOfType("P");
  return putter ? putter->id : LongestClub(ActiveSession()).clubId;
}

void SetDefaultClubAndSwingType(FTEStatusManager::FTEMode mode) {
  using Mode = FTEStatusManager::FTEMode;
  // On water the shot keeps the club and swing it has.
  if (ActiveShot().startSurfaceId == "Water") return;
  switch (mode) {
    case Mode::NonFTE: TakeClub(ClubForPlay(ActiveSession())); break;
    case Mode::Driving:
    case Mode::UnguidedShot: TakeClub(ClubForTraining(ActiveSession())); break;
    case Mode::Putting:
      // The training sets the swing by itself afterwards.
      ClubLogic::MatchSwingTypeToClub(PuttingClubId());
      // Gives no swing, so TakeClub stores the default, a full one.
      TakeClub({PuttingClubId()});
      break;
  }
}

void SetVelmoraDefaultClubAndSwingType() {
  const Vector3 target = Game().ActiveHoleSession()->holeDef->FindVelmoraTargetPosition("White");
  // Measured on the ground from the ball's start to the target, as Vector2 drops the height. This
  // replaces the distance to the pin used by ClubForPlay, and its rules for putters and drivers
  // don't apply here.
  const float feet = glm::distance(Vector2(ActiveShot().startPos), Vector2(target));
  const ClubChoice choice = ClubForDistance(ActiveSession(), UnitHelper::FeetToYards(feet));
  TakeClub(choice.clubId.empty() ? LongestClub(ActiveSession()) : choice);
}
}  // namespace GameLogic
