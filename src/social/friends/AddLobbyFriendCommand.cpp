/*
 * Sends a friend request to one user through FriendsLoaderCommand. If that looks successful, it
 * takes away the slot's add-friend offer and confirms with a one-button dialog; otherwise it ends
 * and leaves the slot as it was.
 */
#include "social/friends/AddLobbyFriendCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "social/FriendsLoaderCommand.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Ref<AddLobbyFriendCommand> AddLobbyFriendCommand::Create(BaseCommand* parent, GameModePlayerSlotEntry* slotEntry,
                                                         const std::string& userId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->slotEntry = slotEntry;
  command->userId = userId;
  return command;
}

Routine AddLobbyFriendCommand::RunInternal() {
  using StringTable::GetExpandedString;
  const auto loader =
      co_await Call(FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::AddFriend, userId));
  if (!loader->LooksSuccessful()) co_return;
  // The slot is held weakly because it may disappear while the request is under way. The dialog is
  // shown even then.
  if (slotEntry) slotEntry->HideAddFriend();
  co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, GetExpandedString("Friends.RequestSent"),
                                                             GetExpandedString("Friends.RequestOnTheWay"),
                                                             GetExpandedString("Generic.Close")));
}
