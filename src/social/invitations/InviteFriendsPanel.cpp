#include "social/invitations/InviteFriendsPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "social/friends/FriendEntry.h"
#include "social/friends/FriendList.h"

InviteFriendsPanel::InviteFriendsPanel() = default;
InviteFriendsPanel::~InviteFriendsPanel() = default;

PANEL(CreateInviteFriendsPanel, InviteFriendsPanel, "Friends/InviteFriendsPanel", BaseWidth)

void InviteFriendsPanel::InitPanel(const FriendsLogic::Friends& friends, bool isForClub, int maxCount) {
  friendList->Show(friends, FriendEntry::Mode::Edit);
  noFriendsOnlineParent->SetActive(friends.empty());

  const std::string word = friends.size() == 1 ? ZuzuStrings::FriendsFriend() : ZuzuStrings::FriendsFriends();
  tableHeaderLabel->SetText(StringTable::GetExpandedString(isForClub ? "FriendsTitle" : "Friends.MyOnline"));
  friendsCountLabel->SetText(StringTable::GetFormattedString(isForClub ? "FriendsAvailable" : "FriendsOnline",
                                                             ToText(int(friends.size())), word));
  navPanel->SetMaxCount(maxCount);
  navPanel->UpdateCount(0);
}
