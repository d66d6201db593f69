#pragma once
#include "shop/promotions/bonus/BonusSectionCommand.h"

class SpinnerEntry;
struct SpinOpResponse;

// The section with the reel of prizes. The server decides what a spin brings, and the reel is stopped there.
class SpinnerCommand final : public BonusSectionCommand<SpinnerCommand> {
 private:
  void OnRun() override;
  void ShowTipIfDue();
  void HideTip();
  void OnSpinnerPressed(GameObject* lever, bool isDown);
  Routine PullLever();
  RoutineOf<std::shared_ptr<const SpinOpResponse>> SendSpin();  // nothing when it failed

  Ref<SpinnerEntry> spinnerEntry;
};
