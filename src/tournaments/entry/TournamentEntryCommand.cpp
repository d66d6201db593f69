#include "tournaments/entry/TournamentEntryCommand.h"

#include "menu/links/NotBuiltFeature.h"
#include "tournaments/BaseTournamentData.h"
#include "ui/BasePanel.h"

Ref<TournamentEntryCommand> TournamentEntryCommand::Create(BaseCommand* parent, Tournament tournament) {
  const auto command = TypedBaseCommand::Create(parent);
  command->selectedTournament = std::move(tournament);
  return command;
}

Ref<TournamentEntryCommand> TournamentEntryCommand::CreateWithoutValidation(BaseCommand* parent, Tournament tournament,
                                                                            std::string hiddenTournamentCode) {
  const auto command = Create(parent, std::move(tournament));
  command->hiddenTournamentCode = std::move(hiddenTournamentCode);
  command->skipValidationData = true;
  return command;
}

Routine TournamentEntryCommand::RunInternal() {
  return NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: entering one");
}
