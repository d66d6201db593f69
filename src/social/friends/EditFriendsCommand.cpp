/*
 * Runs the page in a loop of click, confirmation and removal. Cancelling the page or confirming a
 * removal leads back to the friends list, while a cancelled confirmation returns to the same
 * panel.
 */
#include "social/friends/EditFriendsCommand.h"

#include "social/friends/ConfirmRemoveFriendsCommand.h"
#include "social/friends/EditFriendsPanel.h"
#include "ui/ClickListener.h"

Routine EditFriendsCommand::Open() {
  const auto panel = OwnPage(CreateEditFriendsPanel());
  panel->Init();
  const auto clicks = ListenTo(panel->cancelButton, panel->deleteButton);
  for (;;) {
    // Drops clicks left over from the previous round, so that they can't open another
    // confirmation.
    clicks->PopAll();
    co_await clicks;
    if (clicks->Pop() == panel->cancelButton->gameObject) break;
    const auto removal = co_await Call(ConfirmRemoveFriendsCommand::Create(this, panel->FriendsToDelete()));
    if (removal->result == ConfirmRemoveFriendsCommand::Result::Deleted) break;
  }
  friendsCommand->RunCommand(FriendsCommand::NavState::MyFriends);
}
