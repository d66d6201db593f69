/*
 * Lists the friends by name and turns each tap on a profile into a change of the selection. After
 * each change ShowSelection brings the count and the delete button up to date.
 */
#include "social/friends/EditFriendsPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"

PANEL(CreateEditFriendsPanel, EditFriendsPanel, "Friends/FriendsRemoveFriendsPanel", BaseWidth)

void EditFriendsPanel::Init() {
  friendList->Show(FriendsLogic::GetFriendsSortedByUsername(), FriendEntry::Mode::Edit);
  friendList->onProfile.Add(this, [this](const auto& player) {
    friendList->ToggleSelection(player);
    ShowSelection();
  });
  ShowSelection();
}

void EditFriendsPanel::ShowSelection() {
  const int count = int(FriendsToDelete().size());
  selectedLabel->SetText(Format(StringTable::GetExpandedString("Friends.()FriendsSelected"), {count}));
  // An empty selection can't be submitted.
  deleteButton->SetEnabled(count > 0);
}
