#pragma once
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "progression/awards/Award.h"

class FTEGimmeCommand;
class GimmePanel;

// Offers to count a short putt as holed. If the player doesn't answer in time, the offer is accepted.
class GimmeCommand final : public TypedBaseCommand<GimmeCommand> {
 public:
  enum class Result {
    TryPutt,
    Gimme,
    Error,      // the server refused: the putt is played
    FatalError  // the server couldn't be reached, and may have counted the stroke
  };
  Result result = Result::TryPutt;
  std::vector<Award> awards;
  Event<void()> onGiven;  // the server has counted the putt, so the turn is over

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  Routine CountDown();
  void Close(bool isTaken);
  Routine TakeGimme();

  Ref<GimmePanel> gimmePanel;
  Ref<FTEGimmeCommand> tip;  // tutorial, only at the first offer
};
