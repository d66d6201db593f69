#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/terms/SwingType.h"
#include "engine/object/Event.h"
#include "engine/object/Transform.h"
#include "state/devices/ShotData.h"

struct SwingTypeDef;

// Everything that is set before the ball is hit. Positions are in server coordinates: feet, z up.
struct ShotInputs {
  // Where the ball lies
  Vector3 startPos{0};
  std::optional<Vector3> animationStartPos;  // in a venue the ball slides from here to the tee
  std::string startSurfaceId = "Tee";
  float startSurfaceDepth = 0;  // how deep the ball lies in the surface, in per cent
  float distanceToPin = 0;      // horizontal, in feet

  // What the player chose
  Vector3 aimPos{0}, defaultAimPos{0};
  std::string clubId, ballSetId;
  SwingType swingType = SwingType::Full;
  std::vector<std::shared_ptr<const SwingTypeDef>> puttDefs;  // the strengths of the putter
  int puttDefsIndex = 0;
  float spinX = 0;  // any value; `SpinX` limits it
  float spinY = 0;  // -1 to 1
  float stance = 0;

  // The swing
  float power = 1;           // per cent
  float powerOverride = -1;  // for development: if not negative, replaces the meter's power
  float accuracy = 0;
  AccuracyRegion accuracyRegion = AccuracyRegion::Center;
  bool isPreviewShot = false;  // the meter then writes `previewPower`
  float previewPower = -1;
  ShotData skyTrakShotData;

  // Display
  bool isFlagstickVisible = true, isAimGridEnabled = true, isBallVisible = true;
};

// The shot that one player is preparing. After writing fields, call `NotifyChanges` once with all flags.
struct ShotParameters : ShotInputs {
  struct EventFlags {
    static constexpr int None = 0, Accuracy = 1, AccuracyRegion = 2, AimPos = 4, ClubId = 8, Power = 16, SpinX = 32;
    static constexpr int SpinY = 64, Stance = 128, SwingType = 256, SwingMeter = 512, DistanceToPinUpdate = 1024;
    static constexpr int PuttDefsIndexChange = 2048, PowerBandPuttDefsIndexChange = 4096, FlagToggle = 8192;
    static constexpr int VelMoraBonusSelected = 16384;
  };

  Event<void(const ShotParameters&, int)> onUpdate;
  void NotifyChanges(int eventFlags) const { onUpdate.Raise(*this, eventFlags); }

  float SpinX() const;
  void SetSpinY(float value) { spinY = 2 * value + 1; }  // `value` is the negated slider position, so 0 stores 1
  void ResetSpin() { spinX = spinY = 0; }
  float Power01() const { return power / 100; }

  std::shared_ptr<ShotParameters> Clone() const;  // without the observers
};
