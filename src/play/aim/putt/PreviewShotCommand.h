#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class PuttPreview;
struct BaseHitBallData;
struct ShotParameters;
struct SwingMeterParameters;

// Lets the player try a putt: the picture darkens, they set a power on the meter, and a glowing ball rolls as the
// server says it would. The real shot stays as it is.
class PreviewShotCommand final : public TypedBaseCommand<PreviewShotCommand> {
 public:
  void Cancel();
  bool hasRolled = false;  // else the player has seen nothing of it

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
  bool isPreviewing = false;  // the meter has been told of the start, and not yet of the end
};
