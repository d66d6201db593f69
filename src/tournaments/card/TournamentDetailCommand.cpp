#include "tournaments/card/TournamentDetailCommand.h"

#include "menu/links/NotBuiltFeature.h"
#include "tournaments/BaseTournamentData.h"
#include "ui/BasePanel.h"

Ref<TournamentDetailCommand> TournamentDetailCommand::Create(BaseCommand* parent, Tournament tournament,
                                                             std::vector<Tournament> list,
                                                             EventCalendarType eventType) {
  const auto command = TypedBaseCommand::Create(parent);
  command->selectedTournament = std::move(tournament);
  command->tournamentList = std::move(list);
  command->eventType = eventType;
  return command;
}

Routine TournamentDetailCommand::RunInternal() {
  return NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: a tournament's card");
}
