#pragma once
#include "core/commands/TypedBaseCommand.h"

class ExecuteRequestCommand;
class QueuingPanel;

// Waits until the game server lets the client in: asks once a minute, and shows the player the countdown.
class EnqueueClientCommand final : public TypedBaseCommand<EnqueueClientCommand> {
 private:
  Routine RunInternal() override;
  Routine CountDown();
  void OnSuspend() override;
  void OnResume() override;

  Ref<ExecuteRequestCommand> asking;
  Ref<QueuingPanel> queuingPanel;
};
