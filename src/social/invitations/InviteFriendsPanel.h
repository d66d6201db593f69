#pragma once
#include "social/FriendsLogic.h"
#include "venue/VelMoraInviteNavPanel.h"

class FriendList;

// A list of the friends who can be invited, with check marks.
class InviteFriendsPanel final : public BasePanel {
 public:
  InviteFriendsPanel();
  ~InviteFriendsPanel() override;

  // Clubs can invite any friend, games only friends who can join right now.
  void InitPanel(const FriendsLogic::Friends& friends, bool isForClub, int maxCount);

  Part<FriendList> friendList{this, "friendList"};
  Part<VelMoraInviteNavPanel> navPanel{this, "navPanel"};

 private:
  Part<Label> tableHeaderLabel{this, "tableHeaderLabel"};
  Part<Label> friendsCountLabel{this, "friendsCountLabel"};
  Part<GameObject> noFriendsOnlineParent{this, "noFriendsOnlineParent"};
};

Ref<InviteFriendsPanel> CreateInviteFriendsPanel();
