#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "progression/awards/Award.h"

// On the green, players can finish the hole for a fixed number of strokes, which the server counts like a gimme.
class SwingDeviceAutoPuttCommand final : public TypedBaseCommand<SwingDeviceAutoPuttCommand> {
 public:
  enum class Result {
    TryPutt,
    TakeStrokes,
    Error,      // the server refused: the putt is played
    FatalError  // no reply; the server may have counted the strokes
  };
  Result result = Result::TryPutt;
  std::vector<Award> awards;
  Event<void()> onGiven;  // the server has counted the strokes, so the turn is over

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Routine HandleStrokes();
};
