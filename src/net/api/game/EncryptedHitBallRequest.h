#pragma once
#include "net/records/HitBallData.h"
#include "net/transport/game/GameServerRequest.h"

// One swing. The reply contains the ball's path. The swing's values are encrypted with the game's id as the key.
class EncryptedHitBallRequest final : public GameServerRequest<BaseDataResponse<LocalHitBallData>> {
 public:
  NESTED_ENUM(ShotType, Normal, SkyTrak, Velmora, Preview)  // SkyTrak: measured by a device; Preview: not played

  explicit EncryptedHitBallRequest(ShotType shotType = ShotType::Normal);

  Vector3 startPos{}, aimPos{};  // in the server's units: feet, z up
  std::string clubId;
  float power = 0, accuracy = 0;
  std::string accuracyRegion, swingType;
  float stancePercent = 0, spinX = 0, spinY = 0;
  std::string holeId;
  float drawFade = 0;
  std::string pinId, cameraCoverageId;
  float startSurfaceDepth = 0;
  bool isFlagstickVisible = false;
  std::int32_t holeNumber = 0;  // from 1
  std::int32_t mulligan = 0;    // 1: the shot is a mulligan
  bool useSlowMeter = false;
  const ShotType shotType;
  float launchSpeed = 0, launchAngleVert = 0, launchAngleHorz = 0, launchBackSpin = 0, launchSideSpin = 0;
  std::string gameId;

  std::string GetPlainSwingParams() const;
  std::string GetEncryptedSwingParams() const;  // hexadecimal

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
