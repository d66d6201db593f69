#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"

struct BaseTournamentData;

// A bracket, as past results and private tournaments open it.
class BracketsCommand final : public TypedBaseCommand<BracketsCommand> {
 public:
  enum class Result { INVALID, PLAY, SIGNUP };  // PLAY: the player's round has been set up

  // One that was found by its code, which is check enough.
  static Ref<BracketsCommand> CreateWithoutValidation(BaseCommand* parent,
                                                      std::shared_ptr<BaseTournamentData> tournament,
                                                      std::string tournamentCode);

  // What its creator says
  std::shared_ptr<BaseTournamentData> tournamentData;
  bool isEndOfGame = false;

  Result result = Result::INVALID;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;

  std::string hiddenTournamentCode;
};
