#include "play/shot/HitBallRequest.h"

#include "net/api/game/EncryptedHitBallRequest.h"
#include "play/shot/ShotParameters.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

namespace {
Ref<EncryptedHitBallRequest> RequestForMeter(const ShotParameters& shot) {
  using ShotType = EncryptedHitBallRequest::ShotType;
  const auto request = New<EncryptedHitBallRequest>(GameLogic::IsVelMoraGame() ? ShotType::Velmora : ShotType::Normal);
  request->power = shot.power;
  request->spinX = shot.SpinX();
  request->spinY = shot.spinY;
  request->stancePercent = shot.stance;
  request->accuracy = shot.accuracy;
  request->accuracyRegion = NameOf(shot.accuracyRegion);
  return request;
}

Ref<EncryptedHitBallRequest> RequestForDevice(const ShotParameters& shot) {
  const auto request = New<EncryptedHitBallRequest>(EncryptedHitBallRequest::ShotType::SkyTrak);
  const ShotData& swing = shot.skyTrakShotData;
  request->launchSpeed = swing.totalSpeedMPH;
  request->launchAngleVert = swing.vertAngle;
  request->launchAngleHorz = swing.horzAngle;
  if (!swing.isPutting) {
    request->launchBackSpin = swing.backSpin;
    request->launchSideSpin = SwingDeviceManager::IsPhigolfMode() ? -swing.sideSpin : swing.sideSpin;
  }
  if (shot.accuracyRegion == AccuracyRegion::CheatAim) request->accuracyRegion = NameOf(shot.accuracyRegion);
  return request;
}
}  // namespace

void DescribeShot(EncryptedHitBallRequest& request, const GameSession& game, const HoleSession& hole,
                  const ShotParameters& shot) {
  request.gameId = game.gameId;
  request.holeId = hole.id;
  request.pinId = hole.pinId;
  request.holeNumber = GameLogic::IsVelMoraGame() ? 1 : game.currentHoleIndex + 1;
  request.startPos = shot.startPos;
  request.startSurfaceDepth = shot.startSurfaceDepth;
  request.aimPos = shot.aimPos;
  request.clubId = shot.clubId;
  request.swingType = NameOf(shot.swingType);
  request.isFlagstickVisible = shot.isFlagstickVisible;
}

Ref<EncryptedHitBallRequest> CreateHitBallRequest(const GameSession& game, const ShotParameters& shot,
                                                  bool isMulligan) {
  const auto request = CurrentSwing().hasMeter ? RequestForMeter(shot) : RequestForDevice(shot);
  DescribeShot(*request, game, *game.ActiveHoleSession(), shot);
  request->mulligan = isMulligan ? 1 : 0;
  return request;
}
