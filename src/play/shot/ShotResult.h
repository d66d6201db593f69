#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/data/DateTime.h"
#include "engine/draw/Color.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotResultAction.h"
#include "play/shot/path/Trajectory.h"

// A played shot, as calculated by the server. Positions are in server coordinates: feet, z up.
struct ShotResult {
  std::shared_ptr<const ShotParameters> shotParameters;  // as they were at the hit
  std::string userId;
  std::string replayId;  // of the player's own shots
  DateTime timestamp;
  Trajectory trajectory;

  // Where the ball stopped
  Vector3 finalPos{0};
  std::string finalSurfaceId;
  float distanceToPin = 0, totalDistance = 0;
  bool isInCup = false, isOutOfBounds = false, hitPin = false, inVelmoraTarget = false;
  bool isBallLost = false, isBallLostButFound = false;

  // The next shot
  ShotResultAction resultAction = ShotResultAction::Drop;
  std::int32_t penalty = 0;
  Vector3 nextShotStartPos{0};
  std::string nextShotSurfaceId;
  float nextShotSurfaceDepth = 0;
  bool isMulligan = false;  // the player took the shot back; the only field that changes later

  // In place of the ball's own trail
  std::optional<Color> trailColorOverride;
  std::string trailEffectOverride, ballEffectSubCode;
};
