#pragma once
#include "core/commands/TypedBaseCommand.h"

// Waits until the player chooses to retry. All waiting commands share one panel, and one press on its button resumes
// them all.
class ConnectionLostCommand final : public TypedBaseCommand<ConnectionLostCommand> {
 private:
  Routine RunInternal() override;
  void Destroyed() override { StopWaiting(); }
  void OnRetry() { isClicked = true; }
  void StopWaiting();

  bool isActive = false, isClicked = false;
};
