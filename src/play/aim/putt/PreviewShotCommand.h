#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class PuttPreview;
struct BaseHitBallData;
struct ShotParameters;
struct SwingMeterParameters;

// Lets the player try a putt: the player sets a power on the meter, and a glowing ball rolls along the path that the
// server has calculated. The real shot isn't changed.
class PreviewShotCommand final : public TypedBaseCommand<PreviewShotCommand> {
 public:
  void Cancel();
  bool hasRolled = false;  // false: the player hasn't seen a preview

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;

  void OnSwingMeterUpdate(SwingMeterParameters& parameters, int flags);
  void DarkenBackdrop();
  Routine Preview();
  Routine Roll(BaseHitBallData putt);
  void Finish();

  std::shared_ptr<ShotParameters> shot;
  std::shared_ptr<SwingMeterParameters> meter;
  Weak<PuttPreview> puttPreview;
  Ref<GameObject> overlay;
  bool readyForTrajectory = false;
  float triedPower = -1;
  float markedPower = -1;     // that of the last putt that has rolled
  bool isPreviewing = false;  // from `SwingMeterStartPreview` until `PreviewComplete`
};
