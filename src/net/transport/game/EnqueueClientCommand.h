#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class QueuingPanel;

// Waits until the game server lets the client in: asks once a minute, and shows the player the countdown.
class EnqueueClientCommand final : public TypedBaseCommand<EnqueueClientCommand> {
 public:
  SendOptions options{.allowCancel = CancelFlags::Never};
  double patience = 0;  // seconds without a reply before the command gives up; 0: unlimited
  bool isAdmitted = false;

 private:
  Routine RunInternal() override;
  Routine CountDown();
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  Ref<QueuingPanel> queuingPanel;
};
