#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"

struct BaseTournamentData;
struct TournamentValidationConfig;
struct TournamentValidationForm;

// Asks for the code or the card digits that a tournament requires, and has the player accept its rules.
class TournamentValidationCommand final : public TypedBaseCommand<TournamentValidationCommand> {
 public:
  enum class CommandResult { None, Validated };

  static Ref<TournamentValidationCommand> Create(BaseCommand* parent, std::shared_ptr<BaseTournamentData> tournament);

  CommandResult result = CommandResult::None;
  std::string code;  // what the server has accepted

 private:
  using Form = std::shared_ptr<const TournamentValidationForm>;
  enum class Answer { Accepted, Again, GivenUp };

  Routine RunInternal() override;
  RoutineOf<TournamentValidationConfig> LoadConfig();
  RoutineOf<bool> EnterCode(Form form);
  RoutineOf<Answer> Ask(Form form, std::string typed);
  RoutineOf<bool> AgreeToRules(Form form);

  std::shared_ptr<BaseTournamentData> tournamentData;
};
