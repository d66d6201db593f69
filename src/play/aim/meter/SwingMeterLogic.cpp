#include "play/aim/meter/SwingMeterLogic.h"

#include "core/app/ApplicationLogic.h"
#include "core/util/MathHelper.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/aim/meter/SwingMeterRules.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/UnitHelper.h"
#include "play/world/camera/GameCamera.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/BallSetLogic.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace SwingMeterLogic {
using Flags = SwingMeterParameters::EventFlags;

static SwingMeterParameters& Meter() { return *GameLogic::ActiveSession().swingMeterParameters; }

// Returns null after the game has ended, because closing screens still report to the meter.
static PlayerGameSession* FindActiveSession() {
  const auto& game = GameLogic::ActiveGameSession();
  return game ? game->activePlayerGameSession.get() : nullptr;
}
static void Raise(Flags flag) {
  if (const PlayerGameSession* session = FindActiveSession()) session->swingMeterParameters->NotifyChanges(flag);
}

std::shared_ptr<const ClubDef> GetActiveClubDef() {
  return EquipmentDefRepository::Find<ClubDef>(GameLogic::ActiveShot().clubId);
}

void InitValues() {
  SetSwingSpeed();
  SetAccurateSize();
  SetSweetSize();
}

void SetSwingSpeed() {
  const auto club = GetActiveClubDef();
  if (!club) return;
  const auto ball = BallSetLogic::GetBallSetById(GameLogic::ActiveSession().equippedBallSet.id);
  const float feel = ball ? ball->ballParams.tweakFeel : 0;
  Meter().swingSpeed = club->clubParams.tweenTime + feel + PlayerLogic::GetGearMeterSpeed(club->clubClass);
}

static float RegionShare(std::int32_t clubPercent, float gearPercent) {
  return SwingMeterRules::RegionShare(Meter().screenMeterWidthPercent, float(clubPercent) + gearPercent);
}
void SetAccurateSize() {
  const auto club = GetActiveClubDef();
  if (!club) return;
  const float gear = PlayerLogic::GetGearAccuracyValue(club->clubClass);
  Meter().accurateRegionMin = RegionShare(club->clubParams.accuracyMin, gear);
  Meter().accurateRegionMax = RegionShare(club->clubParams.accuracyMax, gear);
}
void SetSweetSize() {
  const auto club = GetActiveClubDef();
  if (!club) return;
  const float gear = PlayerLogic::GetGearSweetValue(club->clubClass);
  Meter().sweetRegionMin = RegionShare(club->clubParams.sweetMin, gear);
  Meter().sweetRegionMax = RegionShare(club->clubParams.sweetMax, gear);
}

void SetSwingPowerFactor(float factor) {
  Meter().swingSpeedFactor = factor + 1;
  Meter().swingPowerFactor = factor;
  Raise(Flags::SwingFactor);
}

const SwingTypeDef* FindPuttStrength(const ShotParameters& shot) {
  if (shot.puttDefs.empty()) return nullptr;
  return shot.puttDefs[std::size_t(std::clamp(shot.puttDefsIndex, 0, int(shot.puttDefs.size()) - 1))].get();
}

// The shot's power when the meter is full. A putter without a usable strength swings like any other club.
static float FullPower(const ShotParameters& shot) {
  const SwingTypeDef* strength = shot.swingType == SwingType::Putt ? FindPuttStrength(shot) : nullptr;
  return strength && strength->maxPower > 0 ? strength->maxPower : 100;
}
float GetBackswingPosition(const ShotParameters& shot) { return shot.power / FullPower(shot); }
float GetMeterPower(const ShotParameters& shot) {
  return (shot.isPreviewShot ? shot.previewPower : shot.power) / FullPower(shot);
}
float GetPreviewMeterPower(const ShotParameters& shot) {
  return shot.swingType == SwingType::Putt ? shot.previewPower / FullPower(shot) : 0;
}

// Returns the factor by which a better ball extends a full swing. The server uses the same formula.
static float ReachOfBall(SwingType swing) {
  const auto ball = BallSetLogic::GetBallSetById(GameLogic::ActiveSession().equippedBallSet.id);
  if (!ball || swing != SwingType::Full) return 1;
  return 1 + 0.008F * std::clamp(ball->inventoryDisplay.distance - 2, 0.0F, 6.0F);
}
// A deep lie shortens the shot, and each foot uphill costs a foot of distance. At a venue, where the range lies below
// the player, a downhill target gives no extra distance.
float PowerToAim(const ShotParameters& shot) {
  const auto club = GetActiveClubDef();
  if (!club) return 1;
  const float reach =
      UnitHelper::YardsToFeet(ClubLogic::ClubDistance(*club, shot.swingType)) * ReachOfBall(shot.swingType);
  const float left = reach * (1 - shot.startSurfaceDepth / 100);
  const float rise = shot.aimPos.z - shot.startPos.z;
  const float way = MathHelper::GetDistanceXY(shot.startPos, shot.aimPos) +
                    (GameLogic::IsVelMoraGame() ? std::max(rise, 0.0F) : rise);
  return left > 0 ? std::clamp(way / left, 0.0F, 1.0F) : 1;
}

void SetPower(float meterShare) {
  const PlayerGameSession* session = FindActiveSession();
  if (!session) return;
  ShotParameters& shot = *session->shotParameters;
  float& power = shot.isPreviewShot ? shot.previewPower : shot.power;
  power = meterShare * FullPower(shot);
  if constexpr (ApplicationLogic::isDebugClient) {
    if (power > 0 && shot.powerOverride >= 0) power = shot.powerOverride;  // not at rest, when the power is 0
  }
  shot.NotifyChanges(ShotParameters::EventFlags::Power);
}

void SetAccuracy(float accuracy, AccuracyRegion region) {
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.accuracy = accuracy;
  shot.accuracyRegion = region;
  shot.NotifyChanges(ShotParameters::EventFlags::Accuracy | ShotParameters::EventFlags::AccuracyRegion);
  Raise(Flags::SwingResultAnimation);
}

void SetAccuracy() { Raise(Flags::SetAccuracy); }
void SwingMeterActive() { Raise(Flags::Active); }
void SwingMeterInactive() { Raise(Flags::Inactive); }
void SwingMeterStartDownSwing() { Raise(Flags::StartDownSwing); }
void SwingMeterPracticeSwingStart() { Raise(Flags::PracticeSwingStart); }
void SwingMeterPracticeSwingComplete() { Raise(Flags::PracticeSwingComplete); }
void SwingMeterStartPreview() { Raise(Flags::PreviewStart); }
void SwingMeterPreview() { Raise(Flags::ShowPreview); }
void SwingMeterPreviewComplete() { Raise(Flags::PreviewComplete); }
void SwingMeterPreviewTrajectory() { Raise(Flags::PreviewTrajectory); }
void SwingMeterPuttViewTerminate() { Raise(Flags::PuttViewTerminate); }
void SwingMeterPuttViewTogglePause() { Raise(Flags::PuttViewTogglePause); }

static void SetPuttView(bool isOpen) {
  if (PlayerGameSession* session = FindActiveSession()) session->advancedPuttingView = isOpen;
  GameCamera::EnableAdvancedView(isOpen);
}
void SwingMeterPuttViewStart() {
  SetPuttView(true);
  Raise(Flags::PuttViewStart);
}
void SwingMeterPuttViewComplete(bool notify) {
  SetPuttView(false);
  if (notify) Raise(Flags::PuttViewEnd);
}
}  // namespace SwingMeterLogic
