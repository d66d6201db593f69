#pragma once
#include "core/commands/TypedBaseCommand.h"

class ConcedePanel;
class SendTurnCommand;

// Lets the player concede a putt while the opponent prepares it, in match play and alternate shot. The server informs
// all players of a conceded putt.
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
