#pragma once
#include "core/commands/TypedBaseCommand.h"

class ConcedePanel;
class SendTurnCommand;

// While the opponent prepares a putt, the player may give it to them, where the rules of the game know that. The
// server tells everybody of a putt that was given.
class PlayRemoteShotConcedePuttCommand final : public TypedBaseCommand<PlayRemoteShotConcedePuttCommand> {
 public:
  enum class Result { None, Declined, Conceded, InvalidDataOrType, Error };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnExit() override;
  RoutineOf<Result> Concede();

  Ref<ConcedePanel> concedePanel;
  Ref<SendTurnCommand> order;
};
