/*
 * Shows how many friends are selected, waits for one click and, if it confirms, sends a single
 * removal request for all of them. The caller reads the outcome from result once the command has
 * ended.
 */
#include "social/friends/ConfirmRemoveFriendsCommand.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "net/api/social/AddRemoveManyFriendsRequest.h"
#include "net/transport/Send.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmPanel.h"

PANEL(CreateConfirmRemoveFriendsPanel, ConfirmPanel, "Friends/ConfirmRemoveFriendsPanel", BaseWidth)

Ref<ConfirmRemoveFriendsCommand> ConfirmRemoveFriendsCommand::Create(BaseCommand* parent,
                                                                     FriendsLogic::Friends friendsToDelete) {
  const auto command = TypedBaseCommand::Create(parent);
  command->friendsToDelete = std::move(friendsToDelete);
  return command;
}

Routine ConfirmRemoveFriendsCommand::RunInternal() {
  using StringTable::GetExpandedString;
  const auto panel = Own(CreateConfirmRemoveFriendsPanel());
  panel->SetMessageLabel(Format(GetExpandedString("Friends.()FriendsSelected"), {int(friendsToDelete.size())}));
  const auto clicks = panel->CreateClickListener();
  // Going back or clicking anything but the confirm button ends here, with result still Cancelled.
  if (!panel->IsConfirmButton(co_await clicks->NextOrBack())) co_return;

  // Set before the request and not changed by its outcome, so the caller sees Deleted after a
  // failure too.
  result = Result::Deleted;
  std::string userIds;
  // Each id is followed by a semicolon, including the last: ids 12 and 34 become "12;34;".
  for (const auto& one : friendsToDelete) userIds += one->userId + ";";
  const auto request = New<AddRemoveManyFriendsRequest>(userIds, AddRemoveManyFriendsRequest::Operation::Remove);
  co_await Send(this, request, GetExpandedString("Friends.RemovingFriends"));
}
