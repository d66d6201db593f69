#pragma once
#include "core/commands/TypedBaseCommand.h"

// Waits until the player wants to try again. However many wait at once, there is one panel, and one press on its
// button lets all of them go on.
class ConnectionLostCommand final : public TypedBaseCommand<ConnectionLostCommand> {
 private:
  Routine RunInternal() override;
  void Destroyed() override { StopWaiting(); }
  void OnRetry() { isClicked = true; }
  void StopWaiting();

  bool isActive = false, isClicked = false;
};
