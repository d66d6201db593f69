#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct CountryClubCreateTournamentData;

// Loads the courses that the tournament can use, and stores them in it.
class CountryClubGetCoursesCommand final : public TypedBaseCommand<CountryClubGetCoursesCommand> {
 public:
  enum class CommandResult { Failed, Success };

  static Ref<CountryClubGetCoursesCommand> Create(BaseCommand* parent,
                                                  std::shared_ptr<CountryClubCreateTournamentData> tournament);

  CommandResult result = CommandResult::Failed;

 private:
  Routine RunInternal() override;

  std::shared_ptr<CountryClubCreateTournamentData> tournamentData;
};
