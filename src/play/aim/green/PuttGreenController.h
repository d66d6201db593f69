#pragma once
#include "play/aim/green/PuttGreen.h"

struct ShotParameters;

// Places the model of the green for a putt. The model shows, and its balls roll, while this object is switched on.
class PuttGreenController final : public TemplateParts {
 public:
  Part<PuttGreen> puttGreen{this, "puttGreen"};

  void BeginShotSetup(const ShotParameters& shot);
  void EndShotSetup() { puttGreen->terrain = nullptr; }
  void FadeIn() { puttGreen->FadeIn(); }
  void FadeOut() { puttGreen->FadeOut(); }
  void SyncSkybox();

  void Enabled() override { StartRoutine(puttGreen->ResetBall()); }

 private:
  void SetupPuttGrid(const ShotParameters& shot);
};
