#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class QueuingPanel;

// Waits until the game server lets the client in: asks once a minute, and shows the player the countdown.
class EnqueueClientCommand final : public TypedBaseCommand<EnqueueClientCommand> {
 public:
  SendOptions options{.allowCancel = CancelFlags::Never};
  double patience = 0;  // ends without an answer after so many seconds, for who can go on with their old admission
  bool isAdmitted = false;

 private:
  Routine RunInternal() override;
  Routine CountDown();
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  Ref<QueuingPanel> queuingPanel;
};
