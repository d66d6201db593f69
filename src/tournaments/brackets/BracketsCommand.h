#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"

struct BaseTournamentData;

// A bracket opened from past results or private tournaments.
class BracketsCommand final : public TypedBaseCommand<BracketsCommand> {
 public:
  enum class Result { INVALID, PLAY, SIGNUP };  // PLAY: the player's round has been set up

  // For a tournament found by its code: no further validation.
  static Ref<BracketsCommand> CreateWithoutValidation(BaseCommand* parent,
                                                      std::shared_ptr<BaseTournamentData> tournament,
                                                      std::string tournamentCode);

  // Set by the creator
  std::shared_ptr<BaseTournamentData> tournamentData;
  bool isEndOfGame = false;

  Result result = Result::INVALID;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;

  std::string hiddenTournamentCode;
};
