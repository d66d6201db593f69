#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"

class JoinTournamentRequest;
class TournamentConfirmationPanel;
struct BaseTournamentData;
struct TournamentDataExpanded;

// The one way into a tournament, and into its rounds: checks whether the player may enter, asks for the fee, joins, and
// sets up the game of the current round. The tournament's record has to be in `tournamentDetailsDataMap`.
class TournamentEntryCommand final : public TypedBaseCommand<TournamentEntryCommand> {
 public:
  enum class Result { FAILED, PLAY, SIGNUP };  // SIGNUP: the player's age is known now, and they may enter again
  using Tournament = std::shared_ptr<BaseTournamentData>;

  static Ref<TournamentEntryCommand> Create(BaseCommand* parent, Tournament tournament);
  // For a tournament found by its code: no further validation
  static Ref<TournamentEntryCommand> CreateWithoutValidation(BaseCommand* parent, Tournament tournament,
                                                             std::string hiddenTournamentCode);

  Tournament selectedTournament;  // afterwards with its new status
  Result result = Result::FAILED;

 private:
  Routine RunInternal() override;

  // These return whether the entry continues.
  RoutineOf<bool> SignUp();
  RoutineOf<bool> CheckPlayer();
  RoutineOf<bool> CheckCode();
  RoutineOf<bool> Confirm();
  RoutineOf<bool> Join();
  enum class ShowFailure { Yes, No };
  RoutineOf<bool> Refresh(ShowFailure showFailure);

  std::shared_ptr<TournamentDataExpanded> Record() const;
  bool IsOutside() const;  // the player has to sign up first
  Ref<JoinTournamentRequest> RequestToJoin() const;
  Routine BuyCredits();
  Routine SetUpRound();
  Routine UpdateClubs();

  bool skipValidationData = false;
  std::string enteredTournamentCode, hiddenTournamentCode;
  Ref<TournamentConfirmationPanel> tournamentConfirmationPanel;
};
