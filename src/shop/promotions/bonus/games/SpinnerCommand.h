#pragma once
#include "shop/promotions/bonus/BonusSectionCommand.h"

class SpinnerEntry;
struct SpinOpResponse;

// The section with the prize reel. The server decides the prize, and the reel stops there.
class SpinnerCommand final : public BonusSectionCommand<SpinnerCommand> {
 private:
  void OnRun() override;
  void ShowTipIfDue();
  void HideTip();
  void OnSpinnerPressed(GameObject* lever, bool isDown);
  Routine PullLever();
  RoutineOf<std::shared_ptr<const SpinOpResponse>> SendSpin();  // null if the request failed

  Ref<SpinnerEntry> spinnerEntry;
};
