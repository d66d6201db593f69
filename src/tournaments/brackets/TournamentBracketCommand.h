#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/TournamentEnums.h"

// Lets the player choose a kind of bracket, and then shows the list or the past results.
// Nothing in the game uses it yet.
class TournamentBracketCommand final : public TypedBaseCommand<TournamentBracketCommand> {
 public:
  enum class Result { Back, EnterTournament, SignUp };

  Result result = Result::Back;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> Select(TournamentType type);  // false: the player wants another kind
};
