/*
 * Declares a page whose selection is kept by friendList; the panel only reads it from there.
 */
#pragma once
#include "social/friends/FriendList.h"
#include "ui/BasePanel.h"

// All friends, of whom any number can be selected.
class EditFriendsPanel final : public BasePanel {
 public:
  void Init();
  // This is a reference, so copy the selection to keep it beyond the next tap.
  const FriendsLogic::Friends& FriendsToDelete() const { return friendList->Selected(); }

  Part<Button> deleteButton{this, "deleteButton"};
  Part<Button> cancelButton{this, "cancelButton"};

 private:
  void ShowSelection();

  Part<FriendList> friendList{this, "friendList"};
  Part<Label> selectedLabel{this, "selectedLabel"};
};

Ref<EditFriendsPanel> CreateEditFriendsPanel();
