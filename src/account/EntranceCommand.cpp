/*
 * Shows the entrance panel, waits for one click and turns it into an outcome. Signing in is left
 * to the caller, a new player goes through the avatar selection here, and any other button or key
 * means leaving.
 */
#include "account/EntranceCommand.h"

#include "account/EntrancePanel.h"
#include "avatar/AvatarSelectionCommand.h"

Routine EntranceCommand::RunInternal() {
  entrancePanel = Own(CreateEntrancePanel());
  const auto clicks = entrancePanel->CreateClickListener();
  clicks->EnableDeviceKeys();
  co_await clicks;
  const std::string clicked = clicks->Pop()->name;
  clicks->DisableDeviceKeys();
  if (clicked == "newPlayerButton") {
    co_await CreatePlayer();
  } else if (clicked == "signInButton") {
    result = CommandResult::SignIn;
  } else {
    wantsToLeave = true;
  }
}

Routine EntranceCommand::CreatePlayer() {
  entrancePanel->Hide(true);
  const auto selection = co_await Call(AvatarSelectionCommand::Create(this));
  if (selection->result == AvatarSelectionCommand::CommandResult::Created) result = CommandResult::Created;
}
