#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "progression/awards/Award.h"

// On the green the rest of the hole can be had for a fixed number of strokes. The server counts them like a putt that
// was given.
class SwingDeviceAutoPuttCommand final : public TypedBaseCommand<SwingDeviceAutoPuttCommand> {
 public:
  enum class Result {
    TryPutt,
    TakeStrokes,
    Error,      // the server refused: the putt is played
    FatalError  // it couldn't be reached, and may have counted the strokes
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
