#pragma once
#include "social/FriendsLogic.h"
#include "venue/VelMoraInviteNavPanel.h"

class FriendList;

// The friends who can be invited, to be ticked.
class InviteFriendsPanel final : public BasePanel {
 public:
  InviteFriendsPanel();
  ~InviteFriendsPanel() override;

  // A club can invite anybody; a game only those who could join it now.
  void InitPanel(const FriendsLogic::Friends& friends, bool isForClub, int maxCount);

  Part<FriendList> friendList{this, "friendList"};
  Part<VelMoraInviteNavPanel> navPanel{this, "navPanel"};

 private:
  Part<Label> tableHeaderLabel{this, "tableHeaderLabel"};
  Part<Label> friendsCountLabel{this, "friendsCountLabel"};
  Part<GameObject> noFriendsOnlineParent{this, "noFriendsOnlineParent"};
};

Ref<InviteFriendsPanel> CreateInviteFriendsPanel();
