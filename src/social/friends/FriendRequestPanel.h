#pragma once
#include "social/friends/FriendList.h"
#include "ui/BasePanel.h"

// The players who ask to be friends.
class FriendRequestPanel final : public BasePanel {
 public:
  void Refresh();  // from the session's requests

  Part<FriendList> requestList{this, "requestList"};

 private:
  Part<Label> requestLabel{this, "requestLabel"};
  Part<GameObject> noRequests{this, "noRequests"};
  Part<Label> useFindFriendsLabel{this, "useFindFriendsLabel"};
};

Ref<FriendRequestPanel> CreateFriendRequestPanel();
