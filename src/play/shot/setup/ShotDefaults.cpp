/*
 * Fills in the player's ShotParameters before a shot: where the ball lies, how far the pin is and
 * which point is aimed at. The ball has to be placed first, since both the distance and the aim
 * are measured from startPos. A normal shot then goes through reset, choice of club and swing
 * type, and aim, in that order, because the aim depends on how far the chosen club reaches.
 * Positions are compared in feet, so club distances, which are in yards, are converted before use.
 */
#include "play/shot/setup/ShotDefaults.h"

#include "core/config/MobileConfigRepository.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/UnitHelper.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/GeometryHelper.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/Player.h"
#include "venue/VelMoraLogic.h"

namespace {
const HoleDef& ActiveHoleDef() { return *GameLogic::Game().ActiveHoleSession()->holeDef; }

Vector2 PinPlace() {
  return Vector2(ActiveHoleDef().GetRenderObjectPosition(GameLogic::Game().ActiveHoleSession()->pinId).position);
}

Vector3 OnTheGround(const Vector2& place) {
  return {place, GameLogic::Game().activeHoleData->terrain->GetElevation(place.x, place.y)};
}

// Throws std::out_of_range if the hole lacks the player's tee, before anything in the shot has
// been changed.
void MoveToTee(const PlayerGameSession& session) {
  const HoleDef& hole = ActiveHoleDef();
  const std::string code = CourseLogic::FindTeeCode(session.player->userId);
  const TeeDef* tee = hole.FindTeeDef(code);
  if (!tee) throw std::out_of_range("The hole has no tee " + code);
  const Vector3 place = hole.GetRenderObjectPosition(tee->id).position;
  ShotParameters& shot = *session.shotParameters;
  // With a floating swing the tee object's own height is kept. Otherwise only its x and y count,
  // and the height is that of the terrain there.
  shot.startPos = hole.physics.enableFloatingSwing ? place : OnTheGround(Vector2(place));
  shot.startSurfaceId = tee->surfaceId;
  shot.startSurfaceDepth = tee->startSurfaceDepth;
}

void EndAdvancedPutting() {
  const RenderObjectController* scene = RenderObjectController::Instance();
  if (scene && scene->aimGridController) scene->aimGridController->advancedPutting = false;
}

// Needs startPos to be set. The distance is measured on the map, without height: a ball 400 feet
// away and 30 feet above the pin gets 400.
void BeginShot(ShotParameters& shot, FTEStatusManager::FTEMode mode) {
  FTEStatusManager::SetFTEMode(mode);
  shot.ResetSpin();
  shot.distanceToPin = glm::distance(Vector2(shot.startPos), PinPlace());
  EndAdvancedPutting();
}

void AimAt(ShotParameters& shot, const Vector2& place) { shot.aimPos = shot.defaultAimPos = OnTheGround(place); }

// A putt from the fringe counts, while a chip from there doesn't. An unknown surface has an empty
// class and so never counts.
bool IsPuttOnGreen(const ShotParameters& shot) {
  const auto ground = SurfaceDefRepository::Find(shot.startSurfaceId);
  const std::string surface = ground ? ground->surfaceGameParams.surfaceClass : "";
  return shot.swingType == SwingType::Putt && (surface == "Green" || surface == "Fringe");
}

Vector2 ChooseAim(const ShotParameters& shot) {
  const auto club = EquipmentDefRepository::Find<ClubDef>(shot.clubId);
  const auto yards = club ? club->clubDistances.GetDefaultDistance(NameOf(shot.swingType)) : std::nullopt;
  // Without a known reach there is no circle to intersect with the midline, so the pin is the
  // fallback.
  if (!yards || IsPuttOnGreen(shot) || GameLogic::ShouldAimDirectlyAtPin()) return PinPlace();
  const auto midline =
      ActiveHoleDef().GetMidlinePoints(CourseLogic::FindActiveTeeCode(), GameLogic::Game().ActiveHoleSession()->pinId);
  // A reach of 200 yards is passed on as 600 feet.
  return GameLogic::AimAlong(midline, Vector2(shot.startPos), UnitHelper::YardsToFeet(*yards));
}
}  // namespace

namespace GameLogic {
void MovePlayersToTee() {
  for (const auto& session : Game().playerGameSessions) {
    // A player who already has strokes on this hole keeps the position of their ball.
    if (Game().CurrentHoleOf(*session).score == 0) MoveToTee(*session);
  }
}

void MoveActivePlayerToTee() { MoveToTee(ActiveSession()); }

void SetShotDefaults(FTEStatusManager::FTEMode mode) {
  ShotParameters& shot = ActiveShot();
  BeginShot(shot, mode);
  SetDefaultClubAndSwingType(mode);
  // ChooseAim reads the club and the swing type from the shot, so both must have been chosen by
  // now.
  AimAt(shot, ChooseAim(shot));
  shot.NotifyChanges(ShotParameters::EventFlags::AimPos);
}

void SetShotDefaultsPuttingPractice() {
  ShotParameters& shot = ActiveShot();
  BeginShot(shot, FTEStatusManager::FTEMode::NonFTE);
  const std::string putter = PuttingClubId();
  ClubLogic::MatchSwingTypeToClub(putter);
  AimAt(shot, PinPlace());
  // Written after the matching above, so that the shot ends up as a putt even if PuttingClubId had
  // to fall back to another club.
  shot.swingType = SwingType::Putt;
  shot.clubId = putter;
}

void SetVelmoraShotDefaults() {
  ShotParameters& shot = ActiveShot();
  // The bonus target takes the place of the pin for the distance. With no current target, spin and
  // distance stay as they are.
  if (const std::string target = VelMoraLogic::FindCurrentBonusTargetId(); !target.empty()) {
    shot.ResetSpin();
    const Vector3 place = Game().ActiveHoleSession()->holeDef->FindVelmoraTargetPosition(target);
    shot.distanceToPin = glm::distance(Vector2(shot.startPos), Vector2(place));
  }
  EndAdvancedPutting();
  const auto aim = MobileConfigRepository::Vars().velMoraDriveRange.defaultAimPosition.value_or(MobileConfig::Point{});
  AimAt(shot, {aim.x, aim.y});
  shot.isAimGridEnabled = false;
  shot.animationStartPos = VelMoraLogic::GetCurrentBallPosition();
  shot.NotifyChanges(ShotParameters::EventFlags::AimPos);
}

// The midline must not be empty, and its last point is taken as the pin. With a reach of 600 feet,
// a pin 450 feet away is aimed at directly. For one 1200 feet away, the aim is where the circle of
// 600 feet around the ball crosses the line; of several crossings the one closest to the pin wins,
// so that the shot goes forward.
Vector2 AimAlong(const std::vector<Vector2>& midline, const Vector2& ball, float reach) {
  const Vector2& pin = midline.back();
  if (glm::distance(ball, pin) <= reach) return pin;
  const auto crossings = GeometryHelper::GetCircleSegmentIntersection({ball, reach}, midline);
  if (!crossings.empty()) return GeometryHelper::GetClosestPoint(crossings, pin);
  // With the pin out of reach, no crossing means that the whole line is out of reach, so its point
  // nearest to the ball gives the direction.
  return GeometryHelper::GetNearestPointOnSegments(ball, midline)->point;
}

bool ShouldAimDirectlyAtPin() {
  const GameType type = Game().gameType;
  return type == GameType::SkillChallenge || type == GameType::Facebook || type == GameType::BlitzMultiplayer;
}

bool IsApproachShot() {
  const RenderObjectController* scene = RenderObjectController::Instance();
  const bool isOnGreen = SurfaceClassOf(ActiveShot().startSurfaceId) == "Green";
  if (isOnGreen || !scene || !scene->avatar || !scene->pin) return false;
  // Measured between the scene's avatar and pin objects, and with height, unlike distanceToPin.
  const float feet = glm::distance(scene->avatar->transform.Position(), scene->pin->transform.Position());
  return UnitHelper::FeetToYards(feet) <= float(GamePlayVars::Instance().aimGridVars.approachGridGroundShotThreshold);
}

float GetDistanceFromTeeToPin(const Vector3& pin, const Vector3& tee) {
  return UnitHelper::FeetToYards(glm::distance(pin, tee));
}
}  // namespace GameLogic
