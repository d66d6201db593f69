#pragma once
#include "social/friends/FriendList.h"
#include "ui/BasePanel.h"

// The friends who are online, and beside them those who aren't.
class MyFriendsPanel final : public BasePanel {
 public:
  void Refresh();  // from the session's friends

  Part<FriendList> onlineList{this, "onlineList"};
  Part<FriendList> offlineList{this, "offlineList"};
  Part<Button> editFriendsButton{this, "editFriendsButton"};

 private:
  Part<Label> onlineFriendAmountLabel{this, "onlineFriendAmountLabel"};
  Part<Label> offlineFriendAmountLabel{this, "offlineFriendAmountLabel"};
  Part<GameObject> nobodyOnline{this, "nobodyOnline"};
  Part<GameObject> offlineSection{this, "offlineSection"};
};

Ref<MyFriendsPanel> CreateMyFriendsPanel();
