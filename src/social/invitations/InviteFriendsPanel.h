#pragma once
#include "social/FriendsLoaderCommand.h"
#include "social/friends/FriendList.h"
#include "venue/VelMoraInviteNavPanel.h"

// The friends who can be invited, to be ticked.
class InviteFriendsPanel final : public BasePanel {
 public:
  void InitPanel(FriendsLoaderCommand::DataType dataType, int maxCount);

  Part<FriendList> friendList{this, "friendList"};
  Part<VelMoraInviteNavPanel> navPanel{this, "navPanel"};

 private:
  Part<Label> tableHeaderLabel{this, "tableHeaderLabel"};
  Part<Label> friendsCountLabel{this, "friendsCountLabel"};
  Part<GameObject> noFriendsOnlineParent{this, "noFriendsOnlineParent"};
};

Ref<InviteFriendsPanel> CreateInviteFriendsPanel();
