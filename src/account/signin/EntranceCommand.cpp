/*
 * Shows the entrance panel, waits for a single click and either creates a new player or reports
 * the choice to the caller. The language command and the login panel belong to the caller's screen
 * and may be null.
 */
#include "account/signin/EntranceCommand.h"

#include "account/signin/EntrancePanel.h"
#include "account/signin/LoginLanguageCommand.h"
#include "account/signin/LoginPanel.h"
#include "avatar/naming/AvatarSelectionCommand.h"

Ref<EntranceCommand> EntranceCommand::Create(BaseCommand* parent, const Ref<LoginLanguageCommand>& loginLanguageCommand,
                                             const Ref<LoginPanel>& loginPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->loginLanguageCommand = loginLanguageCommand;
  command->loginPanel = loginPanel;
  return command;
}

Routine EntranceCommand::RunInternal() {
  if (loginPanel) loginPanel->Hide(true);
  entrancePanel = Own(CreateEntrancePanel());
  const auto clicks = entrancePanel->CreateClickListener();
  const std::string clicked = (co_await clicks->NextOrBack())->name;
  if (clicked == "newPlayerButton") {
    co_await CreatePlayer();
  } else if (clicked == "signInButton") {
    result = CommandResult::SignIn;
  } else {
    // Reached by going back and by names not handled above.
    wantsToLeave = true;
  }
}

Routine EntranceCommand::CreatePlayer() {
  // Language choice is suspended and the panel hidden before avatar selection takes over.
  if (loginLanguageCommand) loginLanguageCommand->Suspend();
  entrancePanel->Hide(true);
  const auto selection = co_await Call(AvatarSelectionCommand::Create(this));
  // If no player was created, `result` and `wantsToLeave` are left as they were.
  if (selection->result != AvatarSelectionCommand::CommandResult::Created) co_return;
  result = CommandResult::Created;
}
