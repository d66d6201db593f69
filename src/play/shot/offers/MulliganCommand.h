#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClickListener;
class MulliganPanel;
struct SwingMeterParameters;

// Offers to take back the last shot, in a practice round. The creator applies the mulligan, and ends the command.
class MulliganCommand final : public TypedBaseCommand<MulliganCommand> {
 public:
  enum class Notification { Activated, Canceled, Accepted };  // the question was opened, denied, agreed to
  Event<void(Notification)> onNotify;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  void HandleClick(const GameObject* clicked);
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);
  Routine ShowAfterSuspension();

  Ref<MulliganPanel> mgPanel;
  Ref<ClickListener> click;
  bool hide = false;  // a putt preview or the green view is open
};
